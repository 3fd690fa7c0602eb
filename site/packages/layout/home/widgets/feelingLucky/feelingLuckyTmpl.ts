/*
 * Draws the button that feelingLuckyWidget finds by its id, so a new id has to be changed there
 * too.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/feeling-lucky.css';

export const feelingLuckyTmpl = () => html`
  <button type="button" class="feeling-lucky" id="feelingLuckyHomeButton">
    <span class="feeling-lucky__sign">${icon('dices')}</span>
    ${common.feelingLucky.buttonLabel}
    ${icon('chevron-right')}
  </button>`;
