/*
 * Builds the form fields for how the lottery may reach the player: preferred channel, e-mail
 * format, and per channel the message types and quiet times. Only channels with a record in the
 * preferences are shown. Field names follow the path in the record, such as `sms.PROMOTION` or
 * `smsPersonalBlackoutTime.startTime`. `messageTypes` and `quietTimes` are exported, so code
 * outside can go by the same tables as the form.
 */
import type {
  Blackout,
  CommunicationPreferences,
  MessageType,
} from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import {
  type BlackoutName,
  type Channel,
  channelNames,
  channels,
} from 'site/packages/player/notificationPreferences/utils/communicationPreferences';
import { icon } from 'site/skin/icons';

/** False for those that the lottery alone decides on. */
export const messageTypes: Record<MessageType, boolean> = {
  ALARM: false,
  PROMOTION: true,
  MAINTENANCE: false,
  ALERT: true,
};

/**
 * Typed as a full `Record`, so a new message type does not compile until it has a label here.
 */
const typeNames: Record<MessageType, string> = {
  ALARM: common.alarmCapital,
  PROMOTION: common.promotionCapital,
  MAINTENANCE: common.maintenanceCapital,
  ALERT: common.alertCapital,
};

/**
 * `name` is the short text in the list of preferred channels, `heading` the title above the
 * channel's own checkboxes.
 */
const channelTexts: Record<Channel, { name: string; heading: string }> = {
  sms: { name: common.smsCapital, heading: common.smmCommunicationPreferences },
  email: { name: common.emailCapital, heading: common.emailCommunicationPreferences },
  pushClients: { name: common.pushClientCapital, heading: common.pushNotificationCommunicationPreferences },
};

interface QuietTimes {
  /**
   * Key of the record that the player can edit; it is also the first part of the names of the two
   * time fields.
   */
  own: BlackoutName;
  ownTitle: string;
  /**
   * Key of the lottery's own times, which are shown in disabled fields.
   */
  lotterys: BlackoutName;
  lotterysTitle: string;
}

/** Of the channels that may be quiet. */
export const quietTimes: Partial<Record<Channel, QuietTimes>> = {
  sms: {
    own: 'smsPersonalBlackoutTime',
    ownTitle: common.personalSMSBlockoutTime,
    lotterys: 'smsGlobalBlackoutTime',
    lotterysTitle: common.globalSmsBlockoutTime,
  },
  pushClients: {
    own: 'pushClientPersonalBlackoutTime',
    ownTitle: common.personalPushClientBlockoutTime,
    lotterys: 'pushClientGlobalBlackoutTime',
    lotterysTitle: common.globalPushClientBlockoutTime,
  },
};

/**
 * The times of a day in steps of 30 minutes: index 0 gives `00:00`, index 17 gives `08:30` and the
 * last, 47, gives `23:30`. There is no `24:00`, so a quiet time cannot be set to end at midnight
 * that way.
 */
const halfHours = Array.from(
  { length: 48 },
  (_, index) => `${String(Math.floor(index / 2)).padStart(2, '0')}:${index % 2 ? '30' : '00'}`,
);

/**
 * Choices are pairs of stored value and shown text. When `value` matches none of them, no option
 * is marked and the browser selects the first one.
 */
const SelectTmpl = (
  name: string,
  label: string,
  value: string,
  choices: readonly (readonly [string, string])[],
) => html`
  <label class="input-group">
    <span class="input-group__label">${label}</span>
    <select class="input-group__field" name="${name}">
      ${choices.map(([choice, text]) => html`<option value="${choice}" ${choice === value && 'selected'}>${text}</option>`)}
    </select>
  </label>`;

/**
 * A missing time starts at `00:00`.
 */
const TimeTmpl = (name: string, label: string, value = '00:00') => {
  // A stored time off the half hour, such as `08:10`, is added to the list, as the browser would
  // otherwise show `00:00` in its place. Sorting as text puts it between `08:00` and `08:30`,
  // because the hours have two digits. The copy keeps the shared list unchanged.
  const times = halfHours.includes(value) ? halfHours : [...halfHours, value].sort();
  return SelectTmpl(
    name,
    label,
    value,
    times.map((time) => [time, time]),
  );
};

const QuietTimesTmpl = (times: QuietTimes, preferences: CommunicationPreferences) => {
  // Either record may be missing; the player's selects then start at `00:00`, and the lottery's
  // fields get no value.
  const own: Blackout | undefined = preferences[times.own];
  const lotterys: Blackout | undefined = preferences[times.lotterys];
  return html`
    <fieldset class="input-group">
      <legend class="input-group__label">${times.ownTitle}:</legend>
      <div class="form__row">
        ${TimeTmpl(`${times.own}.startTime`, common.from, own?.startTime)}
        ${TimeTmpl(`${times.own}.endTime`, common.to, own?.endTime)}
      </div>
    </fieldset>
    <fieldset class="input-group">
      <legend class="input-group__label">${times.lotterysTitle}:</legend>
      <div class="form__row">
        ${FieldTmpl({ name: `${times.lotterys}.startTime`, label: common.from, value: lotterys?.startTime, isDisabled: true })}
        ${FieldTmpl({ name: `${times.lotterys}.endTime`, label: common.to, value: lotterys?.endTime, isDisabled: true })}
      </div>
    </fieldset>`;
};

/**
 * Types that the player may not decide on still show their state, but their checkboxes are
 * disabled.
 */
const ChannelTmpl = (channel: Channel, preferences: CommunicationPreferences) => {
  // Undefined for e-mail, which has no quiet times, so that channel ends after its checkboxes.
  const times = quietTimes[channel];
  return html`
    <div class="input-group" role="group" aria-labelledby="${channel}-heading">
      <h2 class="card__title" id="${channel}-heading">${channelTexts[channel].heading}</h2>
      ${(Object.keys(messageTypes) as MessageType[]).map(
        (type) => html`
          <label class="checkbox"><input type="checkbox" name="${channel}.${type}" ${preferences[channel]?.[type] && 'checked'} ${!messageTypes[type] && 'disabled'}> ${typeNames[type]}</label>`,
      )}
    </div>
    ${times && QuietTimesTmpl(times, preferences)}`;
};

export const MessagePreferencesTmpl = (preferences: CommunicationPreferences) => {
  // A channel whose record is null or missing is left out of both the preferred choices and the
  // sections below.
  const present = channelNames.filter((channel) => preferences[channel]);
  // The preferred channel may be one that is no longer present. With `SMS` stored and no `sms`
  // record, the select falls back to its first remaining choice.
  const { preferredChannel, emailFormat } = preferences;
  return html`
    ${SelectTmpl(
      'preferredChannel',
      common.preferredChannel,
      preferredChannel,
      present.map((channel) => [channels[channel], channelTexts[channel].name]),
    )}
    <div data-qb="emailFormat">
      ${SelectTmpl('emailFormat', `${common.preferredEmailFormat}:`, emailFormat, [
        ['HTML', common.htmlCapital],
        ['TEXT', common.textCapital],
      ])}
    </div>
    <button type="button" class="btn btn--text btn--small" data-qb="tip">${icon('info')} ${common.alertInfo}</button>
    ${present.map((channel) => ChannelTmpl(channel, preferences))}`;
};
