/*
 * Checks where ShoppingCartModel.getTotals() looks for a price first: in the cart's totals, then
 * in the items' payments, then in the wagers. Each case sends a reply through parse(), gives the
 * items their wagers and compares the sums in money and in points.
 */
import { expect, it } from 'vitest';
import type { Payment } from './PaymentModel';
import { ShoppingCartModel } from './ShoppingCartModel';
import { WagerModel } from './WagerModel';

const paid = (amount: number, name = 'MONEY'): Payment => ({ amount, source: { name } });

/** Two plays that the phone has reckoned at $2.00, the second one in points. */
const cartWith = (payments: (Payment | undefined)[], totals?: Payment[]) => {
  const items = payments.map((payment, index) => ({ id: String(index), type: 'WAGER', payment }));
  const cart = new ShoppingCartModel({ items, totals } as object, { parse: true });
  const inPoints = { paymentType: 'POINTS', paymentAmount: 200 };
  cart.get('items').forEach((item, index) => {
    // For the first item `index && inPoints` is 0, and spreading 0 adds nothing, so only the
    // second wager is in points.
    item.set('wager', new WagerModel({ price: 200, ...(index && inPoints) }));
  });
  return cart;
};

// Money and points are settled apart: in the second case the totals name only money, so 450 comes
// from there and 300 from the item's payment. In the last case a total of 0 counts as none.
it.each([
  {
    by: 'its totals',
    payments: [paid(500), paid(300, 'POINTS')],
    totals: [paid(450), paid(250, 'POINTS')],
    is: [450, 250],
  },
  { by: 'its total in money', payments: [paid(500), paid(300, 'POINTS')], totals: [paid(450)], is: [450, 300] },
  { by: 'its payments', payments: [paid(500), paid(300, 'POINTS')], totals: undefined, is: [500, 300] },
  { by: 'its wagers', payments: [undefined, { amount: 0 }], totals: [{ amount: 0 }], is: [200, 200] },
])('costs what the platform names first, here by $by', ({ payments, totals, is }) => {
  const { money, points } = cartWith(payments, totals).getTotals();
  expect([money, points]).toEqual(is);
});
