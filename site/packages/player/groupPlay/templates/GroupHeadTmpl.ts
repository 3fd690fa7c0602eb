/*
 * Draws the top of a group's page from its model, and a skeleton for the time before that can be
 * done. The group's game name leads to the game's configuration, which together with the next draw
 * gives the jackpot. The countdown is an empty span with the draw's time in data-qb-time, for a
 * script to fill.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { jackpotText } from 'site/game/common/utils/gameDraws';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { avatarUrl } from '../utils/picture';
import { GroupAvatarTmpl } from './GroupAvatarTmpl';
import 'site/skin/group.css';
import 'site/skin/wizard-header.css';

const texts = common.groupPlay;

interface GroupHead {
  group: GroupModel;
  /** What the player is in the group. */
  role?: string;
  /**
   * Without it the jackpot and the countdown stay out; the rest is drawn as usual.
   */
  nextDraw?: DrawInfoModel;
}

/** The top of a group's pages: whose it is, what is played, and when. */
export const GroupHeadTmpl = ({ group, role, nextDraw }: GroupHead) => {
  // There may be no such game, hence the empty fallbacks for its class, picture and title below.
  const game = gameconfigmanager.getGameConfiguration(group.getGameName());
  const name = group.get('name');
  // Needs both the draw and the game. If there is no text, the label gets is-alone, as no amount
  // stands under it.
  const jackpot = nextDraw && game && jackpotText(game, nextDraw);
  return html`
    <div class="group-head">
      ${GroupAvatarTmpl({ url: avatarUrl(group.get('avatarId')), name })}
      <div>
        <h1 class="group-head__name">${name}</h1>
        ${!!role && html`<p class="group-head__role">(${role})</p>`}
      </div>
    </div>
    <div class="wizard-header game--${game?.classname ?? ''}">
      <img src="${gameImage(game?.classname ?? '')}" alt="${`${texts.gameName} ${game?.displayName ?? ''}`}">
      <div class="wizard-header__jackpot">
        <p class="wizard-header__label${!jackpot && ' is-alone'}">${common.jackpot}</p>
        <p class="wizard-header__amount">${jackpot}</p>
        <p class="wizard-header__date">
          ${nextDraw && html`${texts.nextDrawIn} <span role="timer" data-qb-selector="drawTimeCountdown" data-qb-time="${Number(nextDraw.get('drawTime'))}"></span>`}
        </p>
      </div>
    </div>`;
};

/**
 * aria-busy tells a screen reader that the content is still to come.
 */
export const GroupPageSkeletonTmpl = () => html`
  <div class="page" aria-busy="true">
    <span class="skeleton skeleton--title"></span>
    <span class="skeleton skeleton--card"></span>
    <span class="skeleton skeleton--card"></span>
    <span class="skeleton skeleton--card"></span>
  </div>`;
