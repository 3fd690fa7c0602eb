/*
 * Adds two gates to the personal details page: the flow's prepare step has to succeed before the
 * fields appear, and the privacy policy, if the flow has one, has to be accepted before the player
 * goes on. Both results are kept on the walk, so coming back does not repeat them.
 */
import { ask } from 'site/js/utils/messages/ask';
import { GdprPersonalDetailsTmpl } from '../../templates/newRegistration/GdprPersonalDetailsTmpl';
import type { Visit } from '../RegisterView';
import { PersonalInfoView } from '../register/PersonalInfoView';

/** Who the player is; asked only of who has accepted what the lottery does with it. */
export class GdprPersonalInfoView extends PersonalInfoView {
  override getFields() {
    return GdprPersonalDetailsTmpl();
  }

  override load() {
    const { flow, walk } = this.visit;
    if (!flow.prepare || walk.isPrepared) return undefined;
    return flow.prepare(walk.entries).then(() => {
      // Set on success alone, so another try after a failure prepares again.
      walk.isPrepared = true;
    });
  }

  override async handlePageChange(visit: Visit) {
    await super.handlePageChange(visit);
    // After a failed load the page offers another try, and the policy is not asked for.
    if (this.isReady) await this.askForPolicy();
  }

  override async send() {
    // Accepting here does not send the form; the player presses the button again.
    if (this.isPolicyOpen) await this.askForPolicy();
    else await super.send();
  }

  get isPolicyOpen() {
    return this.visit.flow.policy !== undefined && !this.visit.walk.hasAcceptedPolicy;
  }

  async askForPolicy() {
    if (!this.isPolicyOpen) return;
    const { flow, walk } = this.visit;
    if (await this.during(ask('privacyPolicy', { privacyPolicyUrl: flow.policy }))) walk.hasAcceptedPolicy = true;
    else this.redirect(this.backUrl);
  }
}
