/*
 * Draws the promotions as a strip of picture buttons. A button keeps `data-qb-url` even when the
 * address is empty, because `secondChanceWidget` finds the buttons by that attribute.
 */
import { ticketPlaceholder } from 'site/js/templates/TicketCatalogTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { StripWidgetTmpl } from '../../templates/StripWidgetTmpl';

export interface PromoGame {
  /** May be empty. */
  name: string;
  /**
   * The one field that `secondChanceWidget` names when it reads the records: the picture is all
   * that can be seen of a tile.
   */
  image: string;
  /** The promotion's web page; empty where it has none. */
  url: string;
}

const Promotion = ({ name, image, url }: PromoGame) => html`
  <button type="button" class="picture-tile" data-qb="carousel-widget-item" data-qb-url="${url}" data-qb-selection="landing-pg-second-chance" aria-label="${name}. ${common.ariaLabel.clickForMoreInfo}">
    <img src="${image}" data-placeholder="${ticketPlaceholder}" alt="">
  </button>`;

export const secondChanceWidgetTmpl = ({ games }: { games: readonly PromoGame[] }) =>
  StripWidgetTmpl({
    id: 'secondChanceCarousel',
    title: common.secondChanceWidgetTitle,
    tagline: common.secondChanceWidgetTip,
    link: { route: '#secondChance', text: common.playNow },
    tiles: games.map(Promotion),
  });
