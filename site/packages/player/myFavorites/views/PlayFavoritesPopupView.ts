/*
 * Plays the favourite that is on screen in a carousel popup. All three actions go through #wager,
 * which looks up the active slide at the moment of the tap, so the order of the slides has to
 * match that of options.favorites.
 */
import { again } from 'site/game/common/utils/again';
import { buyNow } from 'site/game/common/utils/buying/buyNow';
import { showReceipt } from 'site/game/common/utils/buying/showReceipt';
import { countedSlides } from 'site/game/common/utils/countedSlides';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { type GameFavorites, PlayFavoritesPopupTmpl } from '../templates/PlayFavoritePopupTmpl';
import { addToCart, showPlayslips } from '../utils/playslips';

type PlayFavoritesOptions = PopupOptions & GameFavorites;

/**
 * Adds this popup's name and options to the shared list of popups, so the compiler can check them
 * where it is opened.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    playFavorites: PlayFavoritesOptions;
  }
}

/** The favourites of a game, to swipe through and play. */
export class PlayFavoritesPopupView extends BaseCarouselPopupView<PlayFavoritesOptions> {
  override popupType = 'standard';

  override events() {
    return {
      'click [data-qb-selector="favoritesPopupAddToCartBtn"]': this.addToCart,
      'click [data-qb-selector="favoritesPopupPlayslipButton"]': this.generateQCode,
      'click [data-qb-selector="favoritesPopupQuickBuyBtn"]': this.buyNow,
    };
  }

  override getTemplate() {
    return PlayFavoritesPopupTmpl(this.options);
  }

  override carouselOptions() {
    return countedSlides(this.$el);
  }

  async addToCart() {
    // This calls the imported function, not the method of the same name. It catches its own
    // errors, so the popup closes after a failure too.
    await addToCart([this.#wager]);
    // What was refused has been said in a popup of its own.
    this.close();
  }

  generateQCode() {
    showPlayslips([this.#wager]);
  }

  buyNow() {
    // The popup is left open here, and the purchase gets a copy of the wager.
    void buyNow(again(this.#wager), this.options.game, showReceipt);
  }

  get #wager() {
    // Before there is a carousel the first favourite counts as the one on screen. An empty list
    // gives no favourite and ends in the error.
    const favorite = this.options.favorites[this.carousel?.activeIndex ?? 0];
    if (!favorite) throw new Error('There is no favourite on screen.');
    return favorite.wager;
  }
}
