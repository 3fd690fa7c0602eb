import { common } from 'site/nls/i18n';
import { ShoppingCartReceiptTmpl } from '../templates/ShoppingCartReceiptTmpl';
import { receiptEntry } from '../utils/receiptEntry';
import { shoppingcartmanager } from '../utils/ShoppingCartManager';
import { ReceiptView } from './ReceiptView';

/** What a cart has become. */
export class ShoppingCartReceiptView extends ReceiptView {
  override readonly gamepage = 'CartReceiptPage';

  async handlePageChange() {
    const items = shoppingcartmanager.order?.get('items') ?? [];
    shoppingcartmanager.order = undefined;
    await this.show(items.map(receiptEntry));
    if (this.entries.some(({ isFailed }) => isFailed)) {
      this.showInfo(common.cartReciptFailedWagerMsgNew, common.failureCallbackGenericTitle);
    }
  }

  override getTemplate() {
    return ShoppingCartReceiptTmpl(this.entries);
  }
}
