/*
 * Draws the players club list, which SubMenuView picks by name. The two links have no marks and
 * are followed as they are; the account line is a button that the view answers by its selector.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { MenuButton, MenuLink } from 'site/packages/layout/menu/templates/MenuEntry';
import { icon } from 'site/skin/icons';
import 'site/skin/menu.css';

export const PlayerClubTmpl = () => html`
  <nav class="menu" aria-label="${common.menuNavPlayerClub}">
    <h1 class="sr-only">${common.menuNavPlayerClub}</h1>
    <ul class="list">
      ${MenuLink({ route: '#player/digitalStoreView', sign: icon('store'), text: common.menuNavDigitalStore })}
      ${MenuLink({ route: '#pointsDrawingView', sign: icon('gift'), text: common.menuNavPointsDrawings })}
      ${MenuButton({ sign: icon('user'), text: common.menuNavMyAccount, marks: { 'data-qb-selector': 'myAccount' } })}
    </ul>
  </nav>`;
