/*
 * Shows the security question named in the route and sends the answer along with the request for
 * the mail. The id, question and address arrive through handlePageChange and stay in private
 * fields until send uses them. The name securityWord0 links the input, its rules and the reading
 * of the answer.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { common } from 'site/nls/i18n';
import { securityQuestion } from 'site/packages/player/utils/securityQuestion';
import { ResetPasswordPageTmpl } from '../templates/ResetPasswordPageTmpl';
import { sendPasswordMail, tellMailSent } from '../utils/sendPasswordMail';
import { ResetPasswordView } from './ResetPasswordView';

/** Asks the player's security question; the right answer brings the mail. */
export class ResetPasswordQuestionView extends ResetPasswordView {
  #id = '';
  #question = '';
  #email = '';

  /**
   * The fields must be filled before the page changes, since the template reads the question from
   * them.
   */
  handlePageChange(id: string, question: string, email: string) {
    this.#id = id;
    this.#question = question;
    this.#email = email;
    return this.changePage();
  }

  override getTemplate() {
    const answer = FieldTmpl({ name: 'securityWord0', label: common.securityAnswer, isLast: true });
    return ResetPasswordPageTmpl(securityQuestion(this.#question), answer);
  }

  override formOptions() {
    return {
      rules: { securityWord0: { required: true, trimSpaces: true } },
      messages: { securityWord0: { required: common.registrationAnwserReq } },
    };
  }

  override async send() {
    const answer = String(this.$('#securityWord0').val());
    await this.during(sendPasswordMail(this.#email, { id: this.#id, answer }));
    // Reached only if the request succeeded; a rejection leaves send before this line.
    tellMailSent();
  }
}
