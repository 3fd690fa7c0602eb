import { html } from 'site/js/utils/common/html';

/** Something is on its way. */
export const DotsTmpl = () => html`<span class="dots" aria-hidden="true"><i></i><i></i><i></i><i></i></span>`;
