/*
 * Lets the player choose which messages come by which channel, the preferred channel, the e-mail
 * format and the quiet times. The base view reads the record through the source, draws the fields
 * from it, and on saving hands `change` a record to alter together with the form's entries.
 * `change` compares the entries with the record shown, not with the one it alters, so whatever the
 * player left alone keeps the value it has in the altered record. Just before the record goes out,
 * the parts that belong to channels it lacks are taken off.
 */
import {
  type CommunicationPreferences,
  CommunicationPreferencesModel,
  type MessageType,
} from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import {
  type Channel,
  channelNames,
  setBlackout,
  switchMessage,
} from 'site/packages/player/notificationPreferences/utils/communicationPreferences';
import type { RecordSource } from 'site/packages/player/utils/changeRecord';
import { MessagePreferencesTmpl, messageTypes, quietTimes } from '../templates/MessagePreferencesTmpl';
import { type Entries, RecordPageView } from './RecordPageView';

/** What of the record belongs to a channel: the platform takes it only from who has that. */
const parts: Record<Channel, (keyof CommunicationPreferences)[]> = {
  sms: ['smsPersonalBlackoutTime', 'smsGlobalBlackoutTime'],
  email: ['emailFormat'],
  pushClients: ['pushClientPersonalBlackoutTime', 'pushClientGlobalBlackoutTime'],
};

/**
 * The deletes work on a shallow copy, so the caller's record stays whole. A record with only
 * `email` loses all four blackout times and keeps `emailFormat`.
 */
const withoutMissing = (record: CommunicationPreferences): Partial<CommunicationPreferences> => {
  const left: Partial<CommunicationPreferences> = { ...record };
  for (const channel of channelNames) if (!record[channel]) for (const part of parts[channel]) delete left[part];
  return left;
};

const communicationPreferences: RecordSource<CommunicationPreferences> = {
  read: async () => (await externalservicemanager.getCommunicationPreferences()).model.attributes,
  write: async (record) => {
    const sent = new CommunicationPreferencesModel(withoutMissing(record));
    return (await externalservicemanager.saveCommunicationPreferences(sent)).model.attributes;
  },
};

/** Which messages come by which channel, and when none do. */
export class MessagePreferencesView extends RecordPageView<CommunicationPreferences> {
  readonly source = communicationPreferences;
  /**
   * As Save works here without an edit, an idle press gets as far as the comparison in `send` and
   * is answered with this text.
   */
  override unchangedText = common.updateMessagePreferences;
  override isArmed = true;
  override backUrl = '#player/managepersonalinfo';

  override events() {
    return { 'change [name="preferredChannel"]': this.showEmailFormat, 'click [data-qb="tip"]': this.showTip };
  }

  override getHeading() {
    return common.messagePreferences;
  }

  override getFields(record: CommunicationPreferences) {
    return MessagePreferencesTmpl(record);
  }

  override fill() {
    this.showEmailFormat();
    if (channelNames.some((channel) => this.record?.[channel])) return;
    this.showAlert(common.messagePreferencesPopulateFromModelAlert, common.failureCallbackGenericTitle, this.backUrl);
  }

  /**
   * Hiding does not take a field out of the form data, so `change` still compares the format while
   * another channel is preferred.
   */
  showEmailFormat() {
    this.$('[data-qb="emailFormat"]').prop('hidden', this.$('[name="preferredChannel"]').val() !== 'EMAIL');
  }

  showTip() {
    const tipTitle = `${common.promoHeader} / ${common.alertInfo}`;
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, { tipTitle, tipInfo: `${common.promoTip} ${common.alertTip}` });
  }

  override change(record: CommunicationPreferences, entries: Entries) {
    const shown = this.record;
    if (!shown) return;
    // A field that the form does not hold falls back to the value shown, and so counts as
    // unchanged.
    const { preferredChannel = shown.preferredChannel, emailFormat = shown.emailFormat } = entries;
    if (preferredChannel !== shown.preferredChannel) record.preferredChannel = preferredChannel;
    if (emailFormat !== shown.emailFormat) record.emailFormat = emailFormat;
    // A channel must be in both records: one that was added or removed elsewhere since the page
    // was read is passed over.
    for (const channel of channelNames.filter((name) => shown[name] && record[name])) {
      for (const [type, isFree] of Object.entries(messageTypes) as [MessageType, boolean][]) {
        // An unticked box leaves no entry at all, so the presence of the name is the tick,
        // whatever its value.
        const isTicked = `${channel}.${type}` in entries;
        // Only a free type can be switched. Shown off and ticked now, it is sent as on. Shown on
        // and still ticked, but turned off elsewhere meanwhile, it is not switched and stays off.
        const isSwitched = isFree && isTicked !== (shown[channel]?.[type] === true);
        switchMessage(record, channel, type, isSwitched ? isTicked : record[channel]?.[type] === true);
      }
      this.#changeQuietTime(record, channel, entries);
    }
  }

  /** It cannot run past midnight here. */
  #changeQuietTime(record: CommunicationPreferences, channel: Channel, entries: Entries) {
    const name = quietTimes[channel]?.own;
    if (!name) return;
    const { [`${name}.startTime`]: startTime = '', [`${name}.endTime`]: endTime = '' } = entries;
    // The times are compared as text, which orders them rightly as long as hours have two digits:
    // '22:00' to '06:00' is refused, '08:00' to '08:00' passes. A start without an end is refused
    // too, since empty text sorts first. `send` tries the change on a copy beforehand, so this is
    // thrown before anything goes out.
    if (endTime < startTime) throw new UserError(common.messagePreferencesTimeAlert);
    const shown = this.record?.[name];
    if (startTime !== shown?.startTime || endTime !== shown.endTime) setBlackout(record, name, { startTime, endTime });
  }

  override async onSaved() {
    const { messagePreferencesUpdateSuccessful, successCallbackGenericTitle } = common;
    this.showInfo(messagePreferencesUpdateSuccessful, successCallbackGenericTitle, this.backUrl);
  }
}
