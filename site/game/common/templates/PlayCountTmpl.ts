import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** How many plays a wager holds. */
export const PlayCountTmpl = (plays: number) => html`
  <span class="play-count">
    ${icon('ticket')}
    <span><span class="sr-only">${common.numberOfPlays}: </span>${plays}<span aria-hidden="true"> ${plays === 1 ? 'play' : 'plays'}</span></span>
  </span>`;
