/*
 * Builds the page for push notifications in one of three forms, chosen by the state of the device.
 * Without a state it shows a skeleton; a subscribed device gets the switches with an update
 * button; any other gets the reason, and a subscribe button if it can subscribe.
 */
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { eventName } from 'site/packages/player/utils/eventName';
import type { DeviceState } from 'site/packages/pushnotifications/js/utils/deviceSubscription';

/**
 * Subscribing and unsubscribing share the same `data-qb` hook; only the text differs, so a click
 * handler must know the current state.
 */
const SubscribeButton = (text: string) =>
  html`<button type="button" class="btn btn--light btn--block" data-qb="subscribe">${text}</button>`;

/**
 * Required notifications get no switch. The others use their id as the field name, and a missing
 * push channel counts as off.
 */
const PreferencesTmpl = (preferences: readonly NotificationPreference[]) => html`
  <div class="card">
    ${preferences
      .filter(({ required }) => !required)
      .map(
        ({ id, channels }) => html`
          <label class="switch"><input type="checkbox" role="switch" name="${id}" ${channels.PUSH_CLIENT?.enabled && 'checked'}> <span>${eventName(id)}</span></label>`,
      )}
  </div>
  <button type="button" class="btn btn--primary btn--block" data-qb="update">${common.update}</button>
  <p>${common.stopPushNotifications}</p>
  ${SubscribeButton(common.unsubscribeCapital)}`;

/** Without a state while the records are on their way. */
export const NotificationPreferencesTmpl = (
  preferences: readonly NotificationPreference[],
  state?: DeviceState,
) => html`
  <div class="page">
    <h1 class="page__title">${common.notifications}</h1>
    ${!state && html`<div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`}
    <div class="form">
      ${state?.isSubscribed && PreferencesTmpl(preferences)}
      ${
        state?.isSubscribed === false &&
        html`
          <p class="card" role="alert">${state.reason}</p>
          ${state.canSubscribe && SubscribeButton(common.subscribe.toUpperCase())}`
      }
    </div>
  </div>`;
