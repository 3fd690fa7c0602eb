/*
 * Checks the address built for the cashier and how KelvraView reacts to the player's account, the
 * session reply and the messages posted to the window. The address tests call cashierAddress
 * directly; the others run handleChangePage against a fake server and look at the frame, the
 * requests, the popups or the redirects. Before each test the cashier's address and system id are
 * set again and the redirect is stubbed, so redirects can be counted without leaving the page.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { cashierAddress } from './utils/cashierAddress';
import { KelvraView } from './views/KelvraView';

const replies = { 'GET device-auth': { body: {} }, 'GET KELVRA': { body: { token: 'a/b' } } };
const frame = () => document.querySelector<HTMLIFrameElement>('#embeddedContentIFrame');

beforeEach(() => {
  mobileconfig.cashierURL = 'https://cashier.example/app';
  mobileconfig.cashierSystemId = '1';
  vi.spyOn(navutils, 'redirect').mockReturnValue();
});

// The token's slash must come out as %2F, while the mode keeps its slashes, hash and question
// mark. Without a mode, sentFromHome=1 takes the place of transactionType.
it.each([
  [
    '/#/deposit-money?amount=500',
    '?tempSessionId=a%2Fb&platform=mobile&cashierSystemId=1&transactionType=/#/deposit-money?amount=500',
  ],
  [undefined, '?tempSessionId=a%2Fb&platform=mobile&cashierSystemId=1&sentFromHome=1'],
])('opens the cashier at %s', async (mode, query) => {
  expect(await cashierAddress('a/b', mode)).toBe(`https://cashier.example/app${query}`);
});

it('tells the cashier that an iPhone can pay by itself', async () => {
  document.documentElement.dataset.platform = 'iOS';
  mobileconfig.enableApplePay = true;
  native.applePay = { canMakePayments: (done: () => void) => done() } as never;
  // An empty system id drops its parameter altogether instead of leaving a bare cashierSystemId=
  // in the address.
  mobileconfig.cashierSystemId = '';
  const address = await cashierAddress('t');
  expect(address).toBe(
    'https://cashier.example/app?tempSessionId=t&platform=mobile&sentFromHome=1&channelSpecificMethods=ApplePay',
  );
});

it('heeds the cashier in its frame, and nobody else', async () => {
  signIn({ registrationLevelName: 'full' });
  fakeServer(replies);
  const cashier = new KelvraView();
  await cashier.handleChangePage();
  expect(frame()?.src).toContain('https://cashier.example/app');
  const tell = (origin: string, method: string) =>
    window.dispatchEvent(new MessageEvent('message', { origin, data: { method, args: [] } }));
  // First a handled name from a foreign origin, then the right origin with a name that plain
  // objects inherit but the view does not handle. Neither may redirect.
  tell('https://elsewhere.example', 'sessionTimedOut');
  tell('https://cashier.example', 'constructor');
  expect(navutils.redirect).not.toHaveBeenCalled();
  tell('https://cashier.example', 'sessionTimedOut');
  expect(navutils.redirect).toHaveBeenCalledExactlyOnceWith('#');
  cashier.onViewRemove();
  // The listener went with the view, so the count stays at one.
  tell('https://cashier.example', 'sessionTimedOut');
  expect(navutils.redirect).toHaveBeenCalledOnce();
});

it('offers the upgrade to who has a light account', async () => {
  signIn({ registrationLevelName: 'light' });
  const server = fakeServer(replies);
  const offer = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP, {}, offer);
  await new KelvraView().handleChangePage();
  expect(offer).toHaveBeenCalledOnce();
  // A light account is turned away before a session is asked for.
  expect(server.sent).not.toContain('GET KELVRA');
});

it('says what keeps the player from paying', async () => {
  signIn({ registrationLevelName: 'full' });
  fakeServer({ ...replies, 'GET KELVRA': { status: 400, body: { code: 'SESSION_TIMED_OUT' } } });
  const popups = askedPopups();
  await new KelvraView().handleChangePage();
  expect(popups).toHaveLength(1);
  // Holds both when there is no frame and when the frame has no address yet.
  expect(frame()?.getAttribute('src') ?? '').toBe('');
});
