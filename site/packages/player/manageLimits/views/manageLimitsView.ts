import { html } from 'site/js/utils/common/html';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { ManageSessionLimitsTab } from '../widgets/ManageSessionLimitsTab';
import { WagerLimitsTab } from '../widgets/WagerLimitsTab';

const tabs = [
  { name: common.depositLimitTitle, create: () => new WagerLimitsTab('deposit') },
  { name: common.gameLimitTitle, create: () => new WagerLimitsTab('purchase') },
  { name: common.sessionLimitsTitle, create: () => new ManageSessionLimitsTab() },
];

/** What the player may pay in, spend and play in a day, a week and a month. */
export class ManageLimitsView extends BaseView {
  #defaultTab = 0;
  #tabs?: TabWidget;

  /** Opens at the tab with this number, else at the first. */
  handlePageChange(tabIndex?: string) {
    this.#defaultTab = tabIndex === '1' || tabIndex === '2' ? Number(tabIndex) : 0;
    return this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true, backUrl: '#myAccount' });
    this.renderTemplate(html`
      <div class="page">
        <h1 class="page__title">${common.manageLimitTitle}</h1>
        <div class="page__tabs" data-qb-selector="TabWidgetContainer"></div>
      </div>`);
    this.#tabs?.remove();
    this.#tabs = new TabWidget(tabs, this.$('[data-qb-selector="TabWidgetContainer"]')[0]).render(this.#defaultTab);
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs?.remove();
  }
}
