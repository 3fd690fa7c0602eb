/*
 * Draws the form for a new group from what the model already holds, so that earlier choices show
 * again. Privacy, name, size, avatar and start date come first, then one radio button for each
 * game. The field names groupName, groupStartDate and activity are also the keys of the rules in
 * GroupPlayValidator and have to change together with them.
 */
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { GroupFieldsTmpl } from './GroupFieldsTmpl';
import 'site/skin/group.css';

const texts = common.groupPlay;

interface CreateGroup {
  group: GroupModel;
  games: readonly GameConfig[];
}

export const CreateGroupTmpl = ({ group, games }: CreateGroup) => {
  // The defaults stand in for undefined only; a null in the model would pass through. An empty
  // model gives a public group of 10 without a date, and since no classname equals an undefined
  // activity, no game is checked.
  const { type = 'Public', name, maxMembers = 10, avatarId, startDate = '', activity } = group.attributes;
  // With novalidate the browser's own checks stay off, which leaves the messages to the script.
  return html`
    <div data-qb-selector="fixed-transition-part"></div>
    <form class="page" data-qb-selector="createGroupForm" novalidate>
      <section class="card form">
        ${RadioFieldTmpl({
          name: 'groupStatus',
          label: 'Group Privacy:',
          value: type,
          choices: [
            { value: 'Public', label: texts.public },
            { value: 'Private', label: texts.private },
          ],
        })}
      </section>
      <section class="card form">
        <h2 class="card__title">Group Details:</h2>
        ${GroupFieldsTmpl({ name, maxMembers, avatarId })}
        <div class="input-group">
          <label class="input-group__label" for="groupStartDate">${texts.selectStartDate}</label>
          <input class="input-group__field" type="date" id="groupStartDate" name="groupStartDate" value="${startDate}">
        </div>
      </section>
      <fieldset class="card" data-qb-selector="group-error-container">
        <legend class="sr-only">Group Game Type:</legend>
        <h2 class="card__title" aria-hidden="true">Group Game Type:</h2>
        <div class="group-games">
          ${games.map(
            (game) => html`
              <label class="group-games__game">
                <input type="radio" name="activity" value="${game.classname}" ${game.classname === activity && 'checked'}>
                <img src="${gameImage(game)}" alt="${`${texts.playGame} ${game.displayName}`}">
              </label>`,
          )}
        </div>
      </fieldset>
      <div class="bottom-bar">
        <button type="submit" class="btn btn--primary btn--block" data-qb-selector="next_step">${common.next}</button>
      </div>
    </form>`;
};
