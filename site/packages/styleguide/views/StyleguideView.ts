import { BaseView } from 'site/js/views/BaseView';
import { StyleguideTmpl } from '../templates/StyleguideTmpl';

export class StyleguideView extends BaseView {
  override viewName = 'styleguide';

  override render() {
    this.renderTemplate(StyleguideTmpl());
    return this.renderPanels({ title: 'Styleguide', showNav: true });
  }
}
