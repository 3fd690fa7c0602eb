/*
 * Reads the cart, turns its `externalRequestId` into a QR code and puts that into the page drawn
 * beforehand. When the view is removed, it asks in the background how the cart ended and polls for
 * the new balance if it was bought.
 */
import { endOfCart, pollForNewBalance } from 'site/game/common/utils/buying/orders';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { inBackground } from 'site/js/utils/common/inBackground';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { ShoppingCartTerminalWagerReceiptTmpl } from '../templates/ShoppingCartTerminalWagerReceiptTmpl';
import { shoppingcartmanager } from '../utils/ShoppingCartManager';
import { terminalCode } from '../utils/terminalCode';

/** The whole cart as one code, for a retailer's terminal to buy. */
export class ShoppingCartTerminalWagerReceiptView extends BaseView {
  override bodyClass = 'header-userbar';

  async handlePageChange() {
    await this.changePage();
    try {
      // Comes after `changePage`, because the code goes into an element of the drawn page.
      const cart = await this.during(shoppingcartmanager.read());
      const requestId = cart.get('externalRequestId');
      if (requestId) this.#showCode(terminalCode(requestId));
      else this.showAlert(common.generalError);
    } catch (error) {
      this.showError(error);
    }
  }

  override render() {
    this.renderPanels({ title: common.shoppingCartTerminalWagerReceiptTitle, backUrl: '#cart' });
    return this.renderTemplate(ShoppingCartTerminalWagerReceiptTmpl());
  }

  override onViewRemove() {
    super.onViewRemove();
    // Not awaited: the removal goes on while the outcome is still being asked for.
    inBackground('ShoppingCartTerminalWagerReceiptView', this.#settle());
  }

  /** The cart stays until a terminal has sold it. */
  async #settle() {
    const outcome = await endOfCart(shoppingcartmanager.id);
    // Another outcome, or none, leaves the balance as it is known.
    if (outcome?.end === 'bought') await pollForNewBalance();
  }

  #showCode(text: string) {
    setHtml(this.$('[data-qb-selector="qCodeImage"]'), QrCodeTmpl(text));
    SiteAnalyticsManager.execute('ecommerce_cart-terminalWager-displayed', { cart: text });
  }
}
