/*
 * Draws a row of tab buttons in the order given. The selected state is written out as a word,
 * because ARIA expects 'false' rather than a missing attribute.
 */
import { html, t } from 'site/js/utils/common/html';
import type { Tab } from 'site/js/utils/tabs/Tab';

export const TabsPaneTemplate = ({ tabs }: { tabs: readonly Tab[] }) => html`
  <div class="tabs" role="tablist">
    ${tabs.map(
      ({ tabId, tabTitle, level, selected }) => html`
        <button type="button" class="tab" role="tab" aria-selected="${String(selected)}" data-qb-selector="tabSelected" data-tabid="${tabId}" data-qb-levels="${level}">${t(tabTitle)}</button>`,
    )}
  </div>`;
