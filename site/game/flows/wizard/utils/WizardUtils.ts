import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate, followDraws, jackpotText } from 'site/game/common/utils/gameDraws';
import { setHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** Writes when the next draw is and what can be won into the elements marked for them. */
export const showJackpot = (element: JQuery, game: GameConfig, draws: DrawInfoCollection) => {
  const draw = draws.getOpenDrawByGameName(game.apiName);
  const jackpot = jackpotText(game, draw);
  setHtml(element.find('[data-qb-selector="jackpotDate"]'), t(`Next Draw: ${drawDate(draw) || common.notAvailable}`));
  element
    .find('[data-qb-selector="estimatedJackpot"]')
    .text(jackpot)
    .toggleClass('pending', jackpot === common.jackpotPending);
};

export const getJackpotValue = (element: JQuery, game: GameConfig) =>
  followDraws([game], (_, draws, failure) => failure || showJackpot(element, game, draws));
