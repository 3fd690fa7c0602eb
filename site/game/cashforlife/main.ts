/*
 * Registers the game's record with its texts, then hands that same record to the pages that
 * explain the game, whose description is imported on demand.
 */
import { startGamePages } from 'site/game/common/gamePages';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { config } from './config';
import { i18n } from './nls/i18n';

/** Puts the game on sale. */
export const initialize = (options: StartOptions) => {
  const game = gameconfigmanager.registerLocalGameConfig(config, i18n);
  startGamePages(game, () => import('./description'), options);
};
