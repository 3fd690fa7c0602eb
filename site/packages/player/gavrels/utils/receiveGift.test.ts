/*
 * Tests the way of a received gift from its link to the accepted voucher, against a fake platform.
 * Popups are recorded instead of shown, and a test answers them through their callbacks, in the
 * order in which they were asked: the offer first, then the thank-you question. What counts is
 * which requests went out, what they carried and where the player ends up.
 */
import { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { ExternalUrlManager } from 'site/packages/player/activateAccount/managers/ExternalUrlManager';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it, onTestFinished, vi } from 'vitest';
import { acceptGift } from './receiveGift';

/**
 * The creator's name holds markup on purpose: the expected messages have it escaped, so a name
 * that got through raw would fail the tests.
 */
const gift = {
  code: 'A6CD92NE',
  state: 'NOT_PAID',
  gift: { creator: '<b>Joan</b>' },
  giftReceiver: {},
  voucherValue: { value: 500 },
};

const startPlatform = () =>
  fakeServer({
    'GET /A6CD92NE/gift': { body: gift },
    'PUT /A6CD92NE/gift/verify': { body: gift },
    'PUT /vouchers/gift': { body: { ...gift, state: 'VALIDATED' } },
  });

const openLink = () => ExternalUrlManager.receivedGift('https://lottery.example/?gift-code=A6CD92NE');

/** Gives the question for a thank-you. */
const acceptOffer = async () => {
  // Recording starts before the link is opened, so that the offer is caught. The same array grows
  // while the flow runs, which is why it is read again after the wait.
  const popups = askedPopups();
  await openLink();
  const [offer] = popups;
  if (offer?.popupClass === 'receivedGift') offer.onAnswer?.('accept');
  await vi.waitFor(() => expect(popups).toHaveLength(2));
  const [, question] = popups;
  if (question?.popupClass !== 'giftThankYou') throw new Error('The player is not asked.');
  return question;
};

// True sends the text, false sends an empty message and still accepts, and undefined stands for a
// popup closed without an answer, after which nothing is accepted.
it.each([
  ['thanks', true, 'Dear &lt;b&gt;Joan&lt;/b&gt;, Thank you for your Gift!<br>Ann.'],
  ['a skipped thank-you', false, ''],
  ['a thank-you popup that is closed', undefined, undefined],
])('a gift with %s is accepted with the message %3$s', async (_name, isThankful, message) => {
  signIn({ firstName: 'Ann' });
  const server = startPlatform();
  const question = await acceptOffer();
  if (isThankful !== undefined) question.onAnswer?.(isThankful);
  // Called in each case, also after an answer, so the first two rows also show that closing
  // afterwards does not undo the choice.
  question.cancelCallback?.();
  // Lets the pending promises run first; otherwise a missing request in the last case could just
  // mean that it had not been sent yet.
  await new Promise((resolve) => setTimeout(resolve));
  const accepted = server.requests.find(({ url }) => url.endsWith('/vouchers/gift'));
  expect(accepted?.body).toEqual(
    message === undefined ? undefined : { code: gift.code, state: 'NOT_PAID', giftReceiver: { message } },
  );
});

it('a guest who thanks does not give away the code of the voucher', async () => {
  const code = '4190836152849065';
  // The voucher's code comes back as both first name and user name. A message signed with either
  // would give it to the giver, so the expected text ends without a name.
  signIn({ oAuthToken: 'guest' });
  session.voucherLogin();
  // Registered before anything can fail, so the shared session is set back for the next tests in
  // any case.
  onTestFinished(() => session.registeredLogin());
  const server = startPlatform();
  server.replies['GET userinfo.do'] = { body: { firstName: code } };
  server.replies['GET userprofile.do'] = { body: { userName: code, registrationLevel: 0 } };
  await session.loadPlayerInfo();
  (await acceptOffer()).onAnswer?.(true);
  await vi.waitFor(() => expect(server.sent).toContain('PUT gift'));
  const accepted = server.requests.find(({ url }) => url.endsWith('/vouchers/gift'));
  expect(accepted?.body).toMatchObject({
    giftReceiver: { message: 'Dear &lt;b&gt;Joan&lt;/b&gt;, Thank you for your Gift!' },
  });
});

// After an error the gift is read again, and its state decides: VALIDATED counts as accepted even
// after a 400. With NOT_PAID the status matters: 0 leaves the outcome open, while 400 is a plain
// refusal with its own text.
it.each([
  ['has taken it after a lost reply', 0, 'VALIDATED', undefined],
  ['has taken it by an earlier try', 400, 'VALIDATED', undefined],
  ['is told where to look when nobody knows', 0, 'NOT_PAID', common.paymentUnconfirmed],
  ['is told of a refusal', 400, 'NOT_PAID', messages['ERROR.KTS.Vouchers.Gift.AcceptVoucher']],
])('a player %s', async (_name, status, state, text) => {
  signIn();
  fakeServer({ 'PUT /vouchers/gift': { status }, 'GET /A6CD92NE/gift': { body: { ...gift, state } } });
  const popups = askedPopups();
  // Not awaited yet: it cannot finish before the thank-you question below is answered.
  const accepting = acceptGift(new GavrelVoucherModel(gift as object));
  const [question] = popups;
  if (question?.popupClass === 'giftThankYou') question.onAnswer?.(false);
  const hasGift = Boolean(await accepting);
  // The first popup is the thank-you question, so the slice leaves what the player was told
  // afterwards: one message, or nothing when the gift was taken.
  expect([hasGift, popups.slice(1)]).toMatchObject(text ? [false, [{ data: { body: text } }]] : [true, []]);
});

it.each([
  ['anonymous', '#player/balance'],
  ['light', '#player/balance'],
  ['full', '#gavrels'],
])('a player with a %s account finds the gift on %s', async (registrationLevelName, route) => {
  signIn({ registrationLevelName });
  startPlatform();
  const redirect = vi.spyOn(navutils, 'redirect').mockReturnValue();
  (await acceptOffer()).onAnswer?.(false);
  await vi.waitFor(() => expect(redirect).toHaveBeenCalledWith(route));
});

it('a visitor only sees the gift, and takes it after the sign-in', async () => {
  const server = startPlatform();
  const popups = askedPopups();
  let signedIn: (() => void) | undefined;
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, popups, (request) => {
    signedIn = request?.createElTemplateParams?.displayPopupWhenLoginComplete;
  });
  await openLink();
  // A visitor's link only reads the gift. The PUT to verify, which assigns it to a player, must
  // not be sent yet.
  expect(server.sent).toEqual(['GET gift']);
  const [offer] = popups;
  if (offer?.popupClass === 'receivedGift') offer.onAnswer?.('login');
  await vi.waitFor(() => expect(signedIn).toBeDefined());
  // The order matters: readGift looks at the session when the callback runs, and would merely read
  // the gift again if the player were not signed in by then.
  signIn();
  signedIn?.();
  await vi.waitFor(() => expect(popups).toHaveLength(2));
  expect(server.sent).toEqual(['GET gift', 'PUT verify']);
});
