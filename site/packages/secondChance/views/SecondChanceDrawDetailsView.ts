/*
 * Lays out one draw with its name, its prize, a list of facts and a single button. Subclasses
 * supply the button's text, the facts and what a tap does, while this class holds the draw and
 * renders the page. A list view calls open with the tapped draw, which is stored before the page
 * changes because render works from it.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { type Fact, SecondChanceDrawDetailsTmpl } from '../templates/SecondChanceDrawDetailsTmpl';
import { prizeText } from '../templates/SecondChanceDrawsTmpl';

/** One draw, in the place of the list that it was opened from. */
export abstract class SecondChanceDrawDetailsView extends BaseView {
  #draw?: SecondChanceDraw;

  abstract readonly button: string;
  abstract factsOf(draw: SecondChanceDraw): readonly Fact[];
  abstract act(draw: SecondChanceDraw): void;

  override events() {
    // Until a draw was opened there is nothing to act on, and a tap does nothing.
    return { 'click [data-qb-selector="detailsAction"]': () => this.#draw && this.act(this.#draw) };
  }

  open(draw?: SecondChanceDraw) {
    // The list passes undefined when it does not find the tapped number; the player then stays on
    // the list.
    if (!draw) return;
    this.#draw = draw;
    void this.changePage();
  }

  override render(): this {
    // The address is the list's: the way back opens it there anew.
    this.route = undefined;
    this.renderPanels({
      backUrl: navutils.getCurrentRoute(),
      hideUserbar: true,
      showShoppingCart: false,
      hideHeaderPlayslipHolderButton: true,
    });
    const draw = this.#draw;
    if (!draw) return this;
    return this.renderTemplate(
      SecondChanceDrawDetailsTmpl({
        name: draw.drawName,
        prize: [common.valueOfPrizes, prizeText(draw.totalPrizeValue)],
        facts: this.factsOf(draw),
        button: this.button,
      }),
    );
  }
}
