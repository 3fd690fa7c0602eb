import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';

/** A venue sells by the cart: what is in it makes room for what is bought at once, if the player agrees. */
export const mayEmptyCart = async () => {
  try {
    if (await shoppingcartmanager.isEmpty()) return true;
  } catch (error) {
    globalmessagenotifier.showError(error);
    return false;
  }
  const data = {
    header: common.purgeCartTitle,
    body: common.purgeCartMessage,
    confirmButtonLabel: common.yes,
    cancelButtonLabel: common.no,
  };
  return (await ask('confirm', { data })) === true;
};
