import { html } from 'site/js/utils/common/html';
import { KenoLinkSectionTmpl } from './KenoLinkSectionTmpl';
import { KenoNextDrawWidgetTmpl } from './KenoNextDrawWidgetTmpl';
import 'site/skin/live-draw.css';

/** The live draw. Its stage is a picture until the page that plays the draws has taken its place. */
export const KenoHomeTmpl = (options: { canWinAgain: boolean }) => html`
  <div class="page game--keno">
    <h1 class="sr-only">Keno</h1>
    <div class="live-draw">
      <div id="kenoAnimation" class="live-draw__stage" data-qb-selector="kenoAnimation">
        <span role="img" aria-label="Keno Stage Temporary Screen"></span>
      </div>
      <div class="live-draw__next" data-qb-selector="nextDrawWidget" aria-busy="true">${KenoNextDrawWidgetTmpl()}</div>
    </div>
    <div data-qb-selector="actionWidgetContainer">
      <section id="KenoTicketsSectionTogglable" hidden></section>
      ${KenoLinkSectionTmpl(options)}
    </div>
  </div>`;
