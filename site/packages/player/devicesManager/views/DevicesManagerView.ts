/*
 * Lists the player's phones and lets them be renamed, removed, or switched to and from biometric
 * sign-in. A visit or a completed login runs refresh, which reads the devices and then draws them.
 * Renaming, removing and disabling first ask the player, then pass their request to #change, which
 * reloads the list on success. Enabling goes another way: it signs the player out and opens the
 * login popup.
 */
import type { AuthorizedDevice, AuthorizedDeviceModel } from 'site/externalServices/qb/js/models/AuthorizedDeviceModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { html, t } from 'site/js/utils/common/html';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { FingerprintScannerPlugin } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { DevicesManagerTmpl } from '../templates/DevicesManagerTmpl';

/**
 * Compares with true, so that any other outcome of the popup counts as a no.
 */
const isConfirmed = async (text: string, name = '', confirmButtonType: 'primary' | 'danger' = 'primary') =>
  (await ask('confirm', { data: { header: common.confirm, body: html`${t(text, name)}`, confirmButtonType } })) ===
  true;

/** The phones on which the player signs in, this one first. */
export class DevicesManagerView extends BaseView {
  /**
   * Stays empty until the device data has been read once; the template takes a missing id as an
   * unknown phone.
   */
  currentDevice: Partial<AuthorizedDevice> = {};
  devices: readonly AuthorizedDeviceModel[] = [];
  isFingerprintAvailable = false;

  override events() {
    return {
      'click .list__row': this.toggle,
      'click [data-qb-selector="renameBtn"]': this.rename,
      'click [data-qb-selector="removeBtn"]': this.removeDevice,
      'click [data-qb-selector="enableBtn"]': this.enable,
      'click [data-qb-selector="disableBtn"]': this.disable,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.refresh)];
  }

  /**
   * The page change is started without waiting for it, so reading the devices begins at once.
   */
  async handleChangePage() {
    void this.changePage();
    await this.refresh();
  }

  override render() {
    this.renderPanels({ showNav: true, backUrl: navmanager.backButtonUrl });
    // The current phone is left out by uid, since the template draws it separately. While it is
    // still unknown its uid is undefined, and every device that has a uid stays in the list.
    const others = this.devices.map(({ attributes }) => attributes).filter(({ uid }) => uid !== this.currentDevice.uid);
    return this.renderTemplate(DevicesManagerTmpl({ currentDevice: this.currentDevice, devices: others }));
  }

  /** Draws what there is now. */
  async refresh() {
    try {
      // Drawing comes after reading; if reading fails, the error is shown and the page keeps what
      // it had.
      await this.during(this.#read());
      this.render();
    } catch (error) {
      this.showError(error);
    }
  }

  toggle({ currentTarget }: ViewEvent) {
    // The old state serves both changes: an open row has isOpen true, so aria-expanded becomes
    // 'false' and the card's hidden property becomes true.
    const isOpen = currentTarget.getAttribute('aria-expanded') === 'true';
    currentTarget.setAttribute('aria-expanded', String(!isOpen));
    this.$(`#${currentTarget.getAttribute('aria-controls')}`).prop('hidden', isOpen);
  }

  async rename({ currentTarget }: ViewEvent) {
    const device = this.#deviceOf(currentTarget);
    // Without a matching device nothing is asked and name stays undefined, which the next check
    // takes as nothing to change.
    const name = device && (await this.during(ask('renameDevice', { name: device.get('name') ?? '' })));
    if (device && name !== undefined)
      await this.#change(externalservicemanager.updateAuthorizedDevice(device, { name }));
  }
  async removeDevice({ currentTarget }: ViewEvent) {
    const device = this.#deviceOf(currentTarget);
    if (!device?.id) return;
    const isSure = await this.during(isConfirmed(common.removeDeviceMessage, device.get('name') ?? '', 'danger'));
    if (isSure) await this.#change(externalservicemanager.removeAuthorizedDevice(String(device.id)));
  }

  /** The phone keeps what the player signs in with: that takes a new sign-in. */
  async enable() {
    const { loginIsNotAvailable, reloginToEnable } = FingerprintScannerPlugin.texts();
    if (!this.isFingerprintAvailable) {
      this.showAlert(loginIsNotAvailable);
      return;
    }
    // The order below matters. A failed logout throws and stops the rest, and the flag for the
    // next login has to be set before the login popup opens.
    if (!(await this.during(isConfirmed(reloginToEnable)))) return;
    await session.logout();
    mobileapp.transition = 'fade';
    externalservicemanager.setFingerprintCredentialsAfterNextLogin(true);
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    this.redirect('#');
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
  }

  async disable({ currentTarget }: ViewEvent) {
    const device = this.#deviceOf(currentTarget);
    const { disableLoginOnDevice } = FingerprintScannerPlugin.texts();
    if (!device || !(await this.during(isConfirmed(disableLoginOnDevice, device.get('name') ?? '')))) return;
    // The request is already under way here; #change only waits for it and for the step chained to
    // it. The plugin on this phone is switched off after the service has accepted the change, and
    // only if the device is this phone, so a refused request leaves the local setting alone.
    const switched = externalservicemanager.updateAuthorizedDevice(device, { authenticationEnabled: false });
    await this.#change(
      switched.then(() => {
        if (device.id === this.currentDevice.id) FingerprintScannerPlugin.setEnabled(false);
      }),
    );
  }

  /**
   * Takes work that has already started. On failure it shows the error and skips the reload, so
   * the list stays as drawn.
   */
  async #change(work: Promise<unknown>) {
    try {
      await this.during(work);
    } catch (error) {
      this.showError(error);
      return;
    }
    await this.refresh();
  }

  async #read() {
    // A failure to read this phone's data is swallowed: the earlier currentDevice is kept and the
    // list is still read. A failure in one of the two later calls goes up to refresh.
    const current = await externalservicemanager.getDeviceData(true).catch(() => undefined);
    if (current) this.currentDevice = current.model.attributes;
    this.devices = (await externalservicemanager.getAuthorizedDevices()).model.models;
    this.isFingerprintAvailable = (await FingerprintScannerPlugin.isFeatureAvailable()).isAvailable;
  }

  /**
   * A data attribute holds text, so the id is turned into a string first: 7 matches '7'. The
   * search covers the full list, including the current phone if the service returns it, and gives
   * undefined if nothing matches.
   */
  #deviceOf(control: HTMLElement) {
    return this.devices.find(({ id }) => String(id) === control.dataset.qbId);
  }
}
