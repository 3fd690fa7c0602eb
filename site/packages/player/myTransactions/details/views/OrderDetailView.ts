import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserError } from 'site/js/utils/messages/UserError';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { OrderDetailsTmpl } from '../templates/OrderDetailsTmpl';
import { buyAgain } from '../utils/buyAgain';
import { orderEntries } from '../utils/orderEntries';
import { EntryView } from './EntryView';

/** What was bought together; each wager and subscription can be bought once more. */
export class OrderDetailView extends EntryView<readonly OrderItemModel[]> {
  override readonly title = common.myTransactions.orderDetailsTitle;
  override readonly backUrl = '#player/mytransactions/orders';
  #items: readonly OrderItemModel[] = [];

  override events() {
    return { ...super.events(), 'click [data-qb-selector="addToCart"]': this.addToCart };
  }

  override async read(id: string) {
    const { model } = await externalservicemanager.getOrder(id);
    const items = model.get('items') ?? [];
    if (!orderEntries(items).length) throw new UserError(common.historyDataNotFound);
    return items;
  }

  override getTemplate(items: readonly OrderItemModel[]) {
    this.#items = items;
    return OrderDetailsTmpl(orderEntries(items));
  }

  async addToCart({ currentTarget }: ViewEvent) {
    const item = this.#items.find(({ id }) => id === currentTarget.dataset.item);
    if (!item) return;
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
