import { isPlayableRow } from 'site/game/common/utils/isPlayable';
import { WagerWizardStepTwoView as AddPlaysView } from '../../drawBasedGames/views/WagerWizardStepTwoView';

/** Adds the plays of a pick game: as many digits as its play type asks for. */
export class WagerWizardStepThreeView extends AddPlaysView {
  override step = 3;

  /** Plays that another play type has made impossible are gone; a wager without any starts with a new one. */
  override handlePageChange(pickMethod?: string | null, editMode?: string | null) {
    const wager = this.getWagerModel();
    const rows = this.rows.filter((row) => isPlayableRow(this.gameConfig, wager, row));
    wager.set('rows', rows);
    return super.handlePageChange(pickMethod, rows.length ? editMode : 'create');
  }

  /** The number picker was closed without a play. The play type holds, so the wizard goes on. */
  override abortWizard() {
    this.updateButtonStatus();
  }
}
