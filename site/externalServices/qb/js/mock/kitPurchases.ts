import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';

declare global {
  /** Buys the chosen instant game for so many cents. */
  var buyChosenGame: ((price: number) => Promise<Partial<EinstantWager>>) | undefined;
}

/** The kit of the demonstration runs on a page of its own, where no platform is built in: it buys by way of this one. */
export const sellToKit = () => {
  globalThis.buyChosenGame = async (price) => {
    const game = RevealManager.getReveal();
    if (!game) throw new Error('No game was chosen.');
    return (await externalservicemanager.placeEinstanceWager({ ...game.attributes, price }, false)).model.attributes;
  };
};
