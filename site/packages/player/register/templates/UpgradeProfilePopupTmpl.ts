/*
 * Builds the popup that invites the player to upgrade the profile or keep exploring. Its title and
 * opening question are fixed English text, while the message and both button labels come from the
 * translations.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const UpgradeProfilePopupTmpl = () => html`
  <div id="upgradeProfilePopup" class="popup__dialog">
    <span class="popup__icon">${icon('circle-arrow-up')}</span>
    <h3 class="popup__title">Upgrade profile</h3>
    <div class="popup__text">
      <p>Want to play online?</p>
      <p>${t(common.upgradeProfileMessage)}</p>
    </div>
    <div class="popup__actions">
      <button type="button" id="upgradeProfileBtn" class="btn btn--primary btn--block">${common.upgradeYourProfile}</button>
      <button type="button" id="cancelBtn" class="btn btn--light btn--block">${common.thanksIWantToKeepExploring}</button>
    </div>
  </div>`;
