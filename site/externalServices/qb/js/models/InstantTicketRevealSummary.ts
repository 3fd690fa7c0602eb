import { BaseModel } from 'site/js/models/BaseModel';

interface InstantPrizeTier {
  tierNumber: number;
  /** Cents. */
  prizeAmount: number;
  winningTickets: number;
  paidTickets: number;
}

/** What a catalogue filters, orders and names its tickets by. */
export interface CatalogTicket {
  /** Begins with zeros. */
  gameId: string;
  gameName?: string;
  /** Cents. */
  ticketPrice?: number;
  validationStatus?: string;
  prizeTiers?: InstantPrizeTier[];
}

/** A scratcher that retailers sell; screens also read what else the platform tells of it. */
export interface InstantTicket extends CatalogTicket {
  ticketPrice: number;
  launchDate: number;
  [field: string]: unknown;
}

const notSold = ['DISABLED', 'CLOSED', 'NOT_ACTIVE'];

/** Tiers of the same prize are one to the player; those without a prize are none. */
const mergedTiers = (tiers: readonly InstantPrizeTier[] = []) => {
  const merged = new Map<number, InstantPrizeTier>();
  for (const tier of tiers.filter(({ prizeAmount }) => prizeAmount > 0)) {
    const known = merged.get(tier.prizeAmount);
    const { winningTickets = 0, paidTickets = 0 } = known ?? {};
    merged.set(tier.prizeAmount, {
      ...(known ?? tier),
      winningTickets: winningTickets + tier.winningTickets,
      paidTickets: paidTickets + tier.paidTickets,
    });
  }
  return [...merged.values()];
};

const aDayLater = (time: number) => {
  const date = new Date(time);
  return date.setDate(date.getDate() + 1);
};

/** What is on sale at that time, the newest game first. */
export const onSale = (games: readonly InstantTicket[], at: number) => {
  const known = new Set<string>();
  return games
    .filter(({ gameId, ticketPrice, launchDate, validationStatus = '' }) => {
      if (notSold.includes(validationStatus) || launchDate > at || !(ticketPrice > 0) || known.has(gameId))
        return false;
      known.add(gameId);
      return true;
    })
    .map((game) => ({ ...game, launchDate: aDayLater(game.launchDate), prizeTiers: mergedTiers(game.prizeTiers) }))
    .sort((one, other) => other.launchDate - one.launchDate);
};

export class InstantTicketRevealSummary extends BaseModel<InstantTicket> {
  override get idAttribute() {
    return 'gameId';
  }
}
