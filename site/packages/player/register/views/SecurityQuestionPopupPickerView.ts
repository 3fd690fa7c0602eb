/*
 * Lets the player pick a security question and type an answer, then passes both to the opener
 * through onAnswer. Choosing a question enables the answer field, FormWidget checks the form
 * against the rules, and its send leads to confirm, which answers and closes.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { SecurityQuestionPopupPickerTmpl } from '../templates/SecurityQuestionPopupPickerTmpl';

interface SecurityAnswer {
  /** The question's key in the texts. */
  question: string;
  answer: string;
}

interface SecurityQuestionOptions extends PopupOptions {
  onAnswer?: (answer: SecurityAnswer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    securityQuestion: SecurityQuestionOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    securityQuestion: SecurityAnswer;
  }
}

/** Chooses one of the lottery's questions, and takes the player's answer. */
export class SecurityQuestionPopupPickerView extends BasePopupView<SecurityQuestionOptions> {
  override events() {
    return { 'change [name="question"]': this.choose };
  }

  override getTemplate() {
    return SecurityQuestionPopupPickerTmpl();
  }

  override createEl() {
    super.createEl();
    // Comes after super.createEl, as the form is looked up in the element built there.
    new FormWidget(this.$('form'), {
      rules: { question: { required: true }, answer: { required: true, trimSpaces: true, maxlength: 255 } },
      messages: { answer: { required: common.registrationAnwserReq, maxlength: common.registrationAnwserLen } },
      showsWhetherValid: true,
      // confirm itself is synchronous; the async arrow gives the widget a promise.
      send: async () => this.confirm(),
      onFailure: () => undefined,
    });
  }

  choose() {
    this.$('[name="answer"]').prop('disabled', false);
  }

  confirm() {
    // Relies on the required rule: with no question checked, val() is undefined and String would
    // turn it into the text 'undefined'.
    const question = String(this.$('[name="question"]:checked').val());
    this.options.onAnswer?.({ question, answer: String(this.$('[name="answer"]').val()) });
    this.close();
  }
}
