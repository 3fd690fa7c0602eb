import { UpdateVersionModel } from 'site/externalServices/qb/js/models/UpdateVersionModel';
import { DrawGamesServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/draws/DrawGamesServiceManager';
import { StatisticsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/statistics/StatisticsServiceManager';
import { SubscriptionsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/subscriptions/SubscriptionsServiceManager';
import { WagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/wagers/WagersServiceManager';
import { GamingSystemManager } from 'site/externalServices/qb/js/services/v1/gaming-system/GamingSystemManager';
import { QuickPickServiceManager } from 'site/externalServices/qb/js/services/v1/random/quickpicks/QuickPickServiceManager';
import { PlayerServiceManager } from 'site/externalServices/qb/js/services/v2/players/PlayerServiceManager';
import { AccountServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/account/AccountServiceManager';
import { AuthorizedDevicesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/authorized-devices/AuthorizedDevicesServiceManager';
import { LimitsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/limits/LimitsServiceManager';
import { LoginServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/login/LoginServiceManager';
import { PersonalInfoServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/personal-info/PersonalInfoServiceManager';
import { ProfileServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/profile/ProfileServiceManager';
import { oauthservicemanager } from './OAuthServiceManagerProxy';
import { ServiceError } from './Reply';
import { replyTo } from './request';

/** Every operation of the platform, each answered by the manager of its resource. */
const operations = {
  ...PersonalInfoServiceManager,
  ...ProfileServiceManager,
  ...LimitsServiceManager,
  ...PlayerServiceManager,
  getPlayerAccount: AccountServiceManager.getPlayerAccount,

  ...oauthservicemanager,
  ...LoginServiceManager,
  getDeviceData: AuthorizedDevicesServiceManager.getDeviceData,
  getAuthorizedDevices: AuthorizedDevicesServiceManager.getDevices,
  updateAuthorizedDevice: AuthorizedDevicesServiceManager.updateDevice,
  removeAuthorizedDevice: AuthorizedDevicesServiceManager.removeDevice,
  setFingerprintCredentialsAfterNextLogin: AuthorizedDevicesServiceManager.setFingerprintCredentialsAfterNextLogin,

  getDrawInfo: DrawGamesServiceManager.getDrawInfo,
  getKnownDrawInfo: DrawGamesServiceManager.getKnownDrawInfo,
  getDrawGameTimeDifferenceBetweenHost: DrawGamesServiceManager.getTimeDifferenceBetweenHost,
  getDrawByGameNameAndId: DrawGamesServiceManager.getDrawByGameNameAndId,
  getDraws: DrawGamesServiceManager.getDraws,
  getDrawHistory: DrawGamesServiceManager.getDrawHistory,
  getExtendedPlayConfigurations: DrawGamesServiceManager.getExtendedPlayConfigurations,
  getKenoCurrentDrawResult: DrawGamesServiceManager.getKenoCurrentDrawResult,
  getKenoSpecificDrawResult: DrawGamesServiceManager.getKenoSpecificDrawResult,
  getKenoWinningNumbersByDrawId: DrawGamesServiceManager.getKenoWinningNumbersByDrawId,
  ...StatisticsServiceManager,
  ...WagersServiceManager,
  getWagerIdempotencyRequestId: GamingSystemManager.getRequestId,
  ...QuickPickServiceManager,
  ...SubscriptionsServiceManager,

  /** No player asks for it, so its failure starts no mode and has no text of the bundle. */
  getUpdateVersion: (url: string) =>
    replyTo<UpdateVersionModel>(
      { url },
      (options) => new UpdateVersionModel().fetch(options),
      (failure) => new ServiceError('Erorr fetching update version file', failure),
    ),
};

export type ExternalServices = typeof operations;

/** The way to the platform for all screens and managers. */
export const externalservicemanager: ExternalServices = { ...operations };

/**
 * Lays other operations over the real ones, which it gives to `make`:
 * `layOverServices((real) => ({ logout: async (token) => { forget(); return real.logout(token); } }))`.
 * Gives a function that takes them off again.
 */
export const layOverServices = (make: (real: Readonly<ExternalServices>) => Partial<ExternalServices>) => {
  Object.assign(externalservicemanager, make(operations));
  return () => void Object.assign(externalservicemanager, operations);
};
