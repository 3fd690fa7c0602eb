/*
 * Gives the steps of sending a gift the same header, way back and tips. A step supplies `backUrl`,
 * which `render` uses for both the navigation manager and the panels.
 */
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';

/** A step on the way to a gift that is sent. */
export abstract class SendGiftStepView extends FormPageView {
  /**
   * Steps set this as a field, so it is still undefined while the base constructors run and must
   * not be read there.
   */
  protected abstract readonly backUrl: string;

  override events(): Record<string, (event: ViewEvent) => void> {
    return { 'click [data-qb-selector="tip"]': this.showTip };
  }

  override render() {
    navmanager.backButtonUrl = this.backUrl;
    this.renderPanels({
      title: common.sendGavrel,
      backUrl: this.backUrl,
      headerFlowCancel: true,
      hideUserbar: true,
      hideShoppingCartButton: true,
      hideHeaderPlayslipHolderButton: true,
    });
    return super.render();
  }

  showTip({ currentTarget: { dataset } }: ViewEvent) {
    this.showInfo(dataset.text ?? '', dataset.title);
  }
}
