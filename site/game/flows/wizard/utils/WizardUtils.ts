import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate, followDraws, jackpotText, writeJackpot } from 'site/game/common/utils/gameDraws';
import { setHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/**
 * Writes when the next draw is and what can be won into the elements marked for them. With a `failure` nobody knows, and
 * what stood there is over.
 */
export const showJackpot = (element: JQuery, game: GameConfig, draws: DrawInfoCollection, failure?: unknown) => {
  const draw = draws.getOpenDrawByGameName(game.apiName);
  const jackpot = failure ? (game.i18n.maxPayout ?? '') : jackpotText(game, draw);
  const date = failure ? '' : `Next Draw: ${drawDate(draw) || common.notAvailable}`;
  setHtml(element.find('[data-qb-selector="jackpotDate"]'), t(date));
  writeJackpot(element.find('[data-qb-selector="estimatedJackpot"]'), jackpot);
};

export const getJackpotValue = async (element: JQuery, game: GameConfig) => {
  const [place] = element;
  if (place) await followDraws(place, [game], (...shown) => showJackpot(element, ...shown));
};
