import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { MobilePaymentManager } from './MobilePaymentManager';

const base = 'https://pay.example/PaymentRedirector';
const link = (changes = '') =>
  `app://applepay.html?transactionId=t1&txAmount=10.5&currencyId=USD&countryId=US&sessionHash=h&redirectorBase=${encodeURIComponent(base)}${changes}`;

/** An iPhone whose owner pays, or closes the sheet. */
const wallet = (pays: boolean) => {
  native.applePay = {
    canMakePayments: (done) => done(),
    makePaymentRequest: (_, done, failed) => (pays ? done({ token: 1 }) : failed('closed')),
    completeLastTransaction: (_, done) => done(),
    closeOverlay: (done) => done(),
  };
};

beforeEach(() => {
  mobileconfig.cashierRedirectorBase = base;
});

it.each([
  [true, { PKPaymentToken: { token: 1 }, responseCode: 'OK' }],
  [false, { PKPaymentToken: null, responseCode: 'APPLEPAY_ABANDONED' }],
])('tells the cashier once how a payment ended; paid: %s', async (pays, outcome) => {
  wallet(pays);
  const popups = askedPopups();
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

it.each(['&other=1', '&currencyId=USDX', '&txAmount=ten', '&redirectorBase=https%3A%2F%2Felsewhere.example'])(
  'refuses a link with %s',
  async (change) => {
    wallet(true);
    const popups = askedPopups();
    const server = fakeServer();
    await MobilePaymentManager.openLink(link(change));
    expect(server.requests).toHaveLength(0);
    expect(popups).toMatchObject([{ data: { body: 'The deep-link parameters are not valid.' } }]);
  },
);
