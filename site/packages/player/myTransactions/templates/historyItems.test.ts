/*
 * Checks the rows of the history by turning their markup into elements and reading back what a
 * player would see. The shown helper reduces a row to its amounts and its link, and the tables of
 * cases compare these for transactions, orders and games. Amounts go in as cents, so 700 is
 * expected as "$7.00".
 */
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { elementFrom } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { startGames } from 'tests/games';
import { expect, it } from 'vitest';
import { GameItemTmpl } from './GameItemTmpl';
import { OrderItemTmpl } from './OrderItemTmpl';
import { TransactionItemTmpl } from './TransactionItemTmpl';

/**
 * Reduces a row to style classes and texts in turn, as in amount-debit, $2.00, amount-debit, 150
 * Points, and to the link's address without its common beginning.
 */
const shown = (markup: Markup) => {
  const row = elementFrom(markup);
  // Matches only where the class attribute begins with amount-, so an amount must keep that class
  // first.
  const amounts = Array.from(row.querySelectorAll('[class^="amount-"]'), (amount) => [
    amount.className,
    amount.textContent,
  ]);
  // A row without a link gives an undefined page. toEqual passes over undefined properties, which
  // is why the deposit can leave the page out of what it expects.
  return { amounts: amounts.flat(), page: row.querySelector('a')?.hash.replace('#player/mytransactions/', '') };
};

it.each<[string, Partial<AccountTransaction>, object]>([
  [
    'a payment',
    { amount: -123_450, type: 'INTERNET PAYMENT', parentId: 'A1' },
    { amounts: ['amount-debit', '$1,234.50'], page: 'transactions/detail/A1' },
  ],
  [
    'a prize that has no purchase of its own',
    { amount: 700, type: 'ADJUSTMENTS', externalId: 'A1/1' },
    { amounts: ['amount-credit', '$7.00'], page: 'transactions/detail/A1%2F1' },
  ],
  [
    'a voucher',
    { amount: -200, type: 'REDEEMED', originator: 'LOYALTY', product: 'VOUCHER', parentId: 'VOU_PAY_KQZ3' },
    { amounts: ['amount-debit', '200 Points'], page: 'transactions/voucherDetail/KQZ3' },
  ],
  ['a deposit', { amount: 500, type: 'VALUE LOAD', parentId: 'A1' }, { amounts: ['amount-credit', '$5.00'] }],
])('shows %s with its amount, and leads to what there is about it', (_, transaction, expected) => {
  // The case is spread over these defaults, so it names only the fields that matter to it.
  const usual = { parentId: null, externalId: '', originator: null, product: null, transactionDate: 0 };
  expect(shown(TransactionItemTmpl({ ...usual, ...transaction } as AccountTransaction))).toEqual(expected);
});

/**
 * One payment of an order, in the shape that OrderItemTmpl sums by source name.
 */
const paid = (name: 'MONEY' | 'POINTS', amount: number) => ({ source: { name }, amount });

// The first case has a price of 300 beside a payment of 200, and so shows that the price wins. The
// second has a payment of 9 without a source, which must not turn up in either amount. The last
// three expect a void amount and the word for it.
it.each([
  ['by its price', { price: 300, payments: [paid('MONEY', 200)] }, ['amount-debit', '$3.00']],
  [
    'half in points',
    { payments: [paid('MONEY', 200), paid('POINTS', 150), { amount: 9 }] },
    ['amount-debit', '$2.00', 'amount-debit', '150 Points'],
  ],
  ['not at all', { status: 'VOIDED', payments: [paid('MONEY', 200)] }, ['amount-void', '$2.00'], 'Voided'],
  [
    'and paid back item by item',
    { status: 'SUCCESS', price: 200, items: [{ type: 'WAGER', status: 'REFUNDED' }] },
    ['amount-void', '$2.00'],
    'Refunded',
  ],
  ['and soon paid back', { status: 'TO_VOID', price: 200 }, ['amount-void', '$2.00'], 'Being voided'],
])('shows an order paid %s', (_, order, amounts, word = '') => {
  // Cases without a status or items must show no line, hence the empty word as default.
  const item = OrderItemTmpl({ id: '12', ...order });
  expect(shown(item).amounts).toEqual(amounts);
  expect(elementFrom(item).querySelector('.history__line')?.textContent ?? '').toBe(word);
});

it('shows wagers and prizes, also of a game that the app does not know', () => {
  startGames();
  const rowOf = (transaction: Partial<LotteryTransaction>) => {
    // The amount is -500 in both rows, so "$5.00" as a credit for VALIDATION shows that the
    // transaction type, not the sign, decides the style.
    const usual = { id: 7, globalTransId: 'abcd-0000-wxyz', transactionAmount: -500, transactionPointAmount: 0 };
    const markup = GameItemTmpl({ ...usual, ...transaction } as LotteryTransaction);
    const row = elementFrom(markup);
    return [
      row.querySelector('.list__title')?.textContent,
      row.querySelector('img') !== null,
      ...shown(markup).amounts,
    ];
  };
  // With 40 points in the transaction the row is expected to show the points alone, not the $5.00
  // as well.
  expect(rowOf({ product: 12, lotteryTransactionType: 'WAGER', transactionPointAmount: 40 })).toEqual([
    'Game Name: Powerball',
    true,
    'amount-debit',
    '40 Points',
  ]);
  // For product 99 the number stands in for the name, and there is no picture.
  expect(rowOf({ product: 99, lotteryTransactionType: 'VALIDATION' })).toEqual([
    'Game Name: 99',
    false,
    'amount-credit',
    '$5.00',
  ]);
});
