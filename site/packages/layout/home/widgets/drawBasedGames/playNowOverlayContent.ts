/*
 * Builds the popup that offers ready-made wagers of one game, from the game and offers that
 * handleTargetModal publishes with OPEN_POPUP. The rows of an offer arrive already doubled for
 * Lotto: an offer of 2 plays comes as 4 rows, its label says 2, and data-qb-quickpick-rows keeps
 * the 4.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import type { PreparedOffer } from './handleTargetModal';
import 'site/skin/play-now.css';

const { quickPick, quickPickAbbreviation, rows: rowsLabel, createYourOwn } = common;

/** Of Lotto two rows are one play. */
const Offer =
  ({ isLotto, classname }: GameConfig) =>
  ({ rows, draws, price }: PreparedOffer, index: number) =>
    html`
  <li>
    <button type="button" class="btn btn--light btn--block play-now__offer" data-qb-selector="quickPick" data-qb-quickpick-rows="${rows}" data-qb-number-of-draws="${draws}" data-qb-game-name="${classname}" data-qb-index="${index}">
      <span>${isLotto ? rows / 2 : rows} ${rowsLabel} <abbr title="${quickPick}">${quickPickAbbreviation}</abbr></span>
      <b>${price}</b>
    </button>
  </li>`;

/**
 * Offer takes the game first, so that map can hand its result the offer and the index;
 * data-qb-index is thus the position in offers.
 */
export const playNowOverlayContent = ({ game, offers }: { game: GameConfig; offers: readonly PreparedOffer[] }) => html`
  <div id="playNowPopup" class="popup__dialog">
    <img class="popup__picture" src="${gameImage(game)}" alt="${game.displayName}">
    <ul class="play-now__offers">${offers.map(Offer(game))}</ul>
    <p class="or">OR</p>
    <button type="button" class="btn btn--text btn--block" data-qb-selector="createTicket">${createYourOwn}</button>
  </div>`;
