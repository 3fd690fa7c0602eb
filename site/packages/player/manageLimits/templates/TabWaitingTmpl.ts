import { html } from 'site/js/utils/common/html';

/** The shape of a tab whose record is on its way. */
export const TabWaitingTmpl = () => html`
  <div class="form" aria-busy="true">
    ${Array.from({ length: 3 }, () => html`<div class="card"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`)}
  </div>`;
