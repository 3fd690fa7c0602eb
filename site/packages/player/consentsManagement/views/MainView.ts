/*
 * Reads the consents and the data requests of the player, then draws the page around a
 * ConsentsComponentView that saves each change at once. The page shows placeholders until both
 * reads are done. A click on the data button either shows the request in progress or asks for
 * confirmation and places a new one. After a saved consent the session is authorized again in the
 * background.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { DataExportRequestModel } from 'site/externalServices/qb/js/models/DataExportRequestModel';
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { MainTmpl, PendingRequestTmpl } from '../templates/MainTmpl';
import { ConsentsComponentView } from './ConsentsComponentView';

const { gdpr } = common;

/** What the player allows, a copy of the personal data, and the way to close the account. */
export class MainView extends BaseView {
  readonly #consents = new ConsentsComponentView({
    updateConsents: true,
    onUpdateConsent: (failure) => this.#onUpdateConsent(failure),
  });
  /**
   * Tells render which state to draw. It is false from the start of each visit until the data is
   * there, so an earlier visit's data is not shown as current.
   */
  #isRead = false;
  #latestRequest?: DataExportRequestModel;

  override events() {
    return { 'click [data-qb="requestData"]': this.requestData };
  }

  async handlePageChange({ requestsData = false } = {}) {
    this.#isRead = false;
    // Not awaited, so the reads below start without waiting for the page change.
    void this.changePage();
    try {
      // The two reads weigh differently: without the requests the page still works, so their
      // failure becomes undefined, while failing consents end in the error below.
      const [requests] = await this.during(
        Promise.all([
          ConsentsServiceManager.getUserDataRequests().catch(() => undefined),
          this.#consents.getPlayerConsents(),
        ]),
      );
      this.#latestRequest = requests?.getLatest();
    } catch (error) {
      if (session.isAuthenticated()) this.showError(error, '#');
      return;
    }
    this.#isRead = true;
    this.render();
    // After the render, so that the question opens over a finished page.
    if (requestsData) await this.requestData();
  }

  override render() {
    navmanager.backButtonUrl = '#myAccount';
    this.renderPanels({ showNav: true });
    if (!this.#isRead) return this.renderTemplate(MainTmpl());
    this.renderTemplate(
      MainTmpl({
        isFull: session.hasRegistrationLevelName(mobileconfig.registrationLevels.FULL),
        acceptedDate: session.getPlayerData()?.acceptedTermsAndConditionsDate,
        hasConsents: this.#consents.consents.length > 0,
        latestRequest: this.#latestRequest,
      }),
    );
    // The element for the switches exists only after the template has been drawn. Where the
    // template left it out, as for an account that is not full, the selection is empty and append
    // does nothing.
    this.$('[data-qb="consents"]').append(this.#consents.render().el);
    return this;
  }

  /** One at a time: while one is worked on, the page tells of it. */
  async requestData() {
    const latest = this.#latestRequest;
    // A click during an active request ends here, so no second one is sent.
    if (latest?.isActive()) {
      const body = PendingRequestTmpl(latest);
      const data = { header: gdpr.requestDataConfirmation, body, confirmButtonLabel: common.close };
      await ask('confirm', { data: { ...data, hideCancelButton: true } });
      return;
    }
    try {
      // It may have changed since the sign-in.
      const { model: person } = await this.during(externalservicemanager.getPlayerPersonalInfo());
      const body = html`${gdpr.confirmDataRequest} <b>${person.get('emails')?.PERSONAL?.address}</b>`;
      // Without a confirmation nothing has been sent yet, and the page stays as it was.
      if (!(await this.during(ask('confirm', { data: { header: gdpr.requestData, body } })))) return;
      const placed = await this.during(ConsentsServiceManager.sendUserDataRequests());
      // The request has been placed by now, so a failure to read the list must not look like a
      // failed request. The reply to the placing then stands in for the list.
      const requests = await this.during(ConsentsServiceManager.getUserDataRequests().catch(() => placed));
      this.#latestRequest = requests.getLatest();
    } catch (error) {
      if (session.isAuthenticated()) this.showAlert(UserError.textOf(error), gdpr.requestData);
      return;
    }
    // Drawn anew so that the button and the date reflect the request just placed.
    this.render();
    this.showInfo(gdpr.youWillReceiveEmailWithing30Days, gdpr.yourRequestHasBeenAccepted);
  }

  /** The next token opens what the player has just allowed. */
  #onUpdateConsent(failure: unknown) {
    if (!failure) inBackground('ConsentsManagement', session.reauthorize());
    else if (session.isAuthenticated()) this.showError(failure);
  }
}
