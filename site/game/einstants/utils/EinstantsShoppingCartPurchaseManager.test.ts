/*
 * Plays whole purchases in a venue: a demo player signs in, a game opens in an iframe, and the
 * test speaks for the game by sending window messages. A scripted terminal sells the cart, and the
 * outcome is read from the messages posted back to the frame, the open tickets, the balance, the
 * cart and the notices on the page. The usual order is sign in, `open`, change a switch or a
 * balance if something is to fail, then `buy`. Changing them after `open` lets the game itself
 * start undisturbed.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { players } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import type { CartEinstantWager } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { native } from 'site/js/native/native';
import { store } from 'site/js/utils/common/store';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { popup, shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, type Mock, vi } from 'vitest';
import { config } from '../config';
import type { MessageToApp, MessageToPage } from '../messages';
import { i18n } from '../nls/i18n';
import { EinstantsCatalogUtils } from './EinstantsCatalogUtils';
import { EinstantsShoppingCartPurchaseManager as manager } from './EinstantsShoppingCartPurchaseManager';
// Their code is there from the start, so that no test waits for it.
import 'site/packages/player/session/views/GameOverPopupView';
import '../views/EinstantPopupView';

const patience = { timeout: 5000 };
const frame = () => popup()?.querySelector('iframe')?.contentWindow;
/**
 * The default source is worked out at each call, so it is the frame of the game open at that
 * moment. Passing `window` instead makes the message come from the app's own page.
 */
const gameSays = (data: MessageToApp, source = frame()) =>
  window.dispatchEvent(new MessageEvent('message', { data, source, origin: location.origin }));

const choose = async () => {
  const game = (await EinstantsCatalogUtils.getCatalogItems()).models.find((one) => Number(one.get('id')) === 480);
  if (game) RevealManager.choose(game);
};

/** Opens the game; gives what it is told from then on. */
const open = async (start = () => manager.buyWager()) => {
  await choose();
  await start();
  // The popup and its iframe appear some time after `start` has resolved, so the frame is polled
  // for.
  const page = await vi.waitFor(() => {
    const found = frame();
    if (!found) throw new Error('There is no game.');
    return found;
  }, patience);
  // The spy belongs to this one window. A game that is opened again gets a new frame, and what
  // that one is told does not show up here.
  return vi.spyOn(page, 'postMessage') as unknown as Mock<(message: MessageToPage) => void>;
};

const wager = (wagerType: CartEinstantWager['wagerType']) =>
  ({ wagerType, amount: 100, revealId: 480, revealVersionId: 498, revealName: 'Quartz Harbor' }) as CartEinstantWager;
const buy = () => gameSays({ message: 'placeWager', wager: wager('BUY') });
/**
 * Looks once, without waiting, and so suits a check that something was not said; `told` waits
 * until it was.
 */
const isTold = (heard: Mock<(message: MessageToPage) => void>, message: string) =>
  heard.mock.calls.some(([one]) => 'message' in one && one.message === message);
/**
 * Gives the first message of that name since the game was opened, so a second answer in the same
 * game would not be seen through it.
 */
const told = (heard: Mock<(message: MessageToPage) => void>, message: string) =>
  vi.waitFor(() => {
    const found = heard.mock.calls.find(([one]) => 'message' in one && one.message === message)?.[0];
    expect(found).toBeDefined();
    return found as { wager: CartEinstantWager & { externalTransactionId: string } };
  }, patience);

const balance = async () => (await externalservicemanager.getPlayerAccount('token')).model.getBalance();
const tickets = async () => (await externalservicemanager.getEinstanceUnattemptedWagers()).model.models;
/**
 * A loader left on the page would block it, so its absence is how the tests know that the page can
 * be used again.
 */
const isFree = () =>
  vi.waitFor(() => expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull(), patience);

/**
 * Leaves one draw game play in the cart, which is what makes the purchase ask before it empties
 * the cart.
 */
const fillCart = async () => {
  const play = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  play.addRow([1, 2, 3, 4, 5], [6]);
  externalservicemanager.setWager(play, gameconfigmanager.gameNamed('powerball'));
  await shoppingcartmanager.put([play]);
};

/**
 * Holds the failures to be played, by request or by `terminal`. It is replaced before each test,
 * so none carries over.
 */
let switches: ReturnType<typeof startSelling>;
beforeEach(() => {
  switches = startSelling();
  Object.assign(mobileconfig, { venuo: true, convenience: false, wagerPurchaseProtocol: 'BLE' });
  native.bluetooth = startTerminal();
  const { forceCurrentPopupToClose } = popupviewmanager;
  // Ties the close event to the popup manager, with the manager as `this`, so that a published
  // close really removes the game from the page.
  messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, popupviewmanager, forceCurrentPopupToClose);
});

it('the terminal sells what the game asks for, once, and the game gets that ticket and no other', async () => {
  await session.login('Demo', password);
  await choose();
  const game = RevealManager.getReveal();
  // Leaves an older ticket for the very same game, so that game and version alone cannot tell
  // which ticket belongs to the new purchase.
  if (game) await externalservicemanager.placeEinstanceWager(game.attributes, false);
  const [older] = await tickets();
  store.set('unfinished_wager_count', '2');
  const heard = await open();
  buy();
  // Asks again while the first purchase is still running; only one of the two may lead to a sale.
  buy();
  const ticket = (await told(heard, 'placeWagerResponse')).wager;
  expect(ticket).toMatchObject({ revealId: 480, revealVersionId: 498, wagerType: 'BUY' });
  expect(ticket.externalTransactionId).not.toBe(older?.get('externalTransactionId'));
  await isFree();
  // The older ticket and the new one cost 100 each: 20832 − 200 = 20632. A second sale would show
  // as three tickets and another 100 gone.
  expect([(await tickets()).length, await balance()]).toEqual([2, 20_832 - 200]);
});

it('asks before it empties the cart; "No" and the end of the game leave it as it was', async () => {
  await session.login('Demo', password);
  await fillCart();
  // Three ways to leave the question without a yes: the game passes on a "no", another notice
  // takes its place, or the app's page closes it.
  const ends = [
    () => gameSays({ message: 'declineCartPurge' }),
    () => globalmessagenotifier.showAlert('Another'),
    () => gameSays({ message: 'close' }, window),
  ];
  for (const end of ends) {
    const heard = await open();
    buy();
    await told(heard, 'confirmCartPurge');
    end();
    await vi.waitFor(() => expect(frame()).toBeUndefined());
    // Checked after each end, on the same cart: the one play is still there and nothing was paid.
    expect([await shoppingcartmanager.count(), await balance()]).toEqual([1, 20_832]);
  }
  const heard = await open();
  buy();
  await told(heard, 'confirmCartPurge');
  gameSays({ message: 'allowCartPurge' });
  await told(heard, 'placeWagerResponse');
  // Only the instant game was paid, 20832 − 100 = 20732, and the draw game play is gone from the
  // cart.
  expect([await shoppingcartmanager.count(), await balance()]).toEqual([0, 20_732]);
});

it.each([
  ['the platform does not say what is open', { 'GET /wager/wager-history': true }, common.failureCallbackGenericTitle],
  [
    'the cart cannot be read',
    { 'GET /api/v1/carts': true, 'GET /api/v2/carts': true },
    common.failureCallbackGenericTitle,
  ],
  ['the terminal refuses', { terminal: '84' }, common.weeklyLimitReachedErrorMessage],
  ['the terminal does not know the cart', { terminal: '99' }, common.orderSentButConfirmationNotReceived],
])('says why there is no ticket when %s, and the page can be used', async (_, failures, text) => {
  await session.login('Demo', password);
  await open();
  // Set only now that the game is open, so that the failure hits the purchase and not the opening.
  Object.assign(switches, failures);
  buy();
  await shows(text);
  await isFree();
  // The notice has taken the game's place, so its frame is gone.
  expect(frame()).toBeUndefined();
});

it('says so when a ticket that was sold does not come', async () => {
  await session.login('Demo', password);
  const heard = await open();
  // `forget` serves as a hook into the moment when the terminal has sold the cart and the ticket
  // is still to be fetched. From there on the history fails, so the sale stands but its ticket
  // cannot be read.
  vi.spyOn(shoppingcartmanager, 'forget').mockImplementationOnce(() => {
    switches['GET /wager/wager-history'] = true;
  });
  buy();
  await shows(common.errorGettingBleWager);
  expect(isTold(heard, 'placeWagerResponse')).toBe(false);
  // The 100 are gone, which tells this case from a refused sale and is why it has a message of its
  // own.
  expect(await balance()).toBe(20_732);
});

it.each([
  ['the phone was put away', () => gameSays({ message: 'close' }, window)],
  ['a message took its place', () => globalmessagenotifier.showAlert('Another')],
])('opens the game anew, with its ticket, when %s while that was sold', async (_, end) => {
  await session.login('Demo', password);
  const heard = await open();
  // Ends the game in the middle of the purchase, at the point where the cart is given up after the
  // sale.
  vi.spyOn(shoppingcartmanager, 'forget').mockImplementationOnce(end);
  buy();
  await vi.waitFor(async () => expect(await tickets()).toHaveLength(1), patience);
  await isFree();
  // Dismisses the notice that stands in the way. Where there is none, jQuery triggers on an empty
  // set and nothing happens.
  $('.popup:not([aria-hidden]) button:contains("OK")').trigger('click');
  await vi.waitFor(() => expect(frame()).toBeDefined(), patience);
  expect(RevealManager.getTicket().get('externalTransactionId')).toBeDefined();
  // The first frame was gone before its ticket came; the new game finds the ticket in
  // `RevealManager` instead.
  expect(isTold(heard, 'placeWagerResponse')).toBe(false);
});

it('who has an unfinished game, or no Bluetooth, gets no other game', async () => {
  await session.login('LowBalanceUser', password);
  await choose();
  await manager.buyWager();
  await shows(common.eInstantUnfishedGamePopupMessage);
  await session.logout(true);
  await session.login('Demo', password);
  // Stands for a device without Bluetooth; `buyWager` has to say so before any game is opened.
  native.bluetooth = undefined;
  await manager.buyWager();
  await shows(common.cannotEnableBle);
  expect(frame()).toBeUndefined();
});

it('who is excluded may try a game, but does not get on from there to money', async () => {
  await session.login('ExcludedUser', password);
  await open(() => manager.tryWager());
  const refused = vi.fn();
  messagebus.subscribe(EVENTS.SELF_EXCLUDED_PLAYER, null, refused);
  // Asks for a real purchase from inside a game that was opened as a try.
  buy();
  await vi.waitFor(() => expect(refused).toHaveBeenCalledOnce());
  await isFree();
  // The balance is untouched and no ticket exists, so the refusal came before any sale.
  expect([await balance(), (await tickets()).length]).toEqual([5000, 0]);
});

it('a guest without enough money is told so, before the game and in it', async () => {
  const voucher = { code: '70', rawcode: '1-70-123456KEY' };
  await AnonymousUtils.login(voucher);
  await open();
  const { account } = players.enter('70') ?? {};
  // One cent less than the price of 100, and set after the game was opened: the first notice
  // therefore comes from the purchase, the second from the attempt to open a game.
  if (account) account.balances.default.balance = 99;
  buy();
  await shows('No Funds available');
  await choose();
  await manager.buyWager();
  await shows('Game Over');
});

it('leads a player with too little money to where more is added', async () => {
  await session.login('Demo', password);
  await open();
  const { account } = players.enter('Demo') ?? {};
  // With 99 against a price of 100 the purchase fails for want of a single cent.
  if (account) account.balances.default.balance = 99;
  buy();
  await shows(common.goToPaymentSourceAddCardText);
  $('#goToPayment').trigger('click');
  expect(location.hash).toBe('#player/depositAmount');
});

it('closes a voucher that an instant game has used up, once the game is over', async () => {
  gameconfigmanager.registerLocalGameConfig(config, i18n);
  const voucher = { code: '70', rawcode: '1-70-123456KEY' };
  await AnonymousUtils.login(voucher);
  const heard = await open();
  const { account } = players.enter('70') ?? {};
  // Exactly the price, so the purchase succeeds and leaves nothing on the voucher.
  if (account) account.balances.default.balance = 100;
  buy();
  const { wager: ticket } = await told(heard, 'placeWagerResponse');
  // The money is spent but the game is still running and might win, so the voucher has to stay
  // active until the end.
  expect(StoredVouchers.getStoredVoucher('70')?.status).toBe('active');
  // Fixes this ticket's prize at 0, so that no winnings fill the voucher again before it is
  // checked.
  store.set('demonstration-prizes', { [ticket.externalTransactionId]: 0 });
  gameSays({ message: 'close' });
  await vi.waitFor(() => expect(StoredVouchers.getStoredVoucher('70')?.status).toBe('closed'), patience);
  expect(popup()).toBeNull();
});

it('gives a try its ticket, or says why there is none', async () => {
  // No one signs in here: a try needs no player.
  const heard = await open(() => manager.tryWager());
  gameSays({ message: 'placeWager', wager: wager('TRY') });
  expect((await told(heard, 'placeWagerResponse')).wager).toMatchObject({ revealId: 480, wagerType: 'TRY' });
  // Here the switch holds an error code and not just true, as the notice depends on which refusal
  // it is.
  switches['POST /einstant-games/wager/try'] = 'TRY_WAGER_LIMIT_EXCEED_ERROR';
  gameSays({ message: 'placeWager', wager: wager('TRY') });
  await shows(common.instantGameTryLimitReachedMessage);
});
