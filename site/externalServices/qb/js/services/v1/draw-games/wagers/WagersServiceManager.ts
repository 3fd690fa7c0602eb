import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { WagersCollection } from 'site/externalServices/qb/js/models/WagersCollection';
import { DrawGamesServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/draws/DrawGamesServiceManager';
import { GamingSystemManager } from 'site/externalServices/qb/js/services/v1/gaming-system/GamingSystemManager';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, withDeviceRisk, writePurchase } from 'site/externalServices/qb/js/utils/request';
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagerutils } from 'site/game/common/utils/WagerUtils';

const placeWager = 'ERROR.KTS.DrawGames.Wagers.placeWager';
const daysOfHistory = 14;

const startOfHistory = () => {
  const start = new Date();
  start.setHours(0, 0, 0, 0);
  return start.setDate(start.getDate() - daysOfHistory);
};

/** Two attempts of one purchase carry one request id until the platform has refused it. */
const submit = async (wager: WagerModel) => {
  wager.unset('id');
  await GamingSystemManager.identify(wager);
  const { requestId } = wager.attributes;
  const options = await withDeviceRisk(wager, placeWager);
  try {
    const reply = await writePurchase(wager, placeWager, options);
    // The reply may have emptied it.
    wager.set('requestId', requestId);
    return reply;
  } catch (error) {
    // Else the wager may stand.
    if (error instanceof ServiceError && error.isRefusal) wager.unset('requestId');
    throw error;
  }
};

export const WagersServiceManager = {
  /** Completes a wager for purchase; by its `paymentType` it is paid in points. */
  setWager(wager: WagerModel, gameConfig: Pick<GameConfig, 'apiName'>) {
    const price = wagerutils.calculateWagerPrice(wager);
    // One after the other: each follows from those before.
    wager.set('price', price);
    wager.set('stake', wagerutils.calculateStake(wager));
    // What the player has chosen stays, however often a wager is completed.
    wager.set('amountPerDraw', wager.get('amountPerDraw') ?? wagerutils.calculateAmountPerDraw(wager));
    wager.set({ type: 'NORMAL', gameName: gameConfig.apiName, channel: '171' });
    // A point is worth a cent.
    if (wager.get('paymentType') === 'POINTS') wager.set('paymentAmount', price);
    return wager;
  },

  placeWager: (wager: WagerModel, gameConfig: Pick<GameConfig, 'apiName'>) =>
    submit(WagersServiceManager.setWager(wager, gameConfig)),

  retryWager(wager: WagerModel) {
    for (const name of ['serialNumber', 'discountAmount', 'drawIds'] as const) wager.unset(name);
    return submit(wager);
  },

  /** The wagers of the last two weeks, or since the time `from` of the platform's clock. */
  getWagerModels(status: string, gameName?: string, from = startOfHistory()) {
    const wagers = new WagersCollection();
    return read(wagers, 'ERROR.KTS.DrawGames.Wagers', {
      url: ExternalServiceUrlBuilder.buildUrl(wagers.url(), {
        status,
        size: 100,
        'game-name': gameName,
        'date-from': from,
        // A phone whose clock is behind would leave out the latest.
        'date-to': Date.now() + Math.max(0, -DrawGamesServiceManager.getDrawGameTimeDifferenceBetweenHost()),
      }),
    });
  },
};
