import type { DrawOption } from 'site/game/common/utils/drawOptions';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { type DrawChoices, DrawsPickerPopupTmpl } from '../templates/DrawsPickerPopupTmpl';

export interface DrawsPickerOptions extends PopupOptions<DrawChoices> {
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
    return DrawsPickerPopupTmpl(this.#choices);
  }

  drawCountSelected({ currentTarget }: JQuery.TriggeredEvent) {
    const { extendedPlaySelections, subscriptionsSelections = [] } = this.#choices;
    const place = this.$('[data-qb-selector="duration"]').index(currentTarget);
    const option = [...extendedPlaySelections, ...subscriptionsSelections][place];
    if (!option) return;
    const wager = wagermanager.getWagerModel();
    const gameName = wager.get('gameName') ?? undefined;
    wager.set('duration', option.duration);
    wagermanager.putWagerModel(gameName, wager);
    SiteAnalyticsManager.execute('ecommerce_select-draws-betslip', { gameName, numberOfDraws: option.value });
    this.close(false);
    this.options.closeCallback(option);
  }

  get #choices(): DrawChoices {
    return this.options.createElTemplateParams ?? { extendedPlaySelections: [] };
  }
}
