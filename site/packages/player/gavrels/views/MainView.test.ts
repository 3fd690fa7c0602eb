/*
 * Runs MainView against a fake server and checks both rows of gifts and what their buttons do. The
 * server and the tests share `received`: the page reads it through the OWNER reply, and the PUT
 * replies overwrite it, so the reading that follows an answer finds the new state. A test that
 * needs other gifts sets it before the page is shown.
 */
import Backbone from 'backbone';
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { MainView } from './MainView';
import 'site/skin/strip.css';

/**
 * The value is in cents: 150_000 is shown as $1,500.00. The name is percent-encoded, as the
 * platform keeps it, and stands for "Ann & Bo".
 */
const gift = (code: string, state: string) => ({
  code,
  state,
  gift: { creator: 'Joan' },
  giftReceiver: { name: 'Ann%20%26%20Bo', email: 'ann@example.com', message: 'Hi' },
  voucherValue: { value: 150_000 },
  issueTime: 1_700_000_000_000,
});

/**
 * The OWNER reply is a function so that it takes the value at the time of the request. A plain
 * object would keep the list from the time of `start()`.
 */
let received: object[] = [];
const start = () =>
  fakeServer({
    'GET /gift?ownership-type=OWNER': () => ({ body: { vouchers: received } }),
    'GET /gift?ownership-type=CREATOR': { body: { vouchers: [gift('S1', 'CONFIRMED')] } },
    'GET /R2/gift': { body: gift('R2', 'CONFIRMED') },
    'GET /S1/gift': { body: gift('S1', 'CONFIRMED') },
    'PUT /vouchers/gift': () => {
      received = [gift('R2', 'VALIDATED')];
      return { body: {} };
    },
    'PUT /vouchers': () => {
      // DELETED is the state after a refusal; the page words it as "Gavrel rejected".
      received = [gift('R2', 'DELETED')];
      return { body: {} };
    },
  });

const show = async () => {
  const page = new MainView();
  void page.handleChangePage();
  // The call above is not awaited, so the cards tell when the lists have come. The sent row has S1
  // in it, which gives this a card to find even if nothing was received.
  await vi.waitFor(() => expect(page.$('.gifts .card').length).toBeGreaterThan(0));
  return page;
};
const textOf = (element: JQuery) => element.text().replace(/\s+/g, ' ').trim();

beforeEach(() => {
  received = [gift('R1', 'ACTIVE'), gift('R2', 'CONFIRMED')];
  // Silent, so that no route runs for the address the test page has; later redirects still change
  // the hash.
  Backbone.history.start({ silent: true });
});

it('lets the player answer a gift that waits for it, and shows what became of it', async () => {
  const { requests } = start();
  const page = await show();
  expect(
    page
      .$('[data-qb-selector="acceptGift"]')
      .toArray()
      .map(({ dataset }) => dataset.code),
  ).toEqual(['R2']);
  // Two clicks in a row must lead to one PUT, which the last line of the test checks.
  page.$('[data-qb-selector="rejectGift"]').trigger('click').trigger('click');
  await vi.waitFor(() => expect(textOf(page.$('.gifts').first())).toContain('Gavrel rejected'));
  expect(page.$('[data-qb-selector="acceptGift"]')).toHaveLength(0);
  expect(requests.filter(({ method }) => method === 'PUT')).toMatchObject([{ body: { code: 'R2', reason: 'PLAYER' } }]);
});

it('shows the gifts of which nobody knows who gave them, or how much', async () => {
  // The platform can send null for these three parts, and the card has to be drawn without them.
  received = [
    { ...gift('R1', 'CONFIRMED'), gift: null, giftReceiver: null, voucherValue: null },
    gift('R2', 'CONFIRMED'),
  ];
  start();
  const page = await show();
  expect(page.$('[data-qb-selector="acceptGift"]')).toHaveLength(2);
});

it('shows a gift in a state that is new to the app among the others', async () => {
  received = [gift('R1', 'ON_HOLD'), gift('R2', 'CONFIRMED')];
  start();
  const page = await show();
  // The unknown state is shown by its own name, with the underscore as a space, and gets no button
  // to accept.
  expect(textOf(page.$('.gifts .card').first())).toContain('ON HOLD Status:ON HOLD');
  expect(page.$('[data-qb-selector="acceptGift"]')).toHaveLength(1);
});

it('accepts a gift from the list when the thank-you is answered', async () => {
  const server = start();
  const page = await show();
  const popups = askedPopups();
  page.$('[data-qb-selector="acceptGift"]').trigger('click');
  await vi.waitFor(() => expect(popups).toHaveLength(1));
  const [question] = popups;
  // Asking about the thank-you comes first; nothing has been sent while the question is open.
  expect(server.sent.join()).not.toContain('PUT');
  // The comparison also narrows the type of `question`, so that `onAnswer` takes a boolean. False
  // skips the thanks, yet the gift is accepted.
  if (question?.popupClass === 'giftThankYou') question.onAnswer?.(false);
  await vi.waitFor(() => expect(textOf(page.$('.gifts').first())).toContain('Accepted'));
});

it('prepares another gift for the same receiver', async () => {
  start();
  const page = await show();
  expect(textOf(page.$('.gifts').last())).toMatch(
    /\$1,500\.00 .*ann@example\.com.*11\/14\/2023.*Status: Send another Gift$/,
  );
  page.$('[data-qb-selector="sendAnotherGift"]').trigger('click');
  await vi.waitFor(() => expect(location.hash).toBe('#gavrels/send/2'));
  const { giftReceiver, voucherValue } = GavrelVoucherServiceManager.getGiftData().attributes;
  // The name stays encoded exactly as it came. Encoding it again would turn %20 into %2520.
  expect(giftReceiver).toMatchObject({ name: 'Ann%20%26%20Bo', email: 'ann@example.com' });
  // The message "Hi" and the 150_000 belong to the old gift and must not slip into the new one.
  expect([giftReceiver.message, voucherValue.value]).toEqual([undefined, undefined]);
});

it('draws a long row as far as it is pushed along, and leaves it there after an answer', async () => {
  // With ten gifts to a draw, 25 take three draws: 10, 20, 25.
  received = Array.from({ length: 25 }, (_, index) => gift(`R${index}`, 'CONFIRMED'));
  const server = start();
  // This reply leaves `received` alone, so the row has 25 gifts after the answer as well.
  server.replies['PUT /vouchers'] = { body: {} };
  const [row] = (await show()).$('.gifts');
  if (!row) throw new Error('The page has no row.');
  expect(row.children.length).toBeLessThan(25);
  // A draw makes the row wider, so its end moves away. The push is repeated with each try until
  // the last gift is in.
  await vi.waitFor(() => {
    row.scrollLeft = row.scrollWidth;
    expect(row.children).toHaveLength(25);
  });
  const { scrollLeft, lastElementChild } = row;
  lastElementChild?.querySelector<HTMLElement>('[data-qb-selector="rejectGift"]')?.click();
  // The count is 25 before and after, so it cannot tell that the row was drawn anew; the old card
  // leaving the row can.
  await vi.waitFor(() => expect(row.contains(lastElementChild)).toBe(false));
  expect([row.children.length, row.scrollLeft]).toEqual([25, scrollLeft]);
  expect(scrollLeft).toBeGreaterThan(0);
});
