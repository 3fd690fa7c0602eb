/*
 * Draws the account menu: an upgrade button, links to histories and to settings, and the points
 * that are about to expire. The configuration decides whether the rewards history is listed.
 * Blocks for certain kinds of player carry data-qb-levels; the template does not evaluate it and
 * puts them all into the markup.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { MenuLink } from 'site/packages/layout/menu/templates/MenuEntry';
import { icon } from 'site/skin/icons';
import 'site/skin/menu.css';

/**
 * Missing points and the text 'N/A' both read '0'. Anything else, a number in a string included,
 * goes through formatNumber.
 */
const pointsText = (points: number | string | null | undefined) =>
  points == null || points === 'N/A' ? '0' : commonutils.formatNumber(points);

/**
 * The points come as an argument, so the menu shows their state at the moment of drawing and needs
 * another render to show a later one.
 */
export const MyAccountTmpl = (expiringPoints: number | string | null | undefined) => html`
  <nav class="menu" aria-label="${common.menuNavMyAccount}">
    <h1 class="sr-only">${common.menuNavMyAccount}</h1>
    <a class="btn btn--primary btn--block" href="#player/newVoucherUpgrade" data-qb-levels="anonymous">${common.menuNavUpgradeInfo}</a>
    <ul class="list" data-qb-levels="light full">
      ${MenuLink({ route: '#ticketHistoryView', sign: icon('ticket'), text: common.menuNavTicketHistory })}
      ${mobileconfig.allowRewards && MenuLink({ route: '#player/rewardsHistoryView', sign: icon('gift'), text: common.menuNavPlayerRewardsHistory })}
      ${MenuLink({ route: '#promotionsHistoryView', sign: icon('megaphone'), text: common.menuNavPlayerPromotionsHistory })}
      ${MenuLink({ route: '#player/orderHistoryView', sign: icon('receipt'), text: common.orderHistory })}
      ${MenuLink({ route: '#player/couponsPrizesView', sign: icon('trophy'), text: common.menuNavCouponsPrizes })}
    </ul>
    <ul class="list" data-qb-levels="light full">
      ${MenuLink({ route: '#myAccount/myInfo', sign: icon('user'), text: common.myInfo })}
      ${MenuLink({ route: '#player/managepersonalinfo/mobilePreferencesOptin', sign: icon('smartphone'), text: common.optin.title })}
    </ul>
    <p class="card">${common.prizePointsExpiring}<b>${pointsText(expiringPoints)}</b></p>
  </nav>`;
