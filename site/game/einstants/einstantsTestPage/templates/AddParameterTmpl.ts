/*
 * Builds the form that asks for one parameter name; it attaches no handler itself.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/**
 * `novalidate` switches off the browser's own checks on submit, so whoever handles the form must
 * check the name.
 */
export const AddParameterTmpl = () => html`
  <form id="addParamPopup" class="popup__dialog" novalidate>
    ${FieldTmpl({ name: 'parameterName', label: common.enterTheParamName, placeholder: 'parameter name', inputmode: 'email', isLast: true })}
    <div class="popup__actions">
      <button type="submit" class="btn btn--primary btn--block">${common.addCustomParameter}</button>
    </div>
  </form>`;
