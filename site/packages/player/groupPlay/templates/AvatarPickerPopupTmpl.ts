/*
 * Draws a popup with one picture button for each avatar and marks the present one as pressed.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { avatarUrl } from '../utils/picture';
import 'site/skin/group.css';

export interface Avatar {
  imagePath: string;
  name: string;
}

/**
 * The present avatar is compared by its imagePath, not by its name; without one no button is
 * pressed. data-value carries the same path for the click handler.
 */
export const AvatarPickerPopupTmpl = (avatars: readonly Avatar[], present?: string) => html`
  <div class="popup__dialog" id="avatarPickerPopup">
    <h3 class="popup__title">${common.groupPlay.selectAGroupAvatar}</h3>
    <div class="group-avatars">
      ${avatars.map(
        ({ imagePath, name }) => html`
          <button type="button" class="group-avatars__choice" data-qb-selector="groupAvatar" data-value="${imagePath}" aria-pressed="${String(imagePath === present)}">
            <img src="${avatarUrl(imagePath)}" alt="${name}">
          </button>`,
      )}
    </div>
  </div>`;
