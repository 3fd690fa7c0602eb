/*
 * Checks the details popup of a scratcher against a fake server: the figures of the game are there
 * at once, and the lottery's texts are added when their document arrives. The helper opens a popup
 * for game 01241, and the readers below it take the table rows, the facts and the tabs from its
 * element. The cases cover good texts, unusable ones and texts that come too late.
 */
import { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { store } from 'site/js/utils/common/store';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { InstantTicketDetailPopupView } from './InstantTicketDetailPopupView';

/**
 * Amounts are in cents, and the tiers are deliberately not in order of value: $1,000, $0.50, $600.
 * The table is expected from the lowest to the highest.
 */
const tiers = [
  [100_000, 1000, 5],
  [50, 200, 130],
  [60_000, 20, 12],
].map(([prizeAmount = 0, winningTickets = 0, paidTickets = 0], index) => ({
  tierNumber: index + 1,
  prizeAmount,
  winningTickets,
  paidTickets,
}));

/** `document` answers each read of the texts. */
const open = (document: FakeReply | (() => FakeReply | Promise<FakeReply>), prizeTiers = tiers) => {
  fakeServer({ 'GET /01241/details.json': document });
  // Six in the evening UTC keeps the date at December 6 in American time zones too; month 11 is
  // December. The angle brackets in the name show that it is escaped.
  const gameDetails = new InstantTicketRevealSummary({
    gameId: '01241',
    gameName: 'Triple <Dollar>',
    ticketPrice: 300,
    launchDate: Date.UTC(2026, 11, 6, 18),
    prizeTiers,
  });
  const popup = new InstantTicketDetailPopupView({ createElTemplateParams: { gameDetails } });
  popup.createEl();
  popup.open();
  return popup;
};

const cells = (popup: InstantTicketDetailPopupView) =>
  popup
    .$('tbody tr')
    .toArray()
    .map((row) => Array.from(row.children, (cell) => cell.textContent));
const facts = (popup: InstantTicketDetailPopupView) =>
  popup
    .$('dl div')
    .toArray()
    .map((fact) => fact.textContent);
/**
 * The :contains selector is jQuery's and matches part of a text, so "Ways" is enough.
 */
const tab = (popup: InstantTicketDetailPopupView, name: string) => popup.$(`[role="tab"]:contains("${name}")`)[0];

it('shows what is still to be won, by the names that the lottery has for the highest prizes', async () => {
  const texts = {
    topPrize: '$1,000 a <week>',
    expirationDate: 'Jun 30',
    gameDescription: '&lt;b&gt;Scratch&lt;/b&gt;',
  };
  // The first record has the id as a number without its leading zero, so it must not be taken for
  // game 01241.
  const popup = open({
    body: [
      { active: true, gameId: 1241 },
      { active: true, gameId: '01241', ...texts },
    ],
  });
  expect(popup.$('h2').text()).toBe('Triple <Dollar> - $3.00');
  // The figures don't wait for the texts.
  expect(cells(popup)[2]).toEqual(['$1,000', '1,000', '995']);

  await vi.waitFor(() => expect(facts(popup)).toContain('Game Expires: Jun 30'));
  expect(cells(popup)).toEqual([
    ['$0.50', '200', '70'],
    ['$600', '20', '8'],
    ['$1,000 a <week>', '1,000', '995'],
  ]);
  // Unclaimed: 995 × $1,000 + 70 × $0.50 + 8 × $600 = $999,835. Won: 5 × $1,000 + 130 × $0.50 + 12
  // × $600 = $12,265.
  expect(facts(popup)).toEqual([
    'Top Prize: $1,000 a <week>',
    'Start Date: Sun, Dec 06, 2026',
    'Game Expires: Jun 30',
    'Game #01241',
    'Total Unclaimed Prizes:$999,835.00',
    'Total Prizes Won:$12,265.00',
  ]);
  tab(popup, 'Ways')?.click();
  expect(popup.$('[role="tabpanel"] b').text()).toBe('Scratch');
});

it.each([
  ['fails', { status: 500 }],
  ['is about another game', { body: [{ active: true, gameId: '1241', expirationDate: 'Jun 30' }] }],
])('does without the texts when their document %s', async (_name, document) => {
  // Without tiers there is no top prize to name, and the sums are zero.
  const popup = open(document, []);
  await vi.waitFor(() => expect(facts(popup)).toContain('Game Expires: TBD'));
  expect(facts(popup)).toContain('Top Prize: Not Available');
  expect(facts(popup)).toContain('Total Unclaimed Prizes:$0.00');
  tab(popup, 'Ways')?.click();
  await vi.waitFor(() => expect(popup.$('[role="tabpanel"]').children()).toHaveLength(0));
});

it.each<[string, (popup: InstantTicketDetailPopupView) => void]>([
  ['chosen another tab', (popup) => tab(popup, 'Ways')?.click()],
  ['closed the popup', (popup) => popup.close()],
])('draws nothing when the texts come after the player has %s', async (_name, goOn) => {
  const answers: (() => void)[] = [];
  const body = [{ active: true, gameId: '01241', expirationDate: 'Jun 30' }];
  // The reply is held back until the test calls the stored function, so the player's action surely
  // comes first.
  const popup = open(() => new Promise((resolve) => answers.push(() => resolve({ body }))));
  goOn(popup);
  const drawn = popup.el.textContent;
  answers[0]?.();
  // Waits until the document is stored; comparing earlier would pass merely because the texts had
  // not arrived.
  await vi.waitFor(() => expect(store.documents()).toHaveLength(1));
  expect(popup.el.textContent).toBe(drawn);
});
