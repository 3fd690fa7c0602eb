import { html, type Markup, t } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';

interface Entry {
  text: string;
  sign?: Markup;
  /** Attributes by which the page knows the entry. */
  marks?: Record<string, string>;
}

const attributes = (marks: Record<string, string> = {}) =>
  Object.entries(marks).map(([name, value]) => html` ${name}="${value}"`);

const Face = ({ sign, text }: Entry, end: Markup) =>
  html`${sign && html`<span class="list__icon">${sign}</span>`}<span class="list__main list__title">${t(text)}</span>${end}`;

/** A line of a menu that opens a page. */
export const MenuLink = ({ route, ...entry }: Entry & { route: string }) => html`
  <li>
    <a href="${route}" class="list__row"${attributes(entry.marks)}>${Face(entry, icon('chevron-right'))}</a>
  </li>`;

/** A line of a menu that the page acts on. */
export const MenuButton = (entry: Entry) => html`
  <li>
    <button type="button" class="list__row"${attributes(entry.marks)}>${Face(entry, icon('chevron-right'))}</button>
  </li>`;

/** A line of a menu that shows and hides further ones. */
export const MenuAccordion = ({ entries, ...entry }: Entry & { entries: Markup }) => html`
  <li>
    <button type="button" class="list__row" aria-expanded="false" data-qb-selector="menuAccordionTrigger">
      ${Face(entry, icon('chevron-down'))}
    </button>
    <ul class="list list--inner" data-qb-selector="menuAccordion" hidden>${entries}</ul>
  </li>`;
