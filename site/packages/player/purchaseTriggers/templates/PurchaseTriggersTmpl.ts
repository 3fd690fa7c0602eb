/*
 * Holds the markup of the purchase triggers page in three stages. The page itself has an empty
 * container, which the view fills first with placeholders and then with one button for each game.
 * Both fillings begin with the same introduction, so the text stays while the games load. A button
 * carries the game's classname in data-game-name, from which the view builds the address of the
 * editor.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/trigger.css';

export const PurchaseTriggersTmpl = () => html`
  <div class="page">
    <h1 class="sr-only">${common.purchaseTriggers}</h1>
    <div class="trigger-games" data-qb="triggers"></div>
  </div>`;

/**
 * The four cards are a fixed number, as the games are not known yet.
 */
export const TriggerGamesWaitingTmpl = (introduction: string) => html`
  <p>${introduction}</p>
  ${Array.from({ length: 4 }, () => html`<span class="skeleton skeleton--card"></span>`)}`;

/** What the triggers of a tab are for, and each of its games with whether one holds. */
export const TriggerGamesTmpl = (introduction: string, games: readonly (readonly [GameConfig, boolean])[]) => html`
  <p>${introduction}</p>
  ${games.map(
    ([game, isActive]) => html`
      <button type="button" class="trigger-game ${!isActive && 'trigger-game--inactive'}" data-qb-selector="setTriggers" data-game-name="${game.classname}">
        <img class="trigger-game__logo" src="${gameImage(game)}" alt="${game.displayName}">
        <span class="trigger-game__text">
          <span class="pill ${isActive && 'pill--good'}">${isActive ? common.active : common.inactive}</span>
          ${isActive ? common.editTrigger : common.setTrigger}
        </span>
        ${icon('chevron-right')}
      </button>`,
  )}`;
