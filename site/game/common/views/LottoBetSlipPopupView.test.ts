/*
 * Drives the number picker popup through its real template and buttons and compares the rows that
 * end up in the wager. Three small game configurations stand for the kinds of play: one with a
 * secondary number, one played in pairs of sets, and one of digits. The helper `slip` opens a
 * popup on a new wager and gives back the actions and readings that the tests use.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeEach, expect, it, vi } from 'vitest';
import { LottoBetSlipPopupView } from './LottoBetSlipPopupView';

/**
 * The count of the first game is the text '5' and those of the others are numbers, so both forms
 * pass through the popup.
 */
const games = {
  pwrb: {
    classname: 'powerball',
    minPrimarySelections: '5',
    primarySelectionsLowNumber: 1,
    primarySelectionsHighNumber: 69,
    minSecondarySelections: 1,
    secondarySelectionsLowNumber: 1,
    secondarySelectionsHighNumber: 26,
  },
  loto: {
    classname: 'lotto',
    isLotto: true,
    minPrimarySelections: 6,
    minSecondarySelections: 0,
    primarySelectionsLowNumber: 1,
    primarySelectionsHighNumber: 50,
  },
  pck3: {
    classname: 'pick3',
    isPickGame: true,
    minPrimarySelections: 3,
    minSecondarySelections: 0,
    primarySelectionsLowNumber: 0,
    primarySelectionsHighNumber: 9,
  },
};

const rowOf = (primary: number[], secondary: number[] = []) => ({
  primary: primary.map((number) => ({ number, quickPick: false })),
  secondary: secondary.map((number) => ({ number, quickPick: false })),
});

// The popup's constructor looks the game up by name and throws without it, so the games are
// registered before each test. Ten boards is the limit that the test with eight plays counts
// against.
beforeEach(() => {
  for (const [apiName, game] of Object.entries(games)) {
    gameconfigmanager.registerLocalGameConfig(
      { apiName, displayName: apiName, maxBoards: 10, ...game } as unknown as GamePackageConfig,
      { title: apiName, secondaryBallName: 'Powerball' },
    );
  }
});

/**
 * Without `boardNumber` the popup makes a new play; with it, counted from 0, it edits that row.
 * `rows` are the plays the wager holds beforehand.
 */
const slip = (gameName: keyof typeof games, rows: number[][] = [], boardNumber?: number, betType?: string) => {
  const wagerModel = new WagerModel({ gameName, betType, rows: rows.map((row) => rowOf(row)) });
  const cancelCallback = vi.fn();
  const popup = new LottoBetSlipPopupView({ gameName, wagerModel, boardNumber, cancelCallback });
  const saved = vi.fn();
  // Subscribed before anything is picked, so that the calls of `saved` count every play stored
  // through the popup.
  messagebus.subscribe(EVENTS.DRAW_GAME_UPDATE_TICKET, popup, saved);
  popup.createEl();
  popup.open();
  const part = (mark: string) => popup.el.querySelector(`[data-qb-selector="${mark}"]`) as HTMLElement;
  return {
    popup,
    cancelCallback,
    saved,
    // Clicks the numbers one by one in the given order; a number that is already picked can be
    // taken back this way.
    pick: (...numbers: number[]) => {
      for (const number of numbers) (popup.el.querySelector(`[data-number="${number}"]`) as HTMLElement).click();
    },
    press: (mark: string) => part(mark).click(),
    text: (mark: string) => part(mark).textContent,
    // Reads the class and not a `disabled` property, because the buttons stay clickable when they
    // look switched off.
    isOff: (mark: string) => part(mark).matches('.btn--disabled'),
    balls: () => Array.from(popup.el.querySelectorAll('[data-ball]'), (ball) => ball.textContent),
    rows: () =>
      (wagerModel.get('rows') ?? []).map(({ primary, secondary }) =>
        [...primary, ...secondary].map(({ number }) => number),
      ),
  };
};

it('picks the numbers of a play in two steps', () => {
  const { popup, pick, press, text, balls, rows, saved, cancelCallback } = slip('pwrb');
  expect(text('pickHeading')).toBe('Select 5 Numbers:');
  // Four of five numbers: the confirm button must refuse, name the problem and mark the one empty
  // ball.
  pick(41, 7, 23, 52);
  press('confirmNumbers');
  expect(text('missingNumbers')).toBe('This field is required');
  expect(popup.$('.is-empty')).toHaveLength(1);

  pick(1);
  expect(text('confirmNumbers')).toBe('SELECT POWERBALL NUMBER');
  press('confirmNumbers');
  expect(text('pickHeading')).toBe('Select 1 Powerball Number:');
  pick(7);
  // Going back keeps the secondary 7, and the balls still show the order of picking. Of the two
  // confirmations that follow, the first only returns to the second step and the other one saves.
  press('backToPrimary');
  expect(balls()).toEqual(['41', '7', '23', '52', '1', '7']);
  press('confirmNumbers');
  press('confirmNumbers');

  // The primary numbers are stored in ascending order, and the secondary 7 comes behind them
  // though the play already has a primary 7.
  expect(rows()).toEqual([[1, 7, 23, 41, 52, 7]]);
  expect(saved).toHaveBeenCalledOnce();
  expect(cancelCallback).not.toHaveBeenCalled();
  expect(popup.isOpen).toBe(false);
});

it('picks Lotto plays in pairs, and edits one of them', () => {
  const first = [1, 2, 3, 4, 5, 6];
  const pair = slip('loto', [first, first]);
  // Two plays are stored, so the new pair takes the numbers 3 and 4.
  expect(pair.text('playNumber')).toBe('3 & 4');
  pair.pick(12, 11, 10, 9, 8, 7);
  pair.press('confirmNumbers');
  expect(pair.text('pickHeading')).toBe('Select Second Set of 6 Numbers:');
  pair.pick(7, 8, 9, 10, 11, 13);
  pair.press('confirmNumbers');
  // One pass through both steps adds two rows, each sorted by itself.
  expect(pair.rows()).toEqual([first, first, [7, 8, 9, 10, 11, 12], [7, 8, 9, 10, 11, 13]]);

  // Editing index 1 opens a single play, numbered 2, and not a pair. Clicking 6 takes it out and
  // 50 fills its place, while the first row stays as it was.
  const edit = slip('loto', [first, first], 1);
  expect(edit.text('playNumber')).toBe('2');
  edit.pick(6, 50);
  edit.press('confirmNumbers');
  expect(edit.rows()).toEqual([first, [1, 2, 3, 4, 5, 50]]);
});

// Three equal digits have no other order, so they are refused as a Box but accepted as a Straight.
// The row 7, 7, 1 also shows that a pick game keeps the order of picking.
it.each([
  { digits: [7, 7, 7], betType: 'Box', stored: [] },
  { digits: [7, 7, 1], betType: 'Box', stored: [[7, 7, 1]] },
  { digits: [7, 7, 7], betType: 'Straight', stored: [[7, 7, 7]] },
])('stores $digits as $betType only when it can be bought', ({ digits, betType, stored }) => {
  const { pick, press, rows, popup, cancelCallback } = slip('pck3', [], undefined, betType);
  // Replaced so that the refusal is only counted and no second popup opens.
  const alert = vi.spyOn(popup, 'showAlert').mockReturnValue();
  pick(...digits);
  press('confirmNumbers');
  expect(rows()).toEqual(stored);
  expect(alert).toHaveBeenCalledTimes(stored.length ? 0 : 1);
  expect(cancelCallback).toHaveBeenCalledTimes(stored.length ? 0 : 1);
});

it('goes on to the next play while there is room for it', () => {
  const { pick, press, rows, text, isOff, balls, popup } = slip('pck3', Array(8).fill([1, 2, 3]));
  // Nothing is picked yet, so the press must store nothing.
  press('addPlay');
  expect(rows()).toHaveLength(8);
  pick(4, 5, 6);
  // With eight of ten plays stored there is room for this one and another. It becomes the ninth,
  // and the emptied popup goes on with number 10.
  press('addPlay');
  expect(text('playNumber')).toBe('10');
  expect(balls()).toEqual(['', '', '']);

  pick(7, 8, 9);
  // The play in hand would be the tenth and leave no room for an eleventh, so adding is off while
  // confirming still stores it.
  expect(isOff('addPlay')).toBe(true);
  press('addPlay');
  expect(rows()).toHaveLength(9);
  press('confirmNumbers');
  expect(rows()).toHaveLength(10);
  expect(popup.isOpen).toBe(false);
});

// Picks live in the popup until they are saved, so closing it loses the change and runs the
// callback once.
it('leaves the wager alone when it is closed', () => {
  const { pick, popup, rows, cancelCallback } = slip('pck3', [[1, 2, 3]], 0);
  pick(4);
  popup.closePopup();
  expect(rows()).toEqual([[1, 2, 3]]);
  expect(cancelCallback).toHaveBeenCalledOnce();
});
