/*
 * Renders the form for inviting friends to a group, in two parts. InviteMembersTmpl gives the form
 * with the message and the confirmation, but leaves its addresses container empty;
 * InviteAddressesTmpl gives the rows that belong in there. Kept apart, the rows can be drawn again
 * when one is added or removed, without losing the message or the ticked box.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/group.css';

const texts = common.groupPlay;

/**
 * The index counts from 0 and the label from 1, so the row with index 0 is labelled 1. That first
 * row has no remove button, which leaves at least one address field in the form.
 */
const Address = (address: string, index: number, hasContacts: boolean) => {
  // Serves as the field's id and name and as the label's target, as in inviteEmail-2, so it must
  // differ from row to row or a label would point to the wrong field.
  const name = `inviteEmail-${index}`;
  return html`
    <div>
      <div class="group-invitee">
        <div class="input-group">
          <label class="input-group__label" for="${name}">${`${common.emailAddress} ${index + 1}`}</label>
          <input class="input-group__field" type="email" inputmode="email" id="${name}" name="${name}" value="${address}" data-qb-selector="emailInput" data-index="${index}"
            autocomplete="off" autocorrect="off" autocapitalize="off" spellcheck="false" enterkeyhint="next">
        </div>
        ${hasContacts && html`<button type="button" class="btn btn--light btn--icon" data-qb-selector="openContacts" data-index="${index}" aria-label="${common.openContacts}">${icon('user')}</button>`}
      </div>
      ${index > 0 && html`<button type="button" class="btn btn--text btn--small" data-qb-selector="removeInvite" data-index="${index}">${texts.removeInvite}</button>`}
    </div>`;
};

/**
 * Each row's data-index is its place in this array. After a removal all rows have to be rendered
 * again: when index 1 of three goes, the former 2 becomes 1, and a row left standing would still
 * act on 2.
 */
export const InviteAddressesTmpl = (addresses: readonly string[], hasContacts: boolean): Markup =>
  html`${addresses.map((address, index) => Address(address, index, hasContacts))}`;

/** Asks friends to come along. */
export const InviteMembersTmpl = (message: string) => html`
  <form class="form" novalidate>
    <div class="form" data-qb-selector="addresses"></div>
    <button type="button" class="btn btn--light btn--small" data-qb-selector="addFriend">${icon('plus')} ${texts.addMoreMembers}</button>
    <div class="input-group">
      <label class="input-group__label" for="invitationMessage">${texts.personaliseYourInvitationMessage}:</label>
      <textarea class="input-group__field" id="invitationMessage" name="invitationMessage" rows="3" placeholder="${texts.writeYourInvitationMessage}">${message}</textarea>
    </div>
    <div>
      <label class="checkbox">
        <input type="checkbox" name="confirmGroupTC">
        <span class="checkbox__text">I confirm that all friends I invite are 18+. These Terms and Conditions must be met in order for a player to wager or join a group</span>
      </label>
    </div>
    <button type="button" class="btn btn--text btn--small" data-qb-selector="termsandconditions">Terms and Conditions</button>
    <button type="submit" class="btn btn--primary btn--block" data-qb-selector="sendInviteMembers">Send invitation</button>
  </form>`;
