/*
 * Draws the page for inviting members: how many addresses there are, the place for the form, the
 * list and the button that leads on. The form's place starts empty and hidden, to be filled by a
 * script. Nothing is kept here, so a changed list shows only after drawing again.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/group.css';

const texts = common.groupPlay;

interface InviteMembers {
  addresses: readonly string[];
  maxMembers: number;
}

/**
 * With 3 addresses and 10 places the eye gets 3/10, a screen reader a sentence. Without addresses
 * a hint replaces the list and the main button gets the purchase text, under the same selector.
 * data-index is the place at the time of drawing: once the first of three is taken out of the
 * array, an old index 2 points past its end.
 */
export const CreateGroupInviteMembersTmpl = ({ addresses, maxMembers }: InviteMembers) => html`
  <div data-qb-selector="fixed-transition-part"></div>
  <div class="page">
    <section class="card">
      <p class="group-places">
        <span>${texts.inviteMembersHeader}</span>
        <b class="group-places__count"><span aria-hidden="true">${addresses.length}/${maxMembers}</span><span class="sr-only">${t(texts.aOutOfBJoined, addresses.length, maxMembers)}</span></b>
      </p>
      <button type="button" class="btn btn--light" data-qb-selector="inviteMore" aria-expanded="false">${icon('mail')} ${texts.inviteMembersButton}</button>
      <div data-qb-selector="invitationsForm" hidden></div>
      ${!addresses.length && html`<p class="card__text">${texts.enterANewMemberEmailAddressToInviteThemToYourGroup}</p>`}
    </section>
    ${
      addresses.length > 0 &&
      html`
        <ul class="list" data-qb-selector="sendInviteList">
          ${addresses.map(
            (address, index) => html`
              <li>
                <div class="list__row group-member">
                  <span class="group-member__sign">${icon('mail')}</span>
                  <span class="list__main">${address}</span>
                  <button type="button" class="btn btn--text btn--icon" data-qb-selector="removeInvited" data-index="${index}" aria-label="${texts.removeMemberInvitation}">${icon('trash-2')}</button>
                </div>
              </li>`,
          )}
        </ul>`
    }
    <p class="card__text">${texts.theInvitesWillBeAutomaticallySentWhenYouPurchaseTheTicketYouCanStillComeBackLaterToYourGroup}</p>
    <div class="bottom-bar">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="GroupPlayReview">${addresses.length ? texts.reviewGroupDetails : common.purchase}</button>
    </div>
  </div>`;
