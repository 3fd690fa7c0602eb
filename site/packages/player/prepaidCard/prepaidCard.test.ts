/*
 * Checks in a browser what a player is told after submitting a prepaid card, depending on how the
 * fake server answers the top-up. Each test starts signed in on a new PrepaidCardView and looks at
 * the popups that were asked for. Some submit the same card several times, because a try without
 * an answer changes what a later 'already used' means for the player.
 */
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { html } from 'site/js/utils/common/html';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { PrepaidCardView } from './views/PrepaidCardView';

/**
 * Spread into the replies so that reading the dashboard fails; the outcome of the top-up must be
 * told all the same.
 */
const unread = { 'GET getqvplayerdashboard.json': { status: 500 } };
const used = { status: 400, body: { code: 'TRANSACTION_ALREADY_PERFORMED' } };
const field = page.getByLabelText('Enter a card ID');
const button = page.getByRole('button', { name: 'Submit Card' });

const submit = async (card: string) => {
  await field.fill(card);
  await button.click();
};

/**
 * Stands for any page that the player may go to; only its changePage matters here.
 */
class OtherPage extends BaseView {
  override render() {
    return this.renderTemplate(html`<h1>Another page</h1>`);
  }
}

beforeEach(async () => {
  ValidatorInit.initialize();
  signIn();
  await new PrepaidCardView().changePage();
});

it.each([
  ['is taken, though the new balance cannot be read', { status: 200 }, 'Your prepaid card has been submitted', true],
  ['was used before', used, 'This card has already been used.', false],
])('tells that a card %s', async (_, reply, text, isAdded) => {
  const server = fakeServer({ 'POST topup': reply, ...unread });
  const popups = askedPopups();
  await submit(' 0358');
  await expect.poll(() => popups).toMatchObject([{ data: { body: expect.stringContaining(text) } }]);
  // The card is sent as the text that was typed: the blank and the leading zero must not get lost.
  expect(server.requests[0]?.body).toEqual({ inputBarcode: ' 0358' });
  await expect.element(field).toHaveValue('');
  await expect.element(button).toBeDisabled();
  // The status element belongs to a card that was added; a refused one leaves none.
  expect(page.getByRole('status').elements()).toHaveLength(isAdded ? 1 : 0);
});

it('says where to look when nobody has answered, also when that try has used the card', async () => {
  const server = fakeServer({ 'POST topup': { status: 0 }, ...unread });
  const popups = askedPopups();
  const lookThere = { data: { body: common.paymentUnconfirmed } };
  await submit('358');
  await expect.poll(() => popups).toMatchObject([lookThere]);
  // The first try may have used up the card without the player hearing of it, so this refusal must
  // lead to the same advice and not just say that the card was used.
  server.replies = { 'POST topup': used, ...unread };
  await submit('358');
  await expect.poll(() => popups).toMatchObject([lookThere, lookThere]);
});

// Each case settles the doubt about the card, by a definite answer or by signing out; undefined
// stands for the latter. After that a refusal is told plainly again.
it.each<[string, FakeReply | undefined]>([
  ['the platform has said that it is used', used],
  ['it was taken after all', { status: 200 }],
  ['the player has signed out', undefined],
])('tells that a card without an answer was used before when %s', async (_, answer) => {
  const server = fakeServer();
  const popups = askedPopups();
  const submitTo = async (reply: FakeReply) => {
    server.replies = { 'POST topup': reply, ...unread };
    // The popups add up over the tries, so one more than before shows that this reply has been
    // told and the next try can start.
    const told = popups.length;
    await submit('358');
    await expect.poll(() => popups.length).toBe(told + 1);
  };
  await submitTo({ status: 0 });
  if (answer) {
    await submitTo(answer);
  } else {
    await session.logout(true);
    signIn();
    await new PrepaidCardView().changePage();
  }
  await submitTo(used);
  expect(popups.at(-1)).toMatchObject({ data: { body: 'This card has already been used.' } });
});

it('tells who has left the page meanwhile', async () => {
  // Holds the reply back: the request stays open until answer is called, after the page has
  // changed.
  let answer: (reply: FakeReply) => void = () => undefined;
  const server = fakeServer({ 'POST topup': () => new Promise((resolve) => (answer = resolve)), ...unread });
  const popups = askedPopups();
  await submit('358');
  // The page may be left only once the request is on its way, or there would be nothing to tell
  // afterwards.
  await expect.poll(() => server.sent).toContain('POST topup');
  await new OtherPage().changePage();
  answer({ status: 200 });
  await expect.poll(() => popups).toMatchObject([{ data: { body: common.prepaidCardSubmitted } }]);
});
