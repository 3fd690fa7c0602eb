/*
 * Gives the frame that holds the game's page; its sandbox lets that page navigate the top window
 * only after a user's action.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const EinstantPopupTmpl = () => html`
  <div class="game-frame gameIframeWrapper">
    <iframe id="gameIframe" name="gameIframe" title="Game" src="eInstanceWraper.html" sandbox="allow-modals allow-same-origin allow-scripts allow-popups allow-forms allow-top-navigation-by-user-activation">${common.yourBrowserDoesNotSupportIframes}</iframe>
  </div>`;
