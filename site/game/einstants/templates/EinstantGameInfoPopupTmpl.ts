/*
 * Draws the details of one game: picture, name, top prize and the buttons to try, add or play it.
 * The markup only offers hooks, namely ids on the buttons and `data-qb-selector` on two empty
 * containers for sharing and tabs. The name is repeated in the label of each button, so that a
 * screen reader tells which game it belongs to.
 */
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { EinstantImageURLResourceResolver } from '../utils/EinstantImageURLResourceResolver';
import 'site/skin/instant-game.css';

/** `canBeAdded`: several plays can be bought in one cart. */
export const EinstantGameInfoPopupTmpl = (game: EinstantRevealSummary, canBeAdded: boolean) => {
  // `topPrizeStructure` may be missing; the line with the prize is then left out.
  const { name, topPrizeStructure } = game.attributes;
  const picture = EinstantImageURLResourceResolver.getGameImage(game);
  // The picture has an empty `alt` because the heading beside it already names the game. The add
  // button starts with `aria-expanded="false"`, as what it opens is not there yet.
  return html`
    <div class="instant-game">
      <img class="instant-game__picture" src="${picture}" data-placeholder="${image('einstant-game-placeholder')}" alt="">
      <div class="instant-game__head">
        <h2>${name}</h2>
        ${topPrizeStructure && html`<p class="instant-game__prize">${common.einstants.winUpTo}${dollars(topPrizeStructure.prize)}!</p>`}
        <div class="instant-game__share" data-qb-selector="share"></div>
      </div>
      <div class="instant-game__actions">
        <button type="button" id="btnTry" class="btn btn--light" aria-label="${common.try} ${name}">${common.try}</button>
        ${canBeAdded && html`<button type="button" id="btnAddToCart" class="btn btn--light" aria-label="${common.add} ${name}" aria-expanded="false">${common.add}</button>`}
        <button type="button" id="btnPlay" class="btn btn--gold" aria-label="${common.play} ${name}">${common.play}</button>
      </div>
      <div data-qb-selector="tabsWrapper"></div>
    </div>`;
};
