/*
 * Renders the tickets of coming draws as carousel slides, each with its prize pool, its numbers, a
 * good-luck line and a rebuy link. When there are no cards, the notice takes their place.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { KenoTicketCard } from '../KenoTicketDraw';
import { KenoNumbersTmpl, PrizePoolTmpl, RebuyTmpl, TicketFrameTmpl } from './KenoTicketCardTmpl';
import { NoTicketsTmpl } from './NoTicketsTmpl';
import { TicketsCarouselTmpl } from './TicketsCarouselTmpl';

interface PendingTickets {
  cards: readonly KenoTicketCard[];
  prizePool(card: KenoTicketCard): string;
}

/**
 * No list of drawn numbers is handed over beside the card. The index on the rebuy link is the
 * place in `cards`, so the link must be resolved against the same array.
 */
export const KenoPendingTicketsCarousel = ({ cards, prizePool }: PendingTickets) =>
  TicketsCarouselTmpl({
    id: 'kenoPendingTicketsCarousel',
    label: common.keno.pendingDraws,
    empty: NoTicketsTmpl(common.noPendingTickets, common.noPendingTicketsMsg),
    slides: cards.map(
      (card, index) => html`
        <article class="keno-ticket">
          ${TicketFrameTmpl({
            drawNumber: card.drawId,
            head: PrizePoolTmpl(prizePool(card)),
            body: html`
              ${KenoNumbersTmpl(card)}
              <p class="keno-ticket__result">${common.keno.goodluck}</p>
              ${RebuyTmpl({ hasMultiplier: card.multi === 'Yes', index })}`,
          })}
        </article>`,
    ),
  });
