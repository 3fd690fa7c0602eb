import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { BaseModel } from 'site/js/models/BaseModel';

/** A game, or a wager for one: either as a model, or as the plain record. */
type Source = Partial<
  Pick<EinstantGame, 'id' | 'versionId' | 'imageLargeURL_v2'> & Pick<EinstantWager, 'revealId' | 'revealVersionId'>
>;

export const EinstantImageURLResourceResolver = {
  /** The address of the game's picture; empty where the record names no game. */
  getGameImage(source: BaseModel<Source> | Source) {
    const base = mobileconfig.cms.einstants;
    const { revealId, revealVersionId, id, versionId, imageLargeURL_v2 } =
      source instanceof BaseModel ? source.attributes : { ...source, imageLargeURL_v2: undefined };
    if (imageLargeURL_v2) return `${base}${imageLargeURL_v2}`;
    const game = revealId && revealVersionId ? [revealId, revealVersionId] : id && versionId && [id, versionId];
    return game ? `${base}/content/dam/einstants/reveals/${game.join('-')}/en_us/game-image.png` : '';
  },
};
