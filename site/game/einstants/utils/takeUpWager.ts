/*
 * Puts a waiting wager and its game into `RevealManager`, from which the game is then started. The
 * game comes from the catalogue or, failing that, is made from the wager's own fields.
 */
import { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { EinstantsCatalogUtils } from './EinstantsCatalogUtils';
import { gameOfWager, sameGame } from './sameGame';

/** What a wager tells of its game, for one that is no longer sold. */
const gameMadeFrom = ({ attributes: wager }: EinstantWagerModel) =>
  new EinstantRevealSummary({
    id: wager.revealId,
    versionId: wager.revealVersionId,
    externalId: wager.externalRevealId ?? null,
    lotteryGridNumber: wager.lotteryGridNumber ?? null,
    gameSystem: wager.gameSystem ?? null,
    name: wager.revealName,
    price: Number(wager.amount),
  });

/** Makes a wager that waits what is played next. */
export const takeUpWager = async (wager: EinstantWagerModel) => {
  // Read before anything is set: if it rejects, `RevealManager` keeps what it had.
  const games = await EinstantsCatalogUtils.getCatalogItems();
  const sold = games.models.find(({ attributes }) => sameGame(attributes, gameOfWager(wager.attributes)));
  RevealManager.setIsTryMode(wager.isTryType());
  RevealManager.setReveal(sold ?? gameMadeFrom(wager));
  RevealManager.setTicket(wager);
  // True when the catalogue lacks the game, which is then the one made from the wager.
  RevealManager.setSuspendedWO(!sold);
};
