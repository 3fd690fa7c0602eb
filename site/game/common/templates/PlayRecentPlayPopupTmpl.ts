import type { WagerBoard, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { CountedNumbersTmpl } from 'site/game/common/templates/CountedNumbersTmpl';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import 'site/skin/recent-play.css';

export interface RecentPlay {
  gameConfig: GameConfig;
  slides: readonly WagerModel[];
}

export const PlayRecentPlayPopupTmpl = ({ gameConfig, slides }: RecentPlay) =>
  slides.length
    ? html`
      <section class="recent-play game--${gameConfig.classname}" data-qb-selector="recentPlayPopup">
        <h2 class="popup__title" data-qb-selector="popupTitle">${gameConfig.displayName} Recent Plays</h2>
        <div class="recent-play__bar">
          <p class="recent-play__count">
            <span data-qb-selector="currentSlideNumber">1</span>/<span data-qb-selector="totalSlides">${slides.length}</span>
          </p>
          <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>
        </div>
        ${CarouselTmpl({ slides: slides.map((wager) => Slide(wager, gameConfig)) })}
      </section>`
    : html`<div class="popup__dialog"><h2 class="popup__title">${common.youHaveNoRecentPlaysIn} ${gameConfig.displayName}.</h2></div>`;

const Slide = (wager: WagerModel, gameConfig: GameConfig) => html`
  <div class="recent-play__wager" data-qb-wagerid="${wager.get('transactionTime')}">
    <img class="recent-play__logo" src="${gameImage(gameConfig)}" alt="${gameConfig.displayName}">
    <b class="recent-play__cost">${paid(wager)}</b>
    <p class="recent-play__details">
      ${PlayCountTmpl(wager.get('boards').length)}
      <span>Draws: ${wager.get('duration')}</span>
      ${gameConfig.isPowerball && wager.isPowerplay() && html`<span class="pill pill--game">Powerplay</span>`}
    </p>
    <div class="recent-play__boards">${wager.get('boards').map((board) => Board(board, gameConfig))}</div>
    <button type="button" class="btn btn--gold btn--block" data-qb-selector="recentPlayPopupQuickSelectBtn">Select</button>
  </div>`;

const paid = (wager: WagerModel) =>
  wager.get('paymentType') === 'POINTS'
    ? `${wager.get('paymentAmount')} ${common.pointSymbol}`
    : dollars(wager.get('price') ?? 0);

const Board = (board: WagerBoard, { classname }: GameConfig) =>
  CountedNumbersTmpl({
    primary: board.primarySelections ?? [],
    secondary: board.secondarySelections,
    classname,
    quickPicks: [board.quickPickCount, board.secondaryQuickPickCount],
  });
