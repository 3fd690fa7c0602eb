/*
 * Runs the voucher handlers through the offline mock as the player Demo. The first test follows a
 * purchase whose reply is lost and then repeated, the second the confirming of codes.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it } from 'vitest';

const address = 'https://mock/api/v1/draw-games/vouchers';
const points = () => signedIn().account.balances.points.balance;
const list = async (): Promise<{ voucherCode: string }[]> => (await send('GET', address)).body.vouchers;

beforeEach(async () => {
  startOffline();
  await signInAs('Demo');
});

it('sells a voucher for points once, also when its answer was lost', async () => {
  // The request id marks a purchase: the same id again is a retry, another id a new sale.
  const buy = (requestId: string) => {
    const voucherDetail = { '@class': 'VoucherDetailFixedGame', wager: { ...wagerFor('pwrb'), requestId } };
    return send('POST', address, { voucherValue: 200, voucherDetail });
  };
  const before = await list();
  // The sale goes through but its reply becomes a 500, so the retry below must return the voucher
  // already sold.
  mobileconfig.dynamicMockLoader = { noResponseOnWagerSubmission: true };
  expect((await buy('1')).status).toBe(500);
  mobileconfig.dynamicMockLoader = {};
  const { body: voucher } = await buy('1');
  // Two charges of 200 would leave less than this. With 100 left, the purchase with id '2' cannot
  // be paid.
  expect(points()).toBe(100);
  // One new voucher, in front of the earlier ones, shows that the retry added no second.
  expect(await list()).toEqual([voucher, ...before]);
  expect((await send('GET', `${address}/${voucher.voucherCode}`)).body).toEqual(voucher);
  expect((await buy('2')).body.code).toBe('NOT_ENOUGH_FUNDS');

  const { body: history } = await send('GET', 'https://mock/api/v2/players/self/account/transactions');
  expect(history.transactions[0]).toMatchObject({ amount: -200, type: 'REDEEMED', product: 'VOUCHER' });
  expect(history.transactions[0].parentId).toBe(`VOU_PAY_${voucher.voucherCode}`);
});

it('lets a code be confirmed once', async () => {
  const confirm = async (voucherCode: string) => (await send('PUT', address, { voucherCode })).body;
  const refusedWith = (errorCode: number) => ({ errorEncountered: true, voucherErrorDTO: { errorCode } });
  expect(await confirm('FREEPLAY')).toMatchObject({ voucherState: 'CONFIRMED', voucherValue: 10_000 });
  // The free play code joins the player's list by being confirmed.
  expect((await list())[0]?.voucherCode).toBe('FREEPLAY');
  expect(await confirm('FREEPLAY')).toEqual(refusedWith(332));
  expect(await confirm('ZZZZ9999')).toEqual(refusedWith(321));
  expect((await send('GET', `${address}/ZZZZ9999`)).body).toEqual(refusedWith(321));
});
