import { GamingSystemUIDModel } from 'site/externalServices/qb/js/models/GamingSystemUIDModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { filled, write } from 'site/externalServices/qb/js/utils/request';

export const GamingSystemManager = {
  /** An id for one purchase: however often it is sent, the platform buys once. */
  getWagerIdempotencyRequestId: async () =>
    filled(await write(new GamingSystemUIDModel(), 'ERROR.KTS.GamingSystem'), 'ERROR.KTS.GamingSystem'),

  /** Gives the wager an id, unless it has one from an earlier attempt. */
  async identify(wager: WagerModel) {
    if (wager.get('requestId')) return;
    const { model } = await GamingSystemManager.getWagerIdempotencyRequestId();
    wager.set('requestId', model.get('uid') ?? undefined);
  },
};
