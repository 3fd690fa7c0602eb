import { isIos } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** When the next draw is, by a countdown or in words, and the way to the player's tickets. */
export const KenoNextDrawWidgetTmpl = () => html`
  <div class="live-draw__time">
    <p id="KenoNextDrawLabelTogglable" class="live-draw__label is-alone">
      ${common.nextDrawing} #<span data-qb-selector="nextDrawNumber"></span> ${common.in}:
    </p>
    <p id="KenoNextDrawCounterTogglable" class="live-draw__counter" role="timer"></p>
    ${[common.comingSoon, common.gameStarting].map(
      (text) =>
        html`<p class="live-draw__counter" data-qb-selector="KenoNextDrawProgressTogglable" hidden>${text}...</p>`,
    )}
  </div>
  ${['AccessibilityKenoNextDraw', 'AccessibilityKenoWinNum'].map(
    (name) =>
      html`<p class="sr-only" ${isIos() ? html`role="alert"` : html`aria-live="polite"`} aria-atomic="true" data-qb-selector="${name}"></p>`,
  )}
  <div data-qb-apptype="venuo default">
    <button type="button" id="kenoTicketsToggler" class="btn btn--icon" aria-label="${common.keno.myTickets}" aria-expanded="false" disabled>
      <span data-qb-selector="kenoActionTicketsBtn">${icon('tickets')}</span>
      <span data-qb-selector="kenoActionMenuBtn" hidden>${icon('menu')}</span>
    </button>
  </div>`;
