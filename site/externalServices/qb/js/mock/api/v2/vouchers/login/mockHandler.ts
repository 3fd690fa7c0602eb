/*
 * Answers what a login voucher is worth and whether it can still be used, without a list of
 * vouchers: the state follows from the digits of the code and from the players known so far.
 * Reading an expired voucher shows it as EXPIRED, while validating one is refused.
 */
import { isVoucherPlayer, players, voucherValue } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const notFound = '321';

/** Whoever has become a player has taken the money along. */
const isUsedUp = (code: string) => players.all.some((player) => player.id === code && !isVoucherPlayer(player));

const hasExpired = (code: string) => code.endsWith('3') || isUsedUp(code);

const voucherOf = (voucherCode = '') => {
  // Accepts digits alone, the last of them not a 4: `120` passes, `124`, `12a` and an empty code
  // end in the 404. `123` passes too and is shown as expired.
  if (!/^\d*[^\D4]$/.test(voucherCode)) throw new Refusal(notFound, 404);
  // The times are counted from the request: issued an hour ago, and valid for another 100 hours.
  const now = Date.now();
  const state = hasExpired(voucherCode) ? 'EXPIRED' : 'VALIDATED';
  return {
    errorEncountered: false,
    voucherErrorDTO: null,
    voucherId: 142,
    code: voucherCode,
    state,
    voucherCode,
    voucherType: 'LOGIN_VOUCHER',
    publicAvailable: true,
    creatorId: '100103',
    partnerId: 1,
    brandId: 25,
    issueDate: now - 3_600_000,
    expirationDate: now + 360_000_000,
    lastUpdateDate: now,
    voucherPaymentType: 'MONEY',
    voucherState: state,
    voucherValue: voucherValue(voucherCode),
    voucherValueType: 'MONEY',
    voucherChannel: 'ALL',
    voucherDetail: { '@class': 'VoucherDetailLogin', voucherDetailId: 48, retailerId: 100103, username: voucherCode },
    voucherExternalIds: [],
  };
};

const validate = (request: InterceptedRequest) => {
  const { code } = bodyOf<{ code: string }>(request);
  // Comes before the lookup, so an expired code gets its own error and not a voucher marked
  // EXPIRED.
  if (hasExpired(code)) throw new Refusal('VOUCHER_EXPIRED');
  return { body: voucherOf(code) };
};

/** A number is the code of a voucher to play with, unless its last digit is 3 (expired) or 4 (unknown). */
export const initialize = () => {
  const read = ({ parameters }: InterceptedRequest) => ({ body: voucherOf(parameters.code) });
  answer({ verb: 'GET', path: '/vouchers/:code/login', reply: read });
  answer({ verb: 'GET', path: '/vouchers/voucher/:code', reply: read });
  answer({ verb: 'PUT', path: '/vouchers/login', reply: validate });
  answer({ verb: 'POST', path: '/vouchers/voucher/validate', reply: () => ({ body: {} }) });
};
