/*
 * Draws the landing page of second chance, first with placeholders for what has to be loaded.
 * Promotions and recent entries have templates of their own, which can fill their sections later
 * without drawing the page again. Visitors get an empty section for entries, since only a player
 * has any. The buttons carry marks in `data-qb-selector` and no addresses, so where they lead is
 * decided outside the templates.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import 'site/skin/second-chance.css';

/** A picture on the way into second chance. */
export interface Promotion {
  /**
   * Used as the address of the picture as it stands, without going through `image()`.
   */
  image: string;
  /**
   * Becomes the picture's alternative text, the only text the tile has.
   */
  name: string;
  /** A web page that tells more. */
  url?: string;
}

/**
 * `Array.from` calls the function once per place, so `Skeletons(3)` gives three tiles.
 */
const Skeletons = (count: number) =>
  html`${Array.from({ length: count }, () => html`<span class="skeleton skeleton--tile"></span>`)}`;

/**
 * The `mark` is what a click handler has to look for; a new tile does nothing until its mark is
 * handled.
 */
const Tile = (mark: string, text: string, sign: IconName) => html`
  <button type="button" class="card second-chance__tile" data-qb-selector="${mark}">${icon(sign)}<b>${text}</b></button>`;

/**
 * Used by the page with placeholders and again with the loaded entries, so the heading stays the
 * same when the entries arrive.
 */
export const RecentEntriesHead = () => html`
  <div class="section-head">
    <h2 class="section-head__title">${icon('ticket')}${common.recentEntries}</h2>
    <button type="button" class="section-head__link" data-qb-selector="myEntriesBtn">${common.viewAll}${icon('chevron-right')}</button>
  </div>`;

/** What is still to come keeps its place. */
export const SecondChanceLandingTmpl = ({ hasPlayer }: { hasPlayer: boolean }) => html`
  <div class="page">
    <h1 class="page__title">${common.menuNavSecondChance}</h1>
    <div class="strip second-chance__promotions" data-qb="promotions">${Skeletons(3)}</div>
    <button type="button" class="btn btn--light btn--block" data-qb-selector="drawsAndPrizesBtn">${common.seeAllDrawsAndPrizes}${icon('chevron-right')}</button>
    <section data-qb="recent-entries">
      ${hasPlayer && html`${RecentEntriesHead()}<div class="strip second-chance__entries">${Skeletons(4)}</div>`}
    </section>
    <div class="second-chance__tiles">
      ${Tile('resultsAndWinnersBtn', common.resultsAndWinners, 'trophy')}
      ${Tile('howItWorksBtn', common.howItWorks, 'circle-help')}
    </div>
    <div class="bottom-bar">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="submitBtn">${common.submitTicket}</button>
    </div>
  </div>`;

/**
 * The field `image` is renamed to `picture` because the imported `image()` is needed beside it for
 * the placeholder. A promotion without a `url` keeps its tile.
 */
export const PromotionsTmpl = (promotions: readonly Promotion[]): Markup => html`
  ${promotions.map(
    ({ image: picture, name, url }) => html`
      <button type="button" class="picture-tile" data-qb-selector="carouselItem" data-qb-url="${url}">
        <img src="${picture}" data-placeholder="${image('game-placeholder')}" alt="${name}">
      </button>`,
  )}`;
