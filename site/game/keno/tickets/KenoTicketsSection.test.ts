/*
 * Runs `KenoTicketsSection` against a fake server and checks its tabs, the live prizes, playing a
 * ticket again, signing in and failures. Most tests go through `open`, which builds the section
 * for open draw 1000 and returns helpers to read and tap it. Two wagers and a small table of odds
 * serve nearly all of them, so the expected amounts follow from these.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { kenoWager } from 'tests/kenoWagers';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { KenoTicketsSection } from './KenoTicketsSection';

/**
 * `matches` and `winningValues` belong together by position: with 4 spots, 3 matches win $5. The
 * values are for $1 per draw; the tests expect them multiplied by the ticket's amount.
 */
const odds = [
  { spots: '2', overAllWinning: '1:16', matches: ['2'], winningValues: ['$10'] },
  { spots: '4', overAllWinning: '1:4', matches: ['4', '3', '2'], winningValues: ['$72', '$5', '$1'] },
];
const documents: FakeReplies = {
  'GET /keno.json': { body: [{ active: true, content: { title: '', body: '', odds } }] },
};

/** They play the draws 1000 to 1002. */
const play = { startDrawNumber: 1000, endDrawNumber: 1002 };
/**
 * Each costs $2 per draw, 600 cents over three draws. With the Multiplier half of that is the
 * add-on, so the first ticket counts as $1 and the second as $2.
 */
const wagers = [
  kenoWager({ ...play, numbers: '07 33', transactionAmount: 600, multiplier: 1 }),
  kenoWager({ ...play, numbers: '1 2 3 4', transactionAmount: 600 }),
];

beforeEach(startGames);

/**
 * Replies given by a test come on top of the odds document. The section is removed when the test
 * ends, so that it does not live on into the next one.
 */
const open = (replies: FakeReplies = { 'GET /self/transactions': { body: { transactions: wagers } } }) => {
  const server = fakeServer({ ...documents, ...replies });
  const el = document.querySelector('#pageContent') as HTMLElement;
  const section = new KenoTicketsSection({ el, openDrawNumber: '1000', previousDrawNumber: '999' });
  onTestFinished(() => void section.remove());
  const texts = (selector: string) =>
    section
      .$(selector)
      .toArray()
      .map((element) => element.textContent?.replace(/\s+/g, ' ').trim());
  return {
    server,
    section,
    texts,
    // Waits, since the tickets arrive later, and folds white space so that line breaks in the
    // markup do not matter.
    shows: (text: string) => vi.waitFor(() => expect(section.el.textContent?.replace(/\s+/g, ' ')).toContain(text)),
    tap: (selector: string, index = 0) => section.$(selector)[index]?.click(),
    drawsShown: () => texts('h2').map((text) => Number(text?.split('#')[1])),
  };
};

/** The link stays where it is. */
const tapRebuy = ({ section }: ReturnType<typeof open>, index: number) => {
  section.el.addEventListener('click', (event) => event.preventDefault());
  section.$('[data-qb-selector="rebuy"]')[index]?.click();
  // Read straight after the click, so the new wager has to be in place without any waiting.
  return wagermanager.getWagerModel().attributes;
};

it('plays the ticket again that is tapped, and changes no wager before', async () => {
  signIn();
  const wager = new WagerModel({ gameName: 'pwrb' });
  wagermanager.putWagerModel(wager);
  const page = open();
  // The second ticket's best prize: $72 for 4 matches, times its $2 per draw.
  await page.shows('Prize Pool: $144');
  expect(wagermanager.getWagerModel()).toBe(wager);
  // Only one draw is played again, although the ticket was for three.
  expect(tapRebuy(page, 1)).toMatchObject({ gameName: 'keno', duration: 1, amountPerDraw: 200, multiplier: false });
  expect(tapRebuy(page, 0)).toMatchObject({
    duration: 1,
    amountPerDraw: 100,
    multiplier: true,
    rows: [{ primary: [7, 33].map((number) => ({ number, quickPick: true })), secondary: [] }],
  });
  // The earlier wager is replaced, not rewritten.
  expect(wager.get('gameName')).toBe('pwrb');
});

it('turns a winning ticket of a past draw round, and plays it as often as before', async () => {
  signIn();
  const ticket = { ...wagers[0], globalTransId: 'a' };
  // The win is a transaction of its own, 2500 cents on draw 1001. The fake server gives it only to
  // a request that names `globalTransId`.
  const prize = { id: 7, lotteryTransactionType: 'VALIDATION', startDrawNumber: 1001, transactionAmount: 2500 };
  const page = open({
    'GET /draws': { body: { draws: [{ gameName: 'keno', id: '1001', status: 'PAYABLE' }] } },
    'GET /self/transactions': ({ url }) => ({
      body: { transactions: url.includes('globalTransId') ? [ticket, prize] : [ticket] },
    }),
  });
  page.tap('#kenoCarouselGoToPreviousTickets');
  await page.shows('Win Amount: $25.00');
  expect(page.drawsShown()).toEqual([1001, 1000]);

  const visible = () => page.texts('#previousDrawsCarouselItem0 .keno-ticket__sides > :not(.is-hidden)').join(' ');
  // Kept to compare with later: turning the ticket back has to bring up exactly this text.
  const front = visible();
  page.tap('[data-qb-selector="kenoWinningTicketShowWinnings"]');
  expect(visible()).toContain('transferred to your account. Winning prize: $25.00');
  // The focus has to move along to the side that is now seen.
  expect(document.activeElement?.textContent).toContain(common.seeDetails);
  page.tap('[data-qb-selector="kenoWinningTicketSeeDetails"]');
  expect(visible()).toBe(front);
  // A past ticket keeps its run of three draws, unlike the current one above, which is played for
  // one.
  expect(tapRebuy(page, 0)).toMatchObject({ duration: 3, amountPerDraw: 100, multiplier: true });
});

it('follows its draw with what each ticket can still win, and begins the next one anew', async () => {
  signIn();
  const { section, texts, shows } = open();
  await shows('#1000');
  const amounts = () => texts('[data-qb-selector="livePrizeAmount"]');
  // 18 numbers, the 3 and 40 to 56, which leaves two of the draw's twenty to come.
  const drawn = [3, ...Array.from({ length: 17 }, (_, index) => 40 + index)];
  // Numbers of another draw than the open one must change nothing.
  section.markNumbers('999', drawn);
  expect([amounts(), texts('.marked')]).toEqual([['$10', '$144'], []]);
  section.markNumbers('1000', drawn);
  // With two balls to come, 7 and 33 can both still match for $10. The other ticket has the 3 and
  // can reach 3 matches: $5 times $2.
  expect([amounts(), texts('.marked')]).toEqual([['$10', '$10'], ['3']]);
  // All twenty are out now. The first ticket has no match, the second has 1 and 3: $1 times $2.
  section.markNumbers('1000', [...drawn, 1, 71]);
  expect([amounts(), texts('.marked')]).toEqual([
    ['$0', '$2'],
    ['1', '3'],
  ]);
  // Both tickets match in full. The 5 multiplies only the ticket that plays the Multiplier: $10
  // becomes $50, while $144 stays.
  section.markNumbers('1000', [1, 2, 3, 4, 7, 33, ...drawn.slice(1, 15)], 5);
  expect(amounts()).toEqual(['$50', '$144']);

  section.onNextDraw('1001');
  await shows('#1001');
  expect([amounts(), texts('.marked')]).toEqual([['$10', '$144'], []]);
});

it('moves the page only for who has asked for a tab, also without tickets', async () => {
  signIn();
  const scroll = vi.spyOn(Element.prototype, 'scrollIntoView');
  const { section, server, tap, shows } = open({ 'GET /self/transactions': { body: { transactions: [] } } });
  await shows(common.noCurrentTicketsMsg);
  // Opening the section counts as asking for a tab, hence the first scroll.
  expect(scroll).toHaveBeenCalledOnce();
  const { length } = server.sent;
  section.onNextDraw('1001');
  // Checked before a reply can come: a refresh that nobody tapped for shows no sign of loading.
  expect(section.$('[aria-busy]')).toHaveLength(0);
  await vi.waitFor(() => expect(server.sent.length).toBeGreaterThan(length));
  tap('#kenoCarouselGoToPendingTickets');
  await shows(common.noPendingTicketsMsg);
  expect(scroll).toHaveBeenCalledTimes(2);
});

it('shows the same tab for the next draw', async () => {
  vi.useFakeTimers();
  signIn();
  const { section, tap, drawsShown } = open();
  tap('#kenoCarouselGoToPendingTickets');
  await vi.advanceTimersByTimeAsync(100);
  // Two tickets for each draw after the open one; draw 1000 itself is not pending.
  expect(drawsShown()).toEqual([1001, 1001, 1002, 1002]);
  section.onNextDraw('1001');
  await vi.advanceTimersByTimeAsync(100);
  expect(drawsShown()).toEqual([1002, 1002]);
});

it('shows tickets only to the player whose they are', async () => {
  session.playerData = null;
  const asked = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, null, asked);
  const { server, section, tap, shows } = open();
  await shows(common.notLoggedinMessage);
  expect(section.$('[data-qb-selector="kenoTicketsTabButtons"]').is(':visible')).toBe(false);
  // Nothing at all may be asked of the server while nobody is signed in.
  expect(server.sent).toEqual([]);
  tap('[data-qb-selector="loginButton"]');
  expect(asked).toHaveBeenCalledOnce();
  signIn();
  // The section waits for this event and then loads the tickets by itself, without another tap.
  messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
  await shows('#1000');
});

it('tells a failure from a player without tickets', async () => {
  signIn();
  const { server, tap, shows } = open({ 'GET /self/transactions': { status: 500 } });
  await shows('Try again');
  // From here on the server answers, so trying again must end in the message for no tickets, not
  // in the failure.
  server.replies = { 'GET /self/transactions': { body: { transactions: [] } } };
  tap('[data-qb-selector="tryAgain"]');
  await shows(common.noCurrentTicketsMsg);
});

it('shows the tab that was tapped last, whatever comes first', async () => {
  vi.useFakeTimers();
  signIn();
  // The promise's function runs at once, so this is the real `resolve` before anything calls it.
  let answerLate = () => {};
  const late = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  const { drawsShown, section, tap } = open({
    'GET /self/transactions': async ({ url }) => {
      // Holds back only requests that name draw "1000", quotes included, in their encoded terms.
      if (url.includes('%221000%22')) await late;
      return { body: { transactions: wagers } };
    },
  });
  tap('#kenoCarouselGoToPendingTickets');
  await vi.advanceTimersByTimeAsync(100);
  // The reply held back arrives when the pending draws are already shown, and must not take their
  // place.
  answerLate();
  await vi.advanceTimersByTimeAsync(100);
  expect(drawsShown()).toEqual([1001, 1001, 1002, 1002]);
  expect(section.$('[aria-pressed="true"]').text()).toBe(common.keno.pendingDraws);
});
