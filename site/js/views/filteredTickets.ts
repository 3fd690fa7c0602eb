import type { CatalogTicket } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { PagedRecords } from 'site/js/utils/common/pages';

/** A record of the platform or of the content service. */
export interface TicketRecord {
  readonly attributes: CatalogTicket & Record<string, unknown>;
}

/** What the player has chosen; an empty list leaves all in, an empty order as they came. */
export interface TicketChoice {
  /** Cents. */
  prices: readonly string[];
  /** "Up to $10,000", "$10,001 - $50,000", "Above $500,000" */
  prizeRanges: readonly string[];
  order: string;
}

/** Lowest and highest top prize in whole dollars. */
const boundsOf = (range: string): [lowest: number, highest: number] => {
  const [first = Number.NaN, second = Number.NaN] = (range.replaceAll(',', '').match(/\d+/g) ?? []).map(Number);
  if (range.startsWith('Up to')) return [0, first];
  return range.includes('Above') ? [first + 1, Number.POSITIVE_INFINITY] : [first, second];
};

/** In cents; unknown where nothing is said of prizes. */
const topPrizeOf = ({ prizeTiers }: CatalogTicket) =>
  prizeTiers && Math.max(0, ...prizeTiers.map(({ prizeAmount }) => prizeAmount));

/** Names are sorted by their letters and digits. */
const valueIn = ({ attributes }: TicketRecord, field: string) => {
  const value = attributes[field] as string | number | undefined;
  return field === 'gameName' ? value && String(value).replace(/[^a-z\d ]/gi, '') : value;
};

export const filteredTickets = <Ticket extends TicketRecord>(
  tickets: readonly Ticket[],
  perPage: number,
  { prices, prizeRanges, order }: TicketChoice,
) => {
  const ranges = prizeRanges.map(boundsOf);
  const hasPrice = ({ ticketPrice }: CatalogTicket) => !prices.length || prices.includes(String(ticketPrice));
  const hasPrize = (ticket: CatalogTicket) => {
    if (!ranges.length) return true;
    const dollars = (topPrizeOf(ticket) ?? Number.NaN) / 100;
    return ranges.some(([lowest, highest]) => lowest <= dollars && dollars <= highest);
  };
  const isWanted = ({ attributes }: Ticket) => hasPrice(attributes) && hasPrize(attributes);
  return new PagedRecords(tickets, { perPage, where: isWanted, order, valueIn });
};
