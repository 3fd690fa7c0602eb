/*
 * Draws the tab with the numbers that a group plays. The rows come from GroupPlayUtils, the class
 * and picture from the game's configuration, with empty values if no game is found.
 */
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { multiplierLabel } from '../utils/multiplierLabel';

export const GroupPlayDetailsCurrentPlaysTabTmpl = (group: GroupModel) => {
  const game = gameconfigmanager.getGameConfiguration(group.getGameName());
  // Lotto games and groups without the multiplier get no pill. The label's first colon is taken
  // out, since here no value follows it as in the info tab.
  const multiplier = game && !game.isLotto && group.isPowerplay() && multiplierLabel(game).replace(':', '');
  return html`
    <div class="page">
      <section class="card game--${game?.classname ?? ''}">
        <div class="card__head">
          <h2 class="card__title">${common.groupPlay.selectedNumbers}</h2>
          <img class="group-card__picture" src="${gameImage(game?.classname ?? '')}" alt="${game?.displayName ?? ''}">
        </div>
        <ul data-qb-selector="currentPlays">${GroupPlayUtils.numberTemplates(group)}</ul>
        ${!!multiplier && html`<p><span class="pill pill--gold">${multiplier}</span></p>`}
      </section>
    </div>`;
};
