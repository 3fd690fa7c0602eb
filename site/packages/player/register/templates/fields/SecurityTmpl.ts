import { ChosenFieldTmpl, FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { securityQuestion } from 'site/packages/player/utils/securityQuestion';
import { CardTmpl } from './CardTmpl';

/** The question by its key; before one is chosen, what to do. */
export const questionText = (key?: string) =>
  securityQuestion(key) || (key ? common.securityQuestionSelect : common.chooseASecurityQuestion);

/** With which the player finds the way back in. The answer can be changed once a question is chosen. */
export const SecurityTmpl = ({ question }: { question?: string }) =>
  CardTmpl({
    fields: html`
      ${ChosenFieldTmpl({ name: 'securityPrompt1', label: common.securityQuestion, value: question ?? '', text: questionText(question) })}
      ${FieldTmpl({ name: 'securityWord1', label: common.securityAnswer, isDisabled: !question })}`,
  });
