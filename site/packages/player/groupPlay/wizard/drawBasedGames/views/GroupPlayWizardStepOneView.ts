import { WagerWizardStepTwoView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepTwoView';
import { common } from 'site/nls/i18n';
import { GroupPlayUtils } from '../../../utils/GroupPlayUtils';
import { CreateGroupHeaderView } from '../../../views/CreateGroupHeaderView';
import { groupPanels } from '../../utils/groupPanels';
import { GroupPlayWizardStepOneTmpl } from '../templates/GroupPlayWizardStepOneTmpl';

/** The plays of a new group. */
export class GroupPlayWizardStepOneView extends WagerWizardStepTwoView {
  override allowShake = false;

  /** Without a play the first one is picked at once. */
  override async handlePageChange() {
    // The group's record has no room for Double Play: it would be paid for, and not be played. Groups pay in money.
    this.getWagerModel().set({
      gameName: this.gameConfig.apiName,
      stake: this.gameConfig.basePrice,
      doubleplay: false,
      paymentType: undefined,
    });
    await super.handlePageChange('handpicked', this.rows.length ? 'edit' : 'create');
  }

  /** Whoever goes back to the settings chooses the game anew. */
  override renderWayBack() {
    super.renderWayBack('#player/group/create', {
      ...groupPanels(),
      backConfirmMessage: this.getBackConfirmMessage(),
    });
  }

  override renderStrip() {
    new CreateGroupHeaderView(this.strip, 2).render();
  }

  override getTemplate() {
    return GroupPlayWizardStepOneTmpl();
  }

  override get nextRoute() {
    return `#player/group/create/${this.classname}/1`;
  }

  override getBackConfirmMessage() {
    return common.leaveBoardSelectionWarning;
  }

  override cancelWizard() {
    return GroupPlayUtils.cancelWizardFlow();
  }

  /** The number picker was closed before the first play was whole. */
  override abortWizard() {
    this.getWagerModel().set('rows', []);
    this.renderNumbers();
  }
}
