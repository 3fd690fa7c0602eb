/*
 * Renders the members tab of a group's details: a card that counts members against places, then
 * the list of members. What appears depends on who looks: a member of a group that isn't closed
 * can invite more, and someone outside gets a link to join instead. The buttons have no handlers
 * here; other code has to find them by data-qb-selector, and the button that deletes an invitation
 * also carries the member's id.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { GroupDetails } from '../utils/groupDetails';

const texts = common.groupPlay;

/**
 * Taken from what getMembers returns, so a change to a member's shape shows up here as a type
 * error.
 */
type Member = ReturnType<GroupDetails['group']['getMembers']>[number];

const MemberRow = ({ id, name, status }: Member) => {
  // Only ACCEPTED counts as joined. Whatever else the status is, even undefined, gives the
  // hourglass.
  const hasJoined = status === 'ACCEPTED';
  return html`
    <li>
      <div class="list__row group-member ${hasJoined && 'is-active'}">
        <span class="group-member__sign">${icon(hasJoined ? 'circle-check' : 'hourglass')}</span>
        <span class="list__main">
          ${!!name && html`<b class="list__title">${name}</b>`}
          <span class="group-member__state">${status?.toLowerCase()}</span>
        </span>
        ${
          status === 'INVITED' &&
          html`<button type="button" class="btn btn--text btn--icon" data-qb-selector="deleteInvite" data-member-id="${id}" aria-label="${texts.removeMemberInvitation}">${icon('trash-2')}</button>`
        }
      </div>
    </li>`;
};

export const GroupPlayDetailsMembersTabTmpl = ({ group, isMember, isCaptain }: GroupDetails) => {
  const members = group.getMembers();
  const places = group.get('maxMembers');
  // MemberRow doesn't ask who is looking. The filter below is what keeps the button for deleting
  // an invitation to the captain, since INVITED rows pass it only where isCaptain is set.
  return html`
    <div class="page">
      <div class="card">
        <p class="group-places">
          <span>${texts.groupMembersTab}</span>
          <b class="group-places__count"><span aria-hidden="true">${members.length}/${places}</span><span class="sr-only">${t(texts.aOutOfBJoined, members.length, places)}</span></b>
        </p>
        ${isMember && !group.isClosed() && html`<button type="button" class="btn btn--light" data-qb-selector="inviteMore" aria-expanded="false">${icon('mail')} ${texts.inviteMembersButton}</button>`}
        ${!isMember && html`<div data-qb-levels="full"><a class="btn btn--light btn--block" data-qb-selector="JoinThisGroup" href="${`#player/groupPlay/${group.id}/join`}">${texts.joinThisGroup}</a></div>`}
        <div data-qb-selector="sendInviteList" hidden></div>
      </div>
      <ul class="list" data-qb-selector="members">
        ${members.filter(({ status }) => isCaptain || status === 'ACCEPTED').map(MemberRow)}
      </ul>
    </div>`;
};
