/*
 * Builds the popup form for picking a security question and typing its answer.
 */
import { FieldTmpl, RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/**
 * Built once when the module loads, with each question's key as the submitted value.
 */
const choices = Object.entries(common.secutityQuestions).map(([value, label]) => ({ value, label }));

/**
 * The answer starts disabled, and a disabled field is left out of submitted form data.
 */
export const SecurityQuestionPopupPickerTmpl = () => html`
  <form class="popup__dialog form" novalidate>
    <h3 class="popup__title">${common.securityQuestion}</h3>
    ${RadioFieldTmpl({ name: 'question', label: common.securityQuestionSelect, choices })}
    ${FieldTmpl({ name: 'answer', label: common.securityanswerStar, isDisabled: true, isLast: true })}
    <div class="popup__actions"><button type="submit" class="btn btn--primary btn--block">${common.Confirm}</button></div>
  </form>`;
