import { html } from 'site/js/utils/common/html';
import { BaseView } from 'site/js/views/BaseView';

export class KenoHomeView extends BaseView {
  handlePageChange() {
    return this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(html`<div class="page"><h1>Keno</h1></div>`);
  }
}
