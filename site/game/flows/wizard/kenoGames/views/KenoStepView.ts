import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { WizardStepView } from '../../views/WizardStepView';
import { WizardHeaderView } from './WizardHeaderView';

/** A step of keno's wizard. Its wager has one play, which may stand on the page as the control "editSelection". */
export abstract class KenoStepView extends WizardStepView {
  header?: WizardHeaderView;

  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_UPDATE_TICKET, this.updateTicket)];
  }

  /** In its titles keno's own page is the first step. */
  override renderStrip() {
    this.header = new WizardHeaderView(this.$el, this.step - 1).render();
  }

  /** On the way back the whole page moves, its top too. */
  override renderWayBack(backUrl: string, settings: PanelSettings = {}) {
    const preBackCallback = () => {
      mobileapp.offset = 0;
    };
    super.renderWayBack(backUrl, { ...settings, preBackCallback });
  }

  override onViewRemove() {
    super.onViewRemove();
    this.header?.clearTimeouts();
  }

  /** Opens the number picker: for the play, or for a first one. */
  editRow(event: ViewEvent) {
    if (this.rows.length) this.editBoard(event);
    else this.addBlankTicket();
  }

  /** Shows the play; where there is none yet, as many empty balls as it will have. */
  override updateTicket() {
    const wager = this.getWagerModel();
    const numbers = wagerutils.getPrimaryNumbers(this.rows[0]);
    wager.set('drawNumbers', numbers.map(Number));
    const primary = numbers.length ? numbers : Array.from({ length: wager.get('spot') ?? 0 }, () => '');
    setHtml(this.$('[data-qb-selector="numbers"]'), BallRowTmpl({ primary }));
    this.updateButtonStatus();
  }
}
