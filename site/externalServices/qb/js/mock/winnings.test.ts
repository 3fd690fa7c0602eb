/*
 * Checks what players win by going through the whole mock: a test buys tickets, moves the faked
 * clock to or past the draw, and then asks for the history. That request is what settles the
 * prizes, so the order of buying, moving the clock and asking matters. Results of a coming draw
 * can be worked out beforehand, which lets most tests choose numbers that are sure to win. Each
 * test starts anew with the same signed-in player, a huge balance and no limits.
 */
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { store } from 'site/js/utils/common/store';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';
import { resultsOf } from './api/v1/draw-games/draws/results';
import { nextDraw } from './api/v1/draw-games/draws/schedule';
import { gameRuleSets, type RuleSet, rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { buy } from './buying';
import { players, signedIn } from './DemoPlayers';
import { wagerFor } from './demoPurchases';
import { ledger } from './ledger';
import { numbersWith } from './letHit';
import type { SentWager } from './lotteryTransactions';
import { prizesSoFar } from './prizes';
import { wagerItem } from './purchases';

const day = 86_400_000;
const path = 'https://mock/api/v2/players/self';

beforeEach(async () => {
  // Only `Date` is faked: the clock can jump to a draw while real timers and promises go on
  // working.
  vi.useFakeTimers({ toFake: ['Date'] });
  startOffline();
  await signInAs('LowBalanceUser');
  // Who can pay for more than anybody may.
  signedIn().account.balances.default.balance = 1e9;
  signedIn().parts.limits = [];
});

/** What the player finds in the history of the games, and in that of the account. */
const histories = async () => {
  // Must come before the other two are read, since this request books the prizes and changes the
  // balance.
  const { body: games } = await send('GET', `${path}/transactions`);
  return {
    entries: games.transactions as LotteryTransaction[],
    bookings: ledger.of().bookings,
    money: signedIn().account.balances.default.balance,
  };
};

const sumOf = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/**
 * `Math.random` stays below 1, so the index is within the list; an empty list would give undefined
 * despite the cast.
 */
const oneOf = <T>(list: readonly T[]) => list[Math.floor(list.length * Math.random())] as T;

const randomTicket = (rules: RuleSet): SentWager => {
  const { gameId, betTypes, durations, maxBoards, drawNames } = rules;
  const multiplier = oneOf([true, false]);
  // One play or up to three, but no more than the game has boards: a limit of 2 gives 1 or 2.
  const plays = oneOf([1, Math.min(3, maxBoards)]);
  const wager = wagerFor(gameId, { plays, multiplier, duration: oneOf(durations) });
  const betType = oneOf(betTypes);
  // In keno the player chooses how many numbers to play, from 1 to 10; elsewhere the bet type
  // fixes it. The boards are cut to this length below.
  const count =
    gameId === 'keno' ? oneOf([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]) : betType.primarySelectionsRules.numberOfSelections;
  const boards = wager.boards.map((board) => ({
    ...board,
    betType: betType.id,
    primarySelections: board.primarySelections?.slice(0, count),
  }));
  const stake = rules.basePrice * oneOf([1, 2]);
  return {
    ...wager,
    boards,
    stake,
    doubleplay: multiplier,
    ...(drawNames && { drawNames: [oneOf([...drawNames, 'BOTH'])] }),
  };
};

it('pays what ten thousand tickets have won, but for what has to be claimed', async () => {
  // More than a phone has room for.
  vi.spyOn(players, 'save').mockReturnValue();
  // A hundred carts of a hundred tickets each, over games and options chosen at random, make the
  // ten thousand.
  const orders = Array.from({ length: 100 }, () =>
    buy({ items: Array.from({ length: 100 }, () => wagerItem(randomTicket(oneOf(gameRuleSets)))) }),
  );
  // Read after buying, so that the price of the tickets stays out of the difference in money.
  const { money: before } = await histories();
  vi.setSystemTime(Date.now() + 100 * day);
  const { entries, bookings, money } = await histories();

  // The expected sum is worked out from the wagers as stored in the orders, apart from what the
  // history lists.
  const wagers = orders.flatMap(({ items }) => items).map(({ data }) => JSON.parse(data) as SentWager);
  const prizes = entries.filter(({ lotteryTransactionType }) => lotteryTransactionType !== 'WAGER');
  const amountOf = ({ transactionAmount }: LotteryTransaction) => transactionAmount;
  // The free tickets among them have no wager of their own.
  expect(sumOf(prizes.filter(({ freeTicket }) => !freeTicket).map(amountOf))).toBe(
    sumOf(wagers.flatMap(prizesSoFar).map(({ amount }) => amount)),
  );

  // Prizes up to and including 60,000 cents go to the balance; larger ones are listed but not
  // booked. Prizes of free tickets count here too.
  const paid = sumOf(prizes.map(amountOf).filter((amount) => amount <= 60_000));
  const booked = sumOf(bookings.filter(({ type }) => type === 'ADJUSTMENTS').map(({ amount }) => amount));
  // Without a single prize the next check would pass with nothing but zeros.
  expect(paid).toBeGreaterThan(0);
  expect([booked, money - before]).toEqual([paid, paid]);
}, 120_000);

/**
 * Works before the draw has taken place, as the result follows from its number. Ask before moving
 * the clock, while the next draw is still the one being played.
 */
const drawnNext = (game: string) => resultsOf(rulesOf(game), nextDraw(game).number)[0].primary;

/**
 * Each list of numbers becomes one board. Without lists there are no boards, and the caller puts
 * in its own.
 */
const playing = (game: string, ...plays: string[][]): SentWager => ({
  ...wagerFor(game),
  stake: 100,
  boards: plays.map((primarySelections) => ({ primarySelections })),
});

it('tells of two keno tickets in one cart what each has won', async () => {
  const drawn = drawnNext('keno');
  // Four of four numbers hit on one ticket, two of two on the other.
  buy({ items: [drawn.slice(0, 4), drawn.slice(0, 2)].map((numbers) => wagerItem(playing('keno', numbers))) });
  vi.setSystemTime(nextDraw('keno').time);
  const { entries } = await histories();
  const tickets = entries.filter(({ lotteryTransactionType: type, product }) => type === 'WAGER' && product === 22);
  // Looks each ticket up in two ways, by its transaction and by its serial number, which must
  // agree on the prize.
  const found = await Promise.all(
    tickets.map(async ({ globalTransId, serial }) => {
      const { model } = await services.getPlayerTransactionItem(globalTransId);
      const { model: check } = await services.searchWagerTicket(`122-0${serial}-88529`);
      return [model.drawNumbers.length, model.ticketDetails[0]?.prize, check.get('prizes')?.[0]?.amount];
    }),
  );
  // Sorting compares the rows as text, "2,…" before "4,…", so the order in the history does not
  // matter.
  expect(found.sort()).toEqual([
    [2, 1000, 1000],
    [4, 7200, 7200],
  ]);
});

it('tells of a play once that has won in two ways', async () => {
  const { time, number } = nextDraw('pck3');
  // The result is one string: "407" becomes "4", "0" and "7". Played in the order drawn, they win
  // both the straight and the box part.
  const digits = [...String(drawnNext('pck3')[0])];
  const boards = [{ betType: 'Straight/Box', primarySelections: digits }];
  // For whichever draw comes next, at midday or in the evening.
  buy({ items: [wagerItem({ ...playing('pck3'), boards, drawNames: [] })] });
  const { money: before } = await histories();
  vi.setSystemTime(time);
  const { money } = await histories();
  const { model } = await services.getPlayerTickets();
  // A single entry has to hold the whole gain, not one for each way of winning.
  expect(model.at(0)?.get('wager').prizes).toEqual([{ drawId: String(number), amount: money - before }]);
});

it('gives a free ticket for three numbers of Lotto, which takes part in the draw after', async () => {
  const { time, number } = nextDraw('loto');
  buy({ items: [wagerItem(playing('loto', numbersWith(3, 6, 44, [drawnNext('loto')])))] });
  vi.setSystemTime(time);
  const { entries } = await histories();
  // The free ticket is listed as a wager that cost nothing and starts one draw after the one that
  // won it.
  const free = { lotteryTransactionType: 'WAGER', freeTicket: true, transactionAmount: 0, startDrawNumber: number + 1 };
  expect(entries.filter(({ product }) => product === 8)).toContainEqual(expect.objectContaining(free));
});

it('tells of a group what its shares have won', async () => {
  const wager = playing('pwrb', numbersWith(4, 5, 69, [drawnNext('pwrb')]));
  const groups = 'https://mock/api/v2/groups/';
  const { body: group } = await send('POST', groups, { name: 'Us', activity: 'pwrb', drawSyndicate: { wager } });
  vi.setSystemTime(nextDraw('pwrb').time);
  // Read again after the draw, because the reply to the creation was made before anything was won.
  const { body: now } = await send('GET', `${groups}${group.id}`);
  expect(now.drawSyndicate).toMatchObject({ totalWins: 1, totalWinningAmount: 10_000 });
});

it('pays once what an instant game has told, and lists it', async () => {
  const { body: play } = await send('POST', 'https://mock/api/v2/einstant-games/wager/buy', {
    amount: 100,
    revealName: 'Quartz Harbor',
    revealVersionId: 498,
  });
  const { money: before } = await histories();
  // Does what the game page would do: notes the prize, in cents, under the play's transaction id,
  // where settling looks for it.
  store.set('demonstration-prizes', { [play.externalTransactionId]: 200 });
  // This request pays and marks the play as settled; the next must add nothing, so the gain stays
  // 200 and not 400.
  await histories();
  const { entries, bookings, money } = await histories();
  expect([money - before, bookings[0]?.amount, entries[0]?.transactionAmount]).toEqual([200, 200, 200]);
  expect(entries[0]?.lotteryTransactionType).toBe('VALIDATION');
});
