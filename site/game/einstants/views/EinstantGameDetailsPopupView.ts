/*
 * Shows one instant game with its tabs and lets the player play it, try it or put it into the
 * cart. The tabs and the cart picker share one place on the popup, and each is shown by replacing
 * the other. The picker's inputs hold the chosen price and count, which are read back from the
 * page whenever they are needed. Starting a game and filling the cart are left to the callbacks in
 * the options.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { inBackground } from 'site/js/utils/common/inBackground';
import { dclick } from 'site/js/utils/common/taps';
import { quietly } from 'site/js/utils/loader/Loader';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { canShare, SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';
import { DetailsPickerTmpl } from '../templates/DetailsPickerTmpl';
import { EinstantGameInfoPopupTmpl } from '../templates/EinstantGameInfoPopupTmpl';
import { EinstantImageURLResourceResolver } from '../utils/EinstantImageURLResourceResolver';
import { EinstantDetailTabsWidget } from './EinstantDetailTabsWidget';

interface EinstantGameDetailsOptions extends PopupOptionsWith<{ reveal: EinstantRevealSummary }> {
  /**
   * The returned promise must settle when the start is over or has failed, as the buttons ignore
   * taps until then.
   */
  playCallback(): Promise<void>;
  tryCallback(): Promise<void>;
  /** Takes cents. */
  addToCartCallback(amount: number, count: number): Promise<void>;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    einstantGameDetails: EinstantGameDetailsOptions;
  }
}

/** An instant game, and the ways to play it. */
export class EinstantGameDetailsPopupView extends BasePopupView<EinstantGameDetailsOptions> {
  override popupType = 'plain-white popup--instant-game';
  /** The copy that is played has what the documents add. */
  readonly #game = RevealManager.getReveal() ?? this.options.createElTemplateParams.reveal;

  override events() {
    // Whichever is tapped first.
    const start = dclick((play: () => Promise<void>) => play());
    // Play and Try share the one guard, so a tap on either is dropped while the other is still
    // starting. The cart button has its own.
    return {
      'click #btnPlay': () => start(this.options.playCallback),
      'click #btnTry': () => start(this.options.tryCallback),
      'click #btnAddToCart': dclick(this.secondaryDataPicker),
      'click [data-qb-selector="closePicker"]': this.showTabs,
      'change .instant-game__picker': this.updateTotal,
    };
  }

  override getTemplate() {
    return EinstantGameInfoPopupTmpl(this.#game, mobileconfig.multipleEinstantsCheckout);
  }

  /** On screen before any of its documents is there. */
  override open() {
    super.open();
    this.showTabs();
    // Not awaited, so the popup is usable while the sharing texts are still being read.
    if (canShare()) inBackground('EinstantGameDetailsPopupView', this.#offerSharing());
  }

  /**
   * Also closes the picker, since the new place removes it from the page. A new widget is made
   * each time and reads the details again.
   */
  showTabs() {
    this.$('#btnAddToCart').attr('aria-expanded', 'false');
    new EinstantDetailTabsWidget({ el: this.#makePlace(), reveal: this.#game }).render();
  }

  /** Opens what is asked before a game goes into the cart, and closes it again. */
  async secondaryDataPicker() {
    // Only an explicit `false` stops the player; without a configuration the picker may open.
    if (session.ACLConfigurations?.eInstants === false) {
      this.showAlert(common.activateAccount, common.failureCallbackGenericTitle);
      return;
    }
    // The picker on the page is itself the sign that it is open, so a second tap leads back to the
    // tabs.
    if (this.$('.instant-game__picker').length) {
      this.showTabs();
      return;
    }
    const { maximumShoppingCartItems: max, convenience } = mobileconfig;
    try {
      // With a maximum of 50 and 48 in the cart, `room` is 2.
      const room = max - (await shoppingcartmanager.count());
      // The popup may have been closed while the cart was counted; then neither picker nor alert
      // is shown.
      if (!this.isOpen) return;
      if (room > 0) this.#showPicker(room, max);
      else {
        const { MAXIMUM_PAYSLIP_ITEMS_REACHED: playslips, MAXIMUM_SHOPPING_CART_ITEMS_REACHED: items } = common;
        this.showAlert(convenience ? playslips : items, common.failureCallbackGenericTitle);
      }
    } catch (error) {
      this.showError(error);
    }
  }

  /**
   * Runs on each change in the picker: 500 cents times 2 gives $10.00. `#showPicker` does not call
   * it, so the template has to draw the first total.
   */
  updateTotal() {
    const { price, count } = this.#chosen;
    this.$('output').text(dollars(price * count));
  }

  /**
   * Gives `NaN` for a group in which nothing is checked, so the picker must come with a price and
   * a count already chosen.
   */
  get #chosen() {
    const value = (name: string) => Number(this.$(`[name="${name}"]:checked`).val());
    return { price: value('price'), count: value('count') };
  }

  #showPicker(room: number, max: number) {
    const { availablePrices, defaultPrice, price } = this.#game.attributes;
    const usual = defaultPrice ?? price ?? 0;
    // Copied first, because `sort` works in place and the list belongs to the model. Without a
    // list, the usual price is the only choice; an empty list stays empty.
    const prices = [...(availablePrices ?? [usual])].sort((one, other) => one - other);
    setHtml(this.#makePlace(), DetailsPickerTmpl({ prices, price: usual, room, max }));
    this.$('#btnAddToCart').attr('aria-expanded', 'true');
    // Reads the choice when the form is sent, not when the picker is drawn. The guard drops a
    // second submit while the first is being added.
    const add = dclick(() => this.options.addToCartCallback(this.#chosen.price, this.#chosen.count));
    this.formSubmit('form', () => void add());
    this.$('form')[0]?.scrollIntoView({ block: 'nearest' });
  }

  /** A new one each time: tabs that still wait for something draw into their own. */
  #makePlace() {
    const place = document.createElement('div');
    this.$('[data-qb-selector="tabsWrapper"]').empty().append(place);
    return place;
  }

  async #offerSharing() {
    const { message, subject, image } = await quietly(() => sharingTextsOf('EinstantGamePage'));
    // Looked up only after the texts have been read; without such an element nothing is rendered.
    const place = this.$('[data-qb-selector="share"]')[0];
    const picture = EinstantImageURLResourceResolver.getGameImage(this.#game).replaceAll(' ', '');
    const text = commonutils.formatMessage(message, this.#game.get('name'), mobileconfig.serviceHostExact);
    if (place) new SocialSharingWidget(place, text, subject, commonutils.formatMessage(image, picture)).render();
  }
}
