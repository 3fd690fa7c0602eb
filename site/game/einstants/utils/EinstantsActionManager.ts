/*
 * Decides what opens when an instant game is tapped, and supplies the callbacks of its details
 * popup. The tapped game is stored in `RevealManager` first; the callbacks run later and read it
 * from there. In a venue the account is loaded before the details open, and playing or adding
 * passes further checks. Both ways of adding share `adding`, which builds the wager, opens the
 * cart, sends the plays and then shows the cart, and differ in whether the plays go out together
 * or in turn.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { CartEinstantWager } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { einstantspurchasemanager } from './einstantspurchasemanager';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Of the catalogue; its details open, from where it is played. */
    launchEinstantGame: EinstantRevealSummary;
  }
}

type AddToCart = (amount: number, count: number) => Promise<void>;

const errorTitle = common.failureCallbackGenericTitle;

/** The chosen game at the chosen price, in cents. */
const wagerFields = (amount: number): Omit<CartEinstantWager, 'clientWagerId'> => {
  // Throws when nothing was chosen. `adding` calls this inside its `try`, so the player is shown
  // the error and no cart is opened.
  const game = RevealManager.getReveal()?.attributes;
  if (!game) throw new Error('No game was chosen.');
  const { defaultNumberOfSpots: spots } = game;
  // Ids may arrive as texts, so "480" becomes 480. Outside a venue the spread of `false` adds no
  // `spots` field; in one, a missing number of spots stays undefined.
  return {
    amount,
    channel: 'Mobile',
    currency: 'USD',
    organizationName: 'Quillet',
    productId: game.productId,
    revealId: Math.trunc(Number(game.id)),
    revealName: game.name,
    revealVersionId: Math.trunc(Number(game.versionId)),
    ...(mobileconfig.venuo && { spots: spots && Math.trunc(spots) }),
    subChannel: 'handheld terminal',
    wagerType: 'BUY',
  };
};

/** Puts so many plays into the cart and shows it; the player is told of a failure. */
const adding =
  (send: (post: () => Promise<unknown>, count: number) => Promise<unknown>): AddToCart =>
  async (amount, count) => {
    try {
      // Built once and shared by all plays of this call, which is why the type leaves out
      // `clientWagerId`: that has to differ from play to play.
      const fields = wagerFields(amount);
      await shoppingcartmanager.openCart();
      await send(() => shoppingcartmanager.putPlay(fields), count);
      // Reached only when `send` has resolved, so a refused play skips the redirect as well as the
      // new item count.
      messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
      messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
      navutils.redirect('#cart');
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
  };

/**
 * `Array.from` calls `send` once for each place, so a count of 3 starts three posts at once. The
 * first refusal rejects the whole, but posts already under way are not called back.
 */
const addToCart = adding((send, count) => Promise.all(Array.from({ length: count }, send)));

/** A terminal sells the cart: what is in it stands in the order in which it was added. */
const addInVenue = adding(async (send, count) => {
  // Waiting for each post keeps the order and stops at a refusal: if the second of three fails,
  // the third is not sent and the first is not taken back.
  for (let left = count; left > 0; left -= 1) await send();
});

/** What is in the cart already has to be paid too. */
const isCoveredByVoucher = async (cost: number) => {
  const { money } = (await shoppingcartmanager.read()).getTotals();
  // A total equal to the balance is covered. With 200 in the cart and a balance of 500, a cost of
  // 300 passes and 400 does not. Without player data the balance counts as 0.
  return cost + money <= (session.getPlayerData()?.balance ?? 0);
};

const addToCartInVenue: AddToCart = async (amount, count) => {
  try {
    // The cart is read only for a voucher login. If that read fails, the player sees the error and
    // nothing is added, since coverage is unknown.
    if (session.anonymousVoucherLogin && !(await isCoveredByVoucher(amount * count))) {
      globalmessagenotifier.showAlert(common.notEnoughFunds, common.alertCallbackGenericTitle);
      return;
    }
  } catch (error) {
    globalmessagenotifier.showError(error);
    return;
  }
  // Stands outside the `try` because `adding` catches and shows its own failures.
  await addInVenue(amount, count);
};

const playInVenue = async () => {
  if (mobileconfig.disableEinstantsWagering) {
    globalmessagenotifier.showAlert(common.einstantsPurchaseDisabled, errorTitle);
    return;
  }
  try {
    // A refusal is told by rejection; the resolved value is not looked at. It has to come before
    // `buyWager`, so that no purchase starts without the permission.
    await einstantspurchasemanager.hasPermission();
  } catch {
    globalmessagenotifier.showAlert(common.pleaseGrantPermissions, errorTitle);
    return;
  }
  await einstantspurchasemanager.buyWager();
};

const openDetails = (reveal: EinstantRevealSummary, playCallback: () => Promise<void>, addToCartCallback: AddToCart) =>
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'einstantGameDetails',
    createElTemplateParams: { reveal },
    playCallback,
    tryCallback: () => einstantspurchasemanager.tryWager(),
    addToCartCallback,
  });

/** What a venue's terminal takes has to be covered: the balance is read first. */
const openInVenue = async (game: EinstantRevealSummary) => {
  mobileapp.disablePageDiv.hide();
  window.scrollTo(0, 0);
  if (session.isAuthenticated()) {
    // A failed load is swallowed, so the details open all the same.
    await quietly(() => session.loadPlayerAccount()).catch(() => undefined);
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  }
  openDetails(game, playInVenue, addToCartInVenue);
};

/** What a tap on an instant game does, wherever it stands. */
export const EinstantsActionManager = {
  async itemClickHandler(game: EinstantRevealSummary) {
    // Has to come before anything opens, as `wagerFields` takes the game from `RevealManager` and
    // not from an argument.
    RevealManager.choose(game);
    if (mobileconfig.venuo) await openInVenue(game);
    else if (session.isSelfExcluded) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    else openDetails(game, () => einstantspurchasemanager.buyWager(), addToCart);
  },
};
