/*
 * Gathers the operations of many family managers into one table and exports a changeable copy of
 * it. Callers look an operation up on that copy by name, so they reach whatever stands there at
 * the time of the call. layOverServices changes the copy alone; the table keeps the originals, for
 * replacements to call and for the undo to put back. Spreading takes functions off their managers,
 * so an operation must not need its manager as `this`, and methods on a class prototype would not
 * be copied. Where two managers share a name, the later entry wins, so the order counts.
 */
import { UpdateVersionModel } from 'site/externalServices/qb/js/models/UpdateVersionModel';
import { KelvraServiceManager } from 'site/externalServices/qb/js/services/kelvra/KelvraServiceManager';
import { DrawGamesServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/draws/DrawGamesServiceManager';
import { FavoriteWagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/FavoriteWagersServiceManager';
import { StatisticsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/statistics/StatisticsServiceManager';
import { SubscriptionsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/subscriptions/SubscriptionsServiceManager';
import { TicketsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/tickets/TicketsServiceManager';
import { WagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/wagers/WagersServiceManager';
import { GamingSystemManager } from 'site/externalServices/qb/js/services/v1/gaming-system/GamingSystemManager';
import { GeoComplianceServiceManager } from 'site/externalServices/qb/js/services/v1/geo-compliance/GeoComplianceServiceManager';
import { InstantsTicketServiceManager } from 'site/externalServices/qb/js/services/v1/instant-games/games/InstantsTicketServiceManager';
import { InstantGamesTicketsServiceManager } from 'site/externalServices/qb/js/services/v1/instant-games/tickets/InstantGamesTicketsServiceManager';
import { LocationsServiceManager } from 'site/externalServices/qb/js/services/v1/locations/LocationsServiceManager';
import { PlayerLocationServiceManager } from 'site/externalServices/qb/js/services/v1/player-location/PlayerLocationServiceManager';
import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { SubmissionsServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/submissions/SubmissionsServiceManager';
import { PrepaidCardServiceManager } from 'site/externalServices/qb/js/services/v1/pre-paid-card/PrepaidCardServiceManager';
import { PromotionsServiceManager } from 'site/externalServices/qb/js/services/v1/promotions/PromotionsServiceManager';
import { QuickPickServiceManager } from 'site/externalServices/qb/js/services/v1/random/quickpicks/QuickPickServiceManager';
import { DrawsServiceManager } from 'site/externalServices/qb/js/services/v1/second-chance/draws/DrawsServiceManager';
import { PlayerTicketsServiceManager } from 'site/externalServices/qb/js/services/v1/ticket-store/draw-games/PlayerTicketsServiceManager';
import { CartsServiceManager } from 'site/externalServices/qb/js/services/v2/carts/CartsServiceManager';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { EinstantsServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantsServiceManager';
import { GroupPlayServiceManager } from 'site/externalServices/qb/js/services/v2/groups/GroupPlayServiceManager';
import { ThreeStepServiceManager } from 'site/externalServices/qb/js/services/v2/payment-option/three-step/ThreeStepServiceManager';
import { UpdateServiceManager } from 'site/externalServices/qb/js/services/v2/payment-option/update/UpdateServiceManager';
import { VerifyMicroDepositServiceManager } from 'site/externalServices/qb/js/services/v2/payment-option/vefiry-micro-deposit/VerifyMicroDepositServiceManager';
import { ForgottenPasswordServiceManager } from 'site/externalServices/qb/js/services/v2/players/forgotten-password/ForgottenPasswordServiceManager';
import { PlayerServiceManager } from 'site/externalServices/qb/js/services/v2/players/PlayerServiceManager';
import { SecurityServiceManager } from 'site/externalServices/qb/js/services/v2/players/security/SecurityServiceManager';
import { AccountServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/account/AccountServiceManager';
import { TransfersServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/account/transfers/TransfersServiceManager';
import { AuthorizedDevicesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/authorized-devices/AuthorizedDevicesServiceManager';
import { CommunicationPreferencesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/communication-preferences/CommunicationPreferencesServiceManager';
import { LimitsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/limits/LimitsServiceManager';
import { LoginServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/login/LoginServiceManager';
import { NotificationsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/notifications/NotificationsServiceManager';
import { NotificationsPreferencesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/notifications-preferences/NotificationsPreferencesServiceManager';
import { OrdersServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/orders/OrdersServiceManager';
import { PasswordServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/password/PasswordServiceManager';
import { PaymentSourcesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/payment-sources/PaymentSourcesServiceManager';
import { PersonalInfoServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/personal-info/PersonalInfoServiceManager';
import { ProfileServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/profile/ProfileServiceManager';
import { ServicesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/services/ServicesServiceManager';
import { TransactionsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/transactions/TransactionsServiceManager';
import { GroupPlayInviteManager } from 'site/packages/player/groupPlay/js/GroupPlayInviteManager';
import { oauthservicemanager } from './OAuthServiceManagerProxy';
import { ServiceError } from './Reply';
import { replyTo } from './request';

/** Every operation of the platform, each answered by the manager of its family. */
const operations = {
  ...AccountServiceManager,
  ...AuthorizedDevicesServiceManager,
  ...CartsServiceManager,
  ...CommunicationPreferencesServiceManager,
  sendGroupPlayInvitation: GroupPlayInviteManager.sendInvitation,
  ...DrawGamesServiceManager,
  ...DrawsServiceManager,
  ...EinstantGamesServiceManager,
  ...EinstantsServiceManager,
  ...FavoriteWagersServiceManager,
  ...ForgottenPasswordServiceManager,
  ...GamingSystemManager,
  ...GeoComplianceServiceManager,
  ...GroupPlayServiceManager,
  ...InstantGamesTicketsServiceManager,
  ...InstantsTicketServiceManager,
  ...InvitationServiceManager,
  ...KelvraServiceManager,
  ...LimitsServiceManager,
  ...LocationsServiceManager,
  ...LoginServiceManager,
  ...NotificationsPreferencesServiceManager,
  ...NotificationsServiceManager,
  ...oauthservicemanager,
  ...OrdersServiceManager,
  ...PasswordServiceManager,
  ...PaymentSourcesServiceManager,
  ...PersonalInfoServiceManager,
  ...PlayerLocationServiceManager,
  ...PlayerServiceManager,
  ...PlayerTicketsServiceManager,
  ...PrepaidCardServiceManager,
  ...ProfileServiceManager,
  ...PromotionsServiceManager,
  ...QuickPickServiceManager,
  ...SecurityServiceManager,
  ...ServicesServiceManager,
  ...StatisticsServiceManager,
  ...SubmissionsServiceManager,
  ...SubscriptionsServiceManager,
  ...ThreeStepServiceManager,
  ...TicketsServiceManager,
  ...TransactionsServiceManager,
  ...TransfersServiceManager,
  ...UpdateServiceManager,
  ...VerifyMicroDepositServiceManager,
  ...WagersServiceManager,

  /** No player asks for it, so its failure starts no mode and has no text of the bundle. */
  getUpdateVersion: (url: string) =>
    replyTo<UpdateVersionModel>(
      { url },
      (options) => new UpdateVersionModel().fetch(options),
      (failure) => new ServiceError('Erorr fetching update version file', failure),
    ),
};

/**
 * Derived from the table, so an operation added to a family manager, or removed from one, changes
 * this type without a second list to maintain. It types three things at once: the exported object,
 * the originals given to `make`, and, with each member optional, the replacements that `make`
 * returns. A replacement must therefore fit the operation it stands in for: one for
 * getPlayerProfile has to take the same arguments and resolve to the same kind of reply. Where two
 * managers share a name, the type is that of the later entry, as is the function.
 */
export type ExternalServices = typeof operations;

/** The way to the platform for all screens and managers. */
export const externalservicemanager: ExternalServices = { ...operations };

/**
 * Lays other operations over the real ones, which it gives to `make`:
 * `layOverServices((real) => ({ logout: async (token) => { forget(); return real.logout(token); } }))`.
 * Gives a function that takes them off again.
 */
export const layOverServices = (make: (real: Readonly<ExternalServices>) => Partial<ExternalServices>) => {
  // Writes into the existing object because importers hold that same object; a new one would not
  // reach them. `make` runs once, right here, and gets the table instead of the changed object: a
  // replacement for logout that calls real.logout reaches the original, where the changed object
  // would lead it back to itself without end. Layers therefore do not stack: a second replacement
  // of the same name takes the place of the first, and its `real` is still the original. Names
  // that `make` does not return stay as they are. Code that calls a family manager directly does
  // not meet the replacements.
  Object.assign(externalservicemanager, make(operations));
  // Puts back every original, not just the names that this layer replaced. With one layer over
  // logout and another over getPlayerProfile, taking off either restores both, so a layer that
  // should remain has to be laid again. Calling the function twice does no harm, since the second
  // call writes the same originals. It affects later lookups only: a replacement that is already
  // running goes on, and a caller that stored the function itself keeps it. `void` drops the
  // object that Object.assign returns, so the function can be handed over directly as a cleanup
  // callback.
  return () => void Object.assign(externalservicemanager, operations);
};
