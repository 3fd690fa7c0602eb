import { ChosenFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { securityQuestion } from 'site/packages/player/utils/securityQuestion';
import { icon } from 'site/skin/icons';

/** The stored answer is never shown; a new one can be typed once a question has been chosen. */
export const SecurityInfoTmpl = (question: string) => html`
  ${ChosenFieldTmpl({ name: 'securityQuestion', label: common.securityQuestion, value: question, text: securityQuestion(question) })}
  <div class="input-group">
    <label class="input-group__label" for="securityWord1">${common.securityAnswer}</label>
    <input class="input-group__field" id="securityWord1" name="securityWord1" type="password" autocomplete="off" enterkeyhint="go" readonly>
  </div>
  <button type="button" class="btn btn--text btn--small" data-qb="tip">${icon('info')} ${common.moreInformationOnSecurityQuestion}</button>`;
