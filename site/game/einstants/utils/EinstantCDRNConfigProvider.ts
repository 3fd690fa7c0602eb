/*
 * Builds the launch object for games that the platform's own service runs: the scripts to load,
 * the parameters of the game and the question before a purchase. `platformParameters` gathers what
 * depends on neither game nor ticket, and the test provider builds on it too. The provider spreads
 * it first and lays the values of the game, the ticket and the suspension over it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { session } from 'site/js/utils/session/Session';
import type { KitParameters, LaunchObject } from '../LaunchObject';
import {
  buyConfirmation,
  gameType,
  type KitTicket,
  launchDefaults,
  minutesToPlay,
  phaseOf,
  revealsFolder,
  services,
  triesBeforeMoney,
} from './EinstantConfigProviderUtils';

/** How the platform's own service is spoken to from a phone. */
export const platformParameters = (): KitParameters => ({
  ...launchDefaults(),
  ...services(mobileconfig.einstanceHostExact),
  urlOAuthLogin: mobileconfig.einstanceHostExact,
  demosB4Move2MoneyButton: triesBeforeMoney(),
  channel: 'Mobile',
  subChannel: 'handheld terminal',
  clientId: 'Einstants',
  lightRegistration:
    session.isAuthenticated() && !session.hasRegistrationLevelName(mobileconfig.registrationLevels.FULL),
  aclEinstants: session.ACLConfigurations?.eInstants,
  ktsRequestHeaders: {
    'x-site-id': mobileconfig['x-site-id'],
    'X-DISPLAY-TYPE': 'Mobile',
    'x-game-system': 'drn',
  },
});

/** Games that the platform's own service runs. */
export const EinstantCDRNConfigProvider = {
  getInitializationConfiguration(game: EinstantGame, ticket: KitTicket, isSuspended: boolean): LaunchObject {
    const { id, versionId, lotteryGridNumber } = game;
    // Game 480 in version 7 lies in `480-7/`. The grid number never enters the folder, only
    // `revealVersionId` below: with grid 3 that is "7/3", without one it is the bare version.
    const urlGameFolder = `${revealsFolder()}${id}-${versionId}/`;
    const urlPindleFolder = `${revealsFolder()}pindle/`;
    // Later keys win, so the spread has to stay on top: `pindlePhase` and
    // `sessionTimeOutInMinutes` replace the defaults it brings.
    return {
      assetsToEmbed: [`${urlPindleFolder}Pindle.js`, `${urlGameFolder}game.js`],
      configObject: {
        ...platformParameters(),
        ...gameType(ticket),
        pindlePhase: phaseOf(isSuspended),
        sessionTimeOutInMinutes: minutesToPlay(),
        revealVersionId: lotteryGridNumber ? `${versionId}/${lotteryGridNumber}` : versionId,
        urlGameFolder,
        urlPindleFolder,
      },
      confirmationPopup: buyConfirmation(game),
    };
  },
};
