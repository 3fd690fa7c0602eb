/*
 * Builds a game's page from its configuration alone: the prize, a place for the latest numbers,
 * tiles that lead on, and the button that starts a playslip. Flags choose the prize's form, with
 * pick games tested first, then the two games that pay for life, then the rest. With
 * isLuckyforlife, three of the five tiles remain and the button is gone. The results, the draw
 * date and a growing jackpot are left as empty elements, found by their data-qb-selector.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/game-link.css';
import 'site/skin/game-page.css';

/** The page of one game: what there is to win, the latest numbers, and the way to a playslip. */
export const WagerWizardStepZeroTmpl = ({ gameConfig }: { gameConfig: GameConfig }) => html`
  <div class="page game--${gameConfig.classname}">
    <h1 class="sr-only">${gameConfig.displayName}</h1>
    <header class="jackpot">
      <img class="jackpot__logo" src="${gameImage(gameConfig)}" alt="${gameConfig.classname}">
      ${Jackpot(gameConfig)}
    </header>
    <section class="card game-page__results" data-qb-selector="balls"></section>
    <nav class="game-page__tiles" aria-label="Play ${gameConfig.displayName}">${Tiles(gameConfig)}</nav>
    ${
      !gameConfig.isLuckyforlife &&
      html`
        <div class="bottom-bar">
          <button type="button" class="btn btn--gold btn--block" data-qb-selector="playNow">${common.createPlayslip}</button>
        </div>`
    }
  </div>`;

/** Pick games are drawn twice every day, and have no jackpot that grows. */
const Jackpot = (game: GameConfig) => (game.isPickGame ? TopPrize(game) : NextJackpot(game));

/**
 * The amount comes from the game's own texts, so it is complete as soon as the page is drawn.
 */
const TopPrize = ({ i18n }: GameConfig) => html`
  <p class="jackpot__detail">${common.pickGames.headerTilePick}</p>
  <p class="jackpot__label">${common.pickGames.winUpTO}</p>
  <p class="jackpot__amount" data-qb-selector="estimatedJackpot">${i18n.maxPayout}</p>`;

/**
 * Games for life show a fixed amount from their texts; for others the amount stays empty until it
 * is filled in. The date line is left out only for isLuckyforlife, so isCashforlife has both the
 * fixed amount and a date.
 */
const NextJackpot = ({ isLuckyforlife, isCashforlife, i18n }: GameConfig) => html`
  ${
    isLuckyforlife || isCashforlife
      ? html`
        <p class="jackpot__amount" data-qb-selector="estimatedJackpot">${i18n.maxPayout}</p>
        <p class="jackpot__label">A DAY FOR LIFE!</p>`
      : html`
        <p class="jackpot__label is-alone" data-qb-selector="jackpotLabel">Est. Jackpot</p>
        <p class="jackpot__amount" data-qb-selector="estimatedJackpot"></p>`
  }
  ${!isLuckyforlife && html`<p class="jackpot__detail" data-qb-selector="jackpotDate"></p>`}`;

/** Lucky for Life is not on sale in the app: its page only informs. */
const Tiles = ({ isLuckyforlife }: GameConfig) => [
  !isLuckyforlife && Tile('howToPlay', icon('circle-help'), common.howToPlay),
  Tile('oddsAndPrizes', icon('percent'), common.chancesWin),
  Tile('winningNumbers', icon('trophy'), common.winningNumbersCaps),
  Tile('ticketScanner', icon('scan-barcode'), common.winningNumbersCheckTicket, 'ticketScanner1'),
  !isLuckyforlife && Tile('myplayslip', icon('tickets'), common.menuNavPlayslips),
];

/**
 * The id is the selector unless another is given, as for ticketScanner, whose id is
 * ticketScanner1.
 */
export const Tile = (selector: string, sign: Markup, text: string, id = selector) => html`
  <button type="button" id="${id}" class="game-link" data-qb-selector="${selector}">${sign}<span>${text}</span></button>`;
