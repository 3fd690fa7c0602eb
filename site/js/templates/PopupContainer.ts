/*
 * Draws the shell of a modal dialog with an empty content element, which has to be filled after
 * the shell is made. `type` ends up in a class, so 'menu' gives 'popup--menu'. Without
 * `hasCloseButton` the whole side column is left out.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';

export const PopupContainer = ({ type, hasCloseButton }: { type: string; hasCloseButton: boolean }) => html`
  <div class="popup popup--${type}" role="dialog" aria-modal="true" aria-label="Popup dialog" data-qb-selector="popupContainer">
    <div class="popup__scroll" data-qb="popupHeight">
      <div class="popup__card">
        ${
          hasCloseButton &&
          html`
            <div class="popup__side">
              <button type="button" class="btn btn--text btn--icon popup__close" data-qb-selector="popupClose" aria-label="Close popup dialog">${icon('x')}</button>
            </div>`
        }
        <div class="popup__content" data-qb-selector="popupContent"></div>
      </div>
    </div>
  </div>`;
