/*
 * Renders a notice whose id and text come from the caller, so one layout fits different messages,
 * while the button's id stays the same.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const SessionEndedTmpl = ({ id, text }: { id: string; text: string }) => html`
  <div id="${id}" class="popup__dialog">
    <span class="popup__icon">${icon('clock')}</span>
    <h3 class="popup__title">${text}</h3>
    <div class="popup__actions">
      <button type="button" id="closeButton" class="btn btn--primary btn--block">${common.ok}</button>
    </div>
  </div>`;
