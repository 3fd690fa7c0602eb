/*
 * Reads a group by its id, shows it in a form and saves only the fields that were altered. Until
 * the group is there a skeleton is shown, and after a failed read an error that can be answered
 * with another try. `#group` is what the form was filled from; `send` compares the entries with it
 * and passes the differences to `changeRecord`, which works on the record through `#source`.
 */
import type { GroupAttributes, GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';
import { GroupEditValidator } from '../js/GroupPlayValidator';
import { EditGroupTmpl } from '../templates/EditGroupTmpl';
import { GroupPageSkeletonTmpl } from '../templates/GroupHeadTmpl';
import { readGroup } from '../utils/groupDetails';
import { GroupFormView } from './GroupFormView';

/** A captain changes the group's name, its size and its picture. */
export class EditGroupView extends GroupFormView {
  #id = '';
  /** As the form shows it. */
  #group?: GroupModel;
  /** It is written with all its members: others may have joined since the page was opened. */
  readonly #source: RecordSource<GroupModel> = {
    // Looks up `#id` when called, so the one source serves whichever group the page was last
    // opened for.
    read: () => readGroup(this.#id),
    write: async (group) => (await externalservicemanager.saveGroupChanges(group)).model,
  };

  override events() {
    return { ...super.events(), 'click [data-qb-selector="tryAgain"]': this.readAgain };
  }

  async handlePageChange(id: string) {
    this.#id = id;
    // The former group is dropped before the page changes, so that its form does not appear under
    // the new id.
    this.#group = undefined;
    void this.changePage();
    await this.#read();
  }

  async readAgain() {
    // After a failed read `#group` is still unset, so this brings back the skeleton.
    this.render();
    await this.#read();
  }

  override render() {
    const details = this.#details;
    navmanager.backButtonUrl = details;
    this.renderPanels({
      title: common.groupPlay.editGroup,
      backUrl: details,
      headerFlowCancel: () => this.redirect(details),
      hidePlayerInfo: true,
      hideHeaderBalanceSection: true,
      hideShoppingCartButton: true,
      hideUserbar: true,
    });
    return this.#group ? super.render() : this.renderTemplate(GroupPageSkeletonTmpl());
  }

  override getTemplate() {
    // `render` turns to the form only when the group is there, and the cast relies on that.
    return EditGroupTmpl(this.#group as GroupModel);
  }

  override formOptions() {
    return { ...GroupEditValidator(), armedBy: 'input' };
  }

  override async send() {
    const shown = this.#group?.attributes;
    const entered: Partial<GroupAttributes> = {
      name: this.entry('groupName'),
      maxMembers: Number(this.entry('maxMembers')),
      avatarId: this.entry('avatarId'),
    };
    // A field that the group lacks compares as empty, so a picture never chosen is no change. With
    // "Lucky Seven", 5 and no picture shown, entering "Lucky Eight" and 5 leaves just the name.
    // The size is made a number above, as "5" would differ from 5.
    const isChanged = ([field, value]: [string, unknown]) => value !== (shown?.[field as keyof GroupAttributes] ?? '');
    const changes = Object.fromEntries(Object.entries(entered).filter(isChanged));
    // The changes are laid over the group as it is at saving. If its size has become 10 meanwhile
    // and the captain left that field alone, 10 stays.
    await this.during(changeRecord(this.#source, (present) => present.set(changes)));
    // Reached only when saving has succeeded; an error leaves the player on the form.
    this.redirect(this.#details);
  }

  async #read() {
    try {
      this.#group = await this.during(readGroup(this.#id));
      this.render();
    } catch (error) {
      // Replaces the skeleton with the reason. A tap on `tryAgain` then leads to `readAgain`.
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
    }
  }

  get #details() {
    return `#player/groupPlay/${this.#id}/true`;
  }
}
