/*
 * Markup of the page on which a voucher's game is chosen; which games stand in the grid is up to
 * the caller.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/game-grid.css';

export const CreateVouchersTmpl = (games: readonly GameConfig[]) => html`
  <div class="page">
    <h1 class="page__title">${common.rewards.createVouchers}</h1>
    <p>${common.rewards.createVoucherText}</p>
    ${GameGridTmpl(games)}
  </div>`;
