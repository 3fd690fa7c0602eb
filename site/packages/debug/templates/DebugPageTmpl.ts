import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const DebugPageTmpl = (title: string, content: Markup) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    ${content}
  </div>`;

export const Switch = (name: string, label: string, isOn = false) => html`
  <label class="switch"><input type="checkbox" role="switch" name="${name}"${isOn && html` checked`}><span>${label}</span></label>`;

export const CancelTmpl = () => html`<a class="btn btn--light btn--block" href="#debug">${common.cancel}</a>`;

export const Action = (selector: string, label: string, style = 'primary') => html`
  <button type="button" class="btn btn--${style} btn--block" data-qb-selector="${selector}">${label}</button>`;
