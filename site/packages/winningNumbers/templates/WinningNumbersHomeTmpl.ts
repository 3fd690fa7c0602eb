/*
 * Lays out the page of all games: a header with the scan button, a placeholder row for each game,
 * and an empty place below that the view fills when loading fails.
 */
import { WinningNumbersHeaderTmpl } from 'site/game/common/templates/WinningNumbersHeaderTmpl';
import { html } from 'site/js/utils/common/html';
import 'site/skin/past-draw.css';

export const WinningNumbersHomeTmpl = ({ games }: { games: number }) => html`
  <div class="page">
    ${WinningNumbersHeaderTmpl({ scanButton: 'scanTicket' })}
    <ul class="list" data-qb-selector="games">
      ${Array.from({ length: games }, () => html`<li><div class="list__row"><span class="skeleton skeleton--picture"></span><span class="skeleton past-draw past-draw--loading"></span></div></li>`)}
    </ul>
    <div data-qb-selector="failure"></div>
  </div>`;
