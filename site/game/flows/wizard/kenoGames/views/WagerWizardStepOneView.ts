/*
 * Starts the keno wizard with a fresh wager, stores the chosen number of spots in it and passes
 * the way of picking on in the route. The new wager is put in place before the page, so the
 * handlers write to that one.
 */
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { WagerWizardStepOneTmpl } from '../templates/WagerWizardStepOneTmpl';
import { beginWager } from '../utils/beginWager';
import { KenoStepView } from './KenoStepView';

/** Begins a new wager: for how many numbers, and who picks them. */
export class WagerWizardStepOneView extends KenoStepView {
  override step = 2;
  override allowShake = true;

  override events() {
    return {
      'change [name="numberOfSpots"]': this.numberSpot,
      'click [data-qb-selector="selection"]': this.pickMethodHandler,
    };
  }

  override async handlePageChange() {
    StateManager.resetAll();
    beginWager();
    await this.changePage();
  }

  override render() {
    this.renderWayBack(wizardRoute(this.gameConfig, 'home'));
    this.renderTemplate(WagerWizardStepOneTmpl());
    this.renderStrip();
    return this;
  }

  numberSpot({ currentTarget }: ViewEvent) {
    this.getWagerModel().set('spot', Number((currentTarget as HTMLInputElement).value));
    this.$('[data-qb-selector="waysToPlay"]').prop('disabled', false);
  }

  /** By the button tapped; a shake leaves the numbers to the app. */
  pickMethodHandler(event?: ViewEvent) {
    // A shake comes here without a button, so the disabled fieldset cannot hold it back; this
    // check does. Having no event, it also falls back to 'quickpick' below.
    if (!this.getWagerModel().get('spot')) return;
    this.redirect(wizardRoute(this.gameConfig, 'plays', event?.currentTarget.dataset.value ?? 'quickpick'));
  }

  override handleShake() {
    this.pickMethodHandler();
  }
}
