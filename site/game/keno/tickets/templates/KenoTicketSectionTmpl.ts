/*
 * Renders the shell around the ticket carousels: a row of tab buttons above an empty container.
 * The shell chooses no tab, so pressing one and filling the container are left to the code that
 * uses it. A skeleton stands ready for the time of loading.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/keno-tickets.css';

/**
 * A function, so the labels are read at each rendering and not once when the module loads. The
 * second item of an entry ends up in `data-qb-tab`.
 */
const tabs = () =>
  [
    ['kenoCarouselGoToPreviousTickets', 'previous', common.keno.previousDraws],
    ['kenoCarouselGoToCurrentTickets', 'current', common.currentDraw],
    ['kenoCarouselGoToPendingTickets', 'pending', common.keno.pendingDraws],
  ] as const;

/** The player's keno tickets in three tabs; the tickets of one stand in the container at a time. */
export const KenoTicketSectionTmpl = () => html`
  <section class="keno-tickets game--keno" aria-label="${common.keno.myTickets}">
    <div class="segmented" data-qb-selector="kenoTicketsTabButtons">
      ${tabs().map(
        ([id, tab, label]) => html`
          <button type="button" class="segmented__item" id="${id}" data-qb-selector="tab" data-qb-tab="${tab}" aria-pressed="false">${label}</button>`,
      )}
    </div>
    <div data-qb-selector="TicketKarouselContainer"></div>
  </section>`;

export const LoadingTicketsTmpl = () => html`
  <div class="keno-ticket" aria-busy="true">
    <span class="skeleton skeleton--title"></span>
    <span class="skeleton skeleton--card"></span>
  </div>`;
