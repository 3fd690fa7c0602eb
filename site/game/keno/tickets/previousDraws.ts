import type { PlayerWagersCollection } from 'site/externalServices/qb/js/models/PlayerWagersCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { config } from '../config';

type PreviousTickets = Pick<PlayerWagersCollection, 'previousTicketArray'>;
type PreviousTicket = PreviousTickets['previousTicketArray'][number];

/** What a ticket won in one of its draws. Money in cents. */
export interface PreviousDrawCard {
  numbers: readonly string[];
  drawNumber: number;
  /** For one draw, without add-ons. */
  amountPerDraw: number;
  prize: number;
  /** Paid into the account, or to be claimed. */
  prizeType: 'VALIDATION' | 'CLAIM' | null;
  /** "1" with the Multiplier. */
  multiplay: string;
  noOfDraws: string;
  spots: number;
  qp: boolean;
}

/** Closes a list that has not room for all. */
interface LastItem {
  type: 'lastItem';
}
export type PreviousDraw = PreviousDrawCard | LastItem;

export const isCard = (entry: PreviousDraw): entry is PreviousDrawCard => !('type' in entry);

const getPlayerTransactionItem = async ({ globalTransId }: PreviousTicket) => {
  const { model } = await quietly(() => externalservicemanager.getPlayerTransactionItem(globalTransId));
  const { ticketDetails: entries, ...ticket } = model;
  if (!entries.some(({ lotteryTransactionType: type }) => type === 'WAGER')) {
    throw new Error('The ticket has no wager.');
  }
  const prizes = entries.filter(({ lotteryTransactionType: type }) => type === 'VALIDATION' || type === 'CLAIM');
  return { ...ticket, prizes };
};

type Ticket = Awaited<ReturnType<typeof getPlayerTransactionItem>>;

const cardOf = (ticket: Ticket, drawNumber: number): PreviousDrawCard => {
  const { drawNumbers: numbers, amountPerDraw, prizes, multiplay, noOfDraws, qp } = ticket;
  const prize = prizes.find(({ startDrawNumber }) => startDrawNumber === drawNumber);
  return {
    numbers,
    drawNumber,
    amountPerDraw,
    prize: prize?.transactionAmount ?? 0,
    prizeType: (prize?.lotteryTransactionType as PreviousDrawCard['prizeType']) ?? null,
    multiplay,
    noOfDraws,
    spots: numbers.length,
    qp,
  };
};

/** The number of the newest draw whose prizes are known, 0 when there is none. */
const newestDraw = async () => {
  const query = { nextDraws: 1, previousDraws: 4, gameNames: config.apiName, skipCache: true };
  const { model } = await quietly(() => externalservicemanager.getDrawInfo(query));
  const payable = model.findByGameName(config.apiName).filter((draw) => draw.get('status') === 'PAYABLE');
  return Math.max(0, ...payable.map((draw) => Number(draw.get('id'))));
};

/** As many draws of the tickets as there is room for, ticket by ticket, and whether some are left out of the last one. */
const choose = (tickets: readonly PreviousTicket[], newest: number) => {
  let room = config.maxPastDrawsInCarousel;
  const chosen: { ticket: PreviousTicket; draws: number[] }[] = [];
  for (const ticket of tickets) {
    const { startDrawNumber: first, endDrawNumber } = ticket;
    const count = Math.min(endDrawNumber, newest) - first + 1;
    chosen.push({ ticket, draws: Array.from({ length: Math.min(count, room) }, (_, index) => first + index) });
    room -= count;
    if (room <= 0) break;
  }
  return { chosen, isCut: room < 0 };
};

/** The draws that the tickets of a history have played, newest first. A ticket that cannot be read ends the list. */
export const getPreviousKenoDraws = async ({ previousTicketArray }: PreviousTickets): Promise<PreviousDraw[]> => {
  const { productId } = gameconfigmanager.gameNamed('keno');
  const newest = await newestDraw();
  const played = previousTicketArray.filter(
    (ticket) => Number(ticket.productId) === Number(productId) && ticket.startDrawNumber <= newest,
  );
  const { chosen, isCut } = choose(played, newest);
  const replies = await Promise.allSettled(chosen.map(({ ticket }) => getPlayerTransactionItem(ticket)));

  const cards: PreviousDrawCard[] = [];
  const listed = () => [...cards].sort((one, other) => other.drawNumber - one.drawNumber);
  for (const [index, { draws }] of chosen.entries()) {
    const reply = replies[index] as PromiseSettledResult<Ticket>;
    if (reply.status === 'fulfilled') cards.push(...draws.map((draw) => cardOf(reply.value, draw)));
    else if (cards.length) return listed();
    else throw reply.reason;
  }
  return isCut ? [...listed(), { type: 'lastItem' }] : listed();
};

/** Those of the last seven days. */
export const readPreviousDraws = async () => {
  const from = new Date();
  from.setDate(from.getDate() - 6);
  from.setHours(0, 0, 0, 0);
  const { model } = await quietly(() =>
    externalservicemanager.getPlayerWagerHistory(from, new Date(), false, {}, 'kenopreviousdraw'),
  );
  return getPreviousKenoDraws(model);
};
