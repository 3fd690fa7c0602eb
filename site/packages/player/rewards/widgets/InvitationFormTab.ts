/*
 * Shows a form in which a player picks a campaign and names friends, then sends them all in one
 * request. The campaigns are loaded first, and only then is a form drawn, with one friend in it.
 * What was typed is kept nowhere but in the inputs, which are read anew for the limit, the button
 * and the request. After a sending the form starts over with the campaigns that are already
 * loaded.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { InvitationCampaign } from 'site/externalServices/qb/js/models/InvitationsCollection';
import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import { ContactPickerPlugin } from 'site/js/utils/plugins/ContactPickerPlugin';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { CampaignTmpl, FriendTmpl, InvitationFormTmpl, InvitationsWaitingTmpl } from '../templates/InviteFriendTmpl';

const nameRules = {
  required: true,
  trimSpaces: true,
  maxlength: 40,
  messages: { required: common.registrationUserReq, maxlength: common.registrationUserLength },
};
const emailRules = {
  required: true,
  trimSpaces: true,
  email: true,
  rangelength: [3, 200],
  messages: {
    required: common.registrationEmailReq,
    email: common.registrationEmailValid,
    rangelength: common.registrationEmailLength,
  },
};

/** Names the friends who are invited together, under one campaign. */
export class InvitationFormTab extends BaseSubView {
  readonly #page: BaseView;
  #campaigns: readonly InvitationCampaign[] = [];
  /** Fields of one that was taken away do not lend their names to another. */
  #index = 0;

  constructor(page: BaseView) {
    super();
    this.#page = page;
  }

  override events() {
    return {
      'click [data-qb-selector="tryAgain"]': this.show,
      'click [data-qb-selector="selectCampaign"]': this.chooseCampaign,
      'click [data-qb-selector="addMoreFriends"]': this.addFriend,
      'click [data-qb-selector="removeFriend"]': this.removeFriend,
      'click [data-qb-selector="openContacts"]': this.pickContact,
      'input [data-friend="1"] input': this.armSubmit,
    };
  }

  async show() {
    this.renderTemplate(InvitationsWaitingTmpl());
    try {
      this.#campaigns = (await quietly(() => InvitationServiceManager.getActiveInvitation())).response;
    } catch (error) {
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
      // Without campaigns there is nothing to choose from, so no form is drawn; tryAgain runs the
      // whole of show once more.
      return;
    }
    this.#start();
  }

  async chooseCampaign() {
    const choices = this.#campaigns.map(({ type, name }) => ({ value: type, label: name }));
    const field = this.$('[name="campaign"]');
    const chosen = await ask('choice', { title: 'Campaign', choices, value: String(field.val()) });
    // Without a choice the field and its button keep what they show.
    if (chosen === undefined) return;
    // A value set from code fires no event, so input is triggered by hand for whatever listens on
    // the form.
    field.val(chosen).trigger('input');
    const { name } = this.#campaigns.find(({ type }) => type === chosen) ?? {};
    setHtml(this.$('[data-qb-selector="selectCampaign"]'), CampaignTmpl(name));
  }

  addFriend() {
    // Counts the rows that are there, not #index: with a limit of 5, a player who added five and
    // removed two may add two more, and the last is then number 7.
    if (this.#friends.length >= mobileconfig.invitationMaxLimit) {
      this.showAlert(common.maximumNumberOfInvitationsAlert);
      return;
    }
    this.#index += 1;
    appendHtml(this.$('[data-qb="friends"]'), FriendTmpl(this.#index, ContactPickerPlugin.isAvailable()));
    // Rules are added to a field through the validator of its form, so the row must be in the page
    // and the form must have its FormWidget by now.
    this.$(`[name="inviteName-${this.#index}"]`).rules('add', nameRules);
    this.$(`[name="inviteEmail-${this.#index}"]`).rules('add', emailRules);
  }

  removeFriend({ currentTarget }: ViewEvent) {
    currentTarget.closest('[data-friend]')?.remove();
    // The pressed button goes with its row, so the focus moves to one that stays.
    this.$('[data-qb-selector="addMoreFriends"]').trigger('focus');
  }

  /** Who picks nobody has an empty friend. */
  async pickContact({ currentTarget }: ViewEvent) {
    // The inputs are taken by position, name first and address second, as in #friends; a template
    // that swaps them would break both.
    const [name, email] = currentTarget.closest('[data-friend]')?.querySelectorAll('input') ?? [];
    if (!name || !email) return;
    name.value = '';
    email.value = '';
    const contact = await ContactPickerPlugin.pick();
    // An empty displayName gives way to the formatted name too, which ?? would not do.
    name.value = contact?.displayName || contact?.name?.formatted || '';
    email.value = contact?.emails?.[0]?.value ?? '';
    // Values set from code fire no input event, so the button is brought up to date here.
    this.armSubmit();
  }

  /** The button looks on as soon as the first friend has a name and an address. */
  armSubmit() {
    const [friend] = this.#friends;
    // Only a class changes, so the button can still be pressed; further friends are left to the
    // rules on their fields.
    this.$('[type="submit"]').toggleClass('btn--disabled', !friend?.name || !friend.email);
  }

  get #friends() {
    return this.$('[data-friend]')
      .toArray()
      .map((friend) => {
        // Trimmed, so a name of nothing but blanks counts as empty.
        const [name = '', email = ''] = Array.from(friend.querySelectorAll('input'), ({ value }) => value.trim());
        return { name, email };
      });
  }

  #start() {
    this.renderTemplate(InvitationFormTmpl());
    new FormWidget(this.$('form'), {
      rules: { campaign: { required: true } },
      messages: { campaign: { required: common.selectCampaignReq } },
      send: () => this.#page.during(this.#send()),
      onFailure: (error) => this.showError(error),
    });
    // The old rows went with the old form, so the numbers can begin at 1 again without two fields
    // sharing a name.
    this.#index = 0;
    this.addFriend();
  }

  async #send() {
    const type = String(this.$('[name="campaign"]').val());
    // Each friend becomes an entry with the same campaign type. When the request fails, neither
    // the alert nor #start is reached, and what was typed stays.
    await InvitationServiceManager.sendInvitation(this.#friends.map((friend) => ({ type, ...friend })));
    this.showAlert('Invitation sent successfully');
    this.#start();
  }
}
