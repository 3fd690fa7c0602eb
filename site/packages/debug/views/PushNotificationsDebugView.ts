/*
 * Shows what is known about push messages. The device token and the history are there when the
 * page is drawn, while the devices of the account are fetched afterwards and put into an empty
 * placeholder, so a slow or failing request leaves the rest readable.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { session } from 'site/js/utils/session/Session';
import { CancelTmpl, DebugPageTmpl } from '../templates/DebugPageTmpl';
import { DebugPageView } from './DebugPageView';
import 'site/skin/debug.css';

/**
 * Records may have any shape, as each is printed as indented JSON; a plain string therefore
 * appears in quotes.
 */
const Records = (records: readonly unknown[]) =>
  html`${records.map((record) => html`<pre class="debug__record">${JSON.stringify(record, null, 2)}</pre><hr>`)}`;

const Section = (title: string, content: ReturnType<typeof html>) => html`
  <details class="card" open><summary class="card__title">${title}</summary>${content}</details>`;

/** What pushes have come, and to which devices they go. */
export class PushNotificationsDebugView extends DebugPageView {
  override render() {
    super.render();
    // Has to follow the drawing, because it fills the `devices` placeholder of the template.
    void this.#showDevices();
    return this;
  }

  override getTemplate() {
    const { notifications = [] } = store.get<{ notifications?: unknown[] }>('pushnotification_tracking') ?? {};
    return DebugPageTmpl(
      'Push Notification Debug',
      html`
        ${Section(
          'Last Device Token',
          html`<p>This is the last device token in local storage.</p><input class="input-group__field" aria-label="Last Device Token" readonly value="${pushId()}">`,
        )}
        ${Section('Push History', Records(notifications))}
        ${Section(
          'Player Device Tokens',
          html`<p>These are all the device tokens registered to the player account.</p><div data-qb="devices"></div>`,
        )}
        ${CancelTmpl()}`,
    );
  }

  async #showDevices() {
    try {
      // Without a login no request is made; the hint is wrapped in an array so that it is drawn
      // like a device.
      const devices = session.isAuthenticated()
        ? (await this.during(externalservicemanager.getPlayerPersonalInfo())).model.get('pushClients')
        : ['** You need to login to see the device tokens'];
      // `Object.values` takes an array as well as an object with keys, and a missing value gives
      // no records.
      setHtml(this.$('[data-qb="devices"]'), Records(Object.values(devices ?? {})));
    } catch {
      this.showAlert('Could not load player personal info');
    }
  }
}
