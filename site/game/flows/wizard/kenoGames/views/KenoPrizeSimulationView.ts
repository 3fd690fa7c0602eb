import { html } from 'site/js/utils/common/html';
import { BaseView } from 'site/js/views/BaseView';

export class KenoPrizeSimulationView extends BaseView {
  handlePageChange() {
    return this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(html`<div class="page"><h1>Prize Pools Table</h1></div>`);
  }
}
