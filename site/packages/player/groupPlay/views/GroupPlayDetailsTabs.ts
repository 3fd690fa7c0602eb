/*
 * Fills the three tabs of a group page from one #details object and carries out the actions
 * offered in them. The game and member tabs depend on who leads the group, so they go through
 * #drawAsNow, which draws what is known and asks again in the background. After an invitation is
 * sent or removed, #readMembers fetches the group and draws the member tab anew. Requests run
 * through the during method of the page that owns the tabs.
 */
import $ from 'jquery';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { checkRegistrationLevel } from 'site/js/views/accessFilters';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { GroupPlayDetailsCurrentPlaysTabTmpl } from '../templates/GroupPlayDetailsCurrentPlaysTabTmpl';
import { GroupPlayDetailsInfoTabTmpl } from '../templates/GroupPlayDetailsInfoTabTmpl';
import { GroupPlayDetailsMembersTabTmpl } from '../templates/GroupPlayDetailsMembersTabTmpl';
import { type GroupDetails, leadsGroup, readGroup } from '../utils/groupDetails';
import { GroupPlayInviteView } from './GroupPlayInviteView';

const texts = common.groupPlay;

/** What is played, by which numbers, and by whom. */
export class GroupPlayDetailsTabs extends BaseSubView {
  #details: GroupDetails;
  #tabs?: TabWidget;
  #panel?: GroupPlayInviteView;
  /** The tab on screen, drawn again by another try. */
  #show = () => {};

  constructor(
    el: HTMLElement,
    details: GroupDetails,
    readonly page: BaseView,
  ) {
    super({ el });
    this.#details = details;
  }

  override events() {
    return {
      'click [data-qb-selector="joinNow"]': this.joinNow,
      'click [data-qb-selector="editGroup"]': this.editGroup,
      'click [data-qb-selector="inviteMore"]': this.inviteMembers,
      'click [data-qb-selector="deleteInvite"]': this.deleteInvite,
      'click [data-qb-selector="tryAgain"]': () => this.#show(),
    };
  }

  override render(): this {
    // The details are fresh from the page when the game tab is first drawn, so asking for the
    // captain again would be wasted. Later visits to the tab do ask.
    let isFirst = true;
    const tabs = [
      {
        name: texts.gameDetailsTab,
        callback: () => {
          if (isFirst) this.#draw(GroupPlayDetailsInfoTabTmpl(this.#details));
          else this.renderGameDetailsTab();
          isFirst = false;
        },
      },
      { name: texts.currentPlaysTab, callback: () => this.renderCurrentPlaysTab() },
      { name: texts.groupMembersTab, callback: () => this.renderGroupMembersTab() },
    ];
    // The field is set when render has returned. A callback that runs inside render finds it still
    // undefined, which is why #draw can also look for the container itself.
    this.#tabs = new TabWidget(tabs, this.el).render();
    return this;
  }

  override remove(): this {
    this.#panel?.remove();
    this.#tabs?.remove();
    return super.remove();
  }

  renderGameDetailsTab() {
    this.#drawAsNow(GroupPlayDetailsInfoTabTmpl);
  }

  renderCurrentPlaysTab() {
    this.#draw(GroupPlayDetailsCurrentPlaysTabTmpl(this.#details.group));
  }

  /** Names of players are for players. */
  renderGroupMembersTab() {
    if (session.isAuthenticated()) return this.#drawAsNow(GroupPlayDetailsMembersTabTmpl);
    // Goes back to the first tab before the sign-in, so a visitor who declines is not left on an
    // empty member tab.
    this.#tabs?.select(0);
    redirectSignedIn(navutils.getCurrentRoute());
  }

  joinNow() {
    if (session.isAuthenticated()) this.redirect(`#player/groupPlay/${this.#details.group.id}/join`);
    else redirectSignedIn(navutils.getCurrentRoute());
  }

  editGroup() {
    this.redirect(`#player/groupPlay/${this.#details.group.id}/edit`);
  }

  /** A second tap takes the panel away again. */
  inviteMembers({ currentTarget }: ViewEvent) {
    const holder = this.$('[data-qb-selector="sendInviteList"]');
    // The hidden property is the state itself. If it is true, isOpen is false: the holder is
    // shown, aria-expanded becomes 'true' and a new panel is built.
    const isOpen = !holder.prop('hidden');
    holder.prop('hidden', isOpen);
    currentTarget.ariaExpanded = String(!isOpen);
    // The holder can be used again for the next panel. Handlers of the former one would stay on it
    // and send an invitation twice, so they are taken off while the element remains.
    this.#panel?.undelegateEvents();
    if (isOpen) return;
    this.#panel = new GroupPlayInviteView({
      el: holder[0] as HTMLElement,
      // If the invitation fails, the error goes on to the invite view and the members are not read
      // again.
      send: async (addresses, message) => {
        await this.page.during(externalservicemanager.inviteFriends(this.#details.group, message, addresses));
        await this.#readMembers();
      },
    }).render();
  }

  async deleteInvite({ currentTarget }: ViewEvent) {
    const button = $(currentTarget);
    // Disabled while the request runs, against a second tap. It is enabled again after a failure
    // alone, because success draws the whole list anew.
    this.disableButton(button);
    try {
      const { group } = this.#details;
      await this.page.during(
        externalservicemanager.removeFriendInvite(String(group.id), currentTarget.dataset.memberId ?? ''),
      );
      await this.#readMembers();
    } catch (error) {
      this.enableButton(button);
      this.showAlert(UserError.textOf(error));
    }
  }

  async #readMembers() {
    // A copy, so the object that the page passed in stays as it was. The draws and the known role
    // are carried over, and the group is replaced.
    this.#details = { ...this.#details, group: await this.page.during(readGroup(String(this.#details.group.id))) };
    this.renderGroupMembersTab();
  }

  #draw(markup: ReturnType<typeof GroupPlayDetailsInfoTabTmpl>) {
    const { container } = this.#tabs ?? { container: this.$('[data-qb-tab="container"]') };
    setHtml(container, markup);
    // Runs after setHtml because it has to find the new elements.
    checkRegistrationLevel(container);
  }

  /** Who leads the group may have changed since. What is known is there at once. */
  #drawAsNow(template: typeof GroupPlayDetailsInfoTabTmpl) {
    // A new function for each call, which serves as a mark as well. If #show holds another one
    // when the answer arrives, a later #drawAsNow has begun and the answer must not draw over it.
    const current = () => this.#drawAsNow(template);
    this.#show = current;
    this.#draw(template(this.#details));
    // The failure handler is the second argument of then, so it covers the request and not an
    // error thrown while drawing its answer.
    void this.page.during(leadsGroup(this.#details.group)).then(
      (isCaptain) => {
        // Compared before the role is stored. The new role is kept even if nothing is drawn, and
        // an unchanged one causes no second drawing, which would close an open invite panel.
        const hasChanged = isCaptain !== this.#details.isCaptain;
        this.#details = { ...this.#details, isCaptain };
        if (hasChanged && this.#show === current) this.#draw(template(this.#details));
      },
      (error) => {
        if (this.#show === current) this.#draw(FailedTmpl(UserError.textOf(error)));
      },
    );
  }
}
