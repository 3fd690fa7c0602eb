/*
 * Draws the five tiles of the quick menu; only the second depends on the sign-in. All of them
 * carry the mark that brings a tap to menuClick of MenuView. The action tiles add a selector of
 * their own, by which a second handler does the real work.
 */
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { MenuData } from './MenuBaseTmpl';
import 'site/skin/quick-menu.css';

const face = (sign: Markup, text: string) => html`${sign}<span class="quick-menu__label">${t(text)}</span>`;

const Link = (route: string, sign: Markup, text: string) => html`
  <li class="quick-menu__item">
    <a href="${route}" class="quick-menu__tile" data-qb="menuNavLink">${face(sign, text)}</a>
  </li>`;

/** A tile whose tap does more than open a page. */
const Action = (name: string, sign: Markup, text: string) => html`
  <li class="quick-menu__item">
    <button type="button" class="quick-menu__tile" data-qb="menuNavLink" data-qb-selector="${name}">${face(sign, text)}</button>
  </li>`;

/**
 * KenoCountdown looks the list up by its id, counts its children and may hide the last one, so the
 * tiles must stay direct children and their order decides which one gives way.
 */
export const quickMenuTmpl = ({ isAuthenticated }: Pick<MenuData, 'isAuthenticated'>) => html`
  <ul id="quick-menu" class="quick-menu">
    ${[
      Action('goToScanTicket', icon('scan-barcode'), common.menuNavQuickDidIWin),
      isAuthenticated
        ? Link('#player/myrewardsView', icon('gift'), common.menuNavPlayerMyRewards)
        : Link('#player/rewardsView', icon('gift'), common.menuNavPlayerRewards),
      Link('#playslipHolder', icon('tickets'), common.menuNavPlayslips),
      Link('#player/promotions/catalog', icon('megaphone'), common.menuNavPromotions),
      Action('goToMyAccount', icon('user'), common.menuNavMyAccount),
    ]}
  </ul>`;
