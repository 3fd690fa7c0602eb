/*
 * Reads orders from the ledger and changes none of them. The list leaves out vouchers and can be
 * narrowed by status and date before it is cut into pages. A single order is found either by its
 * own id or by the id of the cart it came from.
 */
import { ledger, type Order } from 'site/externalServices/qb/js/mock/ledger';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

const path = '/players/self/orders';

/** They are paid for as an order is, but found on pages of their own. */
const foundElsewhere = ['VOUCHER', 'GIFT_VOUCHER'];
/**
 * The first item decides for the whole order; an order without items is listed.
 */
const isListed = ({ items }: Order) => !foundElsewhere.includes(items[0]?.type ?? '');

const list = (request: InterceptedRequest) => {
  const wanted = request.query.get('status');
  const orders = ledger
    .of()
    .orders.filter(isListed)
    .filter(({ status }) => !wanted || status === wanted)
    .filter(({ timestampCreate }) => inRange(request, timestampCreate));
  const { items, envelope } = pageOf(request, orders);
  return { body: { ...envelope, orders: items } };
};

/**
 * Here the id in the path is compared with cartId, not with the order's own id.
 */
const ofCart = ({ parameters }: InterceptedRequest) => {
  const order = ledger.of().orders.find(({ cartId }) => cartId === parameters.id);
  if (!order) throw new Refusal('ORDER_NOT_FOUND', 404);
  return { body: order };
};

/**
 * Searches all orders, so a voucher's order can be opened by id although the list omits it.
 */
const one = ({ parameters }: InterceptedRequest) => ({
  body: recordOf(ledger.of().orders, parameters.id, 'ORDER_NOT_FOUND'),
});

export const initialize = () => {
  answer({ verb: 'GET', path: `${path}/page`, reply: list });
  answer({ verb: 'GET', path: `${path}/cart/:id`, reply: ofCart });
  answer({ verb: 'GET', path: `${path}/:id`, reply: one });
};
