/*
 * Draws the recent entries as a row of game logos below the shared heading. Each logo has the same
 * mark as the heading's link, so both are handled alike.
 */
import { html } from 'site/js/utils/common/html';
import { image } from 'site/skin/images';
import { RecentEntriesHead } from './SecondChanceLandingTmpl';

interface RecentEntry {
  gameName: string;
  gameClass?: string;
  /**
   * A name that `image()` turns into an address, unlike the picture of a `Promotion`.
   */
  picture: string;
}

export const SecondChanceRecentEntriesSecctionTmpl = (entries: readonly RecentEntry[]) => html`
  ${RecentEntriesHead()}
  <div class="strip second-chance__entries">
    ${entries.map(
      ({ gameName, gameClass, picture }) => html`
        <button type="button" class="second-chance__entry game--${gameClass}" data-qb-selector="myEntriesBtn">
          <img src="${image(picture)}" data-placeholder="${image('game-placeholder')}" alt="${gameName}">
        </button>`,
    )}
  </div>`;
