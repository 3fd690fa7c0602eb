import { mobileconfig } from 'site/config/MobileConfig';
import { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import type { PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { DrawGamesServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/draws/DrawGamesServiceManager';
import { TransactionsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/transactions/TransactionsServiceManager';
import { read, write } from 'site/externalServices/qb/js/utils/request';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { t } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { StoredVouchers } from './StoredVouchers';

const get = 'ERROR.KTS.DrawGames.Vouchers.getVoucher';
const validate = 'ERROR.KTS.DrawGames.Vouchers.validateVoucher';
const daysOfPlay = 7;

const retailVouchers = () => `${mobileconfig.serviceHostExact}/api/v1/vouchers/voucher`;

/** When the last draw of a wager is due, by the phone's clock. */
const lastDrawOf = async (wager: PlayerWagerModel) => {
  const game = gameconfigmanager.getGameConfigurationByProductId(wager.get('product') ?? '');
  // Instant games have no draws.
  if (!game?.apiName) return 0;
  const { model } = await DrawGamesServiceManager.getDrawByGameNameAndId(
    game.apiName,
    wager.get('endDrawNumber') ?? '',
  );
  const systemTime = Date.parse(model.get('ktsSystemDate') ?? '');
  const difference = Number.isNaN(systemTime) ? 0 : Date.now() - systemTime;
  return Number(model.getDrawTime()) + difference;
};

/** Playing with a paper voucher, as nobody in particular. Called by its users, not through the facade. */
export const AnonymousVoucherServiceManager = {
  ...StoredVouchers,

  getVoucher: async (code: string) => (await read(new AnonymousVoucherModel({ code }), get)).model,

  async validateVoucher(voucher: AnonymousVoucherModel) {
    const { model, response } = await write(voucher, validate, { type: 'PUT' });
    return response ? model : AnonymousVoucherServiceManager.getVoucher(voucher.get('code'));
  },

  async getVoucherRis(code: string) {
    const url = `${retailVouchers()}/${encodeURIComponent(code)}`;
    return (await read(new AnonymousVoucherModel({ voucherCode: code }), get, { url })).model;
  },

  async validateVoucherRis(voucher: AnonymousVoucherModel): Promise<void> {
    const { voucherCode, ...attrs } = voucher.attributes;
    await write(voucher, validate, { type: 'POST', url: `${retailVouchers()}/validate`, attrs });
  },

  /** Rejects with the text for the player when nothing can be played with it. */
  async checkVoucherStatus(voucher: AnonymousVoucherModel) {
    if (voucher.isActive() || voucher.isValidated()) return voucher;
    const state = voucher.get('state');
    if (state === 'EXPIRED' || state === 'DELETED' || state === 'CANCELLED') {
      throw new UserError(String(t(common.voucherIsNotValidErrorMessage, state)));
    }
    if (state === 'NOT_PAID') throw new UserError(common.voucherIsNotReadyErrorMessage);
    throw new UserError(state === 'NULL' ? 'Voucher NULL' : common.generalError);
  },

  /** When the last draw is due that the player takes part in with the wagers of the last days; 0 without any. */
  async getMaxPendingDraws() {
    const from = new Date();
    from.setHours(0, 0, 0, 0);
    from.setDate(from.getDate() - daysOfPlay + 1);
    const to = new Date(from);
    to.setDate(to.getDate() + daysOfPlay);
    const { model: wagers } = await TransactionsServiceManager.getPlayerWagerHistory(from, to);
    return Math.max(0, ...(await Promise.all(wagers.models.map(lastDrawOf))));
  },
};
