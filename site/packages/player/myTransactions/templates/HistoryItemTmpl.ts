import { html, type Markup } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import 'site/skin/history.css';

interface HistoryItem {
  title: string | Markup;
  /** Each on a line of its own. */
  lines: readonly (Markup | false)[];
  amount: Markup;
  picture?: Markup | false;
  /** The page of the entry; without one it cannot be tapped. */
  route?: string;
  comment?: Markup;
}

/** A name that the layout tells to those who see it. */
export const HiddenLabelTmpl = (label: string) => html`<span class="sr-only">${label} </span>`;

export const HistoryItemTmpl = ({ title, lines, amount, picture, route, comment }: HistoryItem) => {
  const content = html`
    ${picture}
    <span class="list__main">
      <b class="list__title">${[title]}</b>
      ${lines.map((line) => line && html`<span class="history__line">${line}</span>`)}
    </span>
    <span class="list__value history__amount">${amount}</span>`;
  return html`
    <li>
      ${
        route
          ? html`<a class="list__row" data-qb-selector="transaction-item" href="#${route}">${content}${icon('chevron-right')}</a>`
          : html`<div class="list__row" data-qb-selector="transaction-item">${content}</div>`
      }
      ${comment && html`<p class="history__comment">${comment}</p>`}
    </li>`;
};
