/*
 * Turns an order into a row of the history: its masked number, what was paid in money and in
 * points, and a link to its detail page. An unsold status adds a pill and also changes the style
 * of the amounts, so both follow from the one unsoldStatusOf result.
 */
import { type OrderReply, unsoldStatusOf } from 'site/externalServices/qb/js/models/OrderModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../utils/HistoryUtils';
import { HistoryItemTmpl } from './HistoryItemTmpl';

/**
 * Payments without a source, or with another one, are left out: MONEY 200, POINTS 150 and a bare 9
 * give 200 and 150.
 */
const paidIn = (name: string, { payments = [] }: OrderReply) =>
  payments.filter(({ source }) => source?.name === name).reduce((sum, { amount = 0 }) => sum + amount, 0);

/** Where the platform names a price, that is what was paid; else it is in the payments. */
const amountsOf = (order: OrderReply & { price?: number }) => {
  // Only a missing price falls back on the payments; a price of 0 counts as named, and then no
  // amount is shown.
  const [money, points] =
    order.price === undefined ? [paidIn('MONEY', order), paidIn('POINTS', order)] : [order.price, 0];
  return [money > 0 && HistoryUtils.moneyText(money), points > 0 && HistoryUtils.pointsText(points)];
};

/**
 * The full id goes into the route, encoded, while the title shows it masked.
 */
export const OrderItemTmpl = (order: OrderReply) => {
  const { id = '', status, items = [] } = order;
  // Items that cannot be read close no history.
  const unsoldStatus = unsoldStatusOf(status, [items].flat());
  return HistoryItemTmpl({
    title: `${common.OrderIDlabel}: ${commonutils.getMaskedId(id)}`,
    lines: [!!unsoldStatus && html`<span class="pill">${HistoryUtils.unsoldText(unsoldStatus)}</span>`],
    amount: html`${amountsOf(order).map((text) => text && html`<span class="amount-${unsoldStatus ? 'void' : 'debit'}">${text}</span> `)}`,
    route: `player/mytransactions/orders/detail/${encodeURIComponent(id)}`,
  });
};
