import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';

/** The first question of every check: which kind of ticket it is. */
export const TicketKindTmpl = ({ question }: { question: string }) => html`
  <img class="ticket-check__picture" src="${image('scan-barcode')}" alt="">
  <p class="ticket-check__question">${t(question)}</p>
  <div class="ticket-check__choices">
    <button type="button" class="ticket-check__choice" data-qb-selector="selection" value="scratchers">${icon('ticket')}<span>${common.menuNavScratchers}</span></button>
    <button type="button" class="ticket-check__choice" data-qb-selector="selection" value="draw">${icon('tickets')}<span>${common.menuNavDrawGames}</span></button>
  </div>`;
