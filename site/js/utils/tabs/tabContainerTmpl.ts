import { html } from 'site/js/utils/common/html';

export const tabContainerTmpl = (names: readonly string[]) => html`
  <div class="tabs" role="tablist" data-qb-tab="sub-header">
    ${names.map(
      (name, index) =>
        html`<button type="button" class="tab" role="tab" data-qb="tab" data-qb-tabindex="${index}">${name}</button>`,
    )}
  </div>
  <div data-qb-tab="container" role="tabpanel"></div>`;
