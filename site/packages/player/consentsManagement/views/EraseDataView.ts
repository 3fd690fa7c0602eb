/*
 * Withdraws all consents, fetches a new token and then shows the summary, with the player still
 * signed in.
 */
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { EraseDataTmpl } from '../templates/EraseDataTmpl';

const pages = '#player/consentsManagement';

/** Withdraws all that the player has ever allowed. */
export class EraseDataView extends BaseView {
  override events() {
    return { 'click [data-qb="requestDeletion"]': this.requestDeletion };
  }

  override render() {
    this.renderPanels({ backUrl: pages });
    return this.renderTemplate(EraseDataTmpl());
  }

  async requestDeletion() {
    const button = this.$('[data-qb="requestDeletion"]');
    this.disableButton(button);
    try {
      // The token is asked for after the withdrawal has succeeded. If either step fails, the catch
      // enables the button again, and another click repeats both, including a withdrawal that had
      // already worked.
      await this.during(ConsentsServiceManager.withdrawAllConsents().then(() => session.reauthorize()));
    } catch (error) {
      this.enableButton(button);
      if (session.isAuthenticated()) this.showError(error);
      return;
    }
    this.redirect(`${pages}/eraseData/summary`);
  }
}
