/*
 * Merges a game's own description into an article that is the same for the games using it. Steps
 * and options that apply to them all are written here, so a package supplies just what differs:
 * two `picks` give a list of three steps, and one add-on gives three options.
 */
import { deployment } from 'deployment';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { gameImage } from 'site/skin/images';

/** What a game's package tells of it. */
export interface GameDescription {
  introduction: string;
  /** One step for each set of numbers. */
  picks: readonly string[];
  /** Beside quick picks and several draws: a name and what it does. */
  addOns?: readonly (readonly [name: string, effect: string])[];
  /**
   * Stands between "A play costs " and a full stop, so it brings its own currency sign and no
   * closing stop.
   */
  price: string;
  /**
   * Just the days: "Drawings are on" and the hour are added around it.
   */
  drawings: string;
}

const options = [
  ['Quick Pick', 'leave the numbers to the app.'],
  ['Multi-draw', 'play the same numbers in up to 12 drawings in a row.'],
] as const;

export const GameDetailTmpl = (game: GameConfig, description: GameDescription) => {
  const { introduction, picks, addOns = [], price, drawings } = description;
  return html`
    <article class="document">
      <img src="${gameImage(game)}" alt="" width="160">
      <h2 class="document__name">${game.displayName}</h2>
      <p>${introduction}</p>
      <h3>How to play</h3>
      <ol>
        ${picks.map((pick) => html`<li>${pick}</li>`)}
        <li>Choose for how many drawings you play.</li>
      </ol>
      <h3>Your options</h3>
      <ul>${[...options, ...addOns].map(([name, effect]) => html`<li><b>${name}:</b> ${effect}</li>`)}</ul>
      <h3>Price and drawings</h3>
      <p>A play costs ${price}. Drawings are on ${drawings} at 9:59 PM. Retailers sell no tickets from 1:30 AM to 4:00 AM.</p>
      <p><a href="${deployment.pages.gameDetails}${game.classname}" target="_blank">${game.displayName} on our web site</a></p>
    </article>`;
};
