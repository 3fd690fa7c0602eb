/*
 * Builds the form in which a player picks a channel for each kind of notification. Preferences are
 * grouped by their type into folding cards, and each event in a card offers the channels that the
 * player's account allows. Required preferences and the types in neverOffered are left out before
 * anything is drawn.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import { html } from 'site/js/utils/common/html';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { eventName } from 'site/packages/player/utils/eventName';
import { icon } from 'site/skin/icons';

/**
 * The keys serve as the values of the radio buttons and to look up a preference's channels; their
 * order is the order on the page.
 */
const channels = { SMS: common.smsCapital, EMAIL: common.emailCapital, PUSH_CLIENT: common.pushClientCapital };

/** Who has a light account gets no text messages. */
const offered = () =>
  Object.entries(channels).filter(
    ([type]) => type !== 'SMS' || !session.hasRegistrationLevelName(mobileconfig.registrationLevels.LIGHT),
  );

/**
 * Compared with the notification type letter by letter, so capitals count.
 */
const neverOffered = ['Maintenance', 'Alarm'];

/**
 * Types Draws, Alarm, Draws and Offers give a group Draws with two events and a group Offers with
 * one.
 */
const groupsOf = (preferences: readonly NotificationPreference[]) => {
  const free = preferences.filter(({ required }) => !required);
  // A Set drops repeated types but keeps the order in which they first came, so the cards follow
  // the order of the preferences.
  const names = new Set(free.map(({ notificationType }) => notificationType));
  return [...names]
    .filter((name) => !neverOffered.includes(name))
    .map((name) => ({ name, events: free.filter(({ notificationType }) => notificationType === name) }));
};

/**
 * The buttons of an event share its id as their name, so the browser lets one channel be chosen
 * for each event.
 */
const EventTmpl = ({ id, channels: chosen }: NotificationPreference) => html`
  <fieldset class="input-group">
    <legend class="input-group__label">${eventName(id)}</legend>
    <div class="form__row">
      ${offered().map(
        ([type, name]) => html`
          <label class="radio"><input type="radio" name="${id}" value="${type}" ${chosen[type]?.enabled && 'checked'}> ${name}</label>`,
      )}
    </div>
  </fieldset>`;

/**
 * The cards share one name, by which browsers that support it close the open card when another is
 * opened. The save button starts disabled, and has to be enabled by whoever handles changes.
 */
export const AdvancedNotificationTmpl = (preferences: readonly NotificationPreference[]) => html`
  <div class="form">
    ${groupsOf(preferences).map(
      ({ name, events }) => html`
        <details class="card" name="notifications">
          <summary class="card__title">${name} ${common.notifications}</summary>
          <div class="form">${events.map(EventTmpl)}</div>
        </details>`,
    )}
    <button type="button" class="btn btn--primary btn--block" data-qb="save" disabled>${common.saveChanges}</button>
  </div>`;

/** Why nothing can be chosen, and the way on where there is one. */
export const NoPreferencesTmpl = ({ reason, canSubscribe }: { reason: string; canSubscribe?: boolean }) => html`
  <div class="card">
    <p role="alert">${icon('info')} ${reason}</p>
    ${canSubscribe && html`<button type="button" class="btn btn--primary btn--block" data-qb="subscribe">${common.subscribe}</button>`}
  </div>`;

/**
 * Holds the place of the cards while the preferences are being read.
 */
export const PreferencesWaitingTmpl = () => html`
  <div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`;
