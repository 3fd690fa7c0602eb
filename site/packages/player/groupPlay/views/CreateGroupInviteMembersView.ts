/*
 * Gathers invitations in a panel that can be opened and closed, shows the review, and buys when
 * the answer is "buy". Group, wager and invitations live in shared models, so `render` can rebuild
 * the page from them whenever `#invite` has changed something. The view itself holds only
 * `#panel`, which is set while the form is open. `handlePageChange` is the way in, as it checks
 * that there is something to buy.
 */
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { GroupPlayInviteManager } from '../js/GroupPlayInviteManager';
import { CreateGroupInviteMembersTmpl } from '../templates/CreateGroupInviteMembersTmpl';
import { createGroup } from '../utils/createGroup';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { CreateGroupHeaderView } from './CreateGroupHeaderView';
import { GroupPlayInviteView } from './GroupPlayInviteView';

/** The last step to a new group: who is asked to join, and the purchase. */
export class CreateGroupInviteMembersView extends BaseView {
  #panel?: GroupPlayInviteView;

  override events() {
    return {
      'click [data-qb-selector="inviteMore"]': this.inviteMembers,
      'click [data-qb-selector="removeInvited"]': this.removeFriend,
      'click [data-qb-selector="GroupPlayReview"]': this.groupPlayReview,
    };
  }

  /** After a reload there is nothing to buy: the player starts where something is missing. */
  async handlePageChange() {
    // The name is checked first, because the second redirect needs the activity that was stored
    // along with it.
    const { name, activity } = GroupPlayUtils.getGroupPlayModel().attributes;
    if (!name) return navutils.redirect('#player/group/create', { replace: true });
    if (!wagermanager.getWagerModel().get('rows')?.length) {
      return navutils.redirect(`#player/group/create/${activity}/0`, { replace: true });
    }
    await this.changePage();
  }

  override render() {
    const group = GroupPlayUtils.getGroupPlayModel();
    const backUrl = `#player/group/create/${group.get('activity')}/1`;
    // The fresh page starts with the form closed. A panel still remembered here would make the
    // next tap close it instead of opening it.
    this.#closePanel();
    navmanager.backButtonUrl = backUrl;
    this.renderPanels({
      title: html`${group.get('name')}`,
      backUrl,
      headerFlowCancel: GroupPlayUtils.cancelWizardFlow,
      hidePlayerInfo: true,
      hideHeaderBalanceSection: true,
      hideShoppingCartButton: true,
    });
    this.renderTemplate(
      CreateGroupInviteMembersTmpl({ addresses: this.#invited, maxMembers: group.get('maxMembers') }),
    );
    new CreateGroupHeaderView(this.$('[data-qb-selector="fixed-transition-part"]'), 3).render();
    return this;
  }

  /** A second tap takes the panel away again. */
  inviteMembers({ currentTarget }: ViewEvent) {
    const holder = this.$('[data-qb-selector="invitationsForm"]');
    // Read before anything changes: the holder is hidden exactly when the panel was open.
    const isOpen = this.#panel !== undefined;
    holder.prop('hidden', isOpen);
    currentTarget.ariaExpanded = String(!isOpen);
    if (isOpen) return this.#closePanel();
    this.#panel = new GroupPlayInviteView({
      el: holder[0] as HTMLElement,
      addresses: this.#invited,
      message: this.#message,
      // Storing renders the page anew, which also closes the panel that sent the addresses.
      send: async (addresses, message) => this.#invite(addresses, message),
    }).render();
  }

  removeFriend({ currentTarget }: ViewEvent) {
    // Removes by position, not by address, so that of two equal entries just one goes.
    this.#invite(
      this.#invited.filter((_, index) => index !== Number(currentTarget.dataset.index)),
      this.#message,
    );
  }

  async groupPlayReview() {
    // An open panel is sent first, so that the review includes what was typed. If its entries are
    // refused, the review does not open.
    if (this.#panel && !this.#panel.sendInviteMembers()) return;
    const wager = wagermanager.getWagerModel();
    // The price is worked out just before the review, from the wager as it now stands.
    wager.set('price', wagerutils.calculateWagerPrice(wager));
    // Any answer other than these two, such as closing the popup, leaves the plan as it is.
    const answer = await this.during(ask('groupReview', { group: GroupPlayUtils.getGroupPlayModel(), wager }));
    if (answer === 'buy') await createGroup();
    else if (answer === 'cancel') await GroupPlayUtils.cancelWizardFlow();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#closePanel();
  }

  get #invited() {
    // There may be no invitation model yet, which counts as nobody invited.
    return mobileapp.invitationModel?.get('emailAddresses') ?? [];
  }

  get #message() {
    const message = mobileapp.invitationModel?.get('invitationMessage');
    return message ? message.messageText : '';
  }

  /** Kept until the group exists. */
  #invite(addresses: string[], message: string) {
    // Message and addresses are stored together, so a caller that changes one has to pass the
    // other along.
    GroupPlayInviteManager.storeInvitedFriends(GroupPlayUtils.getGroupPlayModel(), message, addresses);
    this.render();
  }

  #closePanel() {
    // Takes off the handlers but leaves the element, which belongs to the page and holds the next
    // panel.
    this.#panel?.undelegateEvents();
    this.#panel = undefined;
  }
}
