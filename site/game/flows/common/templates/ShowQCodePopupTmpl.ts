/*
 * Builds the popup for a single playslip: a heading, the game's logo and an empty frame. The game
 * is optional; without it there is neither a logo nor a game class on the frame.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

export const ShowQCodePopupTmpl = ({ title = common.myPlayslip, game }: { title?: string; game?: GameConfig }) => html`
  <div class="qr" data-qb-selector="qCodePopupView">
    <h2 data-qb-selector="popupTitle">${title}</h2>
    ${game && html`<img class="qr__logo" src="${gameImage(game)}" alt="${game.displayName} ${common.playslip}">`}
    <div class="qr__frame ${game && `game--${game.classname}`}" data-qb-selector="qCodeImage"></div>
  </div>`;
