/*
 * Turns a list of groups into cards that link to their details, for the player's own groups as
 * well as for those still to be joined. Each entry brings its group, perhaps the draws, and
 * whether the player is its captain; the game's name and picture come from the game configuration.
 * The flag isMine goes from the tab through to every card, where it changes the wording and ends
 * up in the link.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import type { ListedGroup } from '../utils/groupLists';
import { avatarUrl } from '../utils/picture';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';
import 'site/skin/group.css';

const texts = common.groupPlay;

const Fact = (label: string, value: string | number) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`;

/**
 * For group 7 the link is #player/groupPlay/7/true among the player's own groups and
 * #player/groupPlay/7/false elsewhere, so the details page can tell the two apart by its last
 * part. Own groups show the player's role, the others what it costs to join. The list below calls
 * this through an arrow function because map on its own would pass the index as isMine.
 */
const GroupCard = ({ group, draws, isCaptain }: ListedGroup, isMine: boolean) => {
  const game = gameconfigmanager.getGameConfiguration(group.getGameName());
  // A game without a configuration still gets its card, under the name that the group has for it.
  const gameName = game?.displayName ?? group.getGameName() ?? '';
  // Without draws, or without a next one, that fact is left out, while the number of draws left
  // falls back to the "not available" text. As ?? replaces only null and undefined, a count of 0
  // still shows as 0.
  const nextDraw = draws?.getNextDrawForGroup(group);
  return html`
    <a class="card group-card" href="${`#player/groupPlay/${group.id}/${isMine}`}" data-qb-selector="groupDetails">
      <span class="group-card__head">
        <img class="group-card__picture" src="${gameImage(game?.classname ?? '')}" alt="${`${texts.gameName} ${gameName}`}">
        <span class="group-card__main">
          <b class="group-card__name">${group.get('name')}</b>
          <span class="group-card__detail">
            ${
              isMine
                ? html`(${isCaptain ? texts.youAreALeader : texts.youAreAMember})`
                : html`${texts.groupJoiningCost} <b>${dollars(group.getCostToJoin() ?? 0)}</b>`
            }
          </span>
        </span>
        ${GroupAvatarTmpl({ url: avatarUrl(group.get('avatarId')), name: group.get('name') })}
      </span>
      <dl class="group-card__facts">
        ${Fact(texts.drawsLeft, draws?.getRemainingDrawsForGroup(group) ?? common.notAvailable)}
        ${nextDraw && Fact(texts.nextDraw, commonutils.formatDate(Number(nextDraw.get('drawTime')), common.dateFormats.groupPlayDateFormat))}
        <div>
          <dt>${isMine ? (group.isPublic() ? texts.publicGroup : texts.privateGroup) : texts.groupMembersTab}</dt>
          <dd>${icon('users', texts.membersInGroup)} ${group.getMembersLength()} / ${group.get('maxMembers')}</dd>
        </div>
        ${
          group.isClosed()
            ? html`<div><dt class="sr-only">Status</dt><dd><span class="pill">${texts.closed}</span></dd></div>`
            : null
        }
      </dl>
    </a>`;
};

/** The groups of a tab. */
export const GroupPlayHomeTabTmpl = (groups: readonly ListedGroup[], isMine: boolean) =>
  html`${groups.map((listed) => GroupCard(listed, isMine))}`;
