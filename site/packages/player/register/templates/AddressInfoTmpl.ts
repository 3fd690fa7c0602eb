/*
 * Builds the address step: a mailing address, a switch for reusing it as the billing address, a
 * billing panel, and a card for citizenship, phone and SSN. AddressTmpl supplies both addresses,
 * and only the prefix keeps their field names apart.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { AddressTmpl } from './fields/AddressTmpl';
import { CardTmpl } from './fields/CardTmpl';
import { ResidenceTmpl } from './fields/ResidenceTmpl';

/**
 * The billing panel is rendered whatever the switch says. The +1 stands in the phone label only,
 * not in the value, and the SSN field takes at most four characters.
 */
export const AddressInfoTmpl = () => html`
  ${CardTmpl({
    heading: common.yourAddress,
    fields: html`
      ${AddressTmpl({ hasSecondLine: true })}
      <label class="switch"><input type="checkbox" role="switch" id="billingAddress" name="billingAddress" value="yes"> ${common.billingAdrSameasMailingAdr}</label>`,
  })}
  <fieldset id="billingAddressPanel" class="registration-part">
    ${CardTmpl({ heading: common.yourBillingAddress, fields: AddressTmpl({ prefix: 'billing_', hasSecondLine: true }) })}
  </fieldset>
  ${CardTmpl({
    fields: html`
      ${ResidenceTmpl(common.citizenship)}
      ${FieldTmpl({ name: 'pnumber', label: `${common.yourPhoneNumber} (+1)`, type: 'tel', inputmode: 'tel', autocomplete: 'tel-national', placeholder: 'XXX-XXX-XXXX' })}
      ${FieldTmpl({ name: 'ssn', label: common.yourSSN, inputmode: 'numeric', maxlength: 4, isLast: true })}`,
  })}`;
