/*
 * Builds the frame of the history page and the list items that fill it. HistoryListWidget looks up
 * the filters and entries places by their data-qb names, so both sides must change together. The
 * entries list starts with waiting rows, which later give way to day headings and entries, or to
 * the one item that says there is nothing.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/history.css';

/**
 * MyTransactionsView finds this div by its data-qb and puts the active tab's content in it.
 */
export const MyTransactionsTmpl = () => html`<div class="page" data-qb="history"></div>`;

/** With the shape of its first entries, until they are there. */
export const HistoryListTmpl = () => html`
  <div class="history__filters" data-qb="filters"></div>
  <div><ul class="history" data-qb="entries">${HistoryWaitingTmpl()}</ul></div>`;

/**
 * Also put back at each change of filter, so that old rows do not stand under a new choice.
 */
export const HistoryWaitingTmpl = () => html`
  <li class="history__day" aria-busy="true"><span class="skeleton skeleton--title"></span></li>
  ${Array.from({ length: 6 }, () => html`<li><div class="list__row"><span class="list__main"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></span></div></li>`)}`;

export const DayTmpl = (day: string) => html`<li class="history__day"><h2>${day}</h2></li>`;

/**
 * A list item, because it replaces the entries inside the ul.
 */
export const NoHistoryTmpl = () => html`
  <li class="empty-state empty-state--part" data-qb-selector="myTransactionsWarning">
    <span class="empty-state__icon">${icon('receipt')}</span>
    <p class="empty-state__text" role="status">${common.myTransactions.noHistoryResult}</p>
  </li>`;
