import type { ResourceOptions } from 'backbone';
import { type DrawGamesVoucher, DrawGamesVoucherModel } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVouchersCollection } from 'site/externalServices/qb/js/models/DrawGamesVouchersCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { GamingSystemManager } from 'site/externalServices/qb/js/services/v1/gaming-system/GamingSystemManager';
import type { FailedRequest, RequestOptions } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { filled, read, replyTo, serviceError, taken } from 'site/externalServices/qb/js/utils/request';
import type { ErrorKey } from 'site/nls/messages';

const key = 'ERROR.KTS.DrawGames.Vouchers';

interface VoucherReply extends Partial<DrawGamesVoucher> {
  errorEncountered?: boolean;
  voucherErrorDTO?: { errorCode?: number | string } | null;
}

/** The code of a refusal stands in a place of its own; the reply may be a good one otherwise. */
const refusalIn = (reply?: VoucherReply): FailedRequest | undefined => {
  const code = reply?.voucherErrorDTO?.errorCode;
  if (!code && !reply?.errorEncountered) return undefined;
  return { status: 400, responseText: JSON.stringify({ code: String(code ?? '') }) };
};

const voucherReply = async (
  errorKey: ErrorKey,
  options: RequestOptions,
  start: (options: ResourceOptions<DrawGamesVoucherModel>) => unknown,
) => {
  const reply = await replyTo<DrawGamesVoucherModel, VoucherReply>(options, start, ({ request = {}, ...failure }) => {
    const refusal = refusalIn(ResponseParser.getReason(request) as VoucherReply | undefined);
    return serviceError(errorKey, { ...failure, request: refusal ?? request });
  });
  const request = refusalIn(reply.response);
  if (request) throw serviceError(errorKey, { ...reply, request });
  return reply;
};

/** Vouchers that are bought with points, each for one wager. Called by its users, not through the facade. */
export const DrawGamesVoucherServiceManager = {
  getVouchers: () => read(new DrawGamesVouchersCollection(), `${key}.getVouchers`),

  async getVoucher(voucherCode: string) {
    const voucher = new DrawGamesVoucherModel({ voucherCode });
    const reply = await voucherReply(`${key}.getVoucher`, {}, (options) => voucher.fetch(options));
    return filled(reply, `${key}.getVoucher`);
  },

  /** Confirms the voucher of that code for the player. */
  addVoucher(voucherCode: string) {
    const voucher = new DrawGamesVoucherModel({ voucherCode });
    const options = { url: voucher.urlRoot(), type: 'PUT' };
    return voucherReply(`${key}.addVoucher`, options, (sent) => voucher.save(null, sent));
  },

  /** For as many points as the wager's price. The wager keeps its request id: sent again with it, nothing more is bought. */
  async buyVoucher(wager: WagerModel) {
    await GamingSystemManager.identify(wager);
    const voucher = new DrawGamesVoucherModel();
    const [sent] = wager.toJSON();
    const attrs = {
      ...voucher.attributes,
      voucherValue: wager.get('price'),
      voucherDetail: { '@class': 'VoucherDetailFixedGame', wager: sent },
    };
    const reply = await voucherReply(`${key}.buyVoucher`, { attrs }, (options) => voucher.save(null, options));
    return taken(reply, `${key}.buyVoucher`);
  },
};
