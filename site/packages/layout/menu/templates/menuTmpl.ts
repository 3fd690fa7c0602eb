/*
 * Builds the main list of the menu from the sign-in state and the configuration. Links marked with
 * data-qb go through menuClick of MenuView, buttons are told apart by data-qb-selector, and links
 * without a mark are followed as plain links. A line whose condition fails leaves its false value
 * to the html helper in place of markup.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { appVersion } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { MenuData } from './MenuBaseTmpl';
import { MenuAccordion, MenuButton, MenuLink } from './MenuEntry';

/** Reported, and the places to return to are forgotten. */
const link = { 'data-qb': 'menuNavLink' };

/**
 * My Tickets needs allowSSN, and a signed-in player only where allowLogin is on: with allowSSN
 * true and allowLogin false it shows for everybody. A data-qb-template value becomes the end of
 * the sub-menu's route, so it must be a key of the table in subMenuView.
 */
export const menuTmpl = ({ isAuthenticated, voucherLogin }: MenuData) => html`
  <ul class="list">
    ${MenuLink({ route: '#', sign: icon('house'), text: common.menuNavHome, marks: link })}
    ${MenuLink({ route: '#game/instantTicket/home', sign: icon('ticket'), text: common.menuNavScratchers, marks: link })}
    ${
      mobileconfig.allowLogin &&
      isAuthenticated &&
      voucherLogin &&
      MenuButton({
        sign: icon('circle-arrow-up'),
        text: common.upgradeToken,
        marks: { id: 'upgradeToken', 'data-qb-selector': 'upgradeToken' },
      })
    }
    ${MenuButton({
      sign: icon('dices'),
      text: common.menuNavDrawGames,
      marks: { id: 'playNowMenuSubPanel', 'data-qb-selector': 'subMenu', 'data-qb-template': 'GamesPanelTmpl' },
    })}
    ${MenuLink({
      route: '#winningnumbers',
      sign: icon('trophy'),
      text: common.menuNavWinningNumbers,
      marks: { ...link, id: 'winningNumbers', 'data-dont-reset-navmanager': 'true' },
    })}
    ${
      mobileconfig.allowSSN &&
      (isAuthenticated || !mobileconfig.allowLogin) &&
      MenuLink({ route: '#myTickets', sign: icon('tickets'), text: common.menuNavMyTickets, marks: link })
    }
    ${MenuButton({
      sign: icon('crown'),
      text: common.menuNavPlayerClub,
      marks: { 'data-qb-selector': 'subMenu', 'data-qb-template': 'PlayerClubTmpl' },
    })}
    ${MenuLink({ route: '#winnersMapView', sign: icon('map'), text: common.menuNavWinnersMap })}
    ${MenuLink({ route: '#retailLocator/home', sign: icon('map-pin'), text: common.menuNavRetailLocator })}
    ${
      mobileconfig.allowLogin &&
      isAuthenticated &&
      MenuButton({ sign: icon('log-out'), text: common.menuNavLogOut, marks: { 'data-qb-selector': 'logoutLink' } })
    }
    ${MenuAccordion({ sign: icon('info'), text: common.menuNavAboutUs, entries: AboutUs() })}
  </ul>`;

/**
 * Declared below its use, which works because menuTmpl calls it only when drawing, after the
 * constant is set. The debug line needs debugMode; the version line is plain text and opens
 * nothing.
 */
const AboutUs = () => html`
  ${MenuLink({ route: '#player/responsibleGaming', text: common.menuNavResponsibleGaming, marks: link })}
  ${MenuLink({ route: '#player/contact', text: common.menuNavContactUs, marks: link })}
  ${MenuLink({ route: '#player/rules', text: common.menuNavPlayersClubRules, marks: link })}
  ${MenuLink({ route: '#player/tandc', text: common.menuNavTermsAndConditions, marks: link })}
  ${mobileconfig.debugMode && MenuLink({ route: '#debug', text: 'Debug', marks: link })}
  <li class="list__row list__detail">DO Zovevor ${appVersion()}</li>`;
