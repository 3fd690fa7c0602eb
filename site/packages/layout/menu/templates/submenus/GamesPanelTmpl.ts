/*
 * Draws the grid of draw games for both the sub-menu page and the popup, after leaving out those
 * not meant to be shown.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/menu.css';

/**
 * Both flags must be set; with convenience on, einstants drops out even then.
 */
const isShown = ({ classname, showInCarouselWidget, showInLandingPage }: GameConfig) =>
  showInCarouselWidget && showInLandingPage && !(mobileconfig.convenience && classname === 'einstants');

/** One tile for each draw game. */
export const GamesPanelTmpl = ({ games }: { games: readonly GameConfig[] }) => html`
  <nav class="menu" aria-label="${common.menuNavDrawGames}">
    ${GameGridTmpl(games.filter(isShown))}
  </nav>`;
