/*
 * Draws a sub-menu with its own link back to the menu; SubMenuView sets the sliding direction in
 * the same click, by the class nav-back-btn. The lines are plain links except for the gavrels
 * button, which exists only with allowGavrels and lets the view ask for the sign-in first. Second
 * Chance has no condition here, only the mark data-qb-apptype.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { MenuButton, MenuLink } from 'site/packages/layout/menu/templates/MenuEntry';
import { icon } from 'site/skin/icons';
import 'site/skin/menu.css';

export const PlayerZoneTmpl = () => html`
  <nav class="menu" aria-label="${common.menu}">
    <h1 class="sr-only">${common.menu}</h1>
    <a href="#menu" class="nav-back-btn menu__back">${icon('chevron-left')}${common.back}</a>
    <ul class="list">
      ${MenuLink({ route: '#barcodeScanner/home', text: common.menuNavDidIWin })}
      ${MenuLink({ route: '#myfavorites', text: common.menuNavFavorites })}
      ${MenuLink({ route: '#game/instantTicket/home', text: common.menuInstantTicketCatalog })}
      ${MenuLink({ route: '#secondChance', text: common.menuNavSecondChance, marks: { 'data-qb-apptype': 'venuo default' } })}
      ${MenuLink({ route: '#retailLocator/home', text: common.menuNavRetailLocator })}
      ${
        mobileconfig.allowGavrels &&
        MenuButton({ text: common.menuNavGavrels, marks: { 'data-qb-selector': 'gavrels', 'data-qb-levels': 'full' } })
      }
      ${MenuLink({ route: '#player/winnersGallery', text: common.menuNavWinnerGallery })}
      ${MenuLink({ route: '#player/howtoplay', text: common.menuNavHowToPlay })}
      ${MenuLink({ route: '#voiceCommandsManagerView', text: common.menuNavVoiceCommandsManagerView })}
    </ul>
  </nav>`;
