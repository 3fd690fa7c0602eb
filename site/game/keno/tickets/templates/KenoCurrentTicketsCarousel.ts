/*
 * Renders the tickets of the running draw as carousel slides, or a notice when there are no cards.
 * The caller supplies both money texts as functions, so nothing is calculated here. `drawn` goes
 * two ways: to the balls, which it marks, and to `livePrize`, so both rest on the same numbers.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { KenoTicketCard } from '../KenoTicketDraw';
import { KenoNumbersTmpl, PrizePoolTmpl, RebuyTmpl, TicketFrameTmpl } from './KenoTicketCardTmpl';
import { NoTicketsTmpl } from './NoTicketsTmpl';
import { TicketsCarouselTmpl } from './TicketsCarouselTmpl';

interface CurrentTickets {
  cards: readonly KenoTicketCard[];
  /** The numbers of the draw that are known. */
  drawn: readonly number[];
  prizePool(card: KenoTicketCard): string;
  livePrize(card: KenoTicketCard, drawn: readonly number[]): string;
}

/**
 * `drawn` is spread in after the card and so wins over a field of that name in it. The index in
 * `cards` is written both on the article and on the rebuy link, so it leads back to the card only
 * while that array keeps its order.
 */
export const KenoCurrentTicketsCarousel = ({ cards, drawn, prizePool, livePrize }: CurrentTickets) =>
  TicketsCarouselTmpl({
    id: 'kenoCurrentTicketsCarousel',
    label: common.currentDraw,
    empty: NoTicketsTmpl(common.noCurrentTickets, common.noCurrentTicketsMsg),
    slides: cards.map(
      (card, index) => html`
        <article class="keno-ticket" data-ticket-id="${index}">
          ${TicketFrameTmpl({
            drawNumber: card.drawId,
            head: PrizePoolTmpl(prizePool(card)),
            body: html`
              ${KenoNumbersTmpl({ ...card, drawn })}
              <p class="keno-ticket__result">${common.livePrizeAmount}: <b data-qb-selector="livePrizeAmount">${livePrize(card, drawn)}</b></p>
              ${RebuyTmpl({ hasMultiplier: card.multi === 'Yes', index })}`,
          })}
        </article>`,
    ),
  });
