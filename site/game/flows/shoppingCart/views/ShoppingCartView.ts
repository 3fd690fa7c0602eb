/*
 * Loads the platform's cart, draws it, and carries out what the player does with it. A load leaves
 * its outcome in two private fields, the shown cart and a failure, and render reads both, so
 * loading has to come before drawing. Actions that change the platform's cart lock the page while
 * they run, then load and draw again instead of patching what is shown. After an arrival or a
 * reload, items that may not be sold by the cart are put to the player for removal.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { pointsOfPlayer } from 'site/game/common/utils/buying/pointsOfPlayer';
import { followFirstDraws } from 'site/game/common/utils/firstDraws';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { toggleDetails } from 'site/game/common/utils/toggleDetails';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { t } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { collapse } from 'site/js/utils/common/motion';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { FavoritesManager } from 'site/packages/player/myFavorites/utils/FavoritesManager';
import { ShoppingCartTmpl, type ShownCart } from '../templates/ShoppingCartTmpl';
import { cart } from '../utils/cart';
import { type CartEntry, cartEntry } from '../utils/cartEntries';
import { checkOut } from '../utils/checkOut';
import { cartSellsAll, isPlayedAtOnce, shoppingcartmanager } from '../utils/ShoppingCartManager';
import { isGone } from '../utils/setAside';

/** With playslips in the place of a cart, its questions speak of them. */
const inWordsOfVariant = (text: string) =>
  mobileconfig.convenience
    ? text.replace('Cart', common.digitalPlayslip).replace('cart', common.digitalPlayslip.toLowerCase())
    : text;

/** The platform's cart: what is in it, what it costs, and the way to buy it. */
export class ShoppingCartView extends BaseView {
  override bodyClass = 'page-checkout';
  /**
   * An empty cart stands here until the first load succeeds, so render and the handlers have
   * something to read. A failed load leaves the previous cart in place.
   */
  #cart: ShownCart = { model: new ShoppingCartModel(), entries: [], freeTickets: [] };
  /**
   * Set when #load fails and cleared when the next one begins. It is kept instead of thrown, so
   * that render can raise it at its own point.
   */
  #failure: unknown;

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': toggleDetails,
      'click [data-qb-selector="showPlayslipPopupForWager"]': this.showPlayslip,
      'click [data-qb-selector="showPlayslipPopupForCart"]': this.showAllPlayslips,
      'click [data-qb-selector="addToFavorites"]': this.addToFavorites,
      'click [data-qb-selector="editTicket"]': this.edit,
      'click [data-trigger="deleteWager"]': this.confirmDeleting,
      'change [data-qb-selector="useLoyaltyPoints"]': this.useLoyaltyPoints,
      'click [data-qb-selector="showAllGamesPopup"]': this.offerGames,
      'click [data-qb-selector="checkout"]': this.checkout,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.reload)];
  }

  /**
   * The wizard's leftover models are dropped before the page changes. #makeSellable judges the
   * entries that #load stores, so it has to come last.
   */
  async handlePageChange() {
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
    await this.changePage();
    // An edit that ends here may have left one.
    this.showMessages();
    await this.#makeSellable();
  }

  override doBeforeContentAnimationForNewView() {
    return this.#load();
  }

  override render() {
    navmanager.reset();
    this.renderPanels({ showNav: true });
    // Thrown only after the panels are drawn, so the navigation is there even when the cart could
    // not be read.
    if (this.#failure) throw this.#failure;
    this.renderTemplate(ShoppingCartTmpl(this.#cart));
    // Not awaited, so render returns at once. It needs the root element that the template has just
    // put in place.
    void followFirstDraws(this.el.firstElementChild as Element, this.#cart.entries);
    return this;
  }

  /**
   * #load keeps its error to itself, so a failed reload comes out of render here and reaches the
   * caller as a rejection. #makeSellable calls back into this method after removals; the two
   * alternate until nothing unsold is left, the player declines or a load fails.
   */
  async reload() {
    await this.during(this.#load());
    this.render();
    await this.#makeSellable();
  }

  showPlayslip({ currentTarget }: ViewEvent) {
    const { wager } = this.#entryOf(currentTarget);
    // All wagers are stored, though the popup is then opened with the cid of just one.
    this.#shareWagers();
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'qCode',
      createElTemplateParams: { cids: [wager?.cid ?? ''] },
    });
  }

  /** One code that holds them all, or one for each. */
  showAllPlayslips() {
    // Entries that lack a wager or a game give no cid, so there can be fewer codes than items in
    // the cart.
    const cids = this.#shareWagers().map(({ cid }) => cid);
    const popupClass = mobileconfig.allowMultiWagerQRCode ? 'qCode' : 'qCodeCarousel';
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass, createElTemplateParams: { cids } });
  }

  addToFavorites({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#entryOf(currentTarget);
    if (wager && game) FavoritesManager.startAdding(wager, game, { isFinished: true });
  }

  edit({ currentTarget }: ViewEvent) {
    const { item, wager, game } = this.#entryOf(currentTarget);
    if (!wager || !game) return;
    cart.edit(item);
    // One row picked by hand is enough for 'handpicked'. A wager without rows counts as
    // 'quickpick', since every() is true for an empty list.
    const mode = (wager.get('rows') ?? []).every(wagerutils.isQPRow) ? 'quickpick' : 'handpicked';
    this.redirect(wizardRoute(game, 'type', mode, 'edit'));
  }

  async confirmDeleting({ currentTarget }: ViewEvent) {
    // Looked up before the question is asked, so the answer still applies to this item if the cart
    // is reloaded meanwhile.
    const { item } = this.#entryOf(currentTarget);
    SiteAnalyticsManager.execute('ecommerce_cart-delete', {});
    const data = {
      header: inWordsOfVariant(common.deleteCartHeader),
      body: inWordsOfVariant(common.deleteCartConfirm),
      cancelButtonLabel: mobileconfig.convenience ? common.cancel : common.decline,
      confirmButtonLabel: common.confirm,
      confirmButtonType: 'danger',
    } as const;
    // A refusal ends here. The first analytics event has been sent by then; the confirming one
    // follows only a removal that succeeded.
    if (!(await this.during(ask('confirm', { data })))) return;

    await this.#alone(async () => {
      await shoppingcartmanager.remove(String(item.id));
      SiteAnalyticsManager.execute('ecommerce_cart-confirm-delete', {});
      // The row folds away before the reload, which redraws the list and would leave nothing to
      // animate.
      await collapse($(currentTarget).closest('[data-qb-selector="wagerItem"]'));
      // What the others have earned may be gone with it.
      await this.reload();
    });
  }

  async useLoyaltyPoints({ currentTarget }: ViewEvent) {
    const toggle = $(currentTarget);
    // This entry keeps the state from before the tap, so its inPoints can put the checkbox back
    // when the change fails.
    const entry = this.#entryOf(currentTarget);
    await this.#alone(async () => {
      await this.#payInPoints(entry, toggle.is(':checked'));
      // What that costs is the platform's to say.
      await this.reload();
      // The reload has drawn the toggle anew, so the focus is given back by item id and not
      // through the old element.
      this.$(`[data-qb-selector="useLoyaltyPoints"][data-item-id="${entry.item.id}"]`).trigger('focus');
    });
    // After a failure it is still there.
    toggle.prop('checked', entry.inPoints);
  }

  offerGames() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'allGames' });
  }

  async checkout() {
    await this.#alone(async () => {
      // The result is a route: '#cart' reloads in place, another one is followed, and a falsy one
      // leaves the page as it is.
      const next = await checkOut(this.#cart.model);
      // The platform's cart may be another than the one that is shown.
      if (next === '#cart') await this.reload();
      else if (next) this.redirect(next);
    });
  }

  async #payInPoints({ item, price }: CartEntry, usePoints: boolean) {
    if (usePoints) {
      const { model } = await LoyaltyServiceManager.getPoints();
      // The item's price is added to the points the cart already asks for. With 300 there and a
      // price of 100, a balance of 400 is enough and 399 is not.
      const needed = this.#cart.model.getTotals().points + price;
      if (needed > Number(model.get('points'))) throw new UserError(common.rewards.youDontHaveEnoughPoints);
    }
    // Turning points off needs no look at the balance and sends no amount.
    await shoppingcartmanager.payInPoints(String(item.id), usePoints, usePoints ? price : undefined);
  }

  /** Nothing on the page can be tapped meanwhile. The player is told of a failure, or sees that another phone was first. */
  async #alone(work: () => Promise<void>) {
    const page = this.$el.children();
    // A second action is dropped, not queued, while the first still holds the page.
    if (page.prop('inert')) return;
    page.prop('inert', true);
    try {
      await work();
    } catch (error) {
      if (isGone(error)) await this.reload();
      else this.showError(error);
    } finally {
      // This also runs when the reload in the catch block throws, so a failure there cannot leave
      // the page inert.
      page.prop('inert', false);
    }
  }

  /** What a venue does not sell by the cart leaves it only if the player agrees; else the cart is kept for elsewhere. */
  async #makeSellable() {
    const unsold = cartSellsAll() ? [] : this.#cart.entries.filter(({ item }) => isPlayedAtOnce(item));
    // After a failed load the entries are still those of an earlier one, so nothing is asked about
    // them.
    if (!unsold.length || this.#failure) return;
    // The question would take the place of what the player still reads.
    while (mobileapp.currentPopup) await this.during(mobileapp.currentPopup.popupRemoved);
    // Several items of one game are named once: two of A and one of B give "A, B".
    const names = [...new Set(unsold.map(({ name }) => name))].join(', ');
    const data = {
      header: common.purgeCartTitle,
      body: t(common.notSoldByCart, names),
      confirmButtonLabel: common.yes,
      cancelButtonLabel: common.no,
      confirmButtonType: 'danger',
    } as const;
    if (!(await this.during(ask('confirm', { data })))) {
      this.redirect('#');
      return;
    }
    // What is still there then is asked for again.
    await this.during(Promise.allSettled(unsold.map(({ item }) => shoppingcartmanager.remove(String(item.id)))));
    // allSettled lets one failed removal neither stop the others nor throw, so only this reload
    // reveals it.
    await this.reload();
  }

  /**
   * Does not reject when reading fails: the error goes to #failure, and callers learn of it by
   * rendering.
   */
  async #load() {
    this.#failure = undefined;
    loader('show', common.shoppingCartProgress.shoppingCartIsBeingLoaded);
    try {
      const [model, points] = await Promise.all([
        shoppingcartmanager.readOwn(),
        mobileconfig.allowRewards ? pointsOfPlayer() : undefined,
      ]);
      // Without a promotion this is an empty list. A promotion's wager with two boards counts as
      // two plays.
      const freeTickets = (model.get('cartPromotion')?.wagers ?? []).map(({ gameName, boards }) => ({
        gameName,
        game: gameconfigmanager.getGameConfiguration(gameName),
        plays: boards.length,
      }));
      const entries = model.get('items').map(cartEntry);
      // Replaced as a whole once both answers are in, so a failure before this leaves the earlier
      // cart untouched.
      this.#cart = { model, entries, freeTickets, points };
      // An entry without a game adds nothing, because flatMap flattens the empty array away.
      const games = [...entries, ...freeTickets].flatMap(({ game }) => game ?? []);
      // The playslips' codes and the free plays go by them.
      inBackground(
        'ShoppingCartView',
        quietly(() => gameconfigloader.loadRulesOf(games)),
      );
    } catch (error) {
      this.#failure = error;
    } finally {
      loader('hide');
    }
  }

  /**
   * Finds the entry by the control's data-item-id. Dataset values are strings, so the item's id is
   * turned into one before comparing; a control without a match is an error.
   */
  #entryOf(control: HTMLElement) {
    const entry = this.#cart.entries.find(({ item }) => String(item.id) === control.dataset.itemId);
    if (!entry) throw new Error('The control belongs to no item.');
    return entry;
  }

  /** The popups with codes look the wagers up by their client ids. */
  #shareWagers() {
    // Only an undefined autoRenew means a plain wager, so a subscription whose autoRenew is false
    // is marked 'sub' too.
    const wagers = this.#cart.entries.flatMap(({ wager, game, autoRenew }) =>
      wager && game ? [wager.set('originSource', autoRenew === undefined ? 'wager' : 'sub')] : [],
    );
    wagermanager.putPlayslipWagers(wagers);
    return wagers;
  }
}
