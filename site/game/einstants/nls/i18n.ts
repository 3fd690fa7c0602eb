/*
 * Holds the section's texts; `satisfies` checks them against `GameTexts` and keeps their inferred
 * type.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n = {
  title: 'eInstants',
  filterAlertTitle: 'Filter',
  filterNoResults: 'No results found.',
} satisfies GameTexts;
