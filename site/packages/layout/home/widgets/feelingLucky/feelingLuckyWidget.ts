import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { feelingLuckyTmpl } from './feelingLuckyTmpl';
import { title, WagerTemplateManager } from './WagerTemplateManager';

/** Cents. */
const amounts = [200, 600, 1000, 1500];

/** For players who choose an amount, and leave the games and the numbers to the platform. */
export const feelingLuckyWidget = {
  render(section: HTMLElement) {
    setHtml(section, feelingLuckyTmpl());
    $(section).on('click', '#feelingLuckyHomeButton', () => {
      const choose = () => void feelingLuckyWidget.showPopup();
      // Playslips are a player's; the cart takes the wagers of visitors too.
      if (mobileconfig.convenience) whenSignedIn(choose);
      else choose();
    });
  },

  async showPopup() {
    const amount = await ask('selectAmount', { values: amounts });
    if (amount) await feelingLuckyWidget.addWagersToCart(amount);
  },

  async addWagersToCart(amount: number) {
    try {
      await WagerTemplateManager.addWagersToCart(amount);
    } catch (error) {
      globalmessagenotifier.showAlert(UserError.textOf(error), title);
    }
  },
};
