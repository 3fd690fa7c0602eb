/*
 * Builds the markup of a form with a choice of the preferred channel, a card for each of two
 * message types and rows for the blackout times. MessagePreferencesTabTmpl hands its data whole to
 * TypeTmpl and only the preferences to BlackoutRowTmpl. Nothing here keeps state or listens for
 * events: the data attributes on the elements tell a view's handlers which type, channel or
 * blackout was touched.
 */
import type { CommunicationPreferences } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { UpgradeHintTmpl } from 'site/packages/player/templates/UpgradeHintTmpl';
import { icon } from 'site/skin/icons';
import { type BlackoutName, type Channel, channels } from '../utils/communicationPreferences';

export type OfferedType = keyof typeof common.messagePreferencesTypes;

interface MessagePreferences {
  preferences: CommunicationPreferences;
  /** Those that the player can choose from. */
  offered: readonly Channel[];
  /** Light players have no consents to give. */
  canConsent: boolean;
  /** What the player has consented to. */
  allowed: Record<OfferedType, boolean>;
}

/**
 * The order of the keys is the order of the rows in the tab. The same titles also head the popup
 * in which a time is changed.
 */
export const blackoutTitles: Record<BlackoutName, string> = {
  smsPersonalBlackoutTime: common.personalSMSBlockoutTime,
  pushClientPersonalBlackoutTime: common.personalPushNotificationBlockoutTime,
  smsGlobalBlackoutTime: common.globalSmsBlockoutTime,
  pushClientGlobalBlackoutTime: common.globalPushClientBlockoutTime,
};

const ConsentHintTmpl = () => html`
  <p class="card__text">${common.gdpr.messagesNeedConsent} <a href="#player/consentsManagement">${common.gdpr.consentManagementLink}</a></p>`;

/**
 * Without consent the switch is disabled and a hint stands below it. The channel boxes are drawn
 * even when the type is off, only hidden, so a handler can reveal them without drawing the card
 * again.
 */
const TypeTmpl = (type: OfferedType, { preferences, offered, canConsent, allowed }: MessagePreferences) => {
  // With ALERT on for sms alone and only email and pushClients offered, the type shows as off. A
  // channel can be null, hence the optional chaining.
  const isOn = allowed[type] && offered.some((channel) => preferences[channel]?.[type]);
  return html`
    <section class="card" data-type="${type}">
      <label class="switch">
        <input type="checkbox" role="switch" data-qb="messageType" ${isOn && 'checked'} ${!allowed[type] && 'disabled'}>
        <span class="card__title">${common.messagePreferencesTypes[type]}</span>
      </label>
      ${!allowed[type] && (canConsent ? ConsentHintTmpl() : UpgradeHintTmpl())}
      <fieldset class="input-group" ${!isOn && 'hidden'}>
        <legend class="input-group__label">${common.howToNotifiedMsg}?</legend>
        ${offered.map(
          (channel) => html`
            <label class="checkbox"><input type="checkbox" data-channel="${channel}" ${preferences[channel]?.[type] && 'checked'}> ${common.messagePreferencesChannels[channel]}</label>`,
        )}
      </fieldset>
    </section>`;
};

/** Also drawn anew by itself when a time has changed. */
export const BlackoutRowTmpl = (name: BlackoutName, preferences: CommunicationPreferences) => {
  // A blackout without a record gives an empty object here, so the row shows its title and no
  // times.
  const { enabled, startTime, endTime } = preferences[name] ?? {};
  return html`
    <button type="button" class="list__row" data-blackout="${name}">
      <span class="list__main">${blackoutTitles[name]}</span>
      ${enabled && html`<span class="list__value">${startTime} – ${endTime}</span>`}
      ${icon('chevron-right')}
    </button>`;
};

export const MessagePreferencesTabTmpl = (data: MessagePreferences) => {
  const { preferences, offered } = data;
  // The record holds the platform's name while the radios use the key: 'PUSH_CLIENT' gives
  // 'pushClients'. A preferred channel that is not offered gives undefined.
  const preferred = offered.find((channel) => channels[channel] === preferences.preferredChannel?.toUpperCase());
  // When sms is not offered, the two names that start with 'sms' drop out and the two push rows
  // remain.
  const blackouts = (Object.keys(blackoutTitles) as BlackoutName[]).filter(
    (name) => offered.includes('sms') || !name.startsWith('sms'),
  );
  // The submit button is drawn disabled; the view has to enable it once something has changed.
  return html`
    <form class="form" novalidate>
      <div class="card">
        ${RadioFieldTmpl({
          name: 'preferredChannel',
          label: common.preferredChannel,
          value: preferred,
          choices: offered.map((value) => ({ value, label: common.messagePreferencesChannels[value] })),
        })}
      </div>
      ${TypeTmpl('ALERT', data)}
      ${TypeTmpl('PROMOTION', data)}
      <details class="card">
        <summary class="card__title">${common.configureBlockoutTime}</summary>
        <div class="form">
          <p class="card__text">${common.blockoutTimeDisturbMsg}.</p>
          <ul class="list list--inner">${blackouts.map((name) => html`<li>${BlackoutRowTmpl(name, preferences)}</li>`)}</ul>
        </div>
      </details>
      <button type="submit" class="btn btn--primary btn--block" disabled>${common.saveChanges}</button>
    </form>`;
};
