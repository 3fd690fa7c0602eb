/*
 * Calls every operation of the client's service managers once against the offline platform and
 * gathers two kinds of failure: replies that the client cannot digest, and requests that still go
 * out to an absolute address. argumentsOf supplies sample arguments by operation name, and other
 * operations get simple texts. A refusal is no failure here, since the samples need not make sense
 * to the platform. Order matters: the platform and the games start first, then the player signs
 * in, and the operations that end the session run last.
 */
import { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import { CommunicationPreferencesModel } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { ForgotPasswordModel } from 'site/externalServices/qb/js/models/ForgotPasswordModel';
import { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { FavoriteWagerModel } from 'site/externalServices/qb/js/models/favorites/FavoriteWagerModel';
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { MoneyDepositModel } from 'site/externalServices/qb/js/models/MoneyDepositModel';
import { NotificationModel } from 'site/externalServices/qb/js/models/NotificationModel';
import { NotificationPreferencesCollection } from 'site/externalServices/qb/js/models/NotificationPreferencesCollection';
import { OptinModel } from 'site/externalServices/qb/js/models/OptinModel';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { PersonalInfoModel } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { PlayerTicketModel, type StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { TransferBalanceModel } from 'site/externalServices/qb/js/models/TransferBalanceModel';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerLimitsCollection } from 'site/externalServices/qb/js/models/WagerLimitsCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { AnonymousVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it, vi } from 'vitest';

const cart = '1';
/**
 * One day in milliseconds, so the history operations ask for the last 24 hours.
 */
const from = new Date(Date.now() - 86_400_000);
const to = new Date();

/** What the operations take; most take nothing, or a text. Whether they succeed is shown elsewhere. */
const argumentsOf = (): Record<string, unknown[]> => {
  // Needs the games to be started, which is why the arguments are built inside a function and not
  // when the module loads.
  const powerball = gameconfigmanager.gameNamed('powerball');
  // Makes a new model for each use, so an operation that changes its wager does not affect the
  // next one.
  const wager = () => {
    const model = new WagerModel({ gameName: 'pwrb', price: 200 });
    model.addRow([1, 2, 3, 4, 5], [6]);
    return model;
  };
  const subscription = () => new SubscriptionModel({ wager: wager() });
  // Unlike the wagers, this group and the voucher below are single objects shared by several
  // operations.
  const group = new FavoriteGroupModel({ id: '1' });
  const voucher = new AnonymousVoucherModel({ code: '1', state: 'ACTIVE' });
  const position = { coords: { latitude: 39.8, longitude: -95.7 } };
  // Keys must equal the operation names. A misspelled one raises no error; its operation just gets
  // the default texts. An empty list differs from a missing entry: it means a call without
  // arguments.
  return {
    addMoneyDepositToCart: [cart, new MoneyDepositModel({ amount: 100 })],
    addSubscriptionToCart: [cart, subscription()],
    addWagersToCart: [cart, new WagerCollection([wager()])],
    addWagerToCart: [cart, wager()],
    activateSubscription: [subscription()],
    buyWager: [wager()],
    checkoutCart: [new OrderModel()],
    checkSecondChanceSubmissions: [[{ code: '0416965181219' }]],
    checkVoucherStatus: [voucher],
    createFavoriteWager: [group, wager()],
    createGroupPlay: [new GroupModel()],
    deleteFavoriteWagerGroup: [group],
    deleteNotification: [new NotificationModel({ id: 'MSG1000' })],
    deleteOptinData: [new OptinModel()],
    forgotPasswordMail: [new ForgotPasswordModel()],
    getDrawHistory: [powerball],
    getDraws: [{ 'game-names': 'pwrb' }],
    getEinstantResource: [498],
    getOrderHistory: [from, to],
    getOrderPreCheckout: [new OrderModel()],
    getPlayerLoyaltyHistory: [from, to],
    getPlayerTicketInfo: ['747-123456789-123325'],
    getPlayerTransactionHistory: [from, to],
    getPlayerWagerHistory: [from, to],
    getPlayerWinningHistory: [from, to],
    getQuickPicks: [powerball, 1],
    getRetailerLocations: [position],
    getRetailersByGames: ['instant', '66425'],
    getSecondChanceDraws: [],
    getSecondChanceSubmissions: [],
    getSecondChanceWinners: [],
    getUpdateVersion: ['/package.json'],
    identify: [wager()],
    inviteFriends: [new GroupModel(), 'Join us', ['ann@example.com']],
    joinGroup: [new GroupModel()],
    placeEinstanceWager: [new EinstantRevealSummary({ id: 480, versionId: 498, price: 100 }).attributes, true],
    placeWager: [wager(), powerball],
    registerPlayer: [{ email: 'fox@example.com', password: 'secret' }],
    retrySubscription: [subscription()],
    retryWager: [wager()],
    saveCommunicationPreferences: [new CommunicationPreferencesModel()],
    saveGroupChanges: [new GroupModel()],
    saveNotificationPreferences: [new NotificationPreferencesCollection()],
    savePlayerPersonalInfo: [new PersonalInfoModel()],
    savePushNotifPlayerPersonalInfo: [new PushNotifPersonalInfoModel()],
    savePlayerTicket: [['747-123456789-123325']],
    sendInvitation: [[{ type: '1', name: 'Ann', email: 'ann@example.com' }]],
    setAsRead: [new NotificationModel({ id: 'MSG1000' })],
    setFavoriteManagers: [],
    setSessionLimits: [new SessionLimitsModel()],
    setWager: [wager(), powerball],
    transferFunds: [new TransferBalanceModel()],
    submitPrepaidCardNumber: [new PrepaidCardModel()],
    updateFavoriteGroup: [group],
    updateFavoriteWagerById: [new FavoriteWagerModel({ id: '1', group, wager: wager() })],
    updatePlayerPersonalInfo: [new PersonalInfoModel()],
    updatePlayerProfile: [new PlayerProfileModel()],
    updatePushNotifPlayerPersonalInfo: [new PushNotifPersonalInfoModel()],
    updatePlayerTicketSecondChanceOption: [new PlayerTicketModel({ wager: { id: '1' } as StoredWager })],
    updateSub: [cart, subscription()],
    updateSubscription: [subscription()],
    updateWager: [cart, wager()],
    updateWagerLimits: [new WagerLimitsCollection()],
    upgradePlayer: [{ firstName: 'Ann' }],
    validateVoucher: [voucher],
    validateVoucherRis: [voucher],
  };
};

/** These end the sign-in, which the others need. */
const last = ['logout', 'login', 'loginPlm', 'oAuthLogout', 'setAuthenticated'];

// The operations run one after another, hence the longer time limit of 30 seconds.
it('answers every operation of the client on the phone', async () => {
  startOffline();
  startGames();
  await signInAs('Demo');
  const unanswered: string[] = [];
  // Taken before the spy is set, because calling open through the prototype afterwards would lead
  // back into the spy without end.
  const { open } = XMLHttpRequest.prototype;
  // A function and not an arrow, since it needs the request itself as this.
  vi.spyOn(XMLHttpRequest.prototype, 'open').mockImplementation(function (this: XMLHttpRequest, ...request: unknown[]) {
    const [method, url] = request as [string, string];
    // Noted by method and address without the query, so the failure message stays readable.
    // Relative addresses are not counted.
    if (/^https?:/.test(url)) unanswered.push(`${method} ${url.replace(/\?.*/, '')}`);
    // Passes the call on with the same request and arguments; the spy only watches, and without
    // this the request would never be opened.
    return Reflect.apply(open, this, request);
  });

  // Built only after startGames, because argumentsOf looks up a game's configuration.
  const known = argumentsOf();
  // A voucher's key opens the way to an upgrade.
  AnonymousVoucherServiceManager.addStoredVoucher({ code: '1', rawcode: '1-1-123456key' });
  // These are asked for past the facade.
  const managers = {
    ...externalservicemanager,
    ...AnonymousVoucherServiceManager,
    ...InvitationServiceManager,
    ...LoyaltyServiceManager,
  };
  // The cast allows calls by name, whatever the real signatures are. Where two managers have a
  // member of the same name, the one spread later is tested.
  const operations = managers as unknown as Record<string, (...values: unknown[]) => unknown>;
  const names = Object.keys(operations).filter((name) => !last.includes(name));
  // Failures are collected instead of thrown, so a single run names all the operations that fail.
  const broken: string[] = [];
  // The names in last were filtered out above and are added back at the end, so each runs once and
  // in the given order.
  for (const name of [...names, ...last]) {
    try {
      // Awaited one by one, so that a later operation meets the state that the earlier ones left.
      // A name that no manager has is skipped, but a member that is not a function throws a
      // TypeError and is listed as broken.
      await operations[name]?.(...(known[name] ?? ['1', '1', '1']));
    } catch (error) {
      // A good reply that the client cannot read.
      const isUnread = error instanceof ServiceError && error.request.status === 200;
      // A TypeError means that the code stumbled over a value, and an unread reply with status 200
      // that client and platform disagree on its form. Everything else, such as a ServiceError
      // with status 404, is let through.
      if (isUnread || error instanceof TypeError) broken.push(`${name}: ${error.message}`);
    }
  }
  // Comparing with an empty list, instead of checking a length, makes the failure message show the
  // names and their errors.
  expect(broken).toEqual([]);
  expect(unanswered).toEqual([]);
}, 30_000);
