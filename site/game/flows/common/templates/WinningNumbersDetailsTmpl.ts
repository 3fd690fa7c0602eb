/*
 * Draws the page of a single draw: the game's name between arrows to the neighbouring draws, the
 * winning numbers, and the payouts in tabs. Each table is rendered twice, by PayoutTab as a tab
 * and by Payouts as a panel, and ids made from its name tie the two together. The markup only sets
 * the starting state; switching tabs and moving to another draw need handlers on the page.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { secondWinningNumbersTmpl } from 'site/game/common/templates/secondWinningNumbersTmpl';
import { WinningNumbersHeaderTmpl } from 'site/game/common/templates/WinningNumbersHeaderTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import type { PayoutTable } from '../utils/payoutTables';
import 'site/skin/draw-details.css';
import 'site/skin/prizes.css';

interface DrawDetails {
  game: GameConfig;
  draw: DrawInfoModel;
  /**
   * When false, the arrow is left out rather than disabled, so a handler cannot count on finding
   * both.
   */
  hasPrevious: boolean;
  hasNext: boolean;
  /**
   * The first one is open at the start, so their order matters.
   */
  tables: readonly PayoutTable[];
}

/** One draw, the ways to those beside it in the list, and what it paid. */
export const WinningNumbersDetailsTmpl = ({ game, draw, hasPrevious, hasNext, tables }: DrawDetails) => html`
  <div class="page game--${game.classname}">
    ${WinningNumbersHeaderTmpl({ scanButton: 'scanMyTicket' })}
    <section class="card draw-details">
      <div class="draw-details__switcher">
        ${hasPrevious && Chevron('prev', 'chevron-left', common.previousDraw)}
        <h2 class="draw-details__game"><img src="${gameImage(game)}" alt=""> ${game.displayName}</h2>
        ${hasNext && Chevron('next', 'chevron-right', common.nextDrawing)}
      </div>
      ${secondWinningNumbersTmpl(game, draw)}
      <div class="draw-details__share" data-qb-selector="share"></div>
    </section>
    <section class="card">
      <div class="tabs" role="tablist">${tables.map(PayoutTab)}</div>
      ${tables.map(Payouts)}
      ${game.isPickGame && html`<p class="prizes__note">(Based on $.50 Plays)</p>`}
    </section>
  </div>`;

/**
 * This and the constants below are used further up, which works because the page template runs
 * only when called, after the module has been evaluated.
 */
const Chevron = (selector: 'prev' | 'next', sign: IconName, label: string) => html`
  <button type="button" class="btn btn--light btn--icon draw-details__${selector}" data-qb-selector="${selector}" aria-label="${label}">${icon(sign)}</button>`;

/**
 * The id of each table's panel, also used as its selector and as the target of its tab.
 */
const containers = {
  prize: 'payoutsContainer',
  multiplier: 'payoutsMultiplierContainer',
  doubleplay: 'doubleplayContainer',
};

/**
 * Index 0 is selected here, and Payouts hides the panels above index 0, so both must be mapped
 * from the same array. A table named `prize` gets the tab `prizeTab`, which controls
 * `payoutsContainer`.
 */
const PayoutTab = ({ name, title }: PayoutTable, index: number) => html`
  <button type="button" id="${name}Tab" class="tab" role="tab" data-qb-selector="${name}PayoutsTab" aria-selected="${String(index === 0)}" aria-controls="${containers[name]}">${title}</button>`;

/**
 * A table without rows keeps its panel and shows a note instead, so that its tab still has
 * something to control.
 */
const Payouts = ({ name, columns, rows }: PayoutTable, index: number) => html`
  <div id="${containers[name]}" role="tabpanel" aria-labelledby="${name}Tab" data-qb-selector="${containers[name]}" ${index > 0 && html`hidden`}>
    ${
      rows.length
        ? html`
          <table class="prizes">
            <thead><tr>${columns.map((column) => html`<th>${column}</th>`)}</tr></thead>
            <tbody>${rows.map(([match, winners, prize]) => html`<tr><th>${match}</th><td>${winners}</td><td>${prize}</td></tr>`)}</tbody>
          </table>`
        : html`<p class="prizes__note">${common.notAvailableText}</p>`
    }
  </div>`;
