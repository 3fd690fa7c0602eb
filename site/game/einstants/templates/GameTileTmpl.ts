import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { EinstantImageURLResourceResolver } from '../utils/EinstantImageURLResourceResolver';
import 'site/skin/instant-tile.css';

type Source = Parameters<typeof EinstantImageURLResourceResolver.getGameImage>[0];

/** A game's picture, or a placeholder where there is none. */
export const GamePictureTmpl = (source: Source) =>
  html`<img src="${EinstantImageURLResourceResolver.getGameImage(source)}" data-placeholder="${image('einstant-game-placeholder')}" alt="">`;

/** Nothing where the platform does not tell it. */
export const topPrizeOf = (game: EinstantRevealSummary) => {
  const prize = dollars(game.get('topPrizeStructure')?.prize);
  return prize ? html`${common.einstants.winUpTo}${prize}` : undefined;
};

/** A game on sale; `index` is its place in the list that the page keeps. */
export const GameTileTmpl = (game: EinstantRevealSummary, index: number, ribbon?: Markup) => html`
  <button type="button" class="picture-tile instant-tile" data-qb-selector="game" data-index="${index}">
    ${GamePictureTmpl(game)}
    <b class="instant-tile__name">${game.get('name')}</b>
    ${ribbon && html`<span class="picture-tile__ribbon">${ribbon}</span>`}
  </button>`;
