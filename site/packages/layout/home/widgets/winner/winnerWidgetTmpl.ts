/*
 * Draws a strip of recent winners, one picture for each in the order given, with the name as
 * alternative text. An empty list leaves a labelled strip without pictures.
 */
import type { RecentWinner } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { winnerPicture } from 'site/game/flows/common/utils/winnerPicture';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/winner-banner.css';

export const winnerWidgetTmpl = ({ winners }: { winners: readonly RecentWinner[] }) => html`
  <ul class="strip winner-banners" aria-label="${common.recentWinners}" tabindex="0">
    ${winners.map(
      (winner) =>
        html`<li><img class="winner-banner" src="${winnerPicture(winner)}" alt="${winner.recentWinnerName}"></li>`,
    )}
  </ul>`;
