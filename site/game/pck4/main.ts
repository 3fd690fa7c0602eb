import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { config } from './config';
import { i18n } from './nls/i18n';

/** Puts the game on sale. */
export const initialize = () => gameconfigmanager.registerLocalGameConfig(config, i18n);
