/*
 * Draws the fields for a group's name, size and avatar, which the forms for a new and for an
 * existing group share. The avatar's id travels in a hidden input, so a newly picked one must be
 * written there as well as shown.
 */
import { ChosenFieldTmpl, FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { avatarUrl } from '../utils/picture';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';

const texts = common.groupPlay;

export const membersText = (count: number) => (count === 1 ? '1 Member' : `${count} Members`);

interface GroupFields {
  name?: string;
  /**
   * A 0 or a missing number shows the "not available" text in place of a count.
   */
  maxMembers: number;
  avatarId?: string;
}

/** What a captain can also change later. */
export const GroupFieldsTmpl = ({ name = '', maxMembers, avatarId = '' }: GroupFields) => html`
  ${FieldTmpl({ name: 'groupName', label: texts.enterTheGroupName, value: name, maxlength: 20 })}
  ${ChosenFieldTmpl({ name: 'maxMembers', label: texts.selectNumberOfMembers, value: String(maxMembers ?? ''), text: maxMembers ? membersText(maxMembers) : common.dateNotAvailable })}
  <div class="group-places">
    <span data-qb-selector="selectedGroupAvatar">${GroupAvatarTmpl({ url: avatarUrl(avatarId), name })}</span>
    <input type="hidden" name="avatarId" value="${avatarId}">
    <button type="button" class="btn btn--light" data-qb-selector="groupAvatarPicker">${avatarId ? texts.chooseDifferentAvatar : texts.selectAvatar}</button>
  </div>`;
