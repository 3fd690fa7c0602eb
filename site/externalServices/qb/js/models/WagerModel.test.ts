/*
 * Checks what a wager becomes on its way to the platform and back: the digest text, the boards
 * made of the rows, the rows read from boards or quick picks, and copies that share nothing that
 * can be changed. The models are real; the game configuration is mocked for the digest, because
 * the game's kind decides where the stake stands in the text.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { expect, test, vi } from 'vitest';
import { QuickPickCollection } from './QuickPickCollection';
import { SubscriptionModel } from './SubscriptionModel';
import { WagerModel } from './WagerModel';

/**
 * Adds the plays in the order given, which matters because the digest joins their numbers in that
 * order.
 */
const play = (wager: WagerModel, ...rows: [number[], number[]?][]) => {
  for (const [primary, secondary] of rows) wager.addRow(primary, secondary);
  return wager;
};

// The first text reads: game pwrb, 2 draws, 2 plays, stake 200, TRUE for the multiplier, then the
// numbers, primary before secondary. A pick game puts bet type and stake before the numbers of its
// play instead. A game without configuration adds no stake, so "new10" is name, 1 draw and 0
// plays.
test.each([
  {
    text: 'pwrb22200TRUE51223344561234510',
    isPickGame: false,
    wager: { gameName: 'pwrb', duration: 2, stake: 200, multiplier: true },
    rows: [
      [[5, 12, 23, 34, 45], [6]],
      [[1, 2, 3, 4, 5], [10]],
    ] as [number[], number[]][],
  },
  {
    text: 'pck31EVENING1Straight100123',
    isPickGame: true,
    wager: { gameName: 'pck3', drawNames: ['EVENING'], stake: 100, betType: 'Straight' },
    rows: [[[1, 2, 3]]] as [number[]][],
  },
  { text: 'new10', isPickGame: undefined, wager: { gameName: 'new' }, rows: [] },
])('the digest is that of "$text"', ({ text, isPickGame, wager, rows }) => {
  vi.spyOn(gameconfigmanager, 'getGameConfiguration').mockReturnValue(
    isPickGame === undefined ? undefined : ({ isPickGame } as GameConfig),
  );
  const [json] = play(new WagerModel(wager), ...rows).toJSON();
  expect(json.digest).toBe(bytesToHex(sha256(utf8ToBytes(text))));
});

test('a wager is sent as boards, without what only the phone knows', () => {
  const wager = new WagerModel({
    id: '7',
    gameName: 'pwrb',
    status: 'PLACED',
    multiplier: true,
    betType: 'Box',
    spot: 2,
  });
  wager.addRow([1, 2], [3], true);
  // Index 1 is just past the end, so this adds a second play instead of replacing one.
  wager.updateRow(1, [4, 5]);
  wager.get('rows')?.push({
    primary: [
      { number: 6, quickPick: true },
      { number: 7, quickPick: false },
    ],
    secondary: [],
  });
  const [json] = wager.toJSON();
  expect(Object.keys(json).sort()).toEqual(
    ['addonWagers', 'boards', 'delay', 'digest', 'duration', 'error', 'gameName', 'price', 'type'].filter(
      (name) => name !== 'addonWagers',
    ),
  );
  // A play counts as a quick pick when every number was drawn: the third has one drawn number of
  // two, hence a count of 1 and false.
  expect(json.boards).toMatchObject([
    { multiplier: true, betType: 'Box', primarySelections: [1, 2], secondarySelections: [3], quickpick: true },
    { primarySelections: [4, 5], quickPickCount: 0, quickpick: false },
    { primarySelections: [6, 7], quickPickCount: 1, primarySelectionsQuickpicked: false, quickpick: false },
  ]);
  expect(json.boards[1]).not.toHaveProperty('secondarySelections');
});

test('plays come back from boards and quick picks', () => {
  const boards = [{ primarySelections: ['03', '4'], quickpick: true, multiplier: true, betType: 'Box' }];
  // The record comes in a list of one, which `parse` unwraps. Text such as '03' becomes the number
  // 3, and the board's quick-pick flag is passed on to its numbers.
  const wager = new WagerModel([{ boards }] as object, { parse: true }).populateRowsFromBoards();
  const row = { primary: [3, 4].map((number) => ({ number, quickPick: true })), secondary: [] };
  expect(wager.attributes).toMatchObject({ rows: [row], multiplier: true, betType: 'Box' });

  // With secondary numbers the picks are used up in pairs: [1, 2] with [9], then [3, 4] with [8].
  // Replacing drops the play read from the boards.
  const picks = new QuickPickCollection([[1, 2], [9], [3, 4], [8]].map((drawn) => ({ boards: [drawn] })));
  wager.addRowsFromQuickPicks(picks, true, true);
  const numbers = wager.get('rows')?.map((one) => [one.primary, one.secondary].map((set) => set.map((n) => n.number)));
  expect(numbers).toEqual([
    [[1, 2], [9]],
    [[3, 4], [8]],
  ]);
  expect(picks.length).toBe(0);
  // Index 2 is past the last play, so nothing is removed.
  expect(wager.removeRow(2).get('rows')).toHaveLength(2);
});

test('a copy of a wager or subscription can be changed without changing the first', () => {
  const wager = play(new WagerModel({ subscriptionId: '5', duration: 3 }), [[1, 2]]);
  const subscription = new SubscriptionModel({ id: '5', status: 'ACTIVE', duration: 3 });
  subscription.setWager(wager, { apiName: 'pwrb' }, 200);
  const copy = subscription.clone();
  // Popping the copy's play would also empty the first subscription if the rows were shared.
  copy.get('wager')?.get('rows')?.pop();
  expect(subscription.getTicketCount()).toBe(1);
  expect(wager.clone().cid).toBe(wager.cid);
  expect(copy.attributes).toEqual({ name: '1', autoRenew: false, duration: 3, wager: expect.any(WagerModel) });
  expect(copy.get('wager')?.has('subscriptionId')).toBe(false);

  const json = subscription.toJSON();
  // The duration travels inside the wager, not beside it.
  expect(json).not.toHaveProperty('duration');
  expect(json.wager).toMatchObject({ duration: 3, price: 200 });
  expect(json.wager).not.toHaveProperty('delay');
});
