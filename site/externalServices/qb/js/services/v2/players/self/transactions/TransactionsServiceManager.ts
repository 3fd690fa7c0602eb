/*
 * Reads a player's transactions in several cuts: game history, winnings, account history, single
 * tickets and keno wagers by draw. The usual path is to make an empty model or collection, build
 * the address from its `url()`, and hand both to a reader, which fills it: `read` for one reply,
 * `readAllPages` for a whole list, `readFilled` for a single wager. Search terms travel as JSON
 * inside one query value. The ticket summary and the search by draw work further on what such a
 * read returns.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { KenoDrawTicketCollection } from 'site/externalServices/qb/js/models/KenoDrawTicketCollection';
import { KenoDrawTicketModel } from 'site/externalServices/qb/js/models/KenoDrawTicketModel';
import { PlayerHistoryItem } from 'site/externalServices/qb/js/models/PlayerHistoryItem';
import {
  type LotteryTransactions,
  PlayerTransactionItem,
} from 'site/externalServices/qb/js/models/PlayerTransactionItem';
import {
  type AccountTransactions,
  PlayerTransactionsCollection,
} from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { type LotteryTransaction, PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { PlayerWagersCollection } from 'site/externalServices/qb/js/models/PlayerWagersCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { periodOf } from 'site/externalServices/qb/js/utils/periodOf';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { read, readFilled } from 'site/externalServices/qb/js/utils/request';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { readRecords } from 'site/js/utils/common/records';

const getWagers = 'ERROR.KTS.DrawGames.Wagers.getWagers';
const txType = 'application/lotteryTransaction-v1';
const kenoProduct = '22';
const listName = 'transactions';

/**
 * Taken off its object, so it is called without a `this`.
 */
const { buildUrl } = ExternalServiceUrlBuilder;
/**
 * The result is already escaped and must not be escaped again: `{"product":"8"}` becomes
 * `%7B%22product%22%3A%228%22%7D`.
 */
const searchTerms = (terms: Record<string, string>) => encodeURIComponent(JSON.stringify(terms));

type HistoryMode = 'kenopreviousdraw';

/** Of the game with that product number, of that type: "Validation". */
interface WagerFilter {
  product?: string;
  lotteryTransactionType?: string;
}

const historyTerms = (filter: WagerFilter, mode?: HistoryMode) => {
  const { product = '', lotteryTransactionType: type = '' } = filter;
  // A filter with any member decides alone, and the mode is ignored. Both terms are then sent, the
  // missing one empty: a product of 8 without a type gives `product` "8" and
  // `lotteryTransactionType` "".
  if (Object.keys(filter).length) return searchTerms({ product, lotteryTransactionType: type.toUpperCase() });
  // With an empty filter, the mode narrows the search to wagers; without a mode the empty type
  // asks for all.
  return searchTerms({ lotteryTransactionType: mode ? 'WAGER' : '' });
};

const readTicket = (globalTransId: string) => {
  // The same object gives the address and then takes the reply.
  const ticket = new PlayerTransactionItem();
  return read<PlayerTransactionItem, LotteryTransactions>(ticket, getWagers, {
    url: buildUrl(ticket.url(), { txType, searchTerms: searchTerms({ globalTransId, getBody: 'true' }) }),
  });
};

/**
 * Keeps the order of the reply, so the first match is the first one that the platform listed.
 */
const ofType = (transactions: readonly LotteryTransaction[], type: LotteryTransaction['lotteryTransactionType']) =>
  transactions.filter(({ lotteryTransactionType }) => lotteryTransactionType === type);

export const TransactionsServiceManager = {
  /**
   * Wagers, prizes and cancellations: all, or with a `page` 20 of them, of which `useCache` may keep a copy. The mode asks
   * for wagers alone, which the reply's model then has as `previousTicketArray`.
   */
  getPlayerWagerHistory(
    from: Date,
    to: Date,
    useCache = false,
    filter: WagerFilter = {},
    mode?: HistoryMode,
    page?: number,
  ) {
    const history = new PlayerWagersCollection();
    // `start` and `end` go into the address, `days` only into the name of the cached copy. A `to`
    // of 12:00:00.700 is sent as 12:00:00.000.
    const { start, end, days } = periodOf(from, to);
    // Page 0 is a real page, so the test is for `undefined`: with 0, one page of 20 is read.
    const isWhole = page === undefined;
    const url = buildUrl(history.url(), {
      txType,
      'date-from': start,
      'date-to': end,
      searchTerms: historyTerms(filter, mode),
      page,
      size: isWhole ? 100 : 20,
    });
    // The whole history is fetched in portions of 100, and `useCache` has no effect on it.
    if (isWhole)
      return readAllPages<PlayerWagersCollection, LotteryTransactions>(history, listName, getWagers, { url });
    return read<PlayerWagersCollection, LotteryTransactions>(history, getWagers, {
      url,
      ...(useCache && { localstorage: { key: `player-mytransactions-game-history_${days}_days` } }),
    });
  },

  /** A transaction with those that are linked to it. */
  getPlayerWagerHistoryItem(id: string | number, transactionDate: number) {
    const item = new PlayerHistoryItem();
    // The id becomes part of the query and is escaped here, as `buildUrl` is given values ready
    // for the address.
    return read<PlayerHistoryItem, LotteryTransactions>(item, getWagers, {
      url: buildUrl(item.url(), { id: encodeURIComponent(id), transactionDate }),
    });
  },

  getPlayerWinningHistory(from: Date, to: Date) {
    const history = new PlayerWagersCollection();
    const { start, end } = periodOf(from, to);
    // A single request with a size of 1600; no further pages are read.
    return read<PlayerWagersCollection, LotteryTransactions>(history, getWagers, {
      url: buildUrl(history.url(), {
        txType: 'application/claim-summary-v3',
        'date-from': start,
        'date-to': end,
        products: 'all',
        types: 'all',
        size: 1600,
      }),
    });
  },

  /** What came in and went out, in money and in points; 1000 entries a page at most. */
  getPlayerTransactionHistory(from: Date, to: Date, useCache = false, page = 0) {
    const history = new PlayerTransactionsCollection();
    const { start, end, days } = periodOf(from, to);
    // Page 0 is left out of the address, where `getPlayerWagerHistory` sends `page=0`. The cached
    // copy goes by the number of days, so periods of 7 and 6.9 days have separate copies.
    return read<PlayerTransactionsCollection, AccountTransactions>(history, getWagers, {
      url: buildUrl(history.url(), {
        'date-from': start,
        'date-to': end,
        products: 'all',
        types: 8191,
        size: 1000,
        page: page || undefined,
      }),
      ...(useCache && { localstorage: { key: `player-mytransactions-transaction-history_${days}_days` } }),
    });
  },

  /** All that happened to one ticket. */
  getPlayerTransactionDetailsItem: readTicket,

  /** As `getPlayerTransactionDetailsItem`, summed up: what was played, and what it won. */
  async getPlayerTransactionItem(globalTransId: string) {
    // The summary is made from the raw reply, not from the model that `readTicket` filled;
    // `response` and `options` are handed on to the caller.
    const { response, options } = await readTicket(globalTransId);
    const transactions = readRecords<LotteryTransaction>(response.transactions);
    // The first wager stands for the ticket. Without one, the index gives `undefined` and the
    // model starts without a transaction.
    const wager = new PlayerWagerModel(ofType(transactions, 'WAGER')[0]);
    // Read once and shared by the boards, the amount and the quick pick. An unreadable body leads
    // to no numbers and a `qp` of false.
    const body = wager.getComments();
    // Starts from 0, so a ticket without a validation has a prize of 0; validations of 200 and 300
    // give 500. Each entry of `ticketDetails` repeats this total beside its own
    // `transactionAmount`.
    const prize = ofType(transactions, 'VALIDATION').reduce((sum, { transactionAmount }) => sum + transactionAmount, 0);
    // A plain object, not a Backbone model, so its members are read without `get`. The boards run
    // together into one list of numbers, kept as text: "05 12 7" gives "05", "12" and "7". A board
    // without any adds nothing, since the missing match becomes an empty list.
    const model = {
      drawNumbers: wager.getBoards(body).flatMap((board) => board.match(/\S+/g) ?? []),
      multiplay: wager.getMultipiler(),
      noOfDraws: wager.getNumberOfDraws(),
      amountPerDraw: new KenoDrawTicketModel(wager.attributes).getAmountPerDraw(body),
      qp: wager.isQP(body),
      ticketDetails: transactions.map((transaction) => ({
        startDrawNumber: transaction.startDrawNumber,
        endDrawNumber: transaction.endDrawNumber,
        transactionTimeUTC: transaction.transactionTimeUTC,
        globalTransId: transaction.globalTransId,
        transactionAmount: transaction.transactionAmount,
        lotteryTransactionType: transaction.lotteryTransactionType,
        prize,
      })),
    };
    return { model, response, options };
  },

  // The address is put together from the host here, not taken from the model's `url()`.
  getPlayerWagerData: (txId: string | number) =>
    readFilled<PlayerWagerModel, LotteryTransaction>(new PlayerWagerModel(), getWagers, {
      url: buildUrl(`${mobileconfig.drawGamesServiceHost}/players/self/transaction`, {
        txType,
        txId: encodeURIComponent(txId),
      }),
    }),

  /** The keno wagers that play one of these draws; `response` is the list of their transactions. */
  async getKenoWagersByDrawRange(startDraw: string | number, endDraw: string | number) {
    const wagers = new KenoDrawTicketCollection();
    // Draw numbers may come as numbers or as text and are sent as text, like the other terms.
    // `getBody` is asked for because boards and amounts are read from the body.
    const terms = {
      startDrawNumber: String(startDraw),
      endDrawNumber: String(endDraw),
      getBody: 'true',
      product: kenoProduct,
      lotteryTransactionType: 'WAGER',
    };
    const url = buildUrl(wagers.url(), { txType, searchTerms: searchTerms(terms), size: 100 });
    const reply = await readAllPages<KenoDrawTicketCollection, LotteryTransactions>(wagers, listName, getWagers, {
      url,
    });
    // Only `response` is replaced; `model` stays the collection that the pages were read into.
    return { ...reply, response: readRecords<LotteryTransaction>(reply.response.transactions) };
  },

  /** The keno wagers of one draw. */
  async getKenoWagersByDrawId(drawId: string | number) {
    // Made a number first, since adding 10 to the text "100" would give "10010" and not 110.
    const draw = Number(drawId);
    const { durations } = gameconfigmanager.getGameConfiguration('keno') ?? {};
    // `Math.max` of nothing is -Infinity, so a missing or empty list of durations counts as 20
    // draws.
    const longest = Math.max(...(durations?.length ? durations : [20]));
    // A wager on this draw may end later, by its longest duration at most. For draw 100 and
    // durations of 1, 5 and 10, the range is 100 to 110.
    const reply = await TransactionsServiceManager.getKenoWagersByDrawRange(draw, draw + longest);
    const { model } = reply;
    // The wider range also brings wagers that start after the draw: for draw 100, those from 99
    // and 100 stay and the one from 101 goes. `filter` makes a separate list, so removing does not
    // disturb the walk through the models. `response` is not narrowed and still lists them.
    model.remove(model.models.filter((wager) => wager.get('startDrawNumber') > draw));
    return reply;
  },
};
