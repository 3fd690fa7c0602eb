/*
 * Renders past draws as carousel slides, with a closing slide for an entry that is not a card. A
 * card with a prize gets two sides, details and winnings, and buttons to turn between them; one
 * without shows the prize pool and a line that it did not win. The markup holds both sides from
 * the start, and `is-hidden` decides which is seen.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { isCard, type PreviousDraw, type PreviousDrawCard } from '../previousDraws';
import { KenoNumbersTmpl, PrizePoolTmpl, RebuyTmpl, TicketFrameTmpl } from './KenoTicketCardTmpl';
import { NoTicketsTmpl } from './NoTicketsTmpl';
import { TicketsCarouselTmpl } from './TicketsCarouselTmpl';

interface PreviousTickets {
  entries: readonly PreviousDraw[];
  prizePool(card: PreviousDrawCard): string;
}

/**
 * Takes cents, the unit of `prize`: 250 stands for two and a half dollars. The symbol is added
 * here, whereas the prize pool arrives as finished text and is printed as it is.
 */
const dollars = (cents: number) => `${common.currencySymbol}${commonutils.currencyCentsToDollarsFormatted(cents)}`;

/** One of them is shown, as the ticket is turned. */
const TurnsTmpl = (index: number) => html`
  <span class="keno-ticket__sides">
    <button type="button" class="btn btn--text btn--small" data-qb-selector="kenoWinningTicketShowWinnings" data-qb-index="${index}">${icon('star')}${common.showWinnings}</button>
    <button type="button" class="btn btn--text btn--small is-hidden" data-qb-selector="kenoWinningTicketSeeDetails" data-qb-index="${index}">${icon('eye')}${common.seeDetails}</button>
  </span>`;

/**
 * Starts hidden, in step with the buttons of `TurnsTmpl`, where the one for the winnings is
 * visible and the one for the details is not; a change to one starting state needs the other
 * changed too. A prize of type "CLAIM" shows the way to claim it and no amount here, though the
 * details side still names the amount.
 */
const WinningsTmpl = ({ prizeType, prize }: PreviousDrawCard) => html`
  <div class="keno-ticket__winnings is-hidden" data-qb-selector="kenoWinningTicketWinnings">
    <h3>${common.keno.congratulations}</h3>
    ${
      prizeType === 'CLAIM'
        ? html`
          <p>${common.keno.yourJackpotAwaitsYou}</p>
          <a class="btn btn--light" href="#game/keno/howToClaim" data-qb-selector="kenoWinningTicketHowToClaim">${common.keno.howToClaim}</a>`
        : html`
          <p>${t(common.keno.yourWinningsHaveBeenTransferredToYourAccount)}</p>
          <p class="keno-ticket__prize"><span class="sr-only">${common.winningPrize}:</span> ${dollars(prize)}</p>`
    }
  </div>`;

/**
 * The index is repeated on the article, the turn buttons and the rebuy link, so that each of them
 * can be traced to the same entry.
 */
const DrawTmpl = (card: PreviousDrawCard, index: number, prizePool: string) => {
  // Just the number 0 means no win. This one flag picks the head, the result line and the winner
  // class, and whether there is a winnings side, so the buttons never appear without a side to
  // turn to.
  const isWinner = card.prize !== 0;
  return html`
    <article class="keno-ticket ${isWinner && 'keno-ticket--winner'}" id="previousDrawsCarouselItem${index}" data-qb-index="${index}">
      ${TicketFrameTmpl({
        drawNumber: card.drawNumber,
        head: isWinner ? TurnsTmpl(index) : PrizePoolTmpl(prizePool),
        body: html`
          <div class="keno-ticket__sides">
            <div class="keno-ticket__side">
              <div data-qb-selector="kenoPastNumbers">${KenoNumbersTmpl(card)}</div>
              <div class="keno-ticket__side" data-qb-selector="kenoPastLowerSection">
                <p class="keno-ticket__result">
                  ${isWinner ? html`${common.keno.winAmount}: <b>${dollars(card.prize)}</b>` : html`${common.keno.notWinner}`}
                </p>
                ${RebuyTmpl({ hasMultiplier: card.multiplay === '1', index })}
              </div>
            </div>
            ${isWinner && WinningsTmpl(card)}
          </div>`,
      })}
    </article>`;
};

/**
 * Carries no index and no rebuy link, since there is no draw behind it.
 */
const ClosingTmpl = () => html`
  <article class="keno-ticket keno-ticket--winner">
    <div class="keno-ticket__winnings">
      <h2>Want to see more?</h2>
      <p>Check your transactions history</p>
      <a class="btn btn--light" href="#player/mytransactions" data-qb-selector="kenoWinningTicketHowToClaim">Transactions</a>
    </div>
  </article>`;

/**
 * The index counts all entries, not only cards: it is a place in `entries`. `isCard` has to come
 * first, because `prizePool` accepts nothing but a card.
 */
export const KenoPreviousTicketsCarousel = ({ entries, prizePool }: PreviousTickets) =>
  TicketsCarouselTmpl({
    id: 'kenoPreviousTicketsCarousel',
    label: common.keno.previousDraws,
    empty: NoTicketsTmpl(common.noPreviousTickets, common.noPreviousTicketsMsg),
    slides: entries.map((entry, index) => (isCard(entry) ? DrawTmpl(entry, index, prizePool(entry)) : ClosingTmpl())),
  });
