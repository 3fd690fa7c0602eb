/*
 * Turns an account transaction into a row of the history. The sign of the amount decides between
 * debit and credit, the originator between money and points, and routeOf whether the row leads to
 * a page.
 */
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../utils/HistoryUtils';
import { HiddenLabelTmpl, HistoryItemTmpl } from './HistoryItemTmpl';

const voucherPrefix = 'VOU_PAY_';
/** Nothing was bought or won by them. */
const withoutPage = ['VALUE LOAD', 'EARNED'];

/**
 * Parent A1 wins over external id A1/1. With the latter alone the route ends in A1%2F1, as a bare
 * slash would split the address. VOU_PAY_KQZ3 of a voucher becomes KQZ3.
 */
const routeOf = ({ parentId, externalId, product, type }: AccountTransaction) => {
  const id = parentId || externalId;
  if (!id || withoutPage.includes(type)) return undefined;
  const [page, name] = product === 'VOUCHER' ? ['voucherDetail', id.replace(voucherPrefix, '')] : ['detail', id];
  return `player/mytransactions/transactions/${page}/${encodeURIComponent(name)}`;
};

export const TransactionItemTmpl = (transaction: AccountTransaction) => {
  const { amount, originator, transactionDate, type } = transaction;
  // pointsText keeps a sign, so it is taken off here: -200 reads "200 Points".
  const text = originator === 'LOYALTY' ? HistoryUtils.pointsText(Math.abs(amount)) : HistoryUtils.moneyText(amount);
  // Zero counts as a credit.
  const [name, kind] = amount < 0 ? [common.DEBIT, 'debit'] : [common.CREDIT, 'credit'];
  return HistoryItemTmpl({
    title: HistoryUtils.dayAndTimeText(transactionDate),
    lines: [html`${HiddenLabelTmpl(common.transactionType)}${type}`],
    amount: html`<span class="sr-only">${name}</span><span class="amount-${kind}">${text}</span>`,
    route: routeOf(transaction),
  });
};
