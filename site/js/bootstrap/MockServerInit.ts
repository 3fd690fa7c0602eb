/*
 * Sets up the answers that the app gets without a server. Each handler module brings its own
 * `initialize`, which is run from one list after the table of answers has been cleared; two hooks
 * around the answers pay winnings beforehand and save the players after a write. A flag in the
 * configuration then decides whether the demo player is restored and the mock services are laid
 * over the real ones. The order matters: clearing comes first, and the services are replaced once
 * the handlers are in place.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import * as app from 'site/externalServices/qb/js/mock/api/app/mockHandler';
import * as sessionCheck from 'site/externalServices/qb/js/mock/api/session-check/mockHandler';
import * as draws from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/mockHandler';
import * as favoriteWagers from 'site/externalServices/qb/js/mock/api/v1/draw-games/favorite-wagers/mockHandler';
import * as gameGenerator from 'site/externalServices/qb/js/mock/api/v1/draw-games/generator/games/mockHandler';
import * as statistics from 'site/externalServices/qb/js/mock/api/v1/draw-games/statistics/mockHandler';
import * as subscriptions from 'site/externalServices/qb/js/mock/api/v1/draw-games/subscriptions/mockHandler';
import * as tickets from 'site/externalServices/qb/js/mock/api/v1/draw-games/tickets/mockHandler';
import * as transactionLookup from 'site/externalServices/qb/js/mock/api/v1/draw-games/transaction-lookup/mockHandler';
import * as vouchers from 'site/externalServices/qb/js/mock/api/v1/draw-games/vouchers/mockHandler';
import * as wagers from 'site/externalServices/qb/js/mock/api/v1/draw-games/wagers/mockHandler';
import * as requestIds from 'site/externalServices/qb/js/mock/api/v1/gaming-system/uid/mockHandler';
import * as geoCompliance from 'site/externalServices/qb/js/mock/api/v1/geo-compliance/mockHandler';
import * as instantTickets from 'site/externalServices/qb/js/mock/api/v1/instant-games/mockHandler';
import * as locations from 'site/externalServices/qb/js/mock/api/v1/locations/mockHandler';
import * as oauth from 'site/externalServices/qb/js/mock/api/v1/oauth/mockHandler';
import * as tokens from 'site/externalServices/qb/js/mock/api/v1/oauth/self/tokens/mockHandler';
import * as firstLogin from 'site/externalServices/qb/js/mock/api/v1/players/self/login/first/mockHandler';
import * as playerServices from 'site/externalServices/qb/js/mock/api/v1/players/self/mockHandler';
import * as quickPicks from 'site/externalServices/qb/js/mock/api/v1/random/quickpicks/mockHandler';
import * as secondChance from 'site/externalServices/qb/js/mock/api/v1/second-chance/mockHandler';
import * as subscriptionParameters from 'site/externalServices/qb/js/mock/api/v1/subscription-parameters/mockHandler';
import * as ticketStore from 'site/externalServices/qb/js/mock/api/v1/ticket-store/draw-games/mockHandler';
import * as wallet from 'site/externalServices/qb/js/mock/api/v1/wallet/mockHandler';
import * as carts from 'site/externalServices/qb/js/mock/api/v2/carts/mockHandler';
import * as einstants from 'site/externalServices/qb/js/mock/api/v2/einstant-games/mockHandler';
import * as groups from 'site/externalServices/qb/js/mock/api/v2/groups/page/mockHandler';
import * as playerAccounts from 'site/externalServices/qb/js/mock/api/v2/players/mockHandler';
import * as account from 'site/externalServices/qb/js/mock/api/v2/players/self/account/mockHandler';
import * as accountTransactions from 'site/externalServices/qb/js/mock/api/v2/players/self/account/transactions/mockHandler';
import * as devices from 'site/externalServices/qb/js/mock/api/v2/players/self/biometric-devices/mockHandler';
import * as cards from 'site/externalServices/qb/js/mock/api/v2/players/self/cards/mockHandler';
import * as communicationPreferences from 'site/externalServices/qb/js/mock/api/v2/players/self/communication-preferences/mockHandler';
import * as consents from 'site/externalServices/qb/js/mock/api/v2/players/self/consents/mockHandler';
import * as limits from 'site/externalServices/qb/js/mock/api/v2/players/self/limits/mockHandler';
import * as loyalty from 'site/externalServices/qb/js/mock/api/v2/players/self/loyalty/mockHandler';
import * as inbox from 'site/externalServices/qb/js/mock/api/v2/players/self/notifications/mockHandler';
import * as orders from 'site/externalServices/qb/js/mock/api/v2/players/self/orders/mockHandler';
import * as paymentSources from 'site/externalServices/qb/js/mock/api/v2/players/self/payment-sources/mockHandler';
import * as personalInfo from 'site/externalServices/qb/js/mock/api/v2/players/self/personal-info/mockHandler';
import * as profile from 'site/externalServices/qb/js/mock/api/v2/players/self/profile/mockHandler';
import * as transactions from 'site/externalServices/qb/js/mock/api/v2/players/self/transactions/mockHandler';
import * as triggers from 'site/externalServices/qb/js/mock/api/v2/players/self/triggers/mockHandler';
import * as gifts from 'site/externalServices/qb/js/mock/api/v2/vouchers/gift/mockHandler';
import * as loginVouchers from 'site/externalServices/qb/js/mock/api/v2/vouchers/login/mockHandler';
import * as einstantDetails from 'site/externalServices/qb/js/mock/content/einstantgames/instantgameDetails/mockHandler';
import { players, restorePlayer } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { sellToKit } from 'site/externalServices/qb/js/mock/kitPurchases';
import { MockExternalServiceManager } from 'site/externalServices/qb/js/mock/MockExternalServiceManager';
import { payWinnings } from 'site/externalServices/qb/js/mock/winnings';
import { layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { interception } from 'site/js/mock/Interception';

/**
 * A handler counts only if it stands here: importing its module alone does not run its
 * `initialize`. The modules share that export name, so they are imported as namespaces, and the
 * type of the list makes the compiler refuse a module without it. The entries follow the alphabet,
 * which says nothing of what depends on what; a handler that must run before another would need
 * more than its place by name.
 */
const handlers: { initialize(): void }[] = [
  account,
  accountTransactions,
  app,
  cards,
  carts,
  communicationPreferences,
  consents,
  devices,
  draws,
  einstantDetails,
  einstants,
  favoriteWagers,
  firstLogin,
  gameGenerator,
  geoCompliance,
  gifts,
  groups,
  inbox,
  instantTickets,
  limits,
  locations,
  loginVouchers,
  loyalty,
  oauth,
  orders,
  paymentSources,
  personalInfo,
  playerAccounts,
  playerServices,
  profile,
  quickPicks,
  requestIds,
  secondChance,
  sessionCheck,
  statistics,
  subscriptionParameters,
  subscriptions,
  tickets,
  ticketStore,
  tokens,
  transactionLookup,
  transactions,
  triggers,
  vouchers,
  wagers,
  wallet,
];

/** The platform built into the app: it answers in place of the servers, from data files and its own memory. */
export const MockServerInit = {
  /** Builds the table of answers afresh; what players have and did stays. */
  initialize() {
    // Has to come before the lines below, or it would take away what they have just registered. It
    // also lets `initialize` be called again in the same run, as the tests do, without a second
    // set of answers beside the first.
    interception.removeAll();
    // Handed over as a function and not called here, so winnings are paid when a request is
    // answered and not at the start.
    interception.beforeAnswering(payWinnings);
    // The arrow keeps `players` as the `this` of `save` and passes on none of the arguments the
    // hook may get. Saving after writes is what lets a changed address outlast a new sign-in.
    interception.afterWriting(() => players.save());
    // Runs whatever the flag below says. Failures asked for through `dynamicMockLoader` come from
    // these handlers, and a test expects the 500 of a failed account update with the flag off as
    // well.
    for (const handler of handlers) handler.initialize();
    // Read at each call and not watched: whoever changes the flag has to call `initialize` again.
    // Turning it off skips this branch but undoes nothing that an earlier call did in it.
    if (mobileconfig.externalServiceManagerMockEnabled) {
      // After a reload the memory of the mock is empty while the store may still name the player.
      // Without this step such a player would look signed in to the app, yet `userinfo.do` would
      // not know them.
      restorePlayer();
      // Goes to the module from which callers import `externalservicemanager`, so they need no
      // check of the flag themselves.
      layOverServices(MockExternalServiceManager);
      sellToKit();
    }
  },
};
