/*
 * Shows a page that is drawn from a template without data, with the way back leading to
 * '#secondChance'.
 */
import { BaseView } from 'site/js/views/BaseView';
import { SecondChanceHowItWorksTmpl } from '../templates/SecondChanceHowItWorksTmpl';

export class SecondChanceHowItWorksView extends BaseView {
  handlePageChange() {
    return this.changePage();
  }

  override render(): this {
    this.renderPanels({ backUrl: '#secondChance' });
    return this.renderTemplate(SecondChanceHowItWorksTmpl());
  }
}
