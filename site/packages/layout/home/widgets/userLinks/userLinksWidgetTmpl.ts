/*
 * Draws a list of tiles, links to pages of the app and a button for the ticket scanner, with a
 * disclaimer below. The rewards tile leads a signed-in player to another page than a guest.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import 'site/skin/user-links.css';

/**
 * Shared by `Link` and the scanner button, so that both have the same inside.
 */
const face = (sign: IconName, text: string) => html`
  ${icon(sign)}<span class="user-links__label">${text}</span>`;

const Link = (route: string, sign: IconName, text: string) => html`
  <li><a class="user-links__tile" href="${route}" data-qb-target="link">${face(sign, text)}</a></li>`;

/**
 * `userLinksWidget` finds the scanner button by its `data-qb-target`, so the two have to change
 * together.
 */
export const userLinksWidgetTmpl = ({ isAuthenticated }: { isAuthenticated: boolean }) => html`
  <ul class="user-links">
    ${[
      Link('#menu/submenu/PlayerClubTmpl', 'crown', common.menuNavPlayerClub),
      isAuthenticated
        ? Link('#player/myrewardsView', 'gift', common.menuNavPlayerMyRewards)
        : Link('#player/rewardsView', 'gift', common.menuNavPlayerRewards),
    ]}
    <li>
      <button type="button" class="user-links__tile" data-qb-target="scanMyTickets">${face('scan-barcode', common.menuNavDidIWin)}</button>
    </li>
    ${Link('#player/promotions/catalog', 'megaphone', common.menuNavPromotions)}
  </ul>
  <p class="user-links__disclaimer">${common.homeDisclaimer}</p>`;
