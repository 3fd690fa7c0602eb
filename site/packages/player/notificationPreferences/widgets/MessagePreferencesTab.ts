/*
 * Shows the message preferences and saves what was changed in them. Each handler turns an event
 * into a function on a preferences record; #change runs it at once on the shown copy and adds it
 * to a list. save replays the list in order on the record that changeRecord provides, so values
 * changed elsewhere and not touched here survive. The shown copy serves only the display and is
 * not sent itself.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import {
  type CommunicationPreferences,
  CommunicationPreferencesModel,
} from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { elementFrom } from 'site/js/utils/common/dom';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';
import { savedShown } from 'site/packages/player/utils/savedShown';
import { PreferencesWaitingTmpl } from '../templates/AdvancedNotificationTmpl';
import {
  BlackoutRowTmpl,
  blackoutTitles,
  MessagePreferencesTabTmpl,
  type OfferedType,
} from '../templates/MessagePreferencesTabTmpl';
import {
  type BlackoutName,
  type Channel,
  channelNames,
  channels,
  setBlackout,
  switchMessage,
} from '../utils/communicationPreferences';

/** The uses of personal data that players have to allow before they get such messages. */
const processes: Record<OfferedType, string> = { ALERT: '7', PROMOTION: '8' };

/**
 * Saves through the same call as the event notifications, but with a different model. write
 * returns what it was given as the saved record.
 */
const platformPreferences: RecordSource<CommunicationPreferences> = {
  read: async () => (await externalservicemanager.getCommunicationPreferences()).model.attributes,
  async write(preferences) {
    await externalservicemanager.saveNotificationPreferences(new CommunicationPreferencesModel(preferences));
    return preferences;
  },
};

/**
 * The type stands on the card around the box, the channel on the box itself. The casts rely on the
 * template setting both attributes.
 */
const typeOf = (box: HTMLElement) => box.closest<HTMLElement>('[data-type]')?.dataset.type as OfferedType;
const channelOf = (box: HTMLElement) => box.dataset.channel as Channel;

/**
 * Runs at least twice, on the shown copy and again when saving, so it must work on whatever record
 * it gets and not read the shown one.
 */
type Change = (preferences: CommunicationPreferences) => void;

/** Which messages the player gets, how, and when none. What is not saved goes with the tab. */
export class MessagePreferencesTab extends BaseSubView {
  /** As they are shown. */
  #preferences = {} as CommunicationPreferences;
  /** What the player has done to them since they were saved. */
  #changes: readonly Change[] = [];
  /** The channels that each type had when it was switched off last. */
  readonly #before: Partial<Record<OfferedType, readonly Channel[]>> = {};

  override events() {
    return {
      'change [data-qb="messageType"]': this.switchType,
      'change [name="preferredChannel"]': this.preferChannel,
      'change [data-channel]': this.switchChannel,
      'click [data-blackout]': this.editBlackout,
      'click [data-qb-selector="tryAgain"]': this.show,
    };
  }

  async show() {
    this.renderTemplate(PreferencesWaitingTmpl());
    const isLight = session.hasRegistrationLevelName(mobileconfig.registrationLevels.LIGHT);
    try {
      const [{ model }, consents] = await Promise.all([
        externalservicemanager.getCommunicationPreferences(),
        ConsentsServiceManager.getPlayerFullConsents(isLight),
      ]);
      // The changes assign to this object; the clone keeps the model's attributes as they were
      // read.
      this.#preferences = structuredClone(model.attributes);
      const isAllowed = (type: OfferedType) => consents.areConsentsWithProcessesIdsAccepted(processes[type]);
      this.renderTemplate(
        MessagePreferencesTabTmpl({
          preferences: this.#preferences,
          offered: channelNames.filter((channel) => !isLight || channel !== 'sms'),
          canConsent: !isLight,
          allowed: { ALERT: isAllowed('ALERT'), PROMOTION: isAllowed('PROMOTION') },
        }),
      );
    } catch (error) {
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
      return;
    }
    // Needs the form in place, which is why a failed read returns before this.
    new FormWidget(this.$('form'), { send: () => this.save(), onFailure: (error) => this.#tellFailure(error) });
  }

  /** Switched off, the type has no channels, not even one that was ticked elsewhere; switched on again, it has them back. */
  switchType({ currentTarget }: ViewEvent) {
    const { checked } = currentTarget as HTMLInputElement;
    const type = typeOf(currentTarget);
    // prop returns the fieldset again, so the boxes can be sought in it. Hiding it leaves their
    // ticks as they are.
    const boxes = $(currentTarget).closest('[data-type]').find('fieldset').prop('hidden', !checked);
    const ticked = boxes.find('[data-channel]:checked').toArray().map(channelOf);
    this.#change((preferences) => {
      // Set anew on each run from the record at hand. If email was ticked elsewhere, the replay on
      // saving remembers it too, and a later change that switches the type on restores it.
      if (!checked) this.#before[type] = channelNames.filter((channel) => preferences[channel]?.[type]);
      // A channel in both lists is just written twice with the same value. If both are empty,
      // switching on only reveals the boxes.
      for (const channel of [...ticked, ...(this.#before[type] ?? [])]) {
        switchMessage(preferences, channel, type, checked);
      }
    });
  }

  preferChannel({ currentTarget }: ViewEvent) {
    // The radio holds the key and the record wants the platform's name: 'pushClients' becomes
    // 'PUSH_CLIENT'.
    const preferred = channels[(currentTarget as HTMLInputElement).value as Channel];
    this.#change((preferences) => {
      preferences.preferredChannel = preferred;
    });
  }

  switchChannel({ currentTarget }: ViewEvent) {
    // Read now and not in the change, because the box may be ticked differently by the time of
    // saving. Its channel and type do not change and can be read later.
    const { checked } = currentTarget as HTMLInputElement;
    this.#change((preferences) => switchMessage(preferences, channelOf(currentTarget), typeOf(currentTarget), checked));
  }

  async editBlackout({ currentTarget }: ViewEvent) {
    const name = currentTarget.dataset.blackout as BlackoutName;
    const question = {
      title: blackoutTitles[name],
      time: this.#preferences[name],
      isFixed: name.includes('Global'),
    };
    const time = await ask('blackoutTime', question);
    // Without an answer the times stay as they were and nothing counts as changed.
    if (!time) return;
    this.#change((preferences) => setBlackout(preferences, name, time));
    // Drawn after the change, so it shows the new times. The old button goes with its row, so the
    // focus has to be set on the new one.
    const row = elementFrom(BlackoutRowTmpl(name, this.#preferences));
    this.$(`[data-blackout="${name}"]`).replaceWith(row);
    row.focus();
  }

  async save() {
    // #change builds a new array each time, so this one keeps its length during the request. With
    // two changes sent and one added meanwhile, the slice leaves that one and the button stays
    // enabled. If saving fails, the list is untouched and can be sent again.
    const changes = this.#changes;
    await changeRecord(platformPreferences, (present) => {
      for (const change of changes) change(present);
      return present;
    });
    this.#changes = this.#changes.slice(changes.length);
    this.#setChanged(this.#changes.length > 0);
    await savedShown(common.messagePreferencesUpdateSuccessful);
  }

  #change(change: Change) {
    change(this.#preferences);
    this.#changes = [...this.#changes, change];
    this.#setChanged(true);
  }

  #setChanged(hasChanged: boolean) {
    this.$('[type="submit"]').prop('disabled', !hasChanged);
  }

  /** Not when the session has ended with it: the player is told that already. */
  #tellFailure(error: unknown) {
    if (session.isAuthenticated()) this.showError(error);
  }
}
