/*
 * Renders the toast that announces the next keno draw and links to the live draw. `KenoTimer`
 * comes out empty, so the time left has to be written into it after rendering.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';

export interface NextDrawMessage {
  messageStart: string;
  /** Leads to the live draw. */
  messageLink: string;
}

export const kenoNextDrawTmpl = ({ message }: { message: NextDrawMessage }) => html`
  <div class="toast" role="alert" data-qb-selector="toast">
    <span class="game-image keno">Keno</span>
    <p class="toast__text">${message.messageStart} <b id="KenoTimer" role="timer"></b>. <a href="#game/keno/home" id="kenoHome">${message.messageLink}</a></p>
    <button type="button" id="messageNotifierClose" class="toast__close" aria-label="Close notification">${icon('x')}</button>
  </div>`;
