import type { LotteryTransaction as SentTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import type { DrawSlot } from './api/v1/draw-games/draws/schedule';
import { gameOf } from './games';
import { pickPlayOf } from './pickPlays';
import type { Prize } from './prizes';
import type { Payment } from './purchases';

/** A wager as the phone sends it. */
export type SentWager = Omit<WagerAttributes, 'rows'>;

/** An entry of the central system, always with its own document. */
export interface LotteryTransaction extends SentTransaction {
  body: string;
  product: number;
  /** The order that the ticket was bought with. */
  orderId?: string;
}

export interface Ticket {
  wager: SentWager;
  payment: Payment;
  /** Those that the wager takes part in. */
  draws: readonly DrawSlot[];
  time: number;
  uuid: string;
  serial: string;
  globalTransId: string;
  orderId?: string;
  subscriptionId?: number;
  addOnPrize?: number;
}

/** The day of the draw where the lottery is. */
const dateOf = (time = 0) => `${commonutils.formatDate(time, 'YYYY-MM-DD')}Z`;

const playOf = (board: SentWager['boards'][number], gameName: SentWager['gameName']) => {
  const { primarySelections = [], secondarySelections = [] } = board;
  const numbers = [...primarySelections, ...(secondarySelections.length ? ['-', ...secondarySelections] : [])];
  return pickPlayOf(gameName ?? '', board)?.digits ?? numbers.join(' ');
};

/** Of keno the central system only knows whether, of other games how many numbers the player left to it. */
const quickPicksOf = ({ quickpick = false, quickPickCount }: SentWager['boards'][number], gameName?: string | null) =>
  gameName !== 'keno' && quickPickCount ? String(quickPickCount) : String(quickpick);

const bodyOf = ({ wager, draws, time, uuid, serial, subscriptionId = 0, addOnPrize }: Ticket) => {
  const { gameName, boards, price, stake, addonPlayed = false } = wager;
  const multiplier = boards[0]?.multiplier ? 1 : 0;
  return String(html`<balanceTransaction xmlns="urn:lottery:transaction" xmlns:ns2="urn:lottery:player" xmlns:ns3="urn:lottery:win" accepted="true" cancelled="false"
><serial-number>${serial}</serial-number><channel>171</channel><external-id>${uuid}</external-id
><transaction-type>Wager</transaction-type><transaction-time>${new Date(time).toISOString()}</transaction-time
><transaction-amount>${price}</transaction-amount><subscription>${subscriptionId}</subscription
><details><wager-detail addon="${String(addonPlayed)}"
><amount-per-simplebet>${stake ?? price}</amount-per-simplebet><base-amount>${price}</base-amount
><number-of-draws>${draws.length}</number-of-draws
><start-cdc>${draws[0]?.number}</start-cdc><end-cdc>${draws.at(-1)?.number}</end-cdc
><start-draw-date>${dateOf(draws[0]?.time)}</start-draw-date><end-draw-date>${dateOf(draws.at(-1)?.time)}</end-draw-date
><multiplier>${multiplier}</multiplier
>${boards.map(
    (board) =>
      html`<board-data type="${board.betType ?? 'Regular'}" qp="${quickPicksOf(board, gameName)}" pwrqp="${board.secondaryQuickPickCount ?? 0}" played="true" modifiers="">${playOf(board, gameName)}</board-data>`,
  )}<number-of-boards>${boards.length}</number-of-boards></wager-detail
>${addonPlayed && html`<addon-detail><amount-won>${addOnPrize}</amount-won></addon-detail>`}</details></balanceTransaction>`);
};

/** The entry that a ticket gets when it is sold. */
export const saleOf = (ticket: Ticket, id: number): LotteryTransaction => {
  const { wager, payment, draws, time, uuid, serial, globalTransId, orderId, subscriptionId = 0 } = ticket;
  const { product } = gameOf(wager.gameName);
  const inPoints = payment.source.id === 'POINTS';
  return {
    playerId: 1,
    id,
    uuid,
    insertTimestamp: time,
    type: 'application/lotterytransaction-v1',
    body: bodyOf(ticket),
    forFun: false,
    cdc: Math.floor(time / 86_400_000),
    serial,
    product,
    jurisdiction: 25,
    journalAddress: id,
    transactionTimeLocal: time,
    transactionTimeUTC: time,
    transactionAmount: inPoints ? 0 : payment.amount,
    subscriptionId,
    lotteryTransactionType: 'WAGER',
    startDrawNumber: draws[0]?.number ?? 0,
    endDrawNumber: draws.at(-1)?.number ?? 0,
    globalTransId,
    orderId,
    groupId: wager.groupId ?? '0',
    transactionDiscountAmount: 0,
    freeTicket: payment.amount === 0,
    transactionPointAmount: inPoints ? payment.amount : 0,
    currency: 'USD',
  };
};

/** The entry of a ticket that was taken out of its draws. */
export const cancellationOf = (sale: LotteryTransaction, id: number, time: number): LotteryTransaction => ({
  ...sale,
  id,
  lotteryTransactionType: 'CANCELLATION',
  body: sale.body.replace('cancelled="false"', 'cancelled="true"'),
  transactionTimeLocal: time,
  transactionTimeUTC: time,
});

/** Cents. What is above it is not paid into the account: the player has to claim it. */
const highestPaid = 60_000;

/** The entry of a prize in one of the ticket's draws. */
export const prizeOf = (
  sale: LotteryTransaction,
  id: number,
  { draw, time, division, amount }: Prize & { draw: number; time: number },
): LotteryTransaction => {
  const details = html`<details><win-detail><ns3:draw>${draw}</ns3:draw><ns3:division>${division}</ns3:division></win-detail></details>`;
  const isPaid = amount <= highestPaid;
  return {
    ...sale,
    id,
    lotteryTransactionType: isPaid ? 'VALIDATION' : 'CLAIM',
    body: sale.body
      .replace('<transaction-type>Wager<', `<transaction-type>${isPaid ? 'Validation' : 'Claim'}<`)
      .replace(/<details>.*<\/details>/s, String(details)),
    transactionTimeLocal: time,
    transactionTimeUTC: time,
    transactionAmount: amount,
    transactionPointAmount: 0,
    startDrawNumber: draw,
    endDrawNumber: draw,
  };
};
