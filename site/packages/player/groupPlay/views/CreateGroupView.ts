/*
 * Shows the form for a new group's settings and writes the entries to the shared group model,
 * where the later steps find them. `handleChangePage` clears leftovers, opens the page and then
 * checks that draws can be read. The methods that override `GroupFormView` supply the template,
 * the rules and what happens on sending. No group is created here: `send` fills the model and
 * moves on.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { GroupPlayInviteManager } from '../js/GroupPlayInviteManager';
import { GroupPlayValidator } from '../js/GroupPlayValidator';
import { CreateGroupTmpl } from '../templates/CreateGroupTmpl';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { CreateGroupHeaderView } from './CreateGroupHeaderView';
import { GroupFormView } from './GroupFormView';

const home = '#player/groupPlay';

/**
 * `filter` makes a new array, so sorting does not disturb the manager's own. A game without
 * `showOrder` counts as 0: orders 2, none and 1 come out as none, 1, 2.
 */
const gamesForGroups = () =>
  gameconfigmanager
    .getAllGames()
    .filter(({ showInGroupPlay }) => showInGroupPlay)
    .sort((one, other) => (one.showOrder ?? 0) - (other.showOrder ?? 0));

/** The first of three steps to a new group. */
export class CreateGroupView extends GroupFormView {
  async handleChangePage() {
    // Without a name this is a fresh start, and invitations still stored belong to an earlier
    // plan. With one, the player has come back from a later step and keeps them.
    if (!GroupPlayUtils.getGroupPlayModel().get('name')) GroupPlayInviteManager.forgetInvitedFriends();
    StateManager.resetAll();
    void this.changePage();
    try {
      // The reply is not used here; a failure is what matters, as it brings up the alert.
      await this.during(quietly(() => externalservicemanager.getDrawInfo()));
    } catch {
      this.showAlert(common.groupPlay.couldNotRetrieveDrawInformation, common.failureCallbackGenericTitle, '#');
    }
  }

  override render() {
    navmanager.backButtonUrl = home;
    this.renderPanels({
      title: 'Create Group',
      backUrl: home,
      headerFlowCancel: () => this.redirect(home),
      hidePlayerInfo: true,
      hideHeaderBalanceSection: true,
      hideShoppingCartButton: true,
    });
    super.render();
    new CreateGroupHeaderView(this.$('[data-qb-selector="fixed-transition-part"]'), 1).render();
    return this;
  }

  override getTemplate() {
    return CreateGroupTmpl({ group: GroupPlayUtils.getGroupPlayModel(), games: gamesForGroups() });
  }

  override formOptions() {
    return { ...GroupPlayValidator(), showsWhetherValid: true };
  }

  override async send() {
    const group = GroupPlayUtils.getGroupPlayModel();
    // `String` would turn a missing choice into the text "undefined", so the rule that a game is
    // required must hold before this runs.
    const activity = String(this.$('[name="activity"]:checked').val());
    group.set({
      activity,
      type: String(this.$('[name="groupStatus"]:checked').val()),
      name: this.entry('groupName'),
      startDate: this.entry('groupStartDate'),
      maxMembers: Number(this.entry('maxMembers')),
      avatarId: this.entry('avatarId'),
      leader: session.getPlayerData()?.firstName,
    });
    // Comes after the model is filled, because the later steps read the name and the activity from
    // there.
    this.redirect(`#player/group/create/${activity}/0`);
  }
}
