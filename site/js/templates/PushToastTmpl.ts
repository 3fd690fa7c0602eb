/*
 * Draws toasts for incoming messages from one shared frame, which takes its icon and text as ready
 * markup. The close button has a fixed id, so two toasts in the page at once would share it.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';

/** A toast with an icon and a control that closes it. */
export const Toast = (sign: Markup, text: Markup) => html`
  <div class="toast" role="alert" aria-live="assertive" data-qb-selector="pushToast">
    <span class="toast__icon">${sign}</span>
    <div class="toast__text">${text}</div>
    <button type="button" id="messageNotifierClose" class="toast__close" aria-label="Close notification">${icon('x')}</button>
  </div>`;

export const PushToastTmpl = ({ message }: { message: Markup }) => Toast(icon('ticket'), message);
