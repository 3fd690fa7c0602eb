/*
 * Shows whether pushes reach this device and for which events, and saves what the player switches.
 * `handlePageChange` clears the state, reads the player and the preferences together, and draws
 * the page again with the outcome. Saving compares the controls with the preferences as read and
 * passes on only the differences, while subscribing switches the device itself. Both lock the form
 * while they run, and on success show an alert that leads on to the personal info page.
 */
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import type { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { changeNotifications, withPush } from 'site/packages/player/notificationPreferences/utils/changeNotifications';
import {
  type DeviceState,
  deviceStateOf,
  switchDevice,
} from 'site/packages/pushnotifications/js/utils/deviceSubscription';
import { NotificationPreferencesTmpl } from '../templates/NotificationPreferencesTmpl';

const texts = common.PushNotifications;
const wayOn = '#player/managepersonalinfo';

/** Whether pushes come to this device, and for which events. */
export class NotificationPreferencesView extends BaseView {
  /**
   * Unset until a read has succeeded; before that `subscribe` does nothing.
   */
  #player?: PushNotifPersonalInfoModel;
  #preferences: readonly NotificationPreference[] = [];
  /** None while the records are on their way. */
  #state?: DeviceState;

  override events() {
    return { 'click [data-qb="update"]': this.update, 'click [data-qb="subscribe"]': this.subscribe };
  }

  async handlePageChange() {
    // Cleared first, so that a view used again does not show the state of the last visit while the
    // new read runs.
    this.#state = undefined;
    void this.changePage();
    this.#state = await this.during(this.#read());
    this.render();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(NotificationPreferencesTmpl(this.#preferences, this.#state));
  }

  async update() {
    // Each preference gives one pair or none, so with two preferences and one of them switched the
    // map has a single entry. An empty map means that there is nothing to save.
    const choices = new Map(this.#preferences.flatMap((preference) => this.#choiceOf(preference)));
    if (!choices.size) {
      this.showAlert(texts.UPDATE_PREFERENCES, common.alertCallbackGenericTitle);
      return;
    }
    await this.#alone(async () => {
      // Whatever the failure was, it is replaced by one error with a text for the player, which
      // `#alone` then shows.
      await this.during(
        changeNotifications(choices, withPush).catch(() => {
          throw new UserError(texts.UPDATE_PREFERENCES_FAIL);
        }),
      );
      this.showAlert(texts.UPDATE_PREFERENCES_SUCCESS, common.successCallbackGenericTitle, wayOn);
    });
  }

  async subscribe() {
    const player = this.#player;
    if (!player) return;
    await this.#alone(async () => {
      const text = await this.during(switchDevice(player));
      this.showAlert(text, common.successCallbackGenericTitle, wayOn);
    });
  }

  /** The controls are locked until the platform has answered. */
  async #alone(work: () => Promise<void>) {
    // The same elements are kept for unlocking. That comes after the catch, so failed work gives
    // the form back as well and the player can try again.
    const controls = this.$('.form').prop('inert', true);
    try {
      await work();
    } catch (error) {
      this.showError(error);
    }
    controls.prop('inert', false);
  }

  /** Nothing where the player has left it as it was. */
  #choiceOf({ id, channels }: NotificationPreference): [string, boolean][] {
    // The id is escaped because it stands inside a quoted selector. A preference without a control
    // on the page counts as not switched.
    const control = this.$(`[name="${CSS.escape(id)}"]`)[0] as HTMLInputElement | undefined;
    // A missing push channel counts as off, so ticking its control is a change and leaving it
    // empty is none.
    const isSwitched = control && control.checked !== (channels.PUSH_CLIENT?.enabled ?? false);
    return isSwitched ? [[id, control.checked]] : [];
  }

  async #read(): Promise<DeviceState> {
    try {
      // If either request fails, neither field is set, so the player and the preferences come from
      // the same read.
      const [player, preferences] = await Promise.all([
        externalservicemanager.getPushNotifPlayerPersonalInfo(),
        externalservicemanager.getNotificationPreferences(),
      ]);
      const { firstName, lastName } = player.model.attributes;
      // Caught just below: a record without a full name ends like a failed request, as a state
      // with a reason, and the page is still drawn.
      if (!firstName || !lastName) throw new Error('The record names nobody.');
      this.#player = player.model;
      this.#preferences = preferences.model.models.map(({ attributes }) => attributes as NotificationPreference);
      return deviceStateOf(player.model);
    } catch {
      return { isSubscribed: false, reason: texts.ERROR_GETTING_NOTIF_PREF };
    }
  }
}
