import { html, type Markup } from 'site/js/utils/common/html';

/** A group's page: its head, and the place of its tabs. */
export const GroupPlayDetailTmpl = (head: Markup) => html`
  ${head}
  <div data-qb-selector="tabs-container"></div>`;
