import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/draw-controls.css';

/** Earlier draws, step by step or by number. Nothing can be tapped before the draws are there. */
export const KenoLinkSectionTmpl = ({ canWinAgain }: { canWinAgain: boolean }) => html`
  <section id="KenoLinksSectionTogglable" class="draw-controls" aria-label="${common.keno.previousDraws}">
    <button type="button" id="prevDraw" class="btn btn--light" disabled>${icon('chevron-left')}${common.keno.previous}</button>
    <button type="button" id="showResults" class="btn btn--light" aria-label="Skip to the results" disabled>${icon('skip-forward')}</button>
    <button type="button" id="nextDraw" class="btn btn--light" disabled>${common.keno.next}${icon('chevron-right')}</button>
    <form class="draw-controls__search" role="search">
      <input id="drawId" class="input-group__field" inputmode="numeric" enterkeyhint="go" aria-label="Draw number"
        placeholder="ENTER DRAW # HERE" autocomplete="off" autocorrect="off" autocapitalize="off" spellcheck="false">
      <button id="goButton" class="btn btn--primary" disabled>GO</button>
    </form>
    <button type="button" id="latestDraw" class="btn btn--light" disabled>${t(common.keno.watchinsidedraws)}</button>
    ${
      canWinAgain &&
      html`
        <div data-qb-apptype="venuo default">
          <button type="button" class="btn btn--light btn--block" data-qb-selector="winAgain">${icon('trophy')}${common.winAgain}</button>
        </div>`
    }
  </section>`;
