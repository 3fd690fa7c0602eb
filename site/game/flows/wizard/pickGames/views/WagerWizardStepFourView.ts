/*
 * Extends the draw options of the draw-based wizard with inputs for the stake and the multiplier,
 * whose handlers join the inherited events.
 */
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { WagerWizardStepThreeView as DrawOptionsView } from '../../drawBasedGames/views/WagerWizardStepThreeView';

/** Settles also what each play of a pick game is played for. */
export class WagerWizardStepFourView extends DrawOptionsView {
  /**
   * The place in the dispatcher's list of pick steps, where the plays already take step 3.
   */
  override step = 4;

  override events() {
    return {
      ...super.events(),
      'change [data-qb-selector="stake"]': this.stakeSelected,
      'change [data-qb-selector="multiplier"]': this.reveRadazChange,
    };
  }

  override get endsWithSave() {
    return this.isEdited;
  }

  stakeSelected({ currentTarget }: ViewEvent) {
    this.selectStake(Number((currentTarget as HTMLInputElement).value));
    this.updateAmount();
  }
}
