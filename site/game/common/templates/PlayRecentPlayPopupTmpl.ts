/*
 * Maps a game's wagers to the slides of the shared carousel, or shows a sentence naming the game
 * when there are none. The carousel knows nothing of payments or add-ons, so cost, pill and button
 * are prepared here.
 */
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { WagerCarouselTmpl } from 'site/game/common/templates/WagerCarouselTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface RecentPlay {
  gameConfig: GameConfig;
  slides: readonly WagerModel[];
}

/**
 * `transactionTime` serves as the slide's id, by which the tapped wager can be found again.
 */
export const PlayRecentPlayPopupTmpl = ({ gameConfig, slides }: RecentPlay) =>
  slides.length
    ? WagerCarouselTmpl({
        game: gameConfig,
        title: `${gameConfig.displayName} Recent Plays`,
        mark: 'recentPlayPopup',
        slides: slides.map((wager) => ({
          id: wager.get('transactionTime'),
          wager,
          cost: paid(wager),
          addOn: gameConfig.isPowerball && wager.isPowerplay() ? 'Powerplay' : undefined,
          actions: html`<button type="button" class="btn btn--gold btn--block" data-qb-selector="recentPlayPopupQuickSelectBtn">Select</button>`,
        })),
      })
    : html`<div class="popup__dialog"><h2 class="popup__title">${common.youHaveNoRecentPlaysIn} ${gameConfig.displayName}.</h2></div>`;

/**
 * Points are shown as the amount stands, without conversion; any other payment is taken as money,
 * and a missing price counts as 0.
 */
const paid = (wager: WagerModel) =>
  wager.get('paymentType') === 'POINTS'
    ? `${wager.get('paymentAmount')} ${common.pointSymbol}`
    : dollars(wager.get('price') ?? 0);
