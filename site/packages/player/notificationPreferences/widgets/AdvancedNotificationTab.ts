/*
 * Lets the player choose one channel for each event and saves the choices. show reads the player's
 * data and the preferences, then draws either the list or a notice. chooseChannel collects the
 * choices in a map, save passes that map to changeNotifications, and subscribe switches the device
 * and has the page opened again. The map is the only place where unsaved choices are kept.
 */
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { isPhone } from 'site/js/native/platform';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { savedShown } from 'site/packages/player/utils/savedShown';
import {
  type DeviceState,
  deviceStateOf,
  switchDevice,
} from 'site/packages/pushnotifications/js/utils/deviceSubscription';
import {
  AdvancedNotificationTmpl,
  NoPreferencesTmpl,
  PreferencesWaitingTmpl,
} from '../templates/AdvancedNotificationTmpl';
import { byChannel, changeNotifications } from '../utils/changeNotifications';

/** By which channel the player hears of each event. */
export class AdvancedNotificationTab extends BaseSubView {
  #player = new PushNotifPersonalInfoModel();
  #preferences: readonly NotificationPreference[] = [];
  /** The channels that the player has chosen and not saved yet, by event. */
  #choices = new Map<string, string>();
  /** Shows the whole page again. */
  readonly #reopen: () => void;

  constructor(reopen: () => void) {
    super();
    this.#reopen = reopen;
  }

  override events() {
    return {
      'change [type="radio"]': this.chooseChannel,
      'click [data-qb="save"]': this.save,
      'click [data-qb="subscribe"]': this.subscribe,
    };
  }

  async show() {
    this.renderTemplate(PreferencesWaitingTmpl());
    const state = await this.#read();
    // The tab may have left the document while the data was read; then there is nothing to draw
    // into.
    if (!this.el.isConnected) return;
    this.renderTemplate(state.isSubscribed ? AdvancedNotificationTmpl(this.#preferences) : NoPreferencesTmpl(state));
  }

  chooseChannel({ currentTarget }: ViewEvent) {
    // The radio's name is the id of the event and its value the channel, so a second choice for an
    // event replaces the first.
    const { name, value } = currentTarget as HTMLInputElement;
    this.#choices.set(name, value);
    this.enableButton(this.$('[data-qb="save"]'));
  }

  async save() {
    const button = this.$('[data-qb="save"]');
    this.disableButton(button);
    // The map is swapped before the request, so a choice made while saving lands in the new map
    // and enables the button again.
    const choices = this.#choices;
    this.#choices = new Map();
    try {
      await changeNotifications(choices, byChannel);
      await savedShown(common.messagePreferencesUpdateSuccessful);
    } catch {
      // The unsaved choices come back, with later ones spread last so that they win: SMS sent and
      // EMAIL chosen meanwhile for the same event leaves EMAIL.
      this.#choices = new Map([...choices, ...this.#choices]);
      this.enableButton(button);
      const { UPDATE_PREFERENCES_FAIL } = common.PushNotifications;
      globalmessagenotifier.showAlert(UPDATE_PREFERENCES_FAIL, common.failureCallbackGenericTitle);
    }
  }

  async subscribe() {
    const button = this.$('[data-qb="subscribe"]');
    this.disableButton(button);
    try {
      const text = await switchDevice(this.#player);
      globalmessagenotifier.showAlert(text, common.successCallbackGenericTitle, undefined, this.#reopen);
    } catch (error) {
      globalmessagenotifier.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle);
    }
    this.enableButton(button);
  }

  async #read(): Promise<DeviceState> {
    try {
      // Both fields are set only when both requests succeed; if one fails, the former values stay.
      const [player, preferences] = await Promise.all([
        externalservicemanager.getPushNotifPlayerPersonalInfo(),
        externalservicemanager.getNotificationPreferences(),
      ]);
      this.#player = player.model;
      this.#preferences = preferences.model.models.map(({ attributes }) => attributes as NotificationPreference);
    } catch {
      // A failed read is returned as a device without subscription, so show has a single case to
      // tell apart and the reason reaches the notice.
      return { isSubscribed: false, reason: common.PushNotifications.ERROR_GETTING_NOTIF_PREF };
    }
    // A browser has no pushes; the other channels can be chosen there all the same.
    return isPhone() ? deviceStateOf(this.#player) : { isSubscribed: true };
  }
}
