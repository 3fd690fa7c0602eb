import { voucherValue } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const notFound = '321';

const voucherOf = (voucherCode = '') => {
  if (!/^\d+$/.test(voucherCode)) throw new Refusal(notFound, 404);
  const now = Date.now();
  return {
    errorEncountered: false,
    voucherErrorDTO: null,
    voucherId: 142,
    code: voucherCode,
    state: 'VALIDATED',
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
    voucherState: 'VALIDATED',
    voucherValue,
    voucherValueType: 'MONEY',
    voucherChannel: 'ALL',
    voucherDetail: { '@class': 'VoucherDetailLogin', voucherDetailId: 48, retailerId: 100103, username: voucherCode },
    voucherExternalIds: [],
  };
};

/** Every number is the code of a voucher with which somebody can sign in and play. */
export const initialize = () => {
  const read = ({ parameters }: InterceptedRequest) => ({ body: voucherOf(parameters.code) });
  answer({ verb: 'GET', path: '/vouchers/:code/login', reply: read });
  answer({ verb: 'GET', path: '/vouchers/voucher/:code', reply: read });
  answer({
    verb: 'PUT',
    path: '/vouchers/login',
    reply: (request) => ({ body: voucherOf(bodyOf<{ code: string }>(request).code) }),
  });
  answer({ verb: 'POST', path: '/vouchers/voucher/validate', reply: () => ({ body: {} }) });
};
