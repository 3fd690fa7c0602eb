/*
 * Holds the instant ticket texts, checked against `GameTexts` without widening their type.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n = {
  title: 'Instant Tickets',
  filterAlertTitle: 'Filter',
  filterNoResults: 'No results found.',
} satisfies GameTexts;
