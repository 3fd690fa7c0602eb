/*
 * Turns a scratcher's prize tiers into a table of prizes with the sums claimed and unclaimed, and
 * into a label for the top prize. Both work on a copy of the tiers sorted by amount, so the model
 * keeps its own order and the highest prize is the last. Missing tiers count as an empty list.
 */
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';
import 'site/skin/prizes.css';

/** In place of the two highest amounts. */
interface PrizeNames {
  topPrize?: string;
  secondTopPrize?: string;
}

const { formatNumber, ticketAmount } = commonutils;

/** The lowest prize first. */
const tiersOf = (game: InstantTicketRevealSummary) =>
  [...(game.get('prizeTiers') ?? [])].sort((one, other) => one.prizeAmount - other.prizeAmount);

export const topPrizeLabel = (game: InstantTicketRevealSummary) => {
  // Undefined when there are no tiers, and the label then says that the prize is not available.
  const highest = tiersOf(game).at(-1);
  return highest ? ticketAmount(highest.prizeAmount) : common.instantTicket.notAvailable;
};

/** How many prizes there are, and how many nobody has claimed yet. */
export const InstantTicketPrizeBreakdownTmpl = (
  game: InstantTicketRevealSummary,
  { topPrize, secondTopPrize }: PrizeNames = {},
) => {
  const tiers = tiersOf(game);
  // Matched from the end of the sorted tiers: of five, index 4 takes the first name and index 3
  // the second. The others, and a name that is missing or empty, show the amount.
  const names = [topPrize, secondTopPrize];
  // Ten winning tickets of 5 with four paid leave 6 × 5 = 30 unclaimed and make 4 × 5 = 20 won.
  // Without tiers both sums are 0.
  const unclaimed = tiers.reduce((sum, tier) => sum + (tier.winningTickets - tier.paidTickets) * tier.prizeAmount, 0);
  const won = tiers.reduce((sum, tier) => sum + tier.paidTickets * tier.prizeAmount, 0);
  // The line with the date is left out only when this is undefined.
  const lastUpdate = store.get<number>('scratchers-last-updated');
  const { lastUpdated, remainingWinners, totalUnclaimedPrizes, totalPrizesWon } = common.instantTicket;
  return html`
    <table class="prizes">
      <thead><tr><th>${common.prizeValue}</th><th>${common.totalPrizes}</th><th>${remainingWinners}</th></tr></thead>
      <tbody>
        ${tiers.map(
          ({ prizeAmount, winningTickets, paidTickets }, index) => html`
            <tr>
              <th>${names[tiers.length - 1 - index] || ticketAmount(prizeAmount)}</th>
              <td>${formatNumber(winningTickets)}</td>
              <td>${formatNumber(winningTickets - paidTickets)}</td>
            </tr>`,
        )}
      </tbody>
    </table>
    <dl class="facts">
      <div><dt>${totalUnclaimedPrizes}:</dt><dd>${dollars(unclaimed)}</dd></div>
      <div><dt>${totalPrizesWon}:</dt><dd>${dollars(won)}</dd></div>
      ${
        lastUpdate !== undefined &&
        html`<div><dt>${lastUpdated}:</dt><dd>${commonutils.formatDate(lastUpdate, common.dateFormats.scratchersLastUpdatedFormat)}</dd></div>`
      }
    </dl>
    <p class="prizes__note">${common.instantTicket.remainingPrizeDescription}</p>
    <p class="prizes__note">${common.instantTicket.secondChanceDescription}</p>`;
};
