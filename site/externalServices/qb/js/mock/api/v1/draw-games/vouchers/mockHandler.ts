/*
 * Sells, lists and confirms vouchers, kept as one list per player that is replaced through
 * `vouchers.put` with the latest change in front. A purchase is paid through `buy`, and the code
 * in the order it returns decides which voucher the player gets. The code FREEPLAY works for a
 * player who does not hold it yet and enters the list once confirmed. Unknown and already
 * confirmed codes are refused with an error code in the body.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf, sale } from 'site/js/mock/MockHandler';

const day = 86_400_000;
const path = '/v1/draw-games/vouchers';

type State = 'ACTIVE' | 'EXPIRED' | 'CONFIRMED' | 'NOT_PAID' | 'VALIDATED';

interface Detail {
  '@class': string;
  /**
   * Carries the `requestId` by which `purchase` recognizes a repeated sale. Free play details have
   * no wager.
   */
  wager?: SentWager;
  [field: string]: unknown;
}

/** Pays for a wager in a shop. Its value in points, or in cents when it is worth money. */
interface Voucher {
  voucherId: number;
  voucherCode: string;
  voucherType: 'FIXED_GAME_VOUCHER' | 'FREE_PLAY_VOUCHER';
  voucherState: State;
  voucherValue: number;
  voucherValueType: 'LOYALTY' | 'MONEY';
  voucherPaymentType: 'LOYALTY' | 'FREE';
  issueDate: number;
  expirationDate: number;
  voucherDetail: Detail | null;
  [field: string]: unknown;
}

/**
 * Fills in a bought, active voucher that lasts 30 days. `changes` come last and win, even when
 * undefined. The payment id is made from the `voucherCode` argument, so pass the code there and
 * not in `changes`.
 */
const voucherOf = (voucherId: number, voucherCode: string, changes: Partial<Voucher> = {}): Voucher => {
  const now = Date.now();
  return {
    errorEncountered: false,
    voucherErrorDTO: null,
    voucherId,
    voucherCode,
    voucherType: 'FIXED_GAME_VOUCHER',
    publicAvailable: null,
    creatorId: '1000182525',
    partnerId: 1,
    brandId: 25,
    issueDate: now,
    expirationDate: now + 30 * day,
    lastUpdateDate: now,
    voucherPaymentType: 'LOYALTY',
    voucherPaymentTxId: `VOU_PAY_${voucherCode}`,
    voucherState: 'ACTIVE',
    voucherValue: 200,
    voucherValueType: 'LOYALTY',
    voucherChannel: 'ALL',
    voucherDetail: null,
    voucherExternalIds: [],
    ...changes,
  };
};

const forGame = (gameName: string): Detail => ({ '@class': 'VoucherDetailFixedGame', wager: wagerFor(gameName) });

/**
 * A function, so that the dates start when the voucher is asked for and not when the module loads.
 */
const freePlay = () =>
  voucherOf(1537, 'FREEPLAY', {
    voucherType: 'FREE_PLAY_VOUCHER',
    voucherPaymentType: 'FREE',
    voucherValue: 10_000,
    voucherValueType: 'MONEY',
    voucherChannel: 'PORTAL',
    voucherDetail: {
      '@class': 'VoucherDetailFreePlay',
      voucherDetailId: 1203,
      voucherId: 1537,
      productId: '8',
      numberOfDraws: 1,
      numberOfBoards: 1,
      stake: 100,
      multiplier: false,
      value: 100,
      wagerDTO: null,
    },
  });

const demoVouchers = () => {
  // Dates for a voucher issued so many days back: 20 days ago leaves 10 to go, and 45 days ago ran
  // out 15 days ago. The state is not derived from them, so each entry below has to name one that
  // fits.
  const ago = (days: number) => {
    const issueDate = Date.now() - days * day;
    return { issueDate, lastUpdateDate: issueDate, expirationDate: issueDate + 30 * day };
  };
  return [
    voucherOf(2031, 'KQZ3WMNA', { ...ago(1), voucherDetail: forGame('pwrb') }),
    voucherOf(2027, 'RT8VHCD2', { ...ago(4), voucherState: 'VALIDATED', voucherDetail: forGame('mega') }),
    voucherOf(2019, 'M4XPLB7K', { ...ago(9), voucherState: 'NOT_PAID', voucherValue: 100 }),
    voucherOf(2008, 'ZC6GJN9W', {
      ...ago(20),
      voucherState: 'CONFIRMED',
      voucherValueType: 'MONEY',
      voucherDetail: forGame('loto'),
    }),
    voucherOf(2006, 'DF5TYQ3S', { ...ago(45), voucherState: 'EXPIRED', voucherDetail: forGame('c4l') }),
  ];
};

const vouchers = new PlayerPart('vouchers', ({ profile }) => (profile.userName === 'Demo' ? demoVouchers() : []));

/** The platform tells of these in a good reply. */
const refusal = (errorCode: number) => ({ body: { errorEncountered: true, voucherErrorDTO: { errorCode } } });
const unknown = 321;
const confirmedBefore = 332;

/**
 * The player's own list is searched first, so a FREEPLAY confirmed earlier is found with that
 * state. Only when it is not there is a fresh one made up.
 */
const find = (code?: string) =>
  vouchers.of().find(({ voucherCode }) => voucherCode === code) ?? (code === 'FREEPLAY' ? freePlay() : undefined);

const read = ({ parameters }: InterceptedRequest) => {
  const voucher = find(parameters.code);
  return voucher ? { body: voucher } : refusal(unknown);
};

const confirm = (request: InterceptedRequest) => {
  const voucher = find(bodyOf<{ voucherCode: string }>(request).voucherCode);
  if (!voucher) return refusal(unknown);
  if (voucher.voucherState === 'CONFIRMED') return refusal(confirmedBefore);
  // Makes a changed copy, since a free play voucher may not be in the list yet.
  const confirmed = { ...voucher, voucherState: 'CONFIRMED' as const, lastUpdateDate: Date.now() };
  // Taking out the old entry keeps a code from being listed twice; for a first FREEPLAY there is
  // nothing to take out.
  vouchers.put([confirmed, ...vouchers.of().filter(({ voucherCode }) => voucherCode !== voucher.voucherCode)]);
  return { body: confirmed };
};

/**
 * Has no vowels, so a drawn code can never be FREEPLAY.
 */
const letters = 'BCDFGHJKLMNPQRSTVWXZ23456789';
const newCode = () => Array.from({ length: 8 }, () => letters[Math.floor(letters.length * Math.random())]).join('');

/**
 * Pays first and records the voucher afterwards, so a sale that `buy` refuses by throwing leaves
 * the list as it was.
 */
const purchase = (request: InterceptedRequest) => {
  const { voucherValue, voucherDetail } = bodyOf<Voucher>(request);
  const requestId = voucherDetail?.wager?.requestId;
  // Only a proposal: on a retry `buy` returns the earlier order, and this code goes unused.
  const code = newCode();
  const item = { type: 'VOUCHER', price: voucherValue, inPoints: true, data: { voucherCode: code } };
  const order = buy({ requestId, product: 'VOUCHER', reference: `VOU_PAY_${code}`, items: [item] });
  // Read back from the order and not taken from `code`, so that a retry leads to the voucher sold
  // the first time.
  const { voucherCode } = JSON.parse(order.items[0]?.data ?? '{}') as { voucherCode: string };
  // One above the highest id, and at least 2032, also for a player with no vouchers.
  const voucherId = Math.max(2031, ...vouchers.of().map((voucher) => voucher.voucherId)) + 1;
  const bought = find(voucherCode) ?? voucherOf(voucherId, voucherCode, { voucherValue, voucherDetail });
  // A voucher found in the list is the same object, so a retry adds nothing.
  if (!vouchers.of().includes(bought)) vouchers.put([bought, ...vouchers.of()]);
  return { body: bought };
};

/** Vouchers that players buy with points, or are given. */
export const initialize = () => {
  const list = () => ({ body: { errorEncountered: false, voucherErrorDTO: null, vouchers: vouchers.of() } });
  answer({ verb: 'GET', path, reply: list });
  answer({ verb: 'GET', path: `${path}/:code`, reply: read });
  answer({ verb: 'PUT', path, reply: confirm });
  sale({ verb: 'POST', path, reply: purchase });
};
