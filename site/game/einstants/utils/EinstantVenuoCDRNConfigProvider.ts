/*
 * Builds the launch object for the platform's games when they are played in a venue. The files
 * still come from the common reveals folder, but the kit's folder is configured and the account,
 * sign-in and service addresses come partly from `deployment.venue`. Like the maker's provider it
 * fills two sets of parameters, yet it returns no question before a purchase.
 */
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { session } from 'site/js/utils/session/Session';
import type { KitParameters, LaunchObject } from '../LaunchObject';
import {
  gameType,
  type KitTicket,
  launchDefaults,
  minutesToPlay,
  phaseOf,
  revealsFolder,
  services,
} from './EinstantConfigProviderUtils';

/**
 * True only for a signed-in player who has neither the anonymous nor the full level. A visitor
 * gives false, not a light registration.
 */
const isLight = () => {
  const { ANONYMOUS, FULL } = mobileconfig.registrationLevels;
  return session.isAuthenticated() && ![ANONYMOUS, FULL].some((name) => session.hasRegistrationLevelName(name));
};

/** The platform's games in a venue, whose own services sell them. A wager alone is enough to know the game. */
export const EinstantVenuoCDRNConfigProvider = {
  getInitializationConfiguration(
    game: EinstantGame | undefined,
    ticket: KitTicket,
    isSuspended: boolean,
  ): LaunchObject {
    // The fallback is for the record as a whole, not for each field: once a game is given, the
    // ticket's ids are ignored. Without one, a ticket with `revealId` 480 and `revealVersionId` 7
    // leads to the folder `480-7/`.
    const { id, versionId, lotteryGridNumber } = game ?? {
      id: ticket.revealId,
      versionId: ticket.revealVersionId,
      lotteryGridNumber: ticket.lotteryGridNumber,
    };
    const { einstanceHostExact, serviceHostExact, pindleFolder, siteId } = mobileconfig;
    const urlGameFolder = `${revealsFolder()}${id}-${versionId}/`;
    const urlPindleFolder = `${revealsFolder()}${pindleFolder}/`;
    // Later keys win, so the phase and the wager type here replace those from `launchDefaults`.
    // The two conditional spreads add nothing when their condition is false: a signed-in player
    // keeps the configured number of tries, while a visitor gets -1 in whatever phase.
    const parameters: KitParameters = {
      ...launchDefaults(),
      ...services(einstanceHostExact, deployment.venue.accountHost),
      ...gameType(ticket),
      urlOAuthLogin: einstanceHostExact,
      pindlePhase: phaseOf(isSuspended),
      ...(!session.isAuthenticated() && { demosB4Move2MoneyButton: -1 }),
      ...(mobileconfig.disableEinstantsWagering && { moveToMoneyButtonEnabledWhilePlaying: false }),
      lightRegistration: isLight(),
      aclEinstants: session.ACLConfigurations?.eInstants,
      wagerType: ticket.wagerType,
      revealVersionId: versionId,
      ktsRequestHeaders: { 'x-site-id': mobileconfig['x-site-id'], 'x-game-system': 'drn' },
      urlGameFolder,
      urlPindleFolder,
    };
    const channel = 'Mobile';
    const subChannel = 'handheld terminal';
    // Serves the reveal and wager addresses of `configWMB`, whose account address uses
    // `serviceHostExact` instead. The addresses in `configObject` are built separately by
    // `services`, so a change of host has to be made in both.
    const games = `${einstanceHostExact}/api/v2/einstant-games`;
    // The grid number travels on its own as `gridNumber`, and `revealVersionId` stays the bare
    // version, unlike the "7/3" form outside venues.
    return {
      assetsToEmbed: [
        `${urlPindleFolder}Pindle2.js`,
        `${urlPindleFolder}wembricRIOnPremise.js`,
        `${urlGameFolder}game.js`,
      ],
      configObject: parameters,
      configWMB: {
        channel,
        subChannel,
        clientId: 'EInstants',
        gridNumber: lotteryGridNumber,
        ktsRequestHeaders: { 'x-site-id': siteId, 'X-DISPLAY-TYPE': 'Mobile', 'x-game-system': 'cdrn' },
        ktsTimeoutPeriodInSeconds: 5,
        ktsTimeoutNumberOfRetries: 3,
        sessionTimeOutInMinutes: minutesToPlay(),
        urlOAuthEndpoint: deployment.venue.signInEndpoint,
        urlKTSBase: deployment.venue.serviceBase,
        urlKTSAccount: `${serviceHostExact}/api/v2/players/self/account`,
        urlKTSReveal: `${games}/reveal`,
        urlKTSWagerBuy: `${games}/wager/buy`,
        urlKTSWagerTry: `${games}/wager/try`,
        queryParams: { channel, subChannel, currencycode: 'USD', locale: 'en_us' },
      },
    };
  },
};
