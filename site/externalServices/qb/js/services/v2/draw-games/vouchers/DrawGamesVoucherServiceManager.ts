import { type DrawGamesVoucher, DrawGamesVoucherModel } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import type { FailedRequest } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { replyTo, serviceError } from 'site/externalServices/qb/js/utils/request';

const getVoucher = 'ERROR.KTS.DrawGames.Vouchers.getVoucher';

interface VoucherReply extends Partial<DrawGamesVoucher> {
  voucherErrorDTO?: { errorCode?: number | string } | null;
}

/** The code of a refusal stands in a place of its own; the reply may be a good one otherwise. */
const refusalIn = (reply?: VoucherReply): FailedRequest | undefined => {
  const code = reply?.voucherErrorDTO?.errorCode;
  return code ? { responseText: JSON.stringify({ code: String(code) }) } : undefined;
};

/** Vouchers that are bought with points, each for one wager. Called by its users, not through the facade. */
export const DrawGamesVoucherServiceManager = {
  async getVoucher(voucherCode: string) {
    const voucher = new DrawGamesVoucherModel({ voucherCode });
    const reply = await replyTo<DrawGamesVoucherModel, VoucherReply>(
      {},
      (options) => voucher.fetch(options),
      ({ request = {}, ...failure }) => {
        const refusal = refusalIn(ResponseParser.getReason(request) as VoucherReply | undefined);
        return serviceError(getVoucher, { ...failure, request: refusal ?? request });
      },
    );
    const request = refusalIn(reply.response);
    if (request) throw serviceError(getVoucher, { ...reply, request });
    return reply;
  },
};
