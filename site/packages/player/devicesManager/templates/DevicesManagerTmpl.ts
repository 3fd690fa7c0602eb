/*
 * Builds the page of phones on which the player may sign in. Each phone is a collapsed row with a
 * hidden card of facts and buttons beneath it, the current phone first if it has an id. The
 * buttons carry their kind in data-qb-selector and the phone's id in data-qb-id; the view's click
 * handlers go by these, so both must stay in step with its events.
 */
import type { AuthorizedDevice } from 'site/externalServices/qb/js/models/AuthorizedDeviceModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { FingerprintScannerPlugin } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * The current device may be an empty object. Its missing id then brings up the notice and keeps it
 * out of the list.
 */
interface Devices {
  currentDevice: Partial<AuthorizedDevice>;
  /** The player's others. */
  devices: readonly Partial<AuthorizedDevice>[];
}

/**
 * Shows the later of the two sign-ins. With 2000 for the fingerprint and 1000 for the password,
 * the time is 2000 and the scanner's name follows in parentheses; equal times count as a password
 * sign-in and get no suffix.
 */
const lastLogin = ({ lastFingerPrintLogin, lastPasswordLogin }: Partial<AuthorizedDevice>) => {
  const byBiometrics = Number(lastFingerPrintLogin) > Number(lastPasswordLogin);
  const time = byBiometrics ? lastFingerPrintLogin : lastPasswordLogin;
  // The loose comparison catches null as well as undefined.
  if (time == null) return common.notAvailable;
  const name = byBiometrics ? ` (${FingerprintScannerPlugin.texts().name.toLowerCase()})` : '';
  return `${commonutils.timeToNow(time)}${name}`;
};

const Action = (name: string, id: string | undefined, text: string) =>
  html`<button type="button" class="btn btn--text btn--small" data-qb-selector="${name}" data-qb-id="${id}">${text}</button>`;

/**
 * The row's aria-controls and the card's id are built from the same device id, because the view
 * finds the card to open through that attribute. The biometrics line stands on the current phone
 * in either state, but on another phone only while it is enabled: from here another phone can be
 * switched off, never on.
 */
const Device = (device: Partial<AuthorizedDevice>, isCurrent: boolean) => {
  const { id, name, authenticationEnabled, dateCreated } = device;
  return html`
    <li data-qb-selector="deviceItem">
      <button type="button" class="list__row" aria-expanded="false" aria-controls="device-${id}">
        <span class="list__icon">${icon('smartphone')}</span>
        <span class="list__main">
          <span class="list__title">${name}</span>
          ${isCurrent && html`<span class="list__detail">${common.currentDevice}</span>`}
          ${authenticationEnabled && html`<span class="list__detail">${icon('fingerprint')} ${common.enabled}</span>`}
        </span>
        ${icon('chevron-down')}
      </button>
      <div class="card" id="device-${id}" hidden>
        <dl class="facts">
          <div><dt>${common.deviceName}</dt><dd>${name} ${Action('renameBtn', id, common.edit.toLowerCase())}</dd></div>
          <div><dt>${common.lastLogin}</dt><dd>${lastLogin(device)}</dd></div>
          ${
            (isCurrent || authenticationEnabled) &&
            html`
              <div>
                <dt>${FingerprintScannerPlugin.texts().access}</dt>
                <dd>${authenticationEnabled ? Action('disableBtn', id, common.disable.toLowerCase()) : Action('enableBtn', id, common.enable.toLowerCase())}</dd>
              </div>`
          }
          ${dateCreated != null && html`<div><dt>${common.dateDeviceAdded}</dt><dd>${commonutils.formatDate(dateCreated, 'YYYY, D MMMM, h:mm a')}</dd></div>`}
        </dl>
        ${!isCurrent && html`<button type="button" class="btn btn--danger btn--block" data-qb-selector="removeBtn" data-qb-id="${id}">${common.removeDevice}</button>`}
      </div>
    </li>`;
};

/** This phone stands first, where the platform knows it. */
export const DevicesManagerTmpl = ({ currentDevice, devices }: Devices) => html`
  <div class="page">
    <h1 class="page__title">${common.loginPreferences}</h1>
    <h2 class="card__title">${common.authorizedMobileDevices}</h2>
    <p>${common.authorizedMobileDevicesMessage}</p>
    ${currentDevice.id === undefined && html`<p class="card">${common.authorizedMobileDevicesAlertMessage}</p>`}
    ${
      (currentDevice.id !== undefined || devices.length > 0) &&
      html`
        <ul class="list my-devices">
          ${currentDevice.id !== undefined && Device(currentDevice, true)}
          ${devices.map((device) => Device(device, false))}
        </ul>`
    }
  </div>`;
