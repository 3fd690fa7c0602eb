import type { WagerBoard, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

export interface UnknownWager {
  wager: WagerModel;
  game: GameConfig;
}

const Board = ({ primarySelections = [], secondarySelections, quickpick }: WagerBoard, classname: string) => html`
  <li class="retry__board">
    ${BallRowTmpl({ primary: primarySelections, secondary: secondarySelections, classname, rowClass: 'lotto-numbers lotto-numbers--sm' })}
    ${quickpick && html`<span class="quick-picked pill" aria-label="${common.quickPick}">${common.qpFlag}</span>`}
  </li>`;

const Wager = ({ wager, game }: UnknownWager, index: number) => {
  const boards = wager.get('boards') ?? [];
  return html`
    <li class="wager-item game--${game.classname}">
      <img class="wager-item__logo" src="${gameImage(game)}" alt="${game.displayName}">
      <span class="wager-item__detail">${common.numberOfPlays}: ${boards.length}</span>
      <b class="wager-item__cost">${common.currencySymbol}${commonutils.currencyCentsToDollarsFormatted(wager.get('price') ?? 0)}</b>
      <div class="retry__actions">
        <button type="button" class="btn btn--light btn--small" data-qb-selector="wager-details-trigger" aria-expanded="false">Show Boards</button>
        <button type="button" class="btn btn--primary btn--small" data-qb-selector="retry-wager" data-target-index="${index}">Retry</button>
      </div>
      <ul class="wager-item__boards" data-qb-selector="wager-details" hidden>${boards.map((board) => Board(board, game.classname))}</ul>
    </li>`;
};

export const UnknownWagerRetryPopupTmpl = (wagers: readonly UnknownWager[]) => html`
  <div class="popup__dialog" id="wagerRetryPopup">
    <h3 class="popup__title">Unprocessed Wagers</h3>
    <p class="popup__text">${common.unknownWagerRetryPopupTxt}</p>
    <ul class="retry">${wagers.map(Wager)}</ul>
  </div>`;
