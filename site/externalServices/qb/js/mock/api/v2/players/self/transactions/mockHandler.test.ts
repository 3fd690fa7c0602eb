/*
 * Runs the client's history services against the offline mock, signed in as Demo, and compares
 * their answers with each other and with the mock's ledger. An unfiltered list is read first and
 * then serves as the yardstick for filtered, paged and single answers. Two tests replace the date,
 * since the state of a ticket depends on which of its draws are over.
 */
import { resultsOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/results';
import { nextDraw, slotOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';

const day = 86_400_000;

beforeEach(async () => {
  startOffline();
  await signInAs('Demo');
});

/**
 * The end is the clock's time at the call, so a test that moves the date gets a window that moves
 * along.
 */
const period = (days: number) => [new Date(Date.now() - days * day), new Date()] as const;

it('tells of everything that can happen to a player’s money and tickets', async () => {
  const { model: bookings } = await services.getPlayerTransactionHistory(...period(7));
  expect(new Set(bookings.models.map((booking) => booking.get('type')))).toEqual(
    new Set(['INTERNET PAYMENT', 'ADJUSTMENTS', 'VALUE LOAD', 'EARNED', 'REDEEMED']),
  );
  const { response } = await services.getPlayerWagerHistory(...period(7));
  const types = response.transactions?.map(({ lotteryTransactionType }) => lotteryTransactionType);
  expect(new Set(types)).toEqual(new Set(['WAGER', 'VALIDATION', 'CLAIM', 'CANCELLATION']));

  // Of the first play of an order three numbers were drawn.
  const win = bookings.models.find((booking) => booking.get('type') === 'ADJUSTMENTS' && booking.get('amount') === 700);
  // The external id of the booking leads to its ticket. `3/5` and `2/5+PB` both mean three hits,
  // so either division is accepted.
  const { response: ticket } = await services.getPlayerTransactionDetailsItem(win?.get('externalId') ?? '');
  expect(ticket.transactions).toContainEqual(
    expect.objectContaining({
      lotteryTransactionType: 'VALIDATION',
      transactionAmount: 700,
      body: expect.stringMatching(/<ns3:division>(3\/5|2\/5\+PB)</),
    }),
  );
});

it('comes to the points that Demo has, and knows the gift that was sent', async () => {
  const { bookings } = ledger.of();
  // Bookings without a currency count points. Their plain sum must give the balance, so neither
  // the demo bookings nor the demo balance can be changed alone.
  const points = bookings.filter(({ currency }) => !currency).reduce((sum, { amount }) => sum + amount, 0);
  expect(points).toBe(signedIn().account.balances.points.balance);

  const { body: sent } = await send('GET', 'https://mock/api/v2/vouchers/gift?ownership-type=CREATOR');
  // The demo gift takes its issue time from the order that paid for it, so both records carry the
  // same moment; a gift of 200 is booked as -200.
  const [{ issueTime, voucherValue }] = sent.vouchers;
  const payment = { transactionDate: issueTime, amount: -voucherValue.value, comment: 'Gift payment' };
  expect(bookings).toContainEqual(expect.objectContaining(payment));
});

it('heeds what a history is asked for', async () => {
  const { response: all } = await services.getPlayerWagerHistory(...period(7));
  // Callers write `Wager` and a product as text, while tickets carry `WAGER` and a number.
  const filter = { product: '12', lotteryTransactionType: 'Wager' };
  const { response: powerball } = await services.getPlayerWagerHistory(...period(7), false, filter);
  const isWanted = ({ product = 0 as number | null, lotteryTransactionType = '' }) =>
    product === 12 && lotteryTransactionType === 'WAGER';
  // Compares whole tickets in their order: the filter may neither change a ticket nor sort the
  // list anew.
  expect(powerball.transactions).toEqual(all.transactions?.filter(isWanted));

  const { response: second } = await services.getPlayerWagerHistory(...period(7), false, {}, undefined, 1);
  // Pages count from zero and hold 20 tickets here, so page 1 is index 20 to 39 of the full list.
  expect(second.transactions).toEqual(all.transactions?.slice(20, 40));
  const { response: today } = await services.getPlayerWagerHistory(...period(1));
  expect(today.transactions?.length).toBeLessThan(all.transactions?.length ?? 0);

  const wager = powerball.transactions?.[0];
  const { model } = await services.getPlayerWagerData(wager?.id ?? '');
  expect(model.get('globalTransId')).toBe(wager?.globalTransId);
  expect(model.getBoards(model.getComments()).length).toBeGreaterThan(0);
});

it('has keno tickets that run, one that lost, one that was paid and one to be claimed, whatever the time', async () => {
  // With just `Date` replaced, the timers that the services may wait for still run. Nine steps of
  // four minutes show that the mix of tickets holds while draws pass.
  vi.useFakeTimers({ toFake: ['Date'] });
  for (let draw = 0; draw < 9; draw++) {
    vi.setSystemTime(Date.now() + 240_000);
    const open = nextDraw('keno').number;
    const running = (await services.getKenoWagersByDrawId(open)).model.models;
    expect(running).toHaveLength(2);
    for (const ticket of running) expect(ticket.get('endDrawNumber')).toBeGreaterThanOrEqual(open);

    const { model: history } = await services.getPlayerWagerHistory(...period(1), false, {}, 'kenopreviousdraw');
    const over = history.previousTicketArray.filter(
      ({ productId, endDrawNumber }) => productId === 22 && endDrawNumber < open,
    );
    const tickets = await Promise.all(over.map((ticket) => services.getPlayerTransactionItem(ticket.globalTransId)));
    const prizes = tickets.map(({ model }) => model.ticketDetails[0]?.lotteryTransactionType);
    // The first detail tells how a ticket ended: a claim, a paid prize, or just the wager when it
    // lost. Sorting makes the order of the history irrelevant.
    expect(prizes.sort()).toEqual(['CLAIM', 'VALIDATION', 'WAGER']);
    for (const { model } of tickets) {
      // The last detail is the wager itself, which names the first draw. More than one detail
      // means a prize, and then all numbers played must be among those drawn; otherwise none may
      // be.
      const { startDrawNumber = 0 } = model.ticketDetails.at(-1) ?? {};
      const [{ primary }] = resultsOf(rulesOf('keno'), startDrawNumber);
      const hits = model.drawNumbers.filter((number) => primary.includes(number));
      expect(hits).toHaveLength(model.ticketDetails.length > 1 ? model.drawNumbers.length : 0);
    }
  }
});

it.each([
  ['9697-017018881-118202', { status: 'ACCEPTED', cashAmount: 2500 }],
  ['9697-017018881-118402', { status: 'ACCEPTED', cashAmount: 100_000 }],
  ['9697-017018881-1186025', { status: 'ACCEPTED', cashAmount: 0, numberOfFreeTickets: 1 }],
  ['9697-017018881-118802', { status: 'ACCEPTED', cashAmount: 500, numberOfFreeTickets: 1 }],
  ['9697-017018881-118902', { status: 'REJECTED', rejectReason: 'WINNER ALREADY PAID' }],
  ['9697-017018881-118502', { status: 'ACCEPTED', ticketStatus: 'NOT_A_WINNER', cashAmount: 0 }],
])('answers the paper ticket %s', async (serial, result) => {
  expect((await services.searchWagerTicket(serial)).model.attributes).toMatchObject(result);
});

it('answers the player’s own tickets by their history, once they were drawn', async () => {
  await expect(services.searchWagerTicket('9697-017018881-118002')).rejects.toThrow('the draw is not closed');
  const { response } = await services.getPlayerWagerHistory(...period(7));
  const ask = async (serial = '') => (await services.searchWagerTicket(`122-0${serial}-88529`)).model.attributes;
  const prize = response.transactions?.find(({ lotteryTransactionType: type }) => type === 'VALIDATION');
  expect(await ask(prize?.serial)).toMatchObject({
    ticketStatus: 'PAID',
    prizes: [{ drawId: String(prize?.startDrawNumber), amount: prize?.transactionAmount }],
  });
  const claim = response.transactions?.find(({ lotteryTransactionType: type }) => type === 'CLAIM');
  expect(await ask(claim?.serial)).toMatchObject({ ticketStatus: 'CLAIM_AT_LOTTERY', cashAmount: 1_200_000 });
  // Every third ticket loses: this is the newest one, with two more draws.
  vi.useFakeTimers({ toFake: ['Date'], now: slotOf('keno', 3 * Math.ceil(nextDraw('keno').number / 3)).time });
  // The clock now stands at a draw whose number is a multiple of three: if 100 was next, 3 *
  // ceil(100 / 3) gives 102. A multiple of three stays as it is.
  const { model: running } = await services.getKenoWagersByDrawId(nextDraw('keno').number);
  expect(await ask(running.at(0)?.get('serial'))).toMatchObject({ ticketStatus: 'NOT_WINNER_DRAWS_REMAINING' });
  // A wager sold at this moment still waits for its draw, so the search refuses it instead of
  // calling it a loser.
  const { body: sold } = await send('POST', 'https://mock/api/v1/draw-games/wagers', [wagerFor('pwrb')]);
  await expect(ask(sold[0].serialNumber)).rejects.toThrow('the draw is not closed');
});
