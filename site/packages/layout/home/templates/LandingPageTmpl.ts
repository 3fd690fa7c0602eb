import { html } from 'site/js/utils/common/html';

export const LandingPageTmpl = () => html`<div id="widgetContainer" class="home"></div>`;
