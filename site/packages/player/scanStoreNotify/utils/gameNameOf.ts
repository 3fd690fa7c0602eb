import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

/** As players know it; a game that is not on sale here keeps the name that it came with. */
export const gameNameOf = ({ gameName }: Pick<StoredWager, 'gameName'>) =>
  gameconfigmanager.getGameConfiguration(gameName)?.displayName ?? gameName ?? '';
