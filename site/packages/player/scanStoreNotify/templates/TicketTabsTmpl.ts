import { html, type Markup } from 'site/js/utils/common/html';
import 'site/skin/my-tickets.css';

/** The first one is chosen; `changeTab` chooses another. */
export const TicketTabsTmpl = (names: readonly string[]) => html`
  <div class="tabs" role="tablist">
    ${names.map(
      (name, index) =>
        html`<button type="button" class="tab" role="tab" aria-selected="${String(index === 0)}" data-qb-selector="tab" data-qb-tab="${index}">${name}</button>`,
    )}
  </div>`;

/** What the tab of that place shows. */
export const TicketPanelTmpl = (tab: number, content: Markup) => html`
  <div class="ticket__panel" role="tabpanel" data-qb-tab="${tab}" ${tab > 0 && 'hidden'}>${content}</div>`;
