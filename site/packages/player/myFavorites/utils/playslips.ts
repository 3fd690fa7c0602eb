import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { again } from 'site/game/common/utils/again';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

/** Shows a retailer's terminal the code of the wagers, or one for each. */
export const showPlayslips = (wagers: readonly WagerModel[], title?: string) => {
  wagermanager.putPlayslipWagers([...wagers]);
  const popupClass = wagers.length === 1 || mobileconfig.allowMultiWagerQRCode ? 'qCode' : 'qCodeCarousel';
  const cids = wagers.map(({ cid }) => cid);
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass, createElTemplateParams: { cids, title } });
};

let isAdding = false;

/** Puts copies of favourites among the playslips or into the cart, and shows them there. A second tap adds nothing. */
export const addToCart = async (wagers: readonly WagerModel[]) => {
  if (isAdding) return;
  isAdding = true;
  try {
    await cart.put(wagers.map(again));
  } catch (error) {
    globalmessagenotifier.showError(error);
  } finally {
    isAdding = false;
  }
};
