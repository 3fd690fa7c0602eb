import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { html } from 'site/js/utils/common/html';

export class WagerWizardStepZeroView extends DrawGameSummaryView {
  override step = 0;

  override handlePageChange() {
    return this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(html`<div class="page"><h1>Keno play</h1></div>`);
  }
}
