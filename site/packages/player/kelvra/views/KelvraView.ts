/*
 * Gets a session token for the player and opens the cashier with it, trying the browser overlay
 * first, then openInApp, and last a frame in the page. handleChangePage is the entry: it fetches a
 * token, or reuses the one at hand while the frame is open. The token, the mode and isOpened are
 * the state that ties the steps together. Once framed, the cashier steers the app by window
 * messages, which are heeded until the view is removed.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { EmbeddedIFrameView } from 'site/packages/embeddedContent/views/EmbeddedIFrameView';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { cashierAddress, cashierOrigin } from '../utils/cashierAddress';

const title = 'Banking Options';
const lobby = 'load cashier lobby';

/** The cashier, where money comes in and goes out: over the app on a phone, else in a frame of the page. */
export class KelvraView extends EmbeddedIFrameView {
  mode?: string;
  sessionToken?: string;
  /** The cashier stands in the page's own frame. */
  isOpened = false;

  async handleChangePage(mode?: string) {
    // An unverified email address stops everything here. The alert gets '#' as the way on only if
    // there is no previous page.
    if (session.isAuthenticated() && session.accountEmailVerificationNeeded) {
      const wayOn = mobileapp.callbacks.prev ? undefined : '#';
      this.showAlert(common.verifyEmailBody, common.verifyEmailTitle, wayOn);
      return;
    }
    // Keeps a way back that was set before; checkRedirect falls back on it.
    navmanager.backButtonUrl ??= '#myAccount';
    inBackground('KelvraView', refreshBalance());
    this.mode = mode;
    // With the frame open, a change of screen needs only a new address, so the location check and
    // the session request are skipped.
    if (this.isOpened && this.sessionToken) {
      this.#showFrame(await this.during(cashierAddress(this.sessionToken, mode)));
      return;
    }
    // Not awaited, so the token is sought while the page is being put up.
    void this.changePage();
    try {
      await this.during(this.getSessionToken());
    } catch (error) {
      this.showError(error, '#');
      return;
    }
    // For a light account getSessionToken ends without an error and without a token, as the player
    // is already on the way to the upgrade. Nothing may open then.
    if (this.sessionToken) await this.open(this.sessionToken);
  }

  override render() {
    this.renderPanels({ showNav: true });
    return super.render(undefined, title);
  }

  /** Where the player may pay, and with an account that may, the platform lets the cashier know who comes. */
  async getSessionToken() {
    // The old token goes first, so that a failure or an early return below cannot leave it to be
    // used again.
    this.sessionToken = undefined;
    await DevicePermissionsPlugin.requestPermissions('position').catch(() => {
      throw new UserError(common.permissionError);
    });
    await externalservicemanager.checkConnection();
    if (session.hasRegistrationLevelName(mobileconfig.registrationLevels.LIGHT)) {
      this.redirect('#');
      messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
      return;
    }
    const { model } = await externalservicemanager.getKelvraTempSession();
    this.sessionToken = model.get('token');
    if (!this.sessionToken) throw new UserError(common.generalError);
  }

  async open(token: string) {
    const address = await this.during(cashierAddress(token, this.mode));
    // Closing the overlay ends the visit; if it is missing or fails, the same address, and with it
    // the same token, goes to the next way of opening.
    BrowserOverlayPlugin.open(address, (event) => {
      if (event === 'closed') this.#leave();
      if (event === 'notavailable' || event === 'error') this.#openWithoutOverlay(address);
    });
  }

  /** What the cashier tells of itself from inside the frame. */
  readonly receiveMessage = ({ origin, data }: MessageEvent) => {
    // Any window can post messages here, so those of another origin are dropped before their data
    // is read.
    if (origin !== cashierOrigin()) return;
    // Data may be null and args may be absent; a method that is not listed below does nothing.
    const { method, args = [] } = (data ?? {}) as { method?: string; args?: unknown[] };
    switch (method) {
      case 'sessionTimedOut':
        return this.redirect('#');
      case 'updateHeight':
      case 'cardAddedWithoutErrors':
      case 'cardAddedWithErrors':
      case 'withdrawMoney':
      case 'depositMoney':
        return inBackground('KelvraView', refreshBalance());
      case 'cancelWithdrawMoney':
      case 'cancelDepositMoney':
        return this.checkRedirect();
      case 'locationChangeSuccess':
      case 'scrollTop':
        return window.scrollTo({ top: 0, behavior: 'smooth' });
      case 'urlChange':
        // The lobby is loaded again in the open frame with the present token and no mode; another
        // address means that the player is leaving the cashier.
        return args[0] === lobby ? void this.handleChangePage() : this.checkRedirect();
    }
  };

  getRedirectURL() {
    return navmanager.paymentOptionsUrl ?? navmanager.backButtonUrl;
  }

  checkRedirect() {
    const route = this.getRedirectURL();
    if (route) this.redirect(route);
  }

  override onViewRemove() {
    super.onViewRemove();
    window.removeEventListener('message', this.receiveMessage);
    // The next visit then fetches a new token, even though the old one is still in sessionToken.
    this.isOpened = false;
  }

  #openWithoutOverlay(address: string) {
    BrowserOverlayPlugin.openInApp(address, (event) => {
      if (event === 'closed') this.#leave();
      if (event === 'notavailable') this.#showFrame(address);
    });
  }

  #showFrame(address: string) {
    // The listener is set before the frame loads, so early messages are not lost. Adding the same
    // function again on a later call has no effect, so messages are not handled twice.
    window.addEventListener('message', this.receiveMessage);
    // Goes past this class's own render, which takes no address and would show the page without
    // the cashier.
    super.render(address, title);
    this.isOpened = true;
  }

  #leave() {
    inBackground('KelvraView', refreshBalance());
    this.redirect('#myAccount');
  }
}
