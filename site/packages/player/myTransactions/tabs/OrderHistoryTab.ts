/*
 * Reads the order history for `HistoryTab`. Orders can be narrowed by type but not by game, so the
 * query's `product` is not used.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { OrderReply } from 'site/externalServices/qb/js/models/OrderModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { OrderItemTmpl } from '../templates/OrderItemTmpl';
import { type HistoryQuery, HistoryTab } from './HistoryTab';

/** What was bought together. */
export class OrderHistoryTab extends HistoryTab<OrderReply> {
  override readonly types = mobileconfig.myTransactionsFilters.orderTransactionType;
  override readonly dateField = 'timestampCreate';
  override readonly itemTemplate = OrderItemTmpl;

  override async read({ from, to, type }: HistoryQuery, page: number) {
    // An empty type stands for all, and then no filter is passed at all, rather than one with an
    // empty value.
    const filter = type ? { lotteryTransactionType: type } : undefined;
    const { model } = await externalservicemanager.getOrderHistory(from, to, false, filter, page);
    return { ...model.attributes, items: model.get('orders') };
  }
}
