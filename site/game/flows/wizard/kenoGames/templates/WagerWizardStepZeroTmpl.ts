/*
 * Draws keno's start page and, apart from it, the content of its results card. The page leaves the
 * date, the timer and the card empty, to be found by their data-qb-selector and filled later. The
 * tiles and the button carry only such names too, so what a tap does is up to the view that holds
 * the page.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { Tile } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepZeroTmpl';
import type { KenoDrawRecord } from 'site/game/keno/utils/KenoDrawCache';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';

/** Keno's page: when the next draw is, the last one's numbers, and the way to a playslip. */
export const WagerWizardStepZeroTmpl = ({ classname, displayName }: GameConfig) => html`
  <div class="page game--${classname}">
    <h1 class="sr-only">${displayName}</h1>
    <header class="jackpot">
      <img class="jackpot__logo" src="${gameImage(classname)}" alt="${classname}">
      <p class="jackpot__label" data-qb-selector="jackpotDate"></p>
      <p class="jackpot__amount" role="timer" data-qb-selector="kenoTimer"></p>
    </header>
    <section class="card game-page__results" data-qb-selector="balls"></section>
    <nav class="game-page__tiles game-page__tiles--six" aria-label="Play ${displayName}">
      ${Tile('howToPlay', icon('circle-help'), common.howToPlay)}
      ${Tile('oddsAndPrizes', icon('percent'), common.chancesWin)}
      ${Tile('winningNumbers', icon('trophy'), common.keno.viewDrawingResult)}
      ${Tile('ticketScanner', icon('scan-barcode'), common.winningNumbersCheckTicket)}
      ${Tile('myplayslip', icon('tickets'), common.menuNavPlayslips)}
      ${Tile('home', icon('eye'), common.keno.watch)}
    </nav>
    <div class="bottom-bar">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="quickPick">${common.createPlayslip}</button>
    </div>
  </div>`;

/** The numbers of the last draw, as they were drawn. */
export const LastDrawTmpl = (draw?: KenoDrawRecord) => {
  // No draw, no first result and a result without primary numbers all end as an empty list. A draw
  // that is given must have a results array, though it may be empty.
  const numbers = draw?.results[0]?.primary ?? [];
  // The id depends on the draw and the balls on its numbers, so a draw without numbers yet shows
  // its id above the pending text.
  return html`
    <h2>${common.keno.lastDrawId}${draw && ` (#${draw.id}):`}</h2>
    ${numbers.length ? BallRowTmpl({ primary: numbers, rowClass: 'balls--ten' }) : html`<p>${common.resultsPending}</p>`}`;
};
