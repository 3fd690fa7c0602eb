/*
 * Derives the central system's entries for instant games from the orders, instead of keeping a
 * list of them. Successful instant items are picked out, the play in their JSON is parsed, and
 * each gives a sale with an XML body, preceded by a prize entry if it has won. Since entries are
 * built anew on each call, their ids come from the play itself and so stay the same.
 */
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { html } from 'site/js/utils/common/html';
import { einstantGames } from './api/v2/einstant-games/games';
import { instantProduct } from './instantPlays';
import type { Order } from './ledger';
import type { LotteryTransaction } from './lotteryTransactions';

const bodyOf = ({ lotteryGridNumber, revealName, revealId, revealVersionId }: Partial<EinstantWager>) => {
  const game = einstantGames.find(({ versionId }) => versionId === revealVersionId);
  return String(html`<balance:transaction xmlns:balance="urn:lottery:instant"
><balance:grid-id>${lotteryGridNumber ?? 1}</balance:grid-id><balance:reveal>${revealName}</balance:reveal
><balance:skin-id>${revealId}</balance:skin-id><balance:skin-ver>${revealVersionId}</balance:skin-ver
><balance:estimated-jackpot>${game?.topPrizeStructure?.prize}</balance:estimated-jackpot></balance:transaction>`);
};

/** The sale and, once it was played, what it has won. */
const entriesOf = (order: Order, data: string): LotteryTransaction[] => {
  const play: Partial<EinstantWager> = JSON.parse(data);
  const uuid = play.externalTransactionId ?? '';
  // The id reads I6, version, digits, 4, product; the third part serves as serial and, by its last
  // eight digits, as entry id.
  const [, , number = ''] = uuid.split('-');
  const { id: globalTransId, timestampCreate: time } = order;
  // Above the ids of all tickets.
  const id = 100_000_000 + Number(number.slice(-8));
  const sale: LotteryTransaction = {
    playerId: 1,
    id,
    uuid,
    insertTimestamp: time,
    type: 'application/lotterytransaction-v1',
    body: bodyOf(play),
    forFun: false,
    cdc: Math.floor(time / 86_400_000),
    serial: number,
    product: instantProduct,
    jurisdiction: 25,
    journalAddress: 0,
    transactionTimeLocal: time,
    transactionTimeUTC: time,
    transactionAmount: Number(play.amount),
    subscriptionId: 0,
    lotteryTransactionType: 'WAGER',
    startDrawNumber: 0,
    endDrawNumber: 0,
    globalTransId,
    groupId: '0',
    transactionDiscountAmount: 0,
    freeTicket: false,
    transactionPointAmount: 0,
    currency: 'USD',
  };
  // The prize value is settled at purchase, so the play result must also say WIN before a prize
  // may show.
  if (play.playResult !== 'WIN' || !play.prizeValue) return [sale];
  const { prizeValue: transactionAmount, playedDate = time } = play;
  const prize = { transactionAmount, transactionTimeLocal: playedDate, transactionTimeUTC: playedDate };
  // Eight digits stay below 100,000,000, so prizes get a range above all sales: sale 112,345,678
  // has prize 212,345,678. The prize keeps the sale's uuid, serial and body.
  return [{ ...sale, ...prize, id: 100_000_000 + id, lotteryTransactionType: 'VALIDATION' }, sale];
};

export const isInstantGame = ({ type, status }: Order['items'][number]) =>
  type === 'EINSTANT_WAGER' && status === 'SUCCESS';

/** What the central system keeps of the instant games among the orders. */
export const instantTransactions = (orders: readonly Order[]) =>
  orders.flatMap((order) => order.items.filter(isInstantGame).flatMap(({ data }) => entriesOf(order, data)));
