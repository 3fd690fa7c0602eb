/*
 * Renders a dialog that displays the given token as a code to enter on the portal; it has no
 * button of its own.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const PlayerUpgradeTokenPopupTmpl = ({ playerToken }: { playerToken: string }) => html`
  <div id="playerUpgradeTokenPopup" class="popup__dialog">
    <h3 class="popup__title">${common.upgradeToken}</h3>
    <p class="popup__text">Enter below code on portal to upgrade.</p>
    <p class="popup__code">${playerToken}</p>
  </div>`;
