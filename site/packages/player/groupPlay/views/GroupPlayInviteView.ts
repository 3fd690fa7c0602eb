/*
 * Lets a player enter friends' e-mail addresses and a message, and hands both to the send callback
 * given in the options. The input fields themselves hold the addresses: adding or removing a
 * friend reads them all, changes the list and draws the rows anew through #showAddresses. That
 * method also makes a new FormWidget, since the rules depend on the number of rows. The page
 * around the view can submit it through sendInviteMembers.
 */
import { setHtml } from 'site/js/utils/common/dom';
import { ContactPickerPlugin } from 'site/js/utils/plugins/ContactPickerPlugin';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { showTerms } from 'site/packages/player/register/js/showTerms';
import { InviteFriendsValidator } from '../js/InviteFriendsValidator';
import { InviteAddressesTmpl, InviteMembersTmpl } from '../templates/InviteMembersTmpl';

interface InviteOptions {
  el: HTMLElement;
  addresses?: readonly string[];
  message?: string;
  /** Sends or keeps the invitation. */
  send(addresses: string[], message: string): Promise<unknown>;
}

/** Names friends who are to be asked into a group. */
export class GroupPlayInviteView extends BaseSubView {
  readonly #options: InviteOptions;
  #form!: FormWidget;

  constructor(options: InviteOptions) {
    super({ el: options.el });
    this.#options = options;
  }

  override events() {
    return {
      'click [data-qb-selector="addFriend"]': this.addFriend,
      'click [data-qb-selector="removeInvite"]': this.removeInvite,
      'click [data-qb-selector="openContacts"]': this.openContacts,
      'click [data-qb-selector="termsandconditions"]': showTerms,
    };
  }

  override render(): this {
    const { addresses = [], message = '' } = this.#options;
    this.renderTemplate(InviteMembersTmpl(message));
    // With no addresses given there is still one blank row to type in.
    this.#showAddresses(addresses.length ? addresses : ['']);
    return this;
  }

  addFriend() {
    // The new row's index is the old length: with two rows the list grows to three and the focus
    // goes to #inviteEmail-2.
    const addresses = [...this.#addresses, ''];
    this.#showAddresses(addresses);
    this.$(`#inviteEmail-${addresses.length - 1}`).trigger('focus');
  }

  removeInvite({ currentTarget }: ViewEvent) {
    // Rows are told apart by place, not by text, so one of two equal addresses can go. Removing
    // index 1 of three keeps 0 and 2, and the redraw numbers the last one 1.
    this.#showAddresses(this.#addresses.filter((_, index) => index !== Number(currentTarget.dataset.index)));
    this.$('[data-qb-selector="addFriend"]').trigger('focus');
  }

  async openContacts({ currentTarget }: ViewEvent) {
    const address = await ContactPickerPlugin.pickEmail();
    // A pick that gives no address leaves the field as it was. Setting a value by code fires no
    // event, so input is triggered for whoever listens to typing.
    if (address) this.$(`#inviteEmail-${currentTarget.dataset.index}`).val(address).trigger('input');
  }

  /** As the form's own button does. False when something is missing, which the form then says. */
  sendInviteMembers() {
    // Read before the submit, so the answer is about the fields as they stood at the call.
    const { isValid } = this.#form;
    this.$('form').trigger('submit');
    return isValid;
  }

  get #addresses() {
    // Blank fields stay in the list, so an address has the same index here as its row on the page.
    return this.$('[data-qb-selector="emailInput"]')
      .toArray()
      .map((field) => (field as HTMLInputElement).value.trim());
  }

  /** What else was entered stays. */
  #showAddresses(addresses: readonly string[]) {
    setHtml(
      this.$('[data-qb-selector="addresses"]'),
      InviteAddressesTmpl(addresses, ContactPickerPlugin.isAvailable()),
    );
    const form = this.$('form');
    // The form element outlives the redraw. Without this the former widget's submit handler would
    // stay bound beside the new one, and jQuery Validation would return the validator stored on
    // the form, with its rules for the old number of rows.
    form.off().removeData('validator');
    this.#form = new FormWidget(form, {
      ...InviteFriendsValidator(addresses.length),
      // Addresses and message are read when the form is sent, not when the widget is made, so
      // later typing counts.
      send: () => this.#options.send(this.#addresses, String(this.$('[name="invitationMessage"]').val()).trim()),
      onFailure: (error) => this.showError(error),
    });
  }
}
