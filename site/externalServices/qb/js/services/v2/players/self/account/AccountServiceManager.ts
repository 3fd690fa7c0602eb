import { PlayerAccountModel } from 'site/externalServices/qb/js/models/PlayerAccountModel';
import { type Reply, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, write } from 'site/externalServices/qb/js/utils/request';

export const AccountServiceManager = {
  /** Never fails: what could not be read is the model's "N/A", and `response` then the failed request. */
  async getPlayerAccount(token: string): Promise<Reply<PlayerAccountModel>> {
    const model = new PlayerAccountModel();
    try {
      return await read(model, 'ERROR.KTS.Player.Account.GetAccount', {
        headers: { Authorization: `Bearer ${token}` },
      });
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error;
      return { model, response: error.request, options: error.options };
    }
  },

  /** Makes the account one that may hold money. */
  upgrade: () =>
    write(new PlayerAccountModel({ type: 'FINANCIAL' }), 'ERROR.KTS.Player.Account.UpdateAccount', { type: 'PUT' }),
};
