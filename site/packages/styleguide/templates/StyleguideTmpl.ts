import { html, type Markup } from 'site/js/utils/common/html';
import 'site/skin/styleguide.css';

/** Every block in every state, for the people who build screens. */
export const StyleguideTmpl = (parts: Markup[]) => html`<div class="page styleguide">${parts}</div>`;
