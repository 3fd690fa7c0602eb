import { mobileconfig } from 'site/config/MobileConfig';
import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { isPlayable } from 'site/game/common/utils/isPlayable';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { type CartContent, shoppingcartmanager, wagerIn } from './ShoppingCartManager';
import { tellOfSale } from './showSale';

const playableWagerIn = (content: CartContent) => {
  const wager = wagerIn(content);
  if (!wager?.get('rows')?.length) throw new UserError(common.selectOneBoardMsg);
  if (!isPlayable(gameconfigmanager.gameNamed(wager.get('gameName')), wager)) {
    throw new UserError(common.invalidNumberSelection);
  }
  return wager;
};

/** A retailer's terminal sells the draws that the code names; the playslip only remembers what was chosen. */
const playslipOf = (content: CartContent) =>
  playableWagerIn(content)
    .clone()
    .set('originSource', content instanceof SubscriptionModel ? 'sub' : 'wager');

/** As the platform takes it, with its price as it now is. */
const completed = (content: CartContent) => {
  const wager = playableWagerIn(content);
  const game = gameconfigmanager.gameNamed(wager.get('gameName'));
  externalservicemanager.setWager(wager, game);
  return content instanceof SubscriptionModel ? content.setWager(wager, game, wager.get('price') ?? 0) : content;
};

/** The item of the platform's cart that the player is changing; its wager keeps the client id on the way. */
let edited: { id: string; cid: string; isSubscription: boolean } | undefined;

/** A wager that has become a subscription, or the other way round, cannot take the place of the old item. */
const changesKind = (content: CartContent) =>
  edited !== undefined &&
  wagerIn(content)?.cid === edited.cid &&
  edited.isSubscription !== content instanceof SubscriptionModel;

/** The player finds it in the cart and can delete it there; a failure here must not add the new one once more. */
const removeReplaced = async (itemId: string) => {
  try {
    await shoppingcartmanager.remove(itemId);
  } catch (error) {
    globalmessagenotifier.queueMessage({
      message: UserError.textOf(error),
      title: common.failureCallbackGenericTitle,
    });
  }
};

const addToPlatform = async (contents: readonly CartContent[]) => {
  if (session.accountEmailVerificationNeeded) {
    globalmessagenotifier.showAlert(common.verifyEmailBody, common.verifyEmailTitle);
    return false;
  }
  const { inDoubt } = shoppingcartmanager;
  if (inDoubt) await tellOfSale(inDoubt);
  const replaced = contents.some(changesKind) ? edited?.id : undefined;
  for (const content of contents.filter(changesKind)) content.unset('id');
  if (!(await shoppingcartmanager.add(contents.map(completed)))) return false;
  // The new one is there before the old one goes.
  if (replaced) await removeReplaced(replaced);
  edited = undefined;
  return true;
};

/** Takes the finished wagers of the draw games: as playslips on the phone or, without `convenience`, to be bought. */
export const cart = {
  /** The page that shows what is in it. */
  get page() {
    return mobileconfig.convenience ? '#playslipHolder' : '#cart';
  },

  /** Adds all of them or none; rejects with the text for the player. Gives false when the player decides against it. */
  async add(contents: readonly CartContent[]): Promise<boolean> {
    if (!mobileconfig.convenience) return addToPlatform(contents);
    PlayslipHolderManager.addWagersToCart(contents.map(playslipOf));
    return true;
  },

  /** As `add`; then shows them, after a notice if one is given. */
  async put(contents: readonly CartContent[], notice?: { message: string; title: string }) {
    if (!(await cart.add(contents))) return;
    if (notice) globalmessagenotifier.showAlert(notice.message, notice.title, cart.page);
    else navutils.redirect(cart.page);
  },

  /** How many things are in it. */
  count: async () => (mobileconfig.convenience ? PlayslipHolderManager.getCount() : shoppingcartmanager.count()),

  /** Makes an item of the platform's cart the wager that is being built. */
  edit({ id, attributes }: CartItemModel) {
    const { subscription } = attributes;
    const wager = subscription?.get('wager') ?? attributes.wager;
    if (!wager) return;
    // The platform does not keep it; taken as a ticket's, the stake would count an add-on that it does not hold.
    wager.set('amountPerDraw', wager.get('stake'));
    wagermanager.deleteSubscriptionModel();
    wagermanager.putWagerModel(wager);
    if (subscription) wagermanager.putSubscriptionModel(subscription);
    edited = { id: String(id), cid: wager.cid, isSubscription: subscription !== undefined };
  },
};
