/*
 * Supplies keno's wording in the shape of `GameTexts`; `initialize` registers it together with the
 * config.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

/**
 * `title`, `winNumberTitle` and `multiplierIcon` hold markup, not plain text, and would show their
 * tags if they were escaped.
 */
export const i18n: GameTexts = {
  title: '<i class="game-image keno">Watch Drawing</i>',
  winNumberTitle: '<i class="game-image keno">Tormak Keno</i>',
  subHeaderTitle: 'Tormak Keno',
  megaplier: 'MULTIPLIER',
  multiplierIcon: '<span class="qb-icon qb-icon-multiplier" aria-hidden="true"></span>',
  gameFrequency: 'DRAWING EVERY 4 MINUTES',
  multiplierLabel: 'WIN UP TO',
  maxPayout: '$1 Million',
  topPrize: '$1,000,000',
  multiplier: 'Add Multiplier?',
  QX: 'Add Trevix?',
  doubleQX: 'Add Double Trevix?',
  extraone: '(Extra $1.00 per Play)',
  extratwo: '(Extra $2.00 per Play)',
  multiplierKeno: 'Multiplier',
  QXkeno: 'Trevix',
  DQXkeno: 'Double Trevix',
};
