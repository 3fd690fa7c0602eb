/*
 * Renders the facts of a ticket as a list of labels and values. The type comes first and is
 * rendered apart, because its value is an icon with a word; the other facts are pairs that pass
 * through one loop. The caller chooses the number and the fact about draws, since a ticket under
 * review and a saved one differ in both.
 */
import type { PlayerTicketModel, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { dollars } from 'site/game/common/utils/costLabels';
import type { Fact } from 'site/game/common/utils/factsOf';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameNameOf } from '../utils/gameNameOf';

/**
 * A type other than these two gives false, so the label stays without a name beside it.
 */
const typeOf = (ticketType?: string): Markup | false => {
  if (ticketType === 'DIGITAL') return html`${icon('smartphone')} ${[common.digital]}`;
  return ticketType === 'PAPER' && html`${icon('ticket')} ${[common.paper]}`;
};

interface TicketFacts {
  ticket: PlayerTicketModel;
  /** What the player reads as the ticket's number. */
  number?: string;
  /** Of how many draws, or which of them. */
  draws: Fact;
}

export const TicketFactsTmpl = ({ ticket, number, draws }: TicketFacts) => {
  const wager = ticket.attributes.wager as StoredWager;
  // The order here is the order on the page. A missing number leaves an empty value, not a missing
  // row.
  const facts: Fact[] = [
    [common.ticketNumber, number ?? ''],
    [common.gameName, gameNameOf(wager)],
    draws,
    [common.numberOfPlays, wager.boards.length],
    [ticket.getMultiplierName(), ticket.hasMultiplier() ? common.yes : common.no],
    [common.betAmount, dollars(wager.stake)],
    [common.totalPrice, dollars(wager.price)],
  ];
  return html`
    <dl class="facts">
      <div><dt>${common.ticketType}:</dt><dd class="ticket__type">${typeOf(ticket.get('ticketType'))}</dd></div>
      ${facts.map(([label, value]) => html`<div><dt>${label}:</dt><dd>${value}</dd></div>`)}
    </dl>`;
};
