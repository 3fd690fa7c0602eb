/*
 * Shows one order and lets its items be bought again. The order passes from `read` through
 * `getTemplate`, which keeps it so that a later click in `addToCart` can find its item without
 * another request.
 */
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserError } from 'site/js/utils/messages/UserError';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { OrderDetailsTmpl } from '../templates/OrderDetailsTmpl';
import { buyAgain } from '../utils/buyAgain';
import { orderEntries } from '../utils/orderEntries';
import { EntryView } from './EntryView';

/** What was bought together; each wager and subscription can be bought once more. */
export class OrderDetailView extends EntryView<OrderModel> {
  override readonly title = common.myTransactions.orderDetailsTitle;
  override readonly backUrl = '#player/mytransactions/orders';
  #order = new OrderModel();

  override events() {
    return { ...super.events(), 'click [data-qb-selector="addToCart"]': this.addToCart };
  }

  override async read(id: string) {
    const { model: order } = await externalservicemanager.getOrder(id);
    // An order without entries counts as a failure, so `load` shows a message instead of an empty
    // list.
    if (!orderEntries(order).length) throw new UserError(common.historyDataNotFound);
    return order;
  }

  override getTemplate(order: OrderModel) {
    this.#order = order;
    return OrderDetailsTmpl(orderEntries(order));
  }

  async addToCart({ currentTarget }: ViewEvent) {
    // The button's data attribute is text, so the id is made text before the comparison.
    const item = this.#order.get('items')?.find(({ id }) => String(id) === currentTarget.dataset.item);
    if (!item) return;
    // All these buttons are disabled, not just the one clicked, until the purchase has succeeded
    // or failed.
    const buttons = this.$('[data-qb-selector="addToCart"]');
    this.disableButton(buttons);
    try {
      await this.during(buyAgain(item));
    } catch (error) {
      this.showError(error);
    }
    this.enableButton(buttons);
  }
}
