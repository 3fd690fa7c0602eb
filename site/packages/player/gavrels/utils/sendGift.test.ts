/*
 * Tests that a gift is paid once, whatever happens to the platform's answer. The fake platform
 * keeps its own list of sent gifts, apart from what it replies, so a test can book a gift and
 * still lose the answer. Each test sends through the review popup, then checks the popup that
 * follows and the number of payment requests.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { reviewGift } from './sendGift';

const giftReceiver = { name: 'Ann', email: 'ann@example.com', phoneNumber: null, message: 'Hi' };
/**
 * Has the same content as the gift set up in beforeEach, so only the code sets it apart. EARLIER1
 * is thus a look-alike sent before, which must not be taken for the new gift.
 */
const giftOf = (code: string) => ({ code, giftReceiver, voucherValue: { value: 1500 } });

let list: object[] = [];

/** The platform books a gift, or does not, whatever it answers. */
const startPlatform = (answer: FakeReply, isPaid: boolean) => {
  list = [giftOf('EARLIER1')];
  const server = fakeServer({
    'GET /vouchers/gift': () => ({ body: { vouchers: list } }),
    'POST /vouchers/gift': () => {
      // Booked before the answer is given, so status 500 with isPaid true means paid, but with an
      // answer that does not say so.
      if (isPaid) list = [...list, giftOf('GIFT0002')];
      return answer;
    },
  });
  return { server, payments: () => server.sent.filter((request) => request === 'POST gift').length };
};

/** Gives what the player is told in the end. */
const send = async () => {
  const popups = askedPopups();
  // Not awaited, as it waits for the answer to the review that is given below.
  void reviewGift(GavrelVoucherServiceManager.getGiftData());
  const [review] = popups;
  if (review?.popupClass === 'giftReview') review.onAnswer?.(true);
  await vi.waitFor(() => expect(popups).toHaveLength(2));
  return popups[1]?.popupClass;
};

beforeEach(() => {
  // Exactly the price of the gift, so nothing is missing and the payment goes ahead.
  signIn({ balance: 1500 });
  GavrelVoucherServiceManager.clearGiftData();
  GavrelVoucherServiceManager.setGiftData({
    receiverName: 'Ann',
    receiverEmail: 'ann@example.com',
    receiverNumber: '',
    amount: '1500',
    personalMessage: 'Hi',
  });
});

// After 500 or 0 the list of sent gifts decides: a new code with the same content means sent. A
// 400 is a clear refusal.
it.each([
  [200, true, 'giftSent'],
  [500, true, 'giftSent'],
  [0, true, 'giftSent'],
  [500, false, 'alert'],
  [400, false, 'alert'],
])('after the answer %i to a gift that was paid: %s, opens "%s"', async (status, isPaid, told) => {
  const { payments } = startPlatform({ status, body: {} }, isPaid);
  expect(await send()).toBe(told);
  expect(payments()).toBe(1);
});

it.each([
  ['at once', { body: { state: 'CANCELLED' } }],
  ['after a lost answer', { status: 0 }],
])('does not call a gift sent that the platform has cancelled %s, and sends it anew', async (_name, answer) => {
  const { server, payments } = startPlatform({}, true);
  const { replies } = server;
  const sends = replies['POST /vouchers/gift'];
  replies['POST /vouchers/gift'] = () => {
    // The cancelled gift is on the list with a new code and the same content, so only its state
    // keeps it from counting as sent. The second try must therefore pay again, which makes two
    // requests.
    list = [...list, { ...giftOf('GIFT0001'), state: 'CANCELLED' }];
    return answer;
  };
  expect(await send()).toBe('alert');
  if (sends) replies['POST /vouchers/gift'] = sends;
  expect(await send()).toBe('giftSent');
  expect(payments()).toBe(2);
});

it('pays once when the platform could not be asked after a lost answer', async () => {
  const { server, payments } = startPlatform({ status: 500 }, true);
  const { replies } = server;
  const lists = replies['GET /vouchers/gift'];
  let reads = 0;
  replies['GET /vouchers/gift'] = () => {
    reads += 1;
    // Read 1 comes before the payment, read 2 after the lost answer. As that one fails too, the
    // outcome stays open and the player gets an alert.
    return reads === 2 ? { status: 0 } : { body: { vouchers: list } };
  };
  expect(await send()).toBe('alert');
  if (lists) replies['GET /vouchers/gift'] = lists;
  // The retry finds GIFT0002, which was not among the codes known before the first try, and pays
  // nothing. This works only while getGiftData gives the same model object, as those codes are
  // remembered by object.
  expect(await send()).toBe('giftSent');
  expect(payments()).toBe(1);
});

it('has nobody else pay for the gift of a player who has left', async () => {
  const { server, payments } = startPlatform({}, true);
  const popups = askedPopups();
  server.replies['GET /vouchers/gift'] = () => {
    // The player changes while the list is being read, just before the payment would start.
    signIn({ fullUserName: 'the.next', balance: 1500 });
    return { body: { vouchers: list } };
  };
  void reviewGift(GavrelVoucherServiceManager.getGiftData());
  const [review] = popups;
  if (review?.popupClass === 'giftReview') review.onAnswer?.(true);
  await vi.waitFor(() => expect(server.sent).toContain('GET gift'));
  // The loader is gone once the work has ended; only then does a count of zero payments prove
  // something. The one popup is the review, so the next player is told nothing.
  await vi.waitFor(() => expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull());
  expect([payments(), popups.length]).toEqual([0, 1]);
});

it('sends nothing that the wallet cannot pay', async () => {
  // The gift costs 1500, so 300 is missing and the player is sent to add money.
  signIn({ balance: 1200 });
  const { payments } = startPlatform({}, true);
  expect(await send()).toBe('addPaymentSource');
  expect(payments()).toBe(0);
});

it('is paid with money that came in elsewhere', async () => {
  signIn({ balance: 1200 });
  const { server } = startPlatform({}, true);
  // The session still holds 1200 while the platform reports 1500, so the gift goes out only if the
  // balance is read anew before the player is turned away.
  const account = { balances: { default: { type: 'wallet', balance: 1500 } } };
  server.replies['GET /getqvplayerdashboard.json'] = { body: account };
  expect(await send()).toBe('giftSent');
});
