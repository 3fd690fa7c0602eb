/*
 * Adapts the general wizard's third step to groups: the player sets draws and multiplier for the
 * plays already picked, then goes on to invite members.
 */
import type { WagerWizardStepThreeData } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { WagerWizardStepThreeView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepThreeView';
import { GroupPlayUtils } from '../../../utils/GroupPlayUtils';
import { CreateGroupHeaderView } from '../../../views/CreateGroupHeaderView';
import { groupPanels } from '../../utils/groupPanels';
import { GroupPlayWizardStepTwoTmpl } from '../templates/GroupPlayWizardStepTwoTmpl';

/** For how many draws a new group plays, and its multiplier. */
export class GroupPlayWizardStepTwoView extends WagerWizardStepThreeView {
  override hideSubscriptions = true;

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="next"]': this.saveChanges,
    };
  }

  override handlePageChange() {
    return super.handlePageChange('handpicked', 'edit');
  }

  override renderWayBack() {
    super.renderWayBack(`#player/group/create/${this.classname}`, groupPanels());
  }

  override renderStrip() {
    // The same step, 2, as on the page with the plays: to the player both are one stage of making
    // a group.
    new CreateGroupHeaderView(this.strip, 2).render();
  }

  override getTemplate(data: WagerWizardStepThreeData) {
    return GroupPlayWizardStepTwoTmpl(data);
  }

  override cancelWizard() {
    return GroupPlayUtils.cancelWizardFlow();
  }

  saveChanges() {
    // Only moves on; nothing is written here.
    this.redirect('#player/group/inviteMembers');
  }
}
