/*
 * Shows the account step of the registration, where the security question and its answer come from
 * a dialog. What the dialog returns goes into the form, from there into the entries, and is then
 * validated.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ask } from 'site/js/utils/messages/ask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { AccountInfoTmpl } from '../../templates/AccountInfoTmpl';
import { questionText } from '../../templates/fields/SecurityTmpl';
import { RegisterView } from '../RegisterView';

export class AccountInfoView extends RegisterView {
  override place = 4;
  override buttonLabel = common.confirmMyDetails;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return { ...super.events(), 'click #securityPrompt1': this.chooseQuestion };
  }

  override getHeading() {
    return common.registrationHeader.accountInformation;
  }

  override getFields() {
    return AccountInfoTmpl({ question: this.entries.securityPrompt1 });
  }

  override fill() {
    // A token already among the entries wins; the one from mobileapp fills only an empty entry. It
    // is set before super.fill(), to be among the entries by then.
    this.entries.referToken ||= mobileapp.registration.referToken;
    super.fill();
    // Offered anew each time.
    this.$('[name="marketing"]').prop('checked', true);
  }

  async chooseQuestion() {
    const chosen = await this.during(ask('securityQuestion', {}));
    // A dialog left without a choice changes nothing: the earlier question and answer stay.
    if (!chosen) return;
    this.$('#securityPrompt1').text(questionText(chosen.question));
    this.$('[name="securityPrompt1"]').val(chosen.question);
    // val() raises no event of its own, hence the input event by hand.
    this.$('#securityWord1').val(chosen.answer).prop('disabled', false).trigger('input');
    this.keepEntries();
    this.$('[name="securityPrompt1"], #securityWord1').valid();
  }
}
