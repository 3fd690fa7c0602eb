/*
 * Picks the provider that builds the launch object, by the first rule that fits: the app mode for
 * trying games out, then a game of a maker, then a venue, else the platform's own service. The
 * order matters, as several can hold at once.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { LaunchObject } from '../LaunchObject';
import { EinstantCDRNConfigProvider } from './EinstantCDRNConfigProvider';
import { type KitTicket, revealsFolder } from './EinstantConfigProviderUtils';
import { EinstantRGSConfigProvider } from './EinstantRGSConfigProvider';
import { EinstantTestConfigProvider } from './EinstantTestConfigProvider';
import { EinstantVenuoCDRNConfigProvider } from './EinstantVenuoCDRNConfigProvider';

/**
 * `String` lets the number 2 match as well as the text. A null turns into "NULL", matches nothing
 * and leaves the game with the platform.
 */
const isOfMaker = ({ gameSystem }: EinstantGame) =>
  mobileconfig.rgsMode || ['2', 'RGS'].includes(String(gameSystem).toUpperCase());

/** How a game is started depends on the server that runs it, and on where the player is. */
export const einstantsconfigprovider = {
  getInitializationConfiguration(game: EinstantGame, ticket: KitTicket, isSuspended: boolean): LaunchObject {
    if (mobileconfig.appMode === 'einstants') {
      const folders = {
        urlGameFolder: `${revealsFolder()}${game.id}-${game.versionId}/`,
        urlPindleFolder: `${revealsFolder()}pindle/`,
      };
      // Only the folders are handed on; the ticket and the suspension play no part in this mode.
      return EinstantTestConfigProvider.getInitializationConfiguration(folders);
    }
    if (isOfMaker(game)) return EinstantRGSConfigProvider.getInitializationConfiguration(game, ticket);
    const provider = mobileconfig.venuo ? EinstantVenuoCDRNConfigProvider : EinstantCDRNConfigProvider;
    return provider.getInitializationConfiguration(game, ticket, isSuspended);
  },
};
