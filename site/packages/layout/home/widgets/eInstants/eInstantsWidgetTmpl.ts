/*
 * Draws the instant games as picture tiles, followed by a tile that leads to all of them. The
 * index that map passes becomes data-id, by which eInstantsWidget finds the tapped game again, so
 * the games must not be filtered or sorted here.
 */
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { dollars } from 'site/game/common/utils/costLabels';
import { EinstantImageURLResourceResolver } from 'site/game/einstants/utils/EinstantImageURLResourceResolver';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { MoreTile, StripWidgetTmpl } from '../../templates/StripWidgetTmpl';

/**
 * Both the link in the heading and the last tile go here.
 */
const route = '#game/einstants/home';
const { winUpTo } = common.einstants;
const placeholder = image('einstant-game-placeholder');

const Game = (game: EinstantRevealSummary, index: number) => {
  // A game without a top prize structure is shown with a prize of 0.
  const topPrize = dollars(game.get('topPrizeStructure')?.prize ?? 0);
  return html`
    <button type="button" class="picture-tile" data-qb="carousel-widget-item" data-id="${index}" aria-label="${game.get('name')}, ${winUpTo}${topPrize}. ${common.ariaLabel.clickForMoreInfo}">
      <img src="${EinstantImageURLResourceResolver.getGameImage(game)}" data-placeholder="${placeholder}" data-qb-selection="landing-pg-instant-image" alt="">
      <span class="picture-tile__ribbon">${winUpTo}<b>${topPrize}</b></span>
    </button>`;
};

/**
 * With no games the strip still has its heading and the closing tile.
 */
export const eInstantsWidgetTmpl = ({ games }: { games: readonly EinstantRevealSummary[] }) =>
  StripWidgetTmpl({
    id: 'einstantsCarousel',
    title: common.instantWin,
    tagline: common.InstantTicketTaglineText,
    link: { route, text: common.playNow },
    tiles: [...games.map(Game), MoreTile({ route, label: `${common.instantWin}. ${common.ariaLabel.clickForMore}` })],
  });
