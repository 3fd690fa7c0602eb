/*
 * Draws a checkbox for each notification, or only a message where nothing can be chosen; the id in
 * data-notification tells the widget which preference was switched.
 */
import { html, t } from 'site/js/utils/common/html';

export interface NotificationSwitches {
  /** In place of the switches. */
  errorMessage?: string;
  notifications: readonly { id: string; value: string; isOn: boolean }[];
}

export const AdvancedNotificationTmpl = ({ errorMessage, notifications }: NotificationSwitches) =>
  errorMessage === undefined
    ? html`${notifications.map(
        ({ id, value, isOn }) =>
          html`<label class="switch"><input type="checkbox" data-notification="${id}" ${isOn && 'checked'}><span>${value}</span></label>`,
      )}`
    : html`<p>${t(errorMessage)}</p>`;
