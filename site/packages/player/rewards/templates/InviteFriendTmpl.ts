/*
 * Holds the markup for inviting friends: the page with its tabs, the invitation form, and the list
 * of earlier invitations. The form is drawn with an empty card for the friends, whose rows come
 * from FriendTmpl. A row's index goes into its field names, such as inviteName-2 and
 * inviteEmail-2, which keeps the rows apart. The data-qb attributes mark the places that code
 * looks up to fill.
 */
import type { SentInvitation } from 'site/externalServices/qb/js/models/InvitationsCollection';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/option.css';
import 'site/skin/rewards.css';

const texts = common.rewards;

/**
 * The div for the tabs stays empty here: InviteFriendView finds it by its data-qb value and puts
 * the TabWidget there, so both must change together.
 */
export const InviteFriendTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${texts.inviteAFriend}</h1>
    <div class="page__tabs" data-qb="tabs"></div>
  </div>`;

export const InvitationsWaitingTmpl = () => html`<span class="skeleton skeleton--card" aria-busy="true"></span>`;

/**
 * The prompt appears only when no name is passed; an empty string would leave the button without
 * text.
 */
export const CampaignTmpl = (name = 'Select Campaign') => html`<span>${name}</span>${icon('chevron-down')}`;

/**
 * A button holds no choice of its own, so the hidden input carries the campaign. With novalidate
 * the browser shows no messages itself. The submit button only looks disabled through its class:
 * it can still be clicked, and a click on an incomplete form then brings up messages such as
 * "Campaign is required."
 */
export const InvitationFormTmpl = () => html`
  <form class="form" novalidate>
    <div class="card input-group">
      <span class="input-group__label" id="campaignLabel">Select Campaign</span>
      <button type="button" class="option__picker" data-qb-selector="selectCampaign" aria-haspopup="dialog" aria-describedby="campaignLabel">${CampaignTmpl()}</button>
      <input type="hidden" name="campaign">
    </div>
    <div class="card" data-qb="friends"></div>
    <button type="button" class="btn btn--light btn--block" data-qb-selector="addMoreFriends">${icon('plus')}${common.addMoreFriends}</button>
    <button type="submit" class="btn btn--primary btn--block btn--disabled">${texts.submitInvitation}</button>
  </form>`;

/** The first friend stays; the others can be taken away. */
export const FriendTmpl = (index: number, hasContacts: boolean) => html`
  <div class="rewards__friend" data-friend="${index}">
    <label class="input-group">
      <span class="input-group__label">${common.namePlaceHolder}</span>
      <input class="input-group__field" name="inviteName-${index}" aria-label="${texts.inviteAFriendNameLabel}" autocomplete="off" autocapitalize="words">
    </label>
    <label class="input-group">
      <span class="input-group__label">${common.emailAddressPlaceHolder}</span>
      <input class="input-group__field" name="inviteEmail-${index}" type="email" aria-label="${texts.inviteAFriendEmailLabel}" autocomplete="off">
    </label>
    ${hasContacts && html`<button type="button" class="btn btn--light btn--small" data-qb-selector="openContacts">${icon('users')}${common.openContacts}</button>`}
    ${index > 1 && html`<button type="button" class="btn btn--text btn--small" data-qb-selector="removeFriend">${icon('x')}Remove Friend</button>`}
  </div>`;

/**
 * Both dates of an invitation go through here, so they share one format.
 */
const dayOf = (time?: number) => commonutils.formatDate(time, 'M/D/YYYY');

export const NoInvitationsTmpl = () => html`
  <div class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('users')}</span>
    <p class="empty-state__text">${common.myTransactions.noHistoryResult}</p>
  </div>`;

/**
 * Starts without rows; the items of InvitationTmpl are li elements and need this list around them.
 */
export const InvitationHistoryTmpl = () => html`<ul class="list"></ul>`;

/**
 * Without a completion date, or with 0, the line shows the text for a friend who has not
 * registered. The label is trimmed because spaces at its end would stand before the colon.
 */
export const InvitationTmpl = ({ name, email, invitationDate, completionDate, status }: SentInvitation) => html`
  <li>
    <div class="list__row">
      <span class="list__main">
        <b class="list__title">${name}</b>
        <span class="list__detail">${texts.friendEmail}: ${email}</span>
        <span class="list__detail">${texts.inviteSent}: ${dayOf(invitationDate)}</span>
        <span class="list__detail">${texts.voucherExpiration.trim()}: ${completionDate ? dayOf(completionDate) : texts.inviteNotRegsitered}</span>
        <span class="list__detail">${texts.inviteStatus}: ${status}</span>
      </span>
    </div>
  </li>`;
