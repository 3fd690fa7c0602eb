/*
 * Builds the popup for playing the favourites of one game: a carousel with one slide for each
 * favourite, or a short text when there are none. Each slide gets its price as finished text and
 * its own set of buttons.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { WagerCarouselTmpl } from 'site/game/common/templates/WagerCarouselTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { Favorite } from '../utils/favoritesIn';
import { AddToCartText } from './AddToCartText';
import 'site/skin/favorites.css';

export interface GameFavorites {
  game: GameConfig;
  /**
   * Expected to be of this game already, as FavoritesManager.showFavoritesGamesPopup filters them;
   * nothing is filtered here.
   */
  favorites: readonly Favorite[];
}

export const PlayFavoritesPopupTmpl = ({ game, favorites }: GameFavorites) => {
  const title = `${game.displayName} ${common.favoritesTitle}`;
  if (!favorites.length) {
    return html`
      <div class="popup__dialog">
        <h2 class="popup__title" data-qb-selector="popupTitle">${title}.</h2>
        <p class="popup__text">${common.noFavorites} ${game.displayName}</p>
      </div>`;
  }
  // A missing price is shown as zero, and a slide names an add-on only if its wager has the power
  // play.
  return WagerCarouselTmpl({
    game,
    title,
    mark: 'playFavoritesPopup',
    slides: favorites.map(({ id, wager }) => ({
      id,
      wager,
      cost: dollars(wager.get('price') ?? 0),
      addOn: wager.isPowerplay() ? game.i18n.megaplier : undefined,
      actions: Actions(game),
    })),
  });
};

/**
 * The buttons carry no wager id; that goes to the carousel with each slide. Keno gets no cart
 * button, and in convenience mode that button is gold like the one for buying.
 */
const Actions = ({ isKeno }: GameConfig) => html`
  <div class="favorites__actions">
    ${
      !isKeno &&
      html`<button type="button" class="btn btn--${mobileconfig.convenience ? 'gold' : 'light'} btn--block" data-qb-selector="favoritesPopupAddToCartBtn">${AddToCartText()}</button>`
    }
    <button type="button" class="btn btn--light btn--block" data-qb-selector="favoritesPopupPlayslipButton">${icon('qr-code')} ${common.Playslip}</button>
    <button type="button" class="btn btn--gold btn--block" data-qb-selector="favoritesPopupQuickBuyBtn" data-qb-apptype="venuo default">${common.buyNow}</button>
  </div>`;
