/*
 * Builds a shorter confirmation step with loyalty choice, acceptance of the terms and marketing
 * consent. It reuses field names from AccountInfoTmpl, though not always with the same values.
 */
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from './fields/CardTmpl';

/**
 * The loyalty select starts on an empty value, so a form left alone submits an empty string rather
 * than a programme. Marketing is passed yes as its value and answers yes or no, whereas the
 * checkbox in AccountInfoTmpl sends marketing or nothing; code reading that name has to handle
 * both.
 */
export const RegisterConfirmTmpl = () => html`
  ${CardTmpl({
    fields: html`
      <div class="input-group">
        <label class="input-group__label" for="loyalty">${common.loyalty}</label>
        <select class="input-group__field" id="loyalty" name="loyalty">
          <option value="">${common.selectOne}</option>
          <option value="444">${common.loyalty}</option>
          <option value="333">${common.loyaltyNoFinance}</option>
        </select>
      </div>`,
  })}
  ${CardTmpl({
    fields: html`
      <div data-qb-selector="group-error-container">
        <label class="checkbox"><input type="checkbox" id="tandcs" name="tandcs" value="on" data-group="tandc"><span class="checkbox__text">${common.registrationTM1}${common.registrationTM2}. ${common.registrationTM3Star}</span></label>
      </div>
      <button type="button" class="btn btn--text" data-qb-selector="termsPage">${common.registrationTM2}</button>`,
  })}
  ${CardTmpl({
    fields: RadioFieldTmpl({
      name: 'marketing',
      label: common.promotionCheckBox,
      value: 'yes',
      choices: [
        { value: 'no', label: common.no },
        { value: 'yes', label: common.yes },
      ],
    }),
  })}`;
