/*
 * Builds the address fields for the form of `ManageAddressView`, whose `change` reads them back by
 * their names.
 */
import { ChosenFieldTmpl, FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { stateName } from 'site/js/utils/common/states';
import type { Address } from 'site/js/utils/session/PlayerData';
import { common } from 'site/nls/i18n';

/**
 * There is no field for `address2`; the view carries its stored value along when it saves. The
 * state is chosen instead of typed, so it takes both a stored value and a text to show.
 */
export const ManageAddressTmpl = ({ address1, city, state, postalCode }: Address) => html`
  ${FieldTmpl({ name: 'address1', label: common.address1, value: address1, autocomplete: 'address-line1' })}
  ${FieldTmpl({ name: 'city', label: common.city, value: city, autocomplete: 'address-level2' })}
  <div class="form__row">
    ${ChosenFieldTmpl({ name: 'state', label: common.state, value: state ?? '', text: stateName(state) })}
    ${FieldTmpl({ name: 'postalCode', label: common.zipcode, value: postalCode, inputmode: 'numeric', autocomplete: 'postal-code', isLast: true })}
  </div>`;
