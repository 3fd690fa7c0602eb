/*
 * Asks before closing the account, then closes it, signs the player out and goes to a summary
 * page. Both buttons end in #close, which differs by whether the data is removed. The longer
 * question can also lead to the page for requesting a copy of the data.
 */
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { CloseAccountTmpl } from '../templates/CloseAccountTmpl';

const pages = '#player/consentsManagement';

/** Closes the account, and deletes its data where the player wants that. */
export class CloseAccountView extends BaseView {
  override events() {
    return { 'click [data-qb="close"]': this.close, 'click [data-qb="deleteAndClose"]': this.deleteAndClose };
  }

  override render() {
    navmanager.backButtonUrl = pages;
    this.renderPanels({ backUrl: pages });
    return this.renderTemplate(CloseAccountTmpl());
  }

  async close() {
    const { closureAccountConfirmPopupHeader: header, closureAccountConfirmPopupBody: body } = common.gdpr;
    const question = { header, body, confirmButtonLabel: common.yes, confirmButtonType: 'danger' } as const;
    if (await this.during(ask('confirm', { data: question }))) await this.#close(false);
  }

  async deleteAndClose() {
    // Any other result than the two answers below, such as none at all, leaves the account as it
    // is.
    const answer = await this.during(ask('closeAccount', {}));
    if (answer === 'requestData') this.redirect(`${pages}/requestData`);
    if (answer === 'close') await this.#close(true);
  }

  /** To its end, also when the player leaves the page: nobody stays signed in to a closed account. */
  async #close(removesData: boolean) {
    try {
      await ConsentsServiceManager.closeAccount(removesData);
    } catch (error) {
      // Someone who is no longer signed in after the failure gets no error message here.
      if (session.isAuthenticated()) this.showError(error);
      return;
    }
    // Not waited for, so the redirect follows at once. The summary addresses need no permission
    // and open for a player who is signed out.
    void session.logout();
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    this.redirect(`${pages}/closeAccount/summary${removesData ? '/dataRemoved' : ''}`);
  }
}
