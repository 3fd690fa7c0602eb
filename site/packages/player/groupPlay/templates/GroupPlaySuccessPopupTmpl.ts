/*
 * Holds the two popups that follow a successful purchase: one for a group just created, one for a
 * group just joined. Both take the same data and share the picture at the top and the OK button,
 * which other code has to wire up through popupClose.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';

const texts = common.groupPlay;

export interface GroupSuccess {
  groupName: string;
  /** Its picture's address, empty where it has none. */
  groupAvatar: string;
  /** The player has joined the group, and not made it. */
  joinGroup?: boolean;
  /**
   * Read only by the popup for a created group, which then adds a line about the invitations. Left
   * out, it counts as false.
   */
  invitationSent?: boolean;
}

/**
 * The check mark appears only where GroupAvatarTmpl gives null or undefined. If it gave empty
 * markup instead, ?? would keep that and the popup would have no sign at all.
 */
const Sign = ({ groupName, groupAvatar }: GroupSuccess) =>
  GroupAvatarTmpl({ url: groupAvatar, name: groupName, isLarge: true }) ??
  html`<span class="popup__icon">${icon('circle-check')}</span>`;

const Ok = () => html`
  <div class="popup__actions">
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="popupClose">${texts.ok}</button>
  </div>`;

export const GroupPlaySuccessPopupTmpl = (success: GroupSuccess) => html`
  <div class="popup__dialog" id="groupPlaySuccessPopup">
    ${Sign(success)}
    <h3 class="popup__title">${texts.successMessageTop}</h3>
    <p>${texts.thankYouForYourPurchase}</p>
    ${success.invitationSent && html`<p class="popup__text">${texts.invititationSentMessage}</p>`}
    <p><b>${texts.goodluck.toUpperCase()}</b></p>
    ${Ok()}
  </div>`;

export const joinGroupSuccessPopupTmpl = (success: GroupSuccess) => html`
  <div class="popup__dialog" id="joinGroupWelcomePopupTmpl">
    ${Sign(success)}
    <h3 class="popup__title">${texts.joinGroupSuccessMsgHeroTitle}</h3>
    <p class="popup-notification popup-info">${texts.ticketPurchaseSuccess}</p>
    <p>${texts.youAreNowPartOfThe} <b>${success.groupName}</b> ${texts.group}</p>
    ${Ok()}
  </div>`;
