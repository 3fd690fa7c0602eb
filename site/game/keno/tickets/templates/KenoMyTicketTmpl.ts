import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { KenoTicketCard } from '../KenoTicketDraw';
import { KenoNumbersTmpl } from './KenoTicketCardTmpl';

/** A ticket with a line that says how it did, once that is known. */
export const KenoMyTicketTmpl = ({ drawId, spots, price, multi, numbers, qp, extId, index }: KenoTicketCard) => html`
  <article class="keno-ticket game--keno">
    <dl class="facts">
      ${[
        [common.drawNumber, drawId],
        [common.spots, spots],
        [common.keno.ticket, price],
        [common.keno.multiplier, multi],
      ].map(([label, value]) => html`<div><dt>${label}:</dt><dd>${value}</dd></div>`)}
    </dl>
    <div id="winningNumbers">${KenoNumbersTmpl({ numbers, qp })}</div>
    <p class="game-message" role="status" data-ext-id="${extId}"></p>
    <button type="button" class="btn btn--light" data-index="${index}">${common.keno.replayWager}</button>
  </article>`;
