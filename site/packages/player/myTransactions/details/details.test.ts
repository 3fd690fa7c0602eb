/*
 * Checks what the details page of a transaction shows, from the XML in its body to the labels and
 * balls on the page. Each case builds a transaction, renders it with GameDetailTmpl into the page,
 * and reads the result back as one plain object of facts and plays. The cases cover wagers,
 * prizes, instant games and input that the app cannot read.
 */
import $ from 'jquery';
import { type LotteryTransaction, PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { initialize as einstants } from 'site/game/einstants/main';
import { setHtml } from 'site/js/utils/common/dom';
import { startGames } from 'tests/games';
import { beforeEach, expect, it } from 'vitest';
import { GameDetailTmpl } from './templates/GameDetailTmpl';

beforeEach(startGames);

/**
 * The attributes go on the wager-detail element itself, which is where the add-on case sets its
 * flag.
 */
const wagerOf = (content: string, attributes = '') =>
  `<t xmlns="urn:t" xmlns:ns3="urn:w"><wager-detail ${attributes}>${content}</wager-detail></t>`;

const shown = (transaction: Partial<LotteryTransaction>) => {
  const page = $('#pageContent');
  // Amounts are in cents, and the minus of a purchase is not shown: -1200 appears as $12.00. The
  // case's own values come last and can replace these defaults.
  setHtml(page, GameDetailTmpl(new PlayerWagerModel({ id: 7, transactionAmount: -1200, ...transaction })));
  const facts = Array.from(page.find('dt'), (name) => [name.textContent, name.nextElementSibling?.textContent?.trim()]);
  // Each row of balls becomes one line of text, with secondary balls in brackets. Thus 07 12 29 38
  // 41 - 15 with qp 5 and pwrqp 1 reads "7 12 29 38 41 QP5 (15) QP1", while qp "true" adds no
  // label.
  const plays = Array.from(page.find('.balls'), (row) =>
    Array.from(row.querySelectorAll('.ball, .pill'), ({ className, textContent }) =>
      className.includes('secondary') ? `(${textContent})` : textContent,
    ).join(' '),
  );
  return { ...Object.fromEntries(facts), plays };
};

// In the keno case $12.00 over five draws gives a ticket price of $2.40, and twelve numbers give
// twelve spots. In the case of digits the X of 76X is no ball, so two remain. The last body is not
// even XML, and the amount must still appear.
it.each<[string, Partial<LotteryTransaction>, object]>([
  [
    'with quick picks among its numbers, the multiplier and one draw',
    {
      product: 12,
      body: wagerOf(`<number-of-draws>1</number-of-draws><multiplier>1</multiplier>
        <start-draw-date>2026-03-05Z</start-draw-date><end-draw-date>2026-03-05Z</end-draw-date>
        <board-data qp="5" pwrqp="1">07 12 29 38 41 - 15</board-data><board-data qp="true">1 2 3 4 5 - 6</board-data>`),
    },
    {
      'Start Draw:': '03/05/26',
      'End Draw:': '03/05/26',
      'No. Of Draws:': '1',
      'Wager Level Modifier:': 'Yes',
      'Amount:': '$12.00',
      plays: ['7 12 29 38 41 QP5 (15) QP1', '1 2 3 4 5 (6)'],
    },
  ],
  [
    'of digits, with an add-on that won',
    {
      product: 9,
      transactionPointAmount: 200,
      body: wagerOf('<board-data type="Frn2">76X</board-data><amount-won>500</amount-won>', 'addon="true"'),
    },
    {
      'Bet type:': 'Front Pair',
      'Addon Price:': '$1.00',
      'Addon Prize:': '$5.00',
      'Amount:': '200 Points',
      plays: ['7 6'],
    },
  ],
  [
    'of keno',
    {
      product: 22,
      startDrawNumber: 801,
      endDrawNumber: 805,
      body: wagerOf('<number-of-draws>5</number-of-draws><board-data>1 2 3 4 5 6 7 8 9 10 11 12</board-data>'),
    },
    {
      'Start Draw Number:': '801',
      'End Draw Number:': '805',
      'Spots:': '12',
      'Purchase:': '$12.00',
      'Ticket Price:': '$2.40',
      'Multiplier:': 'No',
    },
  ],
  ['of a game that the app does not know', { product: 99, body: '<broken' }, { 'Amount:': '$12.00', plays: [] }],
])('shows a wager %s', (_, transaction, expected) => {
  // Only the listed facts are compared, so a page may show more than a case names.
  expect(shown({ lotteryTransactionType: 'WAGER', ...transaction })).toMatchObject(expected);
});

it('shows prizes, instant games, and what it does not know', () => {
  einstants({ panels: [] });
  const win =
    '<t xmlns:ns3="urn:w"><win-detail><ns3:draw>12</ns3:draw><ns3:division>3/5</ns3:division></win-detail></t>';
  const prize = { lotteryTransactionType: 'VALIDATION', transactionAmount: 700 } as const;
  expect(shown({ ...prize, product: 12, body: win })).toMatchObject({
    'Win Division:': '3/5',
    'Draw Number:': '12',
    'Amount:': '$7.00',
  });
  // The empty reveal in another namespace comes first, so the name has to be taken from the one
  // with text. The jackpot is in cents as well: 1000000 is $10,000.00.
  const play = `<balance:t xmlns:balance="urn:b"><balance:reveal/><reveal>Orchid Lane</reveal>
    <estimated-jackpot>1000000</estimated-jackpot></balance:t>`;
  expect(shown({ ...prize, product: 19, body: play })).toMatchObject({
    'Game Name:': 'Orchid Lane',
    'Estimated Jackpot:': '$10,000.00',
    'Amount:': '$7.00',
  });
  // Compared in full: without a body just the id, the type and the amount may appear, and no
  // plays.
  expect(shown({ product: 12, lotteryTransactionType: 'CLAIM' })).toEqual({
    'Id:': '7',
    'Type:': 'Claim',
    'Amount:': '$12.00',
    plays: [],
  });
});
