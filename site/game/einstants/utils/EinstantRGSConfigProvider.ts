/*
 * Builds the launch object for games that their maker's server runs. Besides the scripts and the
 * question before a purchase it holds two sets of parameters, `configObject` and `configWMB`,
 * which share the request addresses, the session minutes and the kit's folder.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { LaunchObject } from '../LaunchObject';
import {
  buyConfirmation,
  gameType,
  type KitTicket,
  launchDefaults,
  minutesToPlay,
  services,
  triesBeforeMoney,
} from './EinstantConfigProviderUtils';

/** Games that the server of their maker runs. */
export const EinstantRGSConfigProvider = {
  // Takes no suspension flag, so `pindlePhase` stays as `launchDefaults` set it.
  getInitializationConfiguration(game: EinstantGame, ticket: KitTicket): LaunchObject {
    const { versionId, externalId } = game;
    const { rgsMode, rgsEinstanceHostExact, einstanceHostExact, siteId } = mobileconfig;
    const folder = `${rgsEinstanceHostExact}/eInstant/`;
    const urlGameFolder = `${folder}${externalId}/`;
    const urlPindleFolder = `${folder}newPindle/`;
    // Only in `rgsMode` do wagers, reveals and the closing call go to the maker's host. The files
    // and the sign-in address use that host in either mode.
    const host = rgsMode ? rgsEinstanceHostExact : einstanceHostExact;
    // The second argument keeps account requests on the platform's host even when the first is the
    // maker's. Computed once, so both sets of parameters name the same addresses.
    const requests = services(host, einstanceHostExact);
    const channel = 'Mobile';
    const subChannel = 'handheld terminal';
    return {
      assetsToEmbed: [
        `${urlPindleFolder}Pindle.js`,
        `${urlGameFolder}game.js`,
        `${folder}Wembric/WembricRGS.js`,
        `${folder}Wembric/customjs/portal/custom.js`,
      ],
      configObject: {
        ...launchDefaults(),
        ...requests,
        ...gameType(ticket),
        urlOAuthLogin: rgsEinstanceHostExact,
        demosB4Move2MoneyButton: triesBeforeMoney(),
        sessionTimeOutInMinutes: minutesToPlay(),
        revealVersionId: versionId,
        ktsRequestHeaders: { 'x-site-id': mobileconfig['x-site-id'] },
        urlGameFolder,
        urlPindleFolder,
      },
      configWMB: {
        ...requests,
        channel,
        subChannel,
        clientId: 'Einstants',
        ktsRequestHeaders: { 'x-site-id': siteId, 'X-DISPLAY-TYPE': 'Mobile', 'x-game-system': 'rgs' },
        ktsTimeoutPeriodInSeconds: 60,
        ktsTimeoutNumberOfRetries: 3,
        sessionTimeOutInMinutes: minutesToPlay(),
        urlPindleFolder,
        urlWembricFolder: `${folder}Wembric`,
        urlKTSClose: `${host}/v2/einstant-games/close/`,
        queryParams: { channel, subChannel, currencycode: 'USD', locale: 'en_us', externalId },
      },
      confirmationPopup: buyConfirmation(game),
    };
  },
};
