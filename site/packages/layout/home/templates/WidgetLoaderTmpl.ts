import { html } from 'site/js/utils/common/html';

export const WidgetLoaderTmpl = () => html`
  <div class="component-loader" aria-hidden="true"><i></i><i></i><i></i><i></i></div>`;
