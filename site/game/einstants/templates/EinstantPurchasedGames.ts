/*
 * Renders the player's purchased instant games in one of four states: a skeleton while nothing has
 * been passed in, a failure message, an invitation to the catalog when the list is empty, or a
 * grid of tiles.
 */
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { WagerTileTmpl } from './WagerTileTmpl';

export interface PurchasedGames {
  wagers: readonly EinstantWagerModel[];
  /** Why they could not be read, for the player. */
  problem?: string;
}

const Empty = () => html`
  <section class="empty-state empty-state--part">
    <span class="empty-state__icon">${icon('ticket')}</span>
    <h2 class="empty-state__title">You do not have any purchased Instant Win games</h2>
    <a href="#game/einstants/catalog" class="btn btn--primary">${common.playNow}</a>
  </section>`;

const Shape = () => html`
  <div class="game-grid">${Array.from({ length: 4 }, () => html`<span class="skeleton skeleton--tile"></span>`)}</div>`;

/**
 * The problem is tested before the list, so a failed read that comes with empty `wagers` is not
 * shown as having no games. The test is against undefined, so even an empty text counts as a
 * failure.
 */
const Games = ({ wagers, problem }: PurchasedGames) => {
  if (problem !== undefined) return FailedTmpl(problem);
  if (!wagers.length) return Empty();
  return html`<ul class="game-grid">${wagers.map((wager) => html`<li>${WagerTileTmpl('unattempted-game', wager)}</li>`)}</ul>`;
};

export const EinstantPurchasedGames = (games?: PurchasedGames) => html`
  <div class="page">
    <h1 class="page__title">${common.instantWinPurchasedGames}</h1>
    ${games ? Games(games) : Shape()}
  </div>`;
