/*
 * Reads a player's orders: one by its id, one by its cart, or the history. The lookup by cart
 * turns a failure that means "no order" into a normal reply with an empty model, so its callers
 * test `cartId` and catch only real trouble. Pages of the history are cleaned in `parse` before
 * the model holds them.
 */
import { OrderModel, type OrderReply } from 'site/externalServices/qb/js/models/OrderModel';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { type Reply, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { localReply, read } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords, withoutNulls } from 'site/js/utils/common/records';

const errorKey = 'ERROR.KTS.Player.PersonalInfo.GetPersonalInfo';
const day = 86_400_000;

/** One page of the orders, newest first. */
export interface OrderPage {
  orders: OrderReply[];
  nextPageUrl: string | null;
  pageUrls: Record<string, string>;
  nextItems: number;
  previousItems: number;
}

class OrderPageModel extends BaseModel<OrderPage> {
  override parse(reply: OrderPage) {
    // Backbone calls `parse` before it sets the attributes, so whoever reads `orders` from the
    // model gets the cleaned records.
    return { ...reply, orders: readRecords<OrderReply>(reply.orders).map(withoutNulls) };
  }
}

const root = () => new OrderModel().urlRoot();

/** The platform has answered, and knows no order: one that it has and the phone cannot read is something else. */
const saysNone = (error: unknown) => {
  // Any other kind of error says nothing about the order and is thrown on by the caller.
  if (!(error instanceof ServiceError)) return false;
  const { status, responseText } = error.request;
  // A 200 counts only when its text is empty. With HTML or an unreadable order in it, the order
  // may exist, and the lookup has to fail, as it does for 403, 500 or a broken connection.
  return status === 404 || status === 204 || (status === 200 && responseText === '');
};

export const OrdersServiceManager = {
  getOrder: (id: string) => read<OrderModel, OrderReply>(new OrderModel({ id }), 'ERROR.KTS.SYSTEM_ERROR'),

  /** An order without a `cartId` is not there yet. */
  async getOrderByCartId(cartId: string): Promise<Reply<OrderModel, OrderReply | undefined>> {
    const url = `${root()}/cart/${encodeURIComponent(cartId)}`;
    try {
      return await read<OrderModel, OrderReply>(new OrderModel(), errorKey, { url });
    } catch (error) {
      if (saysNone(error)) return localReply(new OrderModel());
      throw error;
    }
  },

  /** The type is the one that the history's filter names: "Partial Success". */
  getOrderHistory(
    from?: Date,
    to?: Date,
    useCache = false,
    filter?: { lotteryTransactionType?: string },
    page?: number,
  ) {
    // Every space is replaced: "Partial Success" becomes PARTIAL_SUCCESS.
    const type = filter?.lotteryTransactionType?.toUpperCase().replaceAll(' ', '_');
    // Page 0 is a page like the others, so the size depends on `undefined` and not on a falsy
    // page.
    const url = ExternalServiceUrlBuilder.buildUrl(`${root()}/page`, {
      'date-from': from?.getTime(),
      'date-to': to?.getTime(),
      status: type && encodeURI(type),
      page,
      size: page === undefined ? undefined : 20,
    });
    // Whole days, rounded down, for the name of the cached copy only: 6.9 days give 6.
    const days = Math.floor((Number(to) - Number(from)) / day);
    return read<OrderPageModel, OrderPage>(new OrderPageModel(), errorKey, {
      url,
      ...(useCache && { localstorage: { key: `player-mytransactions-order-history_${days}_days` } }),
    });
  },
};
