/*
 * Builds the draw games section of the home page: a heading and a carousel with one tile per game.
 * GameTile lays out the tile and leaves its upper part to Jackpot, which goes by the flags of the
 * game. Amounts, dates and winning numbers are not known here, so the markup only holds slots
 * whose data-qb-selector begins with the game's classname. The buttons carry that classname as
 * data-qb-game-name, from which handleTargetModal reads the game of a tapped control.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import 'site/skin/game-tile.css';

/**
 * Says "Loading" until the date is put in its place, unlike the amount, which starts out empty.
 */
const DateSlot = ({ classname }: GameConfig) => html`
  <span class="jackpot__detail" data-qb-selector="${classname}-jackpotDate">Loading</span>`;

const AmountSlot = ({ classname }: GameConfig) => html`
  <b class="jackpot__amount" data-qb-selector="${classname}-jackpotAmount"></b>`;

/** What draws players to the game: its jackpot, its top prize, or how often it is drawn. */
const Jackpot = (game: GameConfig) => {
  const frequency = html`<span class="jackpot__detail">${game.i18n.gameFrequency}</span>`;
  // The first flag that matches decides. A pick game shows a fixed text and its amount, but
  // neither frequency nor date.
  if (game.isPickGame) {
    return html`
      <span class="jackpot__detail">${common.pickGames.headerTilePick}</span>
      <span class="jackpot__label is-alone" data-qb-selector="jackpotLabel">${common.pickGames.winUpTO}</span>
      ${AmountSlot(game)}`;
  }
  // Without an amount slot: a search for this game's jackpotAmount selector finds nothing in the
  // tile.
  if (game.isKeno) return frequency;
  if (game.isLuckyforlife) return html`${AmountSlot(game)}${frequency}`;
  if (game.isCashforlife) return html`${AmountSlot(game)}${frequency}${DateSlot(game)}`;
  return html`
    <span class="jackpot__label is-alone" data-qb-selector="jackpotLabel">${common.estJackpotHome}</span>
    ${AmountSlot(game)}
    ${DateSlot(game)}`;
};

/**
 * A game with isLuckyforlife gets no playslip button; the check ticket button is there for every
 * game.
 */
const GameTile = (game: GameConfig) => html`
  <article class="game-tile game--${game.classname}">
    <button type="button" class="jackpot" data-qb-selector="gameContainer" data-qb-game-name="${game.classname}">
      <img class="jackpot__logo" src="${gameImage(game)}" alt="${game.displayName}">
      ${Jackpot(game)}
      <span class="sr-only">${common.ariaLabel.view} ${game.displayName}</span>
    </button>
    <div class="game-tile__results" data-qb-selector="${game.classname}-winningNumbers"></div>
    <div class="game-tile__actions">
      ${
        !game.isLuckyforlife &&
        html`<button type="button" class="btn btn--gold btn--block" data-qb-selector="gameContainerWizard" data-qb-game-name="${game.classname}" aria-label="${game.displayName} ${common.createPlaslip}">${common.createPlaslip}</button>`
      }
      <button type="button" class="btn btn--text btn--block" data-qb-popup="barcode" data-qb-game-name="${game.classname}" aria-label="${game.displayName} ${common.winningNumbersCheckTicket}">${common.winningNumbersCheckTicket}</button>
    </div>
  </article>`;

/**
 * Shared with the loader, so the heading stays the same when the tiles replace the skeleton.
 */
const Head = () => html`
  <div class="section-head">
    <h2 class="section-head__title">Draw Games</h2>
    <a class="section-head__link" href="#winningnumbers">Winning Numbers</a>
  </div>`;

export const drawBasedGamesWidgetTmpl = ({ games }: { games: readonly GameConfig[] }) => html`
  ${Head()}
  ${CarouselTmpl({ slides: games.map(GameTile), label: 'Draw Games' })}`;

/** The shape of a tile, while the games load. */
export const JackpotLoaderTmpl = () => html`
  ${Head()}
  <span class="skeleton skeleton--card game-tile--loading" aria-hidden="true"></span>`;
