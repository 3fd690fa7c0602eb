/*
 * Draws the keno tile with an empty clock, which KenoCountdown finds by the id MenuTimer and fills
 * at each tick.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import 'site/skin/quick-menu.css';

export const kenoQuickMenuTmpl = () => html`
  <li id="kenoCountDownItem" class="quick-menu__item">
    <a href="#" class="quick-menu__tile" data-qb="menuNavLink">
      ${icon('star')}<span class="quick-menu__label">Keno <span id="MenuTimer" role="timer"></span></span>
    </a>
  </li>`;
