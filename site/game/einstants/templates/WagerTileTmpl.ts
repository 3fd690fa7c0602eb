import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { html } from 'site/js/utils/common/html';
import { GamePictureTmpl } from './GameTileTmpl';

/** The game of a wager that waits to be played. */
export const WagerTileTmpl = (kind: 'unfinished-game' | 'unattempted-game', wager: EinstantWagerModel) => html`
  <button type="button" class="picture-tile instant-tile" data-qb-selector="${kind}" data-reveal-id="${wager.get('revealId')}">
    ${GamePictureTmpl(wager)}
    <b class="instant-tile__name">${wager.get('revealName')}</b>
  </button>`;
