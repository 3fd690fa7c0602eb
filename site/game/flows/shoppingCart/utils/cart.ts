import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { isPlayable } from 'site/game/common/utils/isPlayable';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A finished wager, or the subscription that holds one. */
type CartItem = WagerModel | SubscriptionModel;

const wagerOf = (item: CartItem) => {
  const wager = item instanceof SubscriptionModel ? item.get('wager') : item;
  if (!wager?.get('rows')?.length) throw new UserError(common.selectOneBoardMsg);
  if (!isPlayable(gameconfigmanager.gameNamed(wager.get('gameName')), wager)) {
    throw new UserError(common.invalidNumberSelection);
  }
  return wager;
};

/** A retailer's terminal sells the draws that the code names; the playslip only remembers what was chosen. */
const playslipOf = (item: CartItem) =>
  wagerOf(item)
    .clone()
    .set('originSource', item instanceof SubscriptionModel ? 'sub' : 'wager');

/** Takes the finished wagers of the draw games: as playslips on the phone or, without `convenience`, to be bought. */
export const cart = {
  /** The page that shows what is in it. */
  get page() {
    return mobileconfig.convenience ? '#playslipHolder' : '#cart';
  },

  /** Adds all of them or none; rejects with the text for the player. */
  async add(items: readonly CartItem[]) {
    if (!mobileconfig.convenience) throw new Error('There is no cart of the platform.');
    PlayslipHolderManager.addWagersToCart(items.map(playslipOf));
  },

  /** As `add`; then shows them, after a notice if one is given. */
  async put(items: readonly CartItem[], notice?: { message: string; title: string }) {
    await cart.add(items);
    if (notice) globalmessagenotifier.showAlert(notice.message, notice.title, cart.page);
    else navutils.redirect(cart.page);
  },
};
