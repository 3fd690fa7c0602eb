/*
 * Lets the player pick a number of draws for the current wager. A click is traced back to its
 * option by the button's position, then the wager is changed, the choice is reported to analytics,
 * the popup closes and the caller is told.
 */
import type { DrawOption } from 'site/game/common/utils/drawOptions';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { type DrawChoices, DrawsPickerPopupTmpl } from '../templates/DrawsPickerPopupTmpl';

interface DrawsPickerOptions extends PopupOptionsWith<DrawChoices> {
  /** Told what was chosen, once the popup is gone; the current wager has the duration by then. */
  closeCallback: (option: DrawOption) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    drawsPicker: DrawsPickerOptions;
  }
}

export class DrawsPickerPopupView extends BasePopupView<DrawsPickerOptions> {
  override events() {
    return { 'click [data-qb-selector="duration"]': this.drawCountSelected };
  }

  override getTemplate() {
    return DrawsPickerPopupTmpl(this.options.createElTemplateParams);
  }

  drawCountSelected({ currentTarget }: ViewEvent) {
    const { extendedPlaySelections, subscriptionsSelections = [] } = this.options.createElTemplateParams;
    // The buttons must stand in the order of the joined list below, extended plays before
    // subscriptions. With three extended plays, index 3 is the first subscription; an index of -1
    // finds no option and ends the handler.
    const place = this.$('[data-qb-selector="duration"]').index(currentTarget);
    const option = [...extendedPlaySelections, ...subscriptionsSelections][place];
    if (!option) return;
    const wager = wagermanager.getWagerModel();
    wager.set('duration', option.duration);
    SiteAnalyticsManager.execute('ecommerce_select-draws-betslip', {
      gameName: wager.get('gameName'),
      numberOfDraws: option.value,
    });
    // Closing comes first, so the callback finds the popup already gone.
    this.close(false);
    this.options.closeCallback(option);
  }
}
