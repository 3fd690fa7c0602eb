/*
 * Builds one address as a set of fields that can appear more than once on a page, told apart by a
 * name prefix.
 */
import { ChosenFieldTmpl, FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface AddressFields {
  /** Begins the names of the fields of another address than the mailing one. */
  prefix?: string;
  /**
   * Off by default, which leaves address2 out altogether.
   */
  hasSecondLine?: boolean;
}

/** Street, city, state and zip code. */
export const AddressTmpl = ({ prefix = '', hasSecondLine = false }: AddressFields = {}) => {
  // Any non-empty prefix counts as billing: with billing_ the first line is named billing_address1
  // and autofills as "billing address-line1".
  const kind = prefix ? 'billing ' : '';
  // The state starts with neither value nor text, and the zip code is capped at five characters.
  return html`
    ${FieldTmpl({ name: `${prefix}address1`, label: common.address1, placeholder: common.addressPlaceholder, autocomplete: `${kind}address-line1` })}
    ${hasSecondLine && FieldTmpl({ name: `${prefix}address2`, label: common.address2, autocomplete: `${kind}address-line2` })}
    ${FieldTmpl({ name: `${prefix}city`, label: common.city, autocomplete: `${kind}address-level2` })}
    <div class="form__row">
      ${ChosenFieldTmpl({ name: `${prefix}state`, label: common.state, value: '', text: '' })}
      ${FieldTmpl({ name: `${prefix}postalCode`, label: common.zipcode, inputmode: 'numeric', autocomplete: `${kind}postal-code`, maxlength: 5 })}
    </div>`;
};
