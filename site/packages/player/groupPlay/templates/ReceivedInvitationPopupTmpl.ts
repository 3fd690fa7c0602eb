/*
 * Renders the popup for a player who has been invited to a group, with the game, the next draw and
 * the cost of joining. What can be done from here depends on the reader: signed out, only the way
 * to log in or register; signed in, joining and the group's details; self-excluded, the details
 * and a notice in place of the join button.
 */
import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { avatarUrl } from '../utils/picture';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';

const texts = common.groupPlay;

export interface ReceivedInvitation {
  group: GroupModel;
  /** Nothing where they cannot be read. */
  draws?: DrawInfoCollection;
}

/**
 * Kept apart from the invitation because it describes who is looking. isSelfExcluded matters only
 * for someone signed in, as the template doesn't read it otherwise.
 */
interface Reader {
  isAuthenticated: boolean;
  isSelfExcluded: boolean;
}

const SignIn = () => html`
  <p class="popup__text">${texts.youNeedToLogin}</p>
  <div class="popup__actions">
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="loginRegister">${texts.loginRegister}</button>
  </div>`;

/**
 * Self-exclusion takes away only the join button; the details stay within reach.
 */
const Ways = (isSelfExcluded: boolean) => html`
  <div class="popup__actions">
    ${
      isSelfExcluded
        ? html`<p class="input-error" data-qb-selector="selfExcludedErrorContainer">${common.selfExcludedCondition}</p>`
        : html`<button type="button" class="btn btn--primary btn--block" data-qb-selector="joinGroup">${texts.joinGroup}</button>`
    }
    <button type="button" class="btn btn--light btn--block" data-qb-selector="viewGroupDetails">${texts.groupDetails}</button>
  </div>`;

export const ReceivedInvitationPopupTmpl = ({
  group,
  draws,
  isAuthenticated,
  isSelfExcluded,
}: ReceivedInvitation & Reader) => {
  const name = group.get('name');
  const game = gameconfigmanager.getGameConfiguration(group.getGameName());
  // Undefined where the draws couldn't be read, where the group has no next draw, or where that
  // draw has no time. The popup then leaves the value empty, as formatting Number(undefined) would
  // mean formatting NaN.
  const drawTime = draws?.getNextDrawForGroup(group)?.get('drawTime');
  // The amount goes in as cents, and the markup puts the currency symbol in front. A group without
  // a cost shows as 0.
  const cost = commonutils.currencyCentsToDollarsFormatted(group.getCostToJoin() ?? 0);
  return html`
    <div class="popup__dialog" id="groupPlayInvitationReceivedPopup">
      <span class="popup__icon">${icon('users')}</span>
      <h3 class="popup__title">${texts.invitationHeader}</h3>
      ${GroupAvatarTmpl({ url: avatarUrl(group.get('avatarId')), name, isLarge: true })}
      <p><b>${name}</b></p>
      <dl class="facts">
        <div><dt>${texts.gameName}</dt><dd>${game?.displayName ?? ''}</dd></div>
        <div><dt>${texts.nextDraw}</dt><dd>${drawTime ? commonutils.formatDate(Number(drawTime), common.dateFormats.groupPlayDateFormat) : ''}</dd></div>
        <div><dt>${texts.costToJoin}</dt><dd>${common.currencySymbol} ${cost}</dd></div>
      </dl>
      ${isAuthenticated ? Ways(isSelfExcluded) : SignIn()}
    </div>`;
};
