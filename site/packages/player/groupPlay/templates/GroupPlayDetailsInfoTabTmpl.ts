/*
 * Draws the tab with a group's facts: places taken, winnings, game and terms. They come from the
 * group's model, the game's configuration and, for the draws left, the draws passed in. The
 * buttons depend on the viewer: who is not a member can join, the captain can edit.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { GroupDetails } from '../utils/groupDetails';
import { multiplierLabel } from '../utils/multiplierLabel';

const texts = common.groupPlay;

const Fact = (label: string, value: string | number) => html`<div><dt>${label}</dt><dd>${value}</dd></div>`;

/**
 * Who is not a member gets joinNow twice, in the first card and in the bottom bar, so a handler
 * must reach both. The fallbacks cover missing values: without a drawSyndicate the winnings show
 * as 0, without a duration the draws as 1.
 */
export const GroupPlayDetailsInfoTabTmpl = ({ group, draws, isMember, isCaptain }: GroupDetails) => {
  // Without a configuration, or for a lotto game, the multiplier's line is left out.
  const game = gameconfigmanager.getGameConfiguration(group.getGameName());
  // With 3 of 10 joined the count reads 3/10 and the bar is three tenths full; the bar is hidden
  // from screen readers, as the text already says it.
  const joined = group.getJoinedMembersLength();
  const places = group.get('maxMembers');
  // The start date shown is the deadline to join. It is formatted in UTC, so the day does not
  // depend on the device: 23:30 UTC is already the next day one hour further east.
  const startDate = commonutils.formatDate(group.get('deadlineToJoin'), common.dateFormats.groupPlayDateFormat, 'UTC');
  return html`
    <div class="page">
      <div class="card">
        <div class="group-places">
          <span>${texts.membersJoined}</span>
          <b class="group-places__count"><span aria-hidden="true">${joined}/${places}</span><span class="sr-only">${joined} ${common.of} ${places}</span></b>
        </div>
        <progress class="group-places__bar" max="${places}" value="${joined}" aria-hidden="true"></progress>
        ${!isMember && html`<div data-qb-levels="full"><button type="button" class="btn btn--light btn--small" data-qb-selector="joinNow">${texts.joinNow}</button></div>`}
      </div>
      <p class="card group-places"><span>${texts.totalGroupWinnings}</span> <b class="group-places__count">${dollars(group.get('drawSyndicate')?.totalWinningAmount ?? 0)}</b></p>
      <section class="card">
        <h2 class="card__title">${texts.gameInfo}</h2>
        <dl class="facts">
          ${Fact(texts.numberOfTickets, group.getNumberOfTickets())}
          ${Fact(texts.numberOfDraws, group.getDuration() ?? 1)}
          ${game && !game.isLotto && Fact(multiplierLabel(game), group.isPowerplay() ? common.yes : common.no)}
          ${Fact(texts.drawsLeft, draws.getRemainingDrawsForGroup(group))}
        </dl>
      </section>
      <section class="card">
        <h2 class="card__title">${texts.groupInfo}</h2>
        <dl class="facts">
          ${Fact(texts.groupCaptain, group.getLeader()?.name ?? '')}
          ${Fact(texts.groupType, group.isPublic() ? texts.public : texts.private)}
          ${Fact(texts.groupStartDate, startDate)}
          ${Fact(texts.costToJoin, dollars(group.getCostToJoin() ?? 0))}
        </dl>
      </section>
      ${isCaptain && html`<button type="button" class="btn btn--light btn--block" data-qb-selector="editGroup">${icon('pencil')} ${texts.editGroup}</button>`}
      ${
        !isMember &&
        html`
          <div class="bottom-bar" data-qb-levels="full">
            <button type="button" class="btn btn--gold btn--block" data-qb-selector="joinNow">${texts.joinGroupNow}</button>
          </div>`
      }
    </div>`;
};
