/*
 * Runs payment links through MobilePaymentManager with a faked wallet, a faked browser over the
 * app and a fake server. A valid link that comes while the cashier is open must be paid and
 * reported once; any other must reach neither the wallet nor the server. Each test sets up who is
 * signed in and which page lies over the app before it opens a link, since the manager judges by
 * both.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import type { InAppBrowser } from 'site/js/native/shell';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { MobilePaymentManager } from './MobilePaymentManager';

const base = 'https://pay.example/PaymentRedirector';
const cashier = 'https://cashier.example/app';
/**
 * A valid link, to which a test appends the parameters that are to spoil it. The encoding keeps
 * the redirector's address a single parameter.
 */
const link = (changes = '') =>
  `app://applepay.html?transactionId=t1&txAmount=10.5&currencyId=USD&countryId=US&sessionHash=h&redirectorBase=${encodeURIComponent(base)}${changes}`;

/** An iPhone whose owner pays, or closes the sheet. */
const wallet = (pays: boolean) => {
  native.applePay = {
    canMakePayments: (done) => done(),
    // The reason 'closed' goes no further than the plugin wrapper, which reports
    // 'APPLEPAY_ABANDONED' in its stead.
    makePaymentRequest: (_, done, failed) => (pays ? done({ token: 1 }) : failed('closed')),
    completeLastTransaction: (_, done) => done(),
    closeOverlay: (done) => done(),
  };
};

/** A page over the app, in the system's browser or in the one inside the app. */
const openOverApp = (url: string, inSystem = true) => {
  document.documentElement.dataset.platform = 'iOS';
  native.device = { platform: 'iOS', version: '17', model: '' };
  // Closing fires 'exit' by itself, so whoever listens for the end of the page hears of it.
  const browser = Object.assign(new EventTarget(), { close: () => browser.dispatchEvent(new Event('exit')) });
  native.inAppBrowser = { open: () => browser as unknown as InAppBrowser };
  native.browserView = {
    isAvailable: (answer) => answer(inSystem),
    show: () => undefined,
    hide: (done) => done?.(),
  };
  BrowserOverlayPlugin.open(url);
};

beforeEach(() => {
  mobileconfig.cashierRedirectorBase = base;
  mobileconfig.cashierURL = cashier;
  // Vitest runs the returned function after each test. A page left open would make the next test
  // start with a cashier that it has not opened.
  return async () => {
    await BrowserOverlayPlugin.close();
    delete document.documentElement.dataset.platform;
  };
});

it.each([
  [true, true, { PKPaymentToken: { token: 1 }, responseCode: 'OK' }],
  [true, false, { PKPaymentToken: { token: 1 }, responseCode: 'OK' }],
  [false, true, { PKPaymentToken: null, responseCode: 'APPLEPAY_ABANDONED' }],
])('tells the cashier once how a payment ended; paid: %s, system browser: %s', async (pays, inSystem, outcome) => {
  signIn();
  openOverApp(`${cashier}?tempSessionId=t`, inSystem);
  wallet(pays);
  const popups = askedPopups();
  // The server echoes the body, so the code that was sent also decides what the manager does next:
  // 'OK' leads to the account without a popup, 'APPLEPAY_ABANDONED' brings an alert.
  const server = fakeServer({ 'POST completeApplePay.jsp': ({ body }) => ({ body }) });
  await MobilePaymentManager.openLink(link());
  expect(server.requests).toHaveLength(1);
  expect(server.requests[0]?.body).toMatchObject({
    transactionId: 't1',
    txAmount: '10.5',
    sessionHash: 'h',
    ...outcome,
  });
  expect(popups).toHaveLength(pays ? 0 : 1);
});

it('takes the next payment from the page that the last one has led to', async () => {
  signIn();
  openOverApp(cashier);
  wallet(true);
  // The manager keeps this address in a module variable that outlives the test, so a later test
  // cannot use it as a stranger's page.
  const returnUrl = 'https://thanks.example/paid';
  const server = fakeServer({ 'POST completeApplePay.jsp': { body: { responseCode: 'OK', returnUrl } } });
  await MobilePaymentManager.openLink(link());
  // By now the thanks page lies over the app and no longer the cashier. The link is accepted
  // because the manager remembers where the last payment led.
  await MobilePaymentManager.openLink(link());
  expect(server.requests).toHaveLength(2);
});

const expectRefusal = async (url: string) => {
  wallet(true);
  // The spy has to come after wallet(), which puts a new plugin object in place.
  const pay = vi.spyOn(native.applePay as NonNullable<typeof native.applePay>, 'makePaymentRequest');
  const popups = askedPopups();
  const server = fakeServer();
  await MobilePaymentManager.openLink(url);
  expect([pay.mock.calls, server.requests]).toEqual([[], []]);
  expect(popups).toMatchObject([{ data: { body: 'The deep-link parameters are not valid.' } }]);
};

// Each addition breaks one rule: an unknown name, a currency of four letters where three are the
// limit, an amount that is no number, and a redirector other than the configured one.
it.each(['&other=1', '&currencyId=USDX', '&txAmount=ten', '&redirectorBase=https%3A%2F%2Felsewhere.example'])(
  'refuses a link with %s',
  async (change) => {
    signIn();
    openOverApp(cashier);
    await expectRefusal(link(change));
  },
);

it.each([
  ['nobody is signed in', () => openOverApp(cashier)],
  ['no cashier is open', () => signIn()],
  [
    'another page lies over the app',
    () => {
      signIn();
      // The cashier's address stands only in the query here, so a search for it anywhere in the
      // page's address would wrongly find a match.
      openOverApp('https://elsewhere.example/?https://cashier.example/');
    },
  ],
  [
    'the cashier is closed again',
    async () => {
      signIn();
      openOverApp(cashier);
      await BrowserOverlayPlugin.close();
    },
  ],
])("pays nothing for a stranger's link while %s", async (_, begin) => {
  await begin();
  await expectRefusal(link());
});
