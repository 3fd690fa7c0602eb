import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html } from 'site/js/utils/common/html';
import 'site/skin/wizard.css';
import 'site/skin/wager-strip.css';

/** The shape of a step while its favourite is read, or why that has failed. */
export const OpeningTmpl = (failure: string) =>
  failure === ''
    ? html`
      <div class="wizard" aria-busy="true">
        <div class="wager-strip"><span class="skeleton skeleton--title"></span><span class="skeleton"></span></div>
        <div class="wizard__options"><span class="skeleton skeleton--card"></span></div>
      </div>`
    : html`<div class="page">${FailedTmpl(failure)}</div>`;
