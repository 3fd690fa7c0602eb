/*
 * Drives whole purchases through the dialogs and checks that a play is paid for once, by the right
 * player and in the right currency, whatever fails on the way. Each test starts from fresh
 * switches, signs a demo player in and mostly starts `buyNow` without awaiting it, since it waits
 * for taps that the test has yet to make. The end is then read from the `onBought` callback, the
 * texts on screen and the money and points that `wealth` gives. Attempts kept after an unanswered
 * try carry over from one call to the next within a test, so the order of failing, confirming and
 * looking matters.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { changeMoney } from 'site/externalServices/qb/js/mock/buying';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { type CartContent, shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { interception } from 'site/js/mock/Interception';
import { native } from 'site/js/native/native';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import {
  confirmPurchase,
  leaveDuring,
  popup,
  shows,
  startSelling,
  tap,
  tick,
  unsettleLastWager,
  wealth,
} from 'tests/purchase';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { attempts } from './attempts';
import { buyAgain, buyAtOnce } from './buyAtOnce';
import { buyNow, isBuying } from './buyNow';
import { loadReceipt } from './showReceipt';

// With `spy` the real functions still run, but a test can replace a single call of `loadReceipt`.
vi.mock('./showReceipt', { spy: true });

const powerball = () => gameconfigmanager.gameNamed('powerball');
/**
 * A new model at each call, with the same numbers. `purchaseOf` goes by content, so an attempt
 * kept for one play is found for the next, while the map of running purchases in `buyAtOnce` goes
 * by the object. One play costs 200 in money or in points.
 */
const play = () => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};

/**
 * Failures are turned on here, by a name of their own or by the verb and path of a request.
 */
let switches: ReturnType<typeof startSelling>;

beforeEach(() => {
  switches = startSelling();
});

// Confirming and cancelling in one go must cost nothing. If that first purchase went through as
// well, two prices would be gone: 20,832 less 200 is 20,632, and less 400 it would be 20,432.
it('buys once for two taps, and only what was confirmed', async () => {
  await session.login('Demo', 'sunshine');
  const onBought = vi.fn();
  const first = buyNow(play(), powerball(), onBought);
  void buyNow(play(), powerball(), onBought);
  await shows(common.confirmation);
  tap('purchaseConfirm');
  tap('cancelButton');
  await first;
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  tap('purchaseConfirm');
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect((await wealth())[0]).toBe(20_632);
});

// The receipt has to be loaded before the wager is sent, or a player could pay and see nothing for
// it. The rejection holds for one call, so the second purchase loads the real receipt.
it('sends nothing whose receipt it could not show, and then buys once', async () => {
  await session.login('Demo', 'sunshine');
  vi.mocked(loadReceipt).mockRejectedValueOnce(new TypeError('The network is gone.'));
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await shows(common.generalError);
  expect([onBought.mock.calls, (await wealth())[0]]).toEqual([[], 20_832]);
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect((await wealth())[0]).toBe(20_632);
});

// This player has no money and 250 points. The deposit is offered for the missing 200, and paying
// in points leaves 50.
it('offers the way to more money, or takes points', async () => {
  await session.login('LowBalanceUser', 'sunshine');
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await shows(common.goToPaymentSourceText);
  $('#goToPayment').trigger('click');
  expect(location.hash).toBe('#player/depositAmount/200');

  void buyNow(play(), powerball(), onBought);
  await shows(common.purchaseWithPoints);
  tick('usePointsCheckbox');
  await confirmPurchase();
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect(await wealth()).toEqual([0, 50]);
});

it('takes money that came in elsewhere, and asks for what was spent there', async () => {
  await session.login('LowBalanceUser', 'sunshine');
  const onBought = vi.fn();
  // The money arrives on the platform after the sign-in, so a balance remembered from then would
  // wrongly refuse the purchase. Of the 300, 100 are left afterwards.
  changeMoney(signedIn(), 300);
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());

  // Now the other way round: 100 and 900 make 1000, which is read once before the 900 go again.
  // With 100 left and a price of 200, the deposit has to be for 100; going by the 1000 would offer
  // none.
  changeMoney(signedIn(), 900);
  await wealth();
  changeMoney(signedIn(), -900);
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await shows(common.goToPaymentSourceText);
  $('#goToPayment').trigger('click');
  expect([location.hash, onBought.mock.calls.length]).toEqual(['#player/depositAmount/100', 1]);
});

it.each([
  ['LightUser', EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP],
  ['ExcludedUser', EVENTS.SELF_EXCLUDED_PLAYER],
] as const)('sells nothing to %s, who is told why', async (name, topic) => {
  await session.login(name, 'sunshine');
  const before = await wealth();
  const told = vi.fn();
  messagebus.subscribe(topic, null, () => told());
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  expect([onBought.mock.calls, await wealth()]).toEqual([[], before]);
});

// A server error says nothing of whether the wager was taken, so `outcomeOf` makes it an unknown
// end and the player is asked. Sent again it is the same purchase, and one price is gone.
it('asks whether to send it again when the platform has trouble, and then buys once', async () => {
  await session.login('Demo', 'sunshine');
  switches.internalServerErrorOnWagerSubmission = true;
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await shows(common.retryWagerTitle);
  $('#confirmButton').trigger('click');
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect((await wealth())[0]).toBe(20_632);
});

it('sends nothing again once its player has left', async () => {
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  void buyNow(play(), powerball(), vi.fn());
  await confirmPurchase();
  await shows(common.retryWagerTitle);
  switches.noResponseOnWagerSubmission = false;
  // Here the wager was placed and just the answer held back, so the first price is already gone.
  // What counts is that nothing changes from now on.
  const before = await wealth();
  // The platform has yet to hear of it.
  vi.spyOn(externalservicemanager, 'logout').mockReturnValueOnce(new Promise(() => {}));
  // Not awaited, as the mocked logout stays open. The question is still on screen, and agreeing to
  // it after leaving must send nothing.
  void session.logout();
  $('#confirmButton').trigger('click');
  await vi.waitFor(() => expect(isBuying()).toBe(false));
  await session.login('Demo', 'sunshine');
  expect(await wealth()).toEqual(before);
});

// Sixty draws cost 12,000, which leaves 8,832 of 20,832. That is too little for the same wager
// again, yet no deposit may be asked for: the money may have gone to this very purchase. Sent
// again under its id it is bought without a second charge, so the balance stays at 8,832.
it('asks for no more money where an earlier try may have taken it', async () => {
  await session.login('Demo', 'sunshine');
  const wager = play().set('duration', 60);
  const onBought = vi.fn();
  switches.noResponseOnWagerSubmission = true;
  void buyNow(wager, powerball(), onBought);
  await confirmPurchase();
  await shows(common.retryWagerTitle);
  $('#cancelConfirmButton').trigger('click');
  await shows(common.cannotConfirmWagerError);
  expect((await wealth())[0]).toBe(8832);

  switches.noResponseOnWagerSubmission = false;
  void buyNow(wager, powerball(), onBought);
  await confirmPurchase();
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect((await wealth())[0]).toBe(8832);
});

// `paid` is the wealth when the first try's currency was taken, `paidAsNext` when the one
// confirmed later was. Points cost 200 of 300 and leave 100; money costs 200 and brings 100
// points, which makes 400. Since the two tries differ in currency, `isPaidOtherwise` holds and
// `endOfEarlier` has to look before anything is sent.
describe.each([
  { first: 'POINTS', next: undefined, paid: [20_832, 100], paidAsNext: [20_632, 400] },
  { first: undefined, next: 'POINTS', paid: [20_632, 400], paidAsNext: [20_832, 100] },
])(
  'when nobody has answered to a try for "$first", and it is confirmed for "$next"',
  ({ first, next, paid, paidAsNext }) => {
    const list = 'GET /draw-games/wagers';
    const place = 'POST /draw-games/wagers';
    // Returns the values as they are at the moment of the call, so a later change to the model
    // cannot alter what is compared.
    const bought = vi.fn((content: CartContent) => {
      const { paymentType, requestId } = (content as WagerModel).attributes;
      return [paymentType, requestId];
    });
    let id: string | undefined;

    // The end is unknown in either case, so the attempt stays and its id can be read. With
    // `noResponseOnWagerSubmission` the wager was placed and paid; with the failing request
    // nothing was.
    const tryFirst = async (failure: string) => {
      await session.login('Demo', 'sunshine');
      switches[failure] = true;
      await buyAtOnce(play().set('paymentType', first), powerball());
      switches[failure] = false;
      id = attempts.ofPlayer()[0]?.id;
    };
    // Gives the same list for whatever is asked of this path, in place of what the platform really
    // holds.
    const listOnly = (...wagers: object[]) =>
      interception.register({
        verb: 'GET',
        path: '/draw-games/wagers',
        isOn: () => true,
        reply: () => ({ body: { wagers } }),
      });
    // Clears earlier calls, but keeps the function behind the mock. The play has no currency of
    // its own: the checkbox decides, and it must be on screen before it can be ticked.
    const confirmNext = async () => {
      bought.mockClear();
      void buyNow(play(), powerball(), bought);
      await shows(common.purchaseWithPoints);
      if (next) tick('usePointsCheckbox');
      await confirmPurchase();
    };
    // The same id shows that it was the earlier purchase and not a second one like it. No attempt
    // may be left, or the next equal play would go out under the old id.
    const expectBought = async (paymentType: string | undefined, wealthAfter: number[]) => {
      await vi.waitFor(() => expect(bought).toHaveReturnedWith([paymentType, id]));
      expect([await wealth(), attempts.ofPlayer()]).toEqual([wealthAfter, []]);
    };

    // `endOfEarlier` finds the wager among the placed ones and gives it as bought. The currency
    // confirmed now is not charged.
    it('shows what was bought, as it was paid', async () => {
      await tryFirst('noResponseOnWagerSubmission');
      await confirmNext();
      await expectBought(first, paid);
    });

    // The list does not have the wager, so it may be sent in the new currency. It keeps its id,
    // because `purchaseOf` leaves the currency out.
    it('buys it as confirmed where it was not bought, as the same purchase', async () => {
      await tryFirst(place);
      await confirmNext();
      await expectBought(next, paidAsNext);
    });

    // When the list fails too, `endOfEarlier` cannot tell and ends as unknown. The attempt has to
    // stay for a later try.
    it('sends nothing while nobody can say', async () => {
      await tryFirst(place);
      switches[list] = true;
      await confirmNext();
      await shows(common.cannotConfirmWagerError);
      expect([await wealth(), attempts.ofPlayer()[0]?.id]).toEqual([[20_832, 300], id]);
    });

    // The wager is among the unsettled and not among the placed, which is no proof either way.
    // Sending it in the other currency could give a wrong answer, so the attempt waits.
    it('sends nothing while the platform itself does not know', async () => {
      await tryFirst('noResponseOnWagerSubmission');
      unsettleLastWager();
      await confirmNext();
      await shows(common.cannotConfirmWagerError);
      expect([bought.mock.calls, attempts.ofPlayer()[0]?.id]).toEqual([[], id]);
    });

    // A wager taken back is settled: `endOfEarlier` forgets the attempt, and the play goes out
    // under a new id.
    it('buys it anew where the platform has taken it back', async () => {
      await tryFirst('noResponseOnWagerSubmission');
      listOnly({ requestId: id, status: 'CANCELLED', boards: [] });
      await confirmNext();
      await vi.waitFor(() => expect(bought).toHaveReturnedWith([next, expect.not.stringMatching(String(id))]));
    });

    // The empty list makes the first try look unbought, so the same id goes out in the other
    // currency, again without an answer. The attempt then no longer says how it was paid. On the
    // third try the platform answers with the first wager, and `takeCurrency` has to put its
    // currency on the model, not the one just confirmed.
    it('does not call it paid as confirmed where the first try was only late', async () => {
      await tryFirst('noResponseOnWagerSubmission');
      listOnly();
      switches.noResponseOnWagerSubmission = true;
      await confirmNext();
      await shows(common.retryWagerTitle);
      $('#cancelConfirmButton').trigger('click');
      await shows(common.cannotConfirmWagerError);
      switches.noResponseOnWagerSubmission = false;
      // By now it went out both ways.
      await confirmNext();
      await expectBought(first, paid);
    });
  },
);

// `buyAgain` finds the attempt by the wager's request id and settles it, with one price gone:
// 20,632. Were the attempt still there, the next equal play would go by the old id and cost
// nothing; as a new purchase it brings the balance to 20,432.
it('sells the same again once a first one was settled by hand', async () => {
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  await buyAtOnce(play(), powerball());
  switches.noResponseOnWagerSubmission = false;
  unsettleLastWager();
  const { model } = await externalservicemanager.getWagerModels('UNKNOWN');
  await buyAgain((model.at(0) as WagerModel).populateRowsFromBoards(), powerball());
  expect((await wealth())[0]).toBe(20_632);
  await buyAtOnce(play(), powerball());
  expect((await wealth())[0]).toBe(20_432);
});

it('goes on after the sign-in, unless the player wants something else by then', async () => {
  const nothing = () => {};
  // Hides the imported `signedIn` within this test. It holds what the login popup is given to run
  // after the sign-in, and `nothing` marks that no popup has come yet.
  let signedIn = nothing;
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, null, (login) => {
    signedIn = login?.createElTemplateParams?.displayPopupWhenLoginComplete ?? signedIn;
  });
  const onBought = vi.fn();
  let isWanted = false;
  for (const wanted of [false, true]) {
    await session.logout(true);
    signedIn = nothing;
    isWanted = wanted;
    // The last argument is asked after the sign-in and not when the purchase starts. The first
    // round answers no and the second yes, so one purchase is made of two.
    void buyNow(play(), powerball(), onBought, () => isWanted);
    await confirmPurchase();
    await vi.waitFor(() => expect(signedIn).not.toBe(nothing));
    await session.login('Demo', 'sunshine');
    signedIn();
  }
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
  expect((await wealth())[0]).toBe(20_632);
});

it('shows nobody else what a player has bought who left meanwhile', async () => {
  await session.login('Demo', 'sunshine');
  mobileconfig.mockResponseTime = 20;
  const onBought = vi.fn();
  // Subscribed before the purchase starts, so that the event cannot be missed. `buy` calls `teach`
  // just before it sends, and the slower replies leave time to sign out before the answer comes.
  const sent = new Promise<void>((resolve) => messagebus.subscribe(EVENTS.TEACH, null, () => resolve()));
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await sent;
  await session.logout(true);
  mobileconfig.mockResponseTime = 0;
  await session.login('LowBalanceUser', 'sunshine');
  await vi.waitFor(() => expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull());
  expect([onBought.mock.calls, popup()]).toEqual([[], null]);
});

// The balance read at the end is that of whoever is signed in by then. It must be untouched: a
// wager charged to the wrong player would take 200 of the 250 points and leave 50.
it.each([
  ['its points are counted', 'GET', '/players/self/loyalty', { points: 1300 }],
  ['it gets its id', 'POST', '/gaming-system/uid', { uid: 'request-1' }],
] as const)('has nobody else pay for the wager of a player who leaves while %s', async (_, verb, path, body) => {
  await session.login('Demo', 'sunshine');
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await shows(common.purchaseWithPoints);
  tick('usePointsCheckbox');
  // Set up once the dialog is open, so it meets a request made after that and not one that was
  // needed to show it.
  const hasLeft = leaveDuring(verb, path, body);
  await confirmPurchase();
  await vi.waitFor(() => expect([hasLeft(), isBuying()]).toEqual([true, false]));
  expect([onBought.mock.calls, await wealth()]).toEqual([[], [0, 250]]);
});

it('has nobody else pay for the wager of a player who leaves while its receipt is loaded', async () => {
  await session.login('Demo', 'sunshine');
  const isLeft = vi.fn();
  // The player changes while the purchase waits for its receipt. An empty object will do as the
  // receipt, since nothing may be bought that would be shown with it.
  vi.mocked(loadReceipt).mockImplementationOnce(async () => {
    await session.logout(true);
    await session.login('LowBalanceUser', 'sunshine');
    isLeft();
    return {} as Awaited<ReturnType<typeof loadReceipt>>;
  });
  void buyNow(play(), powerball(), vi.fn());
  await shows(common.purchaseWithPoints);
  tick('usePointsCheckbox');
  await confirmPurchase();
  // Both are waited for: that nothing is being bought would not show that the change of player
  // took place.
  await vi.waitFor(() => expect([isLeft.mock.calls.length, isBuying()]).toEqual([1, false]));
  expect(await wealth()).toEqual([0, 250]);
});

// In a venue `buyAtOnce` sells through `buyCart`, where the wager must be alone in the cart. What
// was there before comes back after a failed sale, and is not bought along with the wager after a
// good one: one price of 200 is taken.
it('empties the cart in a venue only when the player agrees, and has it again when nothing was bought', async () => {
  Object.assign(mobileconfig, { venuo: true, convenience: false, wagerPurchaseProtocol: 'BLE' });
  native.bluetooth = startTerminal();
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  // On another phone.
  shoppingcartmanager.id = undefined;
  const wager = play();
  const onBought = vi.fn();
  const buy = async () => {
    void buyNow(wager, powerball(), onBought);
    await confirmPurchase();
  };

  await buy();
  await shows(common.purgeCartTitle);
  $('#cancelConfirmButton').trigger('click');
  await vi.waitFor(() => expect(popup()).toBeNull());
  expect([await cart.count(), await wealth()]).toEqual([1, [20_832, 300]]);

  // The terminal fails after the player has agreed to empty the cart. The count of 1 shows that
  // the other play is back, and the same wager can then be bought.
  switches.terminal = '7';
  await buy();
  await shows(common.purgeCartTitle);
  $('#confirmButton').trigger('click');
  await shows(common.orderSentButConfirmationNotReceived);
  switches.terminal = undefined;
  expect(await cart.count()).toBe(1);
  await buy();
  await shows(common.purgeCartTitle);
  $('#confirmButton').trigger('click');
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce(), { timeout: 5000 });
  expect([await cart.count(), await wealth()]).toEqual([0, [20_632, 400]]);
});

it('asks the platform where the balance is not known', async () => {
  await session.login('Demo', 'sunshine');
  // Signs the same player in again without a balance, and the check makes sure that none was left
  // over. Taking the missing balance for zero would lead to a deposit instead of a purchase.
  const { balance, ...player } = session.getPlayerData() ?? {};
  session.playerData = null;
  session.loginWithToken(player);
  expect(session.getPlayerData()?.balance).toBeUndefined();
  const onBought = vi.fn();
  void buyNow(play(), powerball(), onBought);
  await confirmPurchase();
  await vi.waitFor(() => expect(onBought).toHaveBeenCalledOnce());
});
