/*
 * Plays whole purchases through the manager against demo services and checks what the player sees,
 * which ticket is held and what the balance says. Each test starts with fresh switches, which make
 * chosen requests fail; it then chooses a game, starts a purchase or a try, and answers popups or
 * speaks as the game. Setting pindlePhase to 1 makes the app buy the ticket before the game opens.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { externalservicemanager, layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { askedPopups } from 'tests/popups';
import { popup, shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EinstantsCatalogUtils } from './EinstantsCatalogUtils';
import { EinstantsSynchronousPurchaseManager as manager } from './EinstantsSynchronousPurchaseManager';
// Their code is there from the start, so that no test waits for it.
import '../views/EInstantBuyReceiptPopupView';
import '../views/EinstantPopupView';
import '../views/EinstantSpotsPopupView';

/**
 * An unknown id chooses nothing and raises no error; the test then fails only at a later
 * expectation.
 */
const choose = async (id: number) => {
  const game = (await EinstantsCatalogUtils.getCatalogItems()).models.find((one) => Number(one.get('id')) === id);
  if (game) RevealManager.choose(game);
};
/**
 * A missing popup or button is passed over silently, so wait with shows for the popup before
 * pressing.
 */
const press = (selector: string) => popup()?.querySelector<HTMLElement>(selector)?.click();
const opensGame = () => vi.waitFor(() => expect(popup()?.querySelector('#gameIframe')).toBeTruthy(), 5000);
const balance = async () => (await externalservicemanager.getPlayerAccount('token')).model.getBalance();
/**
 * The source defaults to the window of the game's frame, looked up at each call. Passing another
 * source makes the message come from somewhere else than the game.
 */
const gameSays = (data: string, source = popup()?.querySelector('iframe')?.contentWindow) => {
  window.dispatchEvent(new MessageEvent('message', { data, source, origin: location.origin }));
};

let switches: ReturnType<typeof startSelling>;
beforeEach(() => {
  switches = startSelling();
  const { forceCurrentPopupToClose } = popupviewmanager;
  messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, popupviewmanager, forceCurrentPopupToClose);
});

it('asks a visitor to sign in, and then goes on', async () => {
  await choose(480);
  const asked: { displayPopupWhenLoginComplete?: () => void }[] = [];
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, asked, (options) => asked.push(options?.createElTemplateParams ?? {}));
  await manager.buyWager();
  expect(asked).toHaveLength(1);
  await session.login('Demo', password);
  // The popup for signing in is only recorded here, so the test does its part: it signs in first
  // and then calls what was left to be done after the login.
  asked[0]?.displayPopupWhenLoginComplete?.();
  await opensGame();
  // The game is open but nothing has been paid, as outside the first phase the game does the
  // buying.
  expect(await balance()).toBe(20_832);
});

it('what was begun comes before anything new; a failure to find out is told', async () => {
  await session.login('LowBalanceUser', password);
  await choose(480);
  void manager.buyWager();
  await shows(common.eInstantUnfishedGamePopupMessage);
  press('#confirmButton');
  await opensGame();
  // Not the game chosen above: taking up the unfinished wager has replaced it.
  expect(RevealManager.getReveal()?.get('name')).toBe('Ember Drift');
  expect(RevealManager.getSuspendedWO()).toBe(false);
  switches['GET /wager/wager-history'] = true;
  await manager.buyWager();
  await shows(common.failureCallbackGenericTitle);
  // A failed start must free the mark of a running purchase as well, or it would stay set for the
  // next one.
  expect(RevealManager.getBuyProcessInProgressStatus()).toBe(false);
});

it('buys before the game opens in the first phase, and offers it again after that', async () => {
  mobileconfig.pindlePhase = 1;
  await session.login('Demo', password);
  await choose(480);
  // Not awaited, because the purchase itself waits for the answer that the test gives further
  // down; awaiting it here would never end.
  void manager.buyWager();
  await shows('deduct $1.00');
  press('#confirmButton');
  await opensGame();
  // The balance is in cents: 20,832 less the confirmed $1.00, which is 100, leaves 20,732.
  expect(await balance()).toBe(20_732);
  expect(RevealManager.getTicket().get('externalTransactionId')).toMatch(/^I6-498-/);
  gameSays('close');
  await shows('For $1.00 play again');
});

it('does not call a game finished that ends because the phone is put away', async () => {
  mobileconfig.pindlePhase = 1;
  await session.login('Demo', password);
  await choose(480);
  void manager.buyWager();
  await shows('deduct $1.00');
  press('#confirmButton');
  await opensGame();
  // Recorded only from here on, so the confirmation before the game does not count and the list
  // must stay empty.
  const popups = askedPopups();
  const checked = vi.fn();
  messagebus.subscribe(EVENTS.CHECK_UNFINISHED_GAMES, checked, checked);
  // The message comes from the app's own window and not from the frame, which sets this end apart
  // from one the game reports.
  gameSays('close', window);
  await vi.waitFor(() => expect(checked).toHaveBeenCalledOnce());
  expect(popups).toEqual([]);
});

/**
 * Goes as far as the confirmed purchase with one failure switched on, and leaves the outcome to
 * the test that calls it.
 */
const buyWithoutAnswer = async (failure: string) => {
  mobileconfig.pindlePhase = 1;
  switches[failure] = true;
  await session.login('Demo', password);
  await choose(480);
  void manager.buyWager();
  await shows('deduct $1.00');
  press('#confirmButton');
};

it('opens the game of a ticket that was sold although the answer was lost', async () => {
  await buyWithoutAnswer('noResponseOnEinstantWagerSubmission');
  await opensGame();
  // The dollar is gone although no answer came, so the ticket must have been found among the
  // waiting ones and not bought a second time.
  expect(await balance()).toBe(20_732);
  expect(RevealManager.getTicket().get('externalTransactionId')).toMatch(/^I6-498-/);
});

it('does not call a purchase refused of which nobody knows the end', async () => {
  await buyWithoutAnswer('failureOfSubmittedEinstantWager');
  await shows(common.cannotConfirmWagerError);
});

it.each(['close', 'generic_app_error'])(
  'a try that became a game for money may leave something to be played: %s',
  async (end) => {
    await session.login('Demo', password);
    await choose(480);
    const checked = vi.fn();
    messagebus.subscribe(EVENTS.CHECK_UNFINISHED_GAMES, checked, checked);
    await manager.tryWager();
    await opensGame();
    // Sent while the try is running; without it the game would end as a mere try.
    gameSays('checkRegistrationLevel');
    gameSays(end);
    await vi.waitFor(() => expect(checked).toHaveBeenCalledOnce());
  },
);

it('asks for the numbers of a game in the manner of keno', async () => {
  mobileconfig.pindlePhase = 1;
  await session.login('Demo', password);
  await choose(456);
  void manager.buyWager();
  // For such a game the choice of numbers takes the place of the confirmation, so no question
  // about the price is awaited.
  await shows(common.selectNumbersToPlay);
  press('[value="4"]');
  press('[type="submit"]');
  await opensGame();
  expect(RevealManager.getTicket().get('spots')).toBe(4);
});

// The reason comes either as a code or as the Id of an Exception. The last code is not known to
// the manager, so the text of the service itself is shown, with its escaped signs made readable.
it.each([
  [{ code: 'OVER_QUOTA' }, 'You have reached the limit of tries.'],
  [{ Exception: { Id: '1601' } }, common.goToPaymentSourceText],
  [{ code: 'GEO_COMPLIANCE_OPT_IN_REQUIRED' }, 'You have to opt-in'],
  [{ code: 'SOMETHING' }, 'Something <is> wrong'],
])('the refusal %j is explained', async (reply, text) => {
  // Needed because only in this phase does the manager place the wager itself and meet the
  // refusal.
  mobileconfig.pindlePhase = 1;
  const request = { responseText: JSON.stringify(reply) };
  const refuse = () => Promise.reject(new ServiceError('Something &lt;is&gt; wrong', { request }));
  // The layer is taken off when the test ends; otherwise the next tests would be refused too.
  onTestFinished(layOverServices(() => ({ placeEinstanceWager: refuse })));
  await choose(480);
  await manager.tryWager();
  await shows(text);
});

it('opens no game without a sign-in of its own', async () => {
  await choose(480);
  externalservicemanager.oAuthLogout();
  // With the old sign-in dropped and a new one failing, the try has nothing to go on with.
  switches['POST /v1/oauth/login'] = true;
  await manager.tryWager();
  await shows(common.failureCallbackGenericTitle);
  expect(popup()?.querySelector('iframe')).toBeNull();
});
