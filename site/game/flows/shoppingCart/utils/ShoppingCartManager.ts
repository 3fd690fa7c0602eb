import { mobileconfig } from 'site/config/MobileConfig';
import type { CartItemModel, Cost } from 'site/externalServices/qb/js/models/CartItemModel';
import { EinstantsWagerModel } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { PromotionWagerModel } from 'site/externalServices/qb/js/models/PromotionWagerModel';
import { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { write } from 'site/externalServices/qb/js/utils/request';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { generateUUID } from 'site/js/utils/common/ids';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import type { PlayerData } from 'site/js/utils/session/PlayerData';
import { common } from 'site/nls/i18n';
import { isGone, isOnSale, type Play, plays, setAside, settleSale } from './setAside';

/** A finished wager, or the subscription that holds one. */
export type CartContent = WagerModel | SubscriptionModel;

/** What a venue sells alone. */
export type SoldContent = CartContent | EinstantsWagerModel;

/** What the cart has to know of the player. The session hands itself in; it also calls the cart. */
interface Buyer {
  readonly anonymousVoucherLogin: boolean;
  readonly convenienceLogin: boolean;
  isAuthenticated(): boolean;
  loadPlayerAccount(): Promise<void>;
  getPlayerData(): PlayerData | null;
  playerMark(): string | undefined;
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The id of a cart that was sold, or may have been, while the phone did not wait for its order. */
    cartSoldUnseen: string;
    /** The id of a cart from which the player has back what was on sale: its order will be for something else. */
    cartUnsold: string;
  }
}

const idKey = 'shopping-cart-id';
/** Of the one that the phone has let go of last after it was handed over: it has an order, or a terminal may have it. */
const letGoKey = `${idKey}-let-go`;
/** Of the one whose sale has come to nothing last. It was emptied then, but a terminal may still know it. */
const regainedKey = `${idKey}-regained`;
/** Of the cart that waits for a player whose session has ended by itself. */
const waitingKey = (player: string) => `${idKey}-${player}`;

/** An instant game's play is no wager of a draw. */
export const wagerIn = (content?: SoldContent) => {
  if (content instanceof EinstantsWagerModel) return undefined;
  return content instanceof SubscriptionModel ? content.get('wager') : content;
};

export const isInPoints = (content: SoldContent) => wagerIn(content)?.get('paymentType') === 'POINTS';

/** By the phone's own reckoning: this is what the player confirms. */
export const costOf = (content: SoldContent): Cost => ({
  price: (content instanceof EinstantsWagerModel ? content.get('amount') : wagerIn(content)?.get('price')) ?? 0,
  inPoints: isInPoints(content),
});

const moneyFor = (costs: readonly Cost[]) =>
  costs.filter(({ inPoints }) => !inPoints).reduce((sum, { price }) => sum + price, 0);

/** An instant game, or keno. */
export const isPlayedAtOnce = ({ attributes: { type, wager } }: CartItemModel) =>
  type === 'EINSTANT_WAGER' || gameconfigmanager.getGameConfiguration(wager?.get('gameName'))?.isKeno === true;

/** A venue sells draw games by the cart; what is played at once is bought at once. */
export const cartSellsAll = () =>
  !mobileconfig.venuo || mobileconfig.multipleEinstantsCheckout || mobileconfig.convenience;

/** What is played at once does not count, unless several can be bought at once. */
const counts = (item: CartItemModel) => mobileconfig.multipleEinstantsCheckout || !isPlayedAtOnce(item);

const tellApart = (error: unknown) =>
  console.log(`[ShoppingCartManager] the carts stay apart: ${(error as Error).message}`);

/** The cart that the platform keeps for the player, or for the phone while nobody is signed in. */
class ShoppingCartManager {
  /** The payment card that the checkout is charged to; the wallet without one. */
  paymentSourceId?: string;
  /** What was bought last, until its receipt takes it. */
  order?: OrderModel;
  #buyer?: Buyer;
  /** Two items that are added at once share the cart that the first one makes. */
  #creation?: Promise<string>;
  #settling?: Promise<OrderModel | undefined>;
  #purchase?: Promise<unknown>;

  serve(buyer: Buyer) {
    this.#buyer = buyer;
  }

  get id() {
    return store.get<string>(idKey);
  }

  set id(id: string | undefined) {
    if (id) store.set(idKey, id);
    else store.remove(idKey);
  }

  /** What is added during this purchase waits for its end: it would go with the cart, unpaid. */
  closeFor(purchase: Promise<unknown>) {
    this.#purchase = purchase.finally(() => {
      this.#purchase = undefined;
    });
  }

  /** Of the cart that the player has last handed over to be sold: nobody else's purchase tells of its end. */
  get #handedOverKey() {
    return `shopping-cart-handed-over-${this.#buyer?.playerMark()}`;
  }

  /** From now on the cart may be sold, whatever the phone still hears of it: the app can be left at any moment. */
  handOver(id: string) {
    store.set(this.#handedOverKey, id);
  }

  /** Whoever had the cart will not sell it any more. */
  takeBack() {
    store.remove(this.#handedOverKey);
  }

  /** The cart, where it was handed over: also while it is being bought once more. */
  get handedOver() {
    const { id } = this;
    return id && store.get(this.#handedOverKey) === id ? id : undefined;
  }

  /** The cart, where it was handed over and nobody has told what became of it. */
  get inDoubt() {
    return this.#purchase ? undefined : this.handedOver;
  }

  /** The cart, empty where there is none. Rejects when it cannot be read; one that is gone is forgotten. */
  async read(): Promise<ShoppingCartModel> {
    // While nobody can say what became of a sale, what was set aside stays there.
    if (!this.#purchase) await this.settleSale().catch(() => undefined);
    const ofPlayer = this.#buyer?.convenienceLogin ?? false;
    const { id } = this;
    if (!id && !ofPlayer) return new ShoppingCartModel();
    try {
      const { model } = await externalservicemanager.getShoppingCartItems(ofPlayer ? undefined : id);
      if (ofPlayer && model.id) this.id = String(model.id);
      // Its player has left meanwhile: the badge must not show it.
      if (!this.id) messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, 0);
      return model;
    } catch (error) {
      if (!isGone(error)) throw error;
      if (id && this.id === id) this.#lose();
      return new ShoppingCartModel();
    }
  }

  /** As `read`; where the phone has no cart, the one that its player has filled elsewhere. */
  async readOwn(): Promise<ShoppingCartModel> {
    const cart = await this.read();
    if (this.id) return cart;
    await this.takeUpOwn();
    return this.read();
  }

  /** Whether nothing would have to make room for a sale. */
  async isEmpty() {
    return !(await this.readOwn()).get('items').length;
  }

  /** How many items the badge shows. */
  async count() {
    const { length } = (await this.read()).get('items');
    return this.id ? length : 0;
  }

  /** Adds them, or puts each that is in the cart in its own place. Gives false when the player decides against it. */
  async add(contents: readonly CartContent[]): Promise<boolean> {
    await this.#purchase;
    const cart = await this.readOwn();
    const items = cart.get('items');
    // The item may be gone meanwhile; a running subscription that is renewed has never been one.
    const added = contents.filter((content) => !items.some(({ id }) => id === content.id));
    for (const content of added) content.unset('id');
    const room = mobileconfig.maximumShoppingCartItems - items.filter(counts).length;
    // Two carts that were joined may hold more than that, and go on doing so.
    if (room >= 0 && added.length > room) throw new UserError(common.MAXIMUM_SHOPPING_CART_ITEMS_REACHED);
    if (!(await this.#isAffordable(cart, contents))) return false;
    await this.put(contents);
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, items.length + added.length);
    return true;
  }

  /** The cart's id; makes a cart where there is none. */
  ensureId(): Promise<string> {
    const { id } = this;
    if (id) return Promise.resolve(id);
    this.#creation ??= this.#create().finally(() => {
      this.#creation = undefined;
    });
    return this.#creation;
  }

  /** As `add`, without any question. */
  async put(contents: readonly CartContent[]) {
    const id = await this.ensureId();
    const wagers = contents.filter((content) => content instanceof WagerModel && !content.id) as WagerModel[];
    // All of them or none: a list is one request.
    const isList = wagers.length > 1;
    if (isList) await externalservicemanager.addWagersToCart(id, new WagerCollection(wagers));
    for (const content of contents) {
      if (content instanceof SubscriptionModel) await this.#saveSubscription(id, content);
      else if (!isList || !wagers.includes(content)) await externalservicemanager.addWagerToCart(id, content);
    }
  }

  /**
   * For a purchase that is under way: from then on the cart holds nothing else. All other items stay on the phone, also
   * over a restart, until `settleSale` or `endSale`. Gives the cart's id.
   */
  async putForSale(content: SoldContent, others: readonly CartItemModel[]) {
    const key = this.saleKey;
    const id = await this.ensureId();
    await this.#putAlone(id, content);
    const isNew = (item: CartItemModel) => !others.some((other) => other.id === item.id);
    // The platform may have taken it without telling its id.
    setAside(key, id, content.id ?? (await this.read()).get('items').find(isNew)?.id, others);
    for (const item of others) await this.remove(String(item.id));
    return id;
  }

  /** The sale is kept for its player alone. */
  get saleKey() {
    return `shopping-cart-sale-${this.#buyer?.playerMark()}`;
  }

  /** What was on sale is bought. */
  endSale() {
    store.remove(this.saleKey);
  }

  /** As `settleSale` says, once at a time. */
  settleSale(): Promise<OrderModel | undefined> {
    this.#settling ??= settleSale(this).finally(() => {
      this.#settling = undefined;
    });
    return this.#settling;
  }

  /** Nothing is left in it of a sale that came to nothing: what it holds from now on was put there elsewhere. */
  regain(id: string) {
    if (store.get(letGoKey) === id) store.remove(letGoKey);
    store.set(regainedKey, id);
  }

  async #putAlone(id: string, content: SoldContent) {
    if (content instanceof SubscriptionModel) {
      await this.#saveSubscription(id, content);
    } else if (content instanceof EinstantsWagerModel) {
      content.setCartId(id);
      await write(content, 'ERROR.KTS.Player.ADDTOCART');
    } else {
      const { model } = await externalservicemanager.addWagersToCart(id, new WagerCollection([content]));
      content.set('id', model.at(0)?.get('id'));
    }
  }

  /** After that the cart takes a play. */
  async openCart() {
    await this.#purchase;
    await this.takeUpOwn();
    await this.ensureId();
  }

  async putPlay(play: Play) {
    await this.#putAlone(await this.ensureId(), new EinstantsWagerModel({ ...play, clientWagerId: generateUUID() }));
    plays.remember(play);
  }

  async remove(itemId: string) {
    if (this.id) await externalservicemanager.deleteWagerFromCart(this.id, itemId);
  }

  /** Pays a wager in points, or in money again. */
  async payInPoints(itemId: string, usePoints: boolean, amount?: number) {
    await externalservicemanager.updatePaymentType(await this.ensureId(), itemId, usePoints, amount);
  }

  /** Free plays that the cart has earned get their numbers, one after the other. */
  async addFreeTickets(cart?: ShoppingCartModel): Promise<void> {
    for (const template of (cart ?? (await this.read())).get('cartPromotion')?.wagers ?? []) {
      const game = gameconfigmanager.getGameConfiguration(template.gameName);
      if (!game || !this.id) continue;
      await gameconfigloader.requireRulesOf(game);
      const wager = new WagerModel(structuredClone(template));
      const { model: picks } = await externalservicemanager.getQuickPicks(game, template.boards.length);
      wager.addRowsFromQuickPicks(picks, Boolean(game.minSecondarySelections), true);
      wager.set('stake', wagerutils.calculateStake(wager));
      const ticket = new PromotionWagerModel({ 0: wager.toJSON()[0] });
      ticket.setCartId(this.id);
      await write(ticket, 'ERROR.KTS.Player.ADDTOCART');
    }
  }

  /** What was put together without a sign-in joins the player's own cart. Never fails. */
  async joinPlayersCart(): Promise<void> {
    if (!mobileconfig.allowShoppingCart) return;
    try {
      const joined = await this.#joined(this.id);
      // The player may have left meanwhile.
      if (this.#buyer?.convenienceLogin) this.id = joined;
    } catch (error) {
      tellApart(error);
    }
  }

  /** The player has gone without a sign-out: the cart is nobody else's. What a visitor adds goes into a new one. */
  putAway() {
    const player = this.#buyer?.playerMark();
    if (!player) return;
    if (this.id) store.set(waitingKey(player), this.id);
    this.id = undefined;
    this.order = undefined;
    this.paymentSourceId = undefined;
  }

  /** The player is here again, and finds that cart, joined by what was added since. Never fails. */
  async bringBack(): Promise<void> {
    const player = this.#buyer?.playerMark();
    const own = player && store.get<string>(waitingKey(player));
    if (!own) return;
    const { id: added } = this;
    const isHere = () => this.#buyer?.playerMark() === player;
    try {
      // The platform joins a cart to the player's own: that has to be this one.
      if (added) {
        await this.#joined(own).catch((error) => {
          if (isGone(error) && isHere()) this.#miss(player, own);
          throw error;
        });
      }
      const id = added ? await this.#joined(added) : own;
      if (!isHere()) return;
      this.id = id;
      store.remove(waitingKey(player));
      messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
    } catch (error) {
      tellApart(error);
    }
  }

  /** The player signs out, and hears at the next sign-in of a cart that may have been sold, or is being sold. */
  leave() {
    if (this.handedOver) this.putAway();
    this.forget();
  }

  /** The cart stays with the platform; the phone does not go by it any more. */
  forget() {
    this.paymentSourceId = undefined;
    this.order = undefined;
    if (!this.id) return;
    plays.forget();
    store.remove(`cartid_${this.id}`);
    if (this.handedOver) store.set(letGoKey, this.id);
    this.takeBack();
    this.id = undefined;
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, 0);
  }

  /** A purchase that is under way tells itself what has become of the cart. */
  #lose() {
    const { inDoubt } = this;
    this.forget();
    if (inDoubt) messagebus.publish(EVENTS.CART_SOLD_UNSEEN, inDoubt);
  }

  /** The cart that has waited for the player is gone. Of a sale the player hears, and keeps the present cart. */
  #miss(player: string, id: string) {
    store.remove(waitingKey(player));
    store.remove(`cartid_${id}`);
    if (store.get(this.#handedOverKey) !== id) return;
    this.takeBack();
    messagebus.publish(EVENTS.CART_SOLD_UNSEEN, id);
  }

  /** Where the phone has no cart: a new one would take the place of the one that the player has filled elsewhere. */
  async takeUpOwn() {
    const player = this.#buyer?.playerMark();
    // During a sale it may be the one that a terminal has.
    if (this.id || !this.#buyer?.isAuthenticated() || isOnSale(this.saleKey)) return;
    const reply = await externalservicemanager.getOwnCart().catch((error) => {
      // Without an answer there may be one.
      if (!(error instanceof ServiceError && error.isRefusal)) throw error;
    });
    const { id, items = [] } = reply?.model.attributes ?? {};
    const isFree = id && id !== store.get(letGoKey) && !this.id;
    const isReplaceable = id === store.get(regainedKey) && !items.length;
    if (isFree && !isReplaceable && this.#buyer.playerMark() === player) {
      this.id = String(id);
      messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, items.length);
    }
  }

  /** The badge shows what the player has put together elsewhere, or before a sign-out. */
  async findOwn(): Promise<void> {
    if (mobileconfig.convenience || !mobileconfig.allowShoppingCart) return;
    await quietly(() => this.takeUpOwn());
  }

  async #joined(id?: string) {
    const own = await externalservicemanager.getShoppingCartItems().catch(() => undefined);
    const ownId = own?.model.id as string | undefined;
    if (!id || id === ownId) return ownId;
    const { response } = await externalservicemanager.transferShoppingCart(id);
    if (response?.items) messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, response.items.length);
    return ownId ?? response?.id;
  }

  async #create() {
    const player = this.#buyer?.playerMark();
    const { model } = await externalservicemanager.createShoppingCart();
    // What goes into it would be the next player's to pay. A visitor may have signed in.
    if (player && this.#buyer?.playerMark() !== player) throw new UserError(common.sessionTimeout);
    this.id = String(model.id);
    return this.id;
  }

  #saveSubscription(cartId: string, subscription: SubscriptionModel) {
    return subscription.id
      ? externalservicemanager.updateSub(cartId, subscription)
      : externalservicemanager.addSubscriptionToCart(cartId, subscription);
  }

  /** A cart that costs more than the player has is asked about. An item that is changed counts with its new price. */
  async #isAffordable(cart: ShoppingCartModel, contents: readonly CartContent[]) {
    if (!this.#buyer?.isAuthenticated()) return true;
    const replaced = cart.get('items').filter((item) => contents.some(({ id }) => id === item.id));
    const before = cart.getTotals().money - moneyFor(replaced.map((item) => item.getCost()));
    const total = before + moneyFor(contents.map(costOf));
    // One that is not known forbids nothing.
    const isCovered = () => total <= (this.#buyer?.getPlayerData()?.balance ?? total);
    if (isCovered()) return true;
    // Money may have been paid in elsewhere.
    await this.#buyer.loadPlayerAccount();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    if (isCovered()) return true;

    const [header, body] = [common.alertCallbackGenericTitle, common.costOfItemExceedsCart];
    if (this.#buyer.anonymousVoucherLogin) {
      globalmessagenotifier.showAlert(body, header);
      return false;
    }
    const data = { header, body, confirmButtonLabel: common.confirm, cancelButtonLabel: common.decline };
    return (await ask('confirm', { data })) === true;
  }
}

export const shoppingcartmanager = new ShoppingCartManager();
