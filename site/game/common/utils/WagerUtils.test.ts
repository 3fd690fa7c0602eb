/*
 * Checks wagerutils against exact prices, terminal texts and labels. The games are registered anew
 * before each test, because wagerutils finds prices and rules through gameconfigmanager by the
 * game name that a wager carries. Small helpers build rows and bare wagers, which are plain
 * objects with attributes and no WagerModel behind them. Two tests register a changed config of
 * their own before they call the rules.
 */
import type { WagerAttributes, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import type { GameTexts } from 'site/game/common/GameTexts';
import { config as corvixcash } from 'site/game/corvixcash/config';
import { i18n as corvixcashTexts } from 'site/game/corvixcash/nls/i18n';
import { config as keno } from 'site/game/keno/config';
import { i18n as kenoTexts } from 'site/game/keno/nls/i18n';
import { config as lotto } from 'site/game/lotto/config';
import { i18n as lottoTexts } from 'site/game/lotto/nls/i18n';
import { config as pick3 } from 'site/game/pck3/config';
import { i18n as pick3Texts } from 'site/game/pck3/nls/i18n';
import { config as pick4 } from 'site/game/pck4/config';
import { i18n as pick4Texts } from 'site/game/pck4/nls/i18n';
import { config as powerball } from 'site/game/powerball/config';
import { i18n as powerballTexts } from 'site/game/powerball/nls/i18n';
import { beforeEach, expect, test } from 'vitest';
import { gameconfigmanager } from './GameConfigurationManager';
import { wagerutils } from './WagerUtils';

beforeEach(() => {
  // The prices set here are the ones the expected cents below rest on, so a change to a package's
  // own base price leaves those cases alone. The pick games and keno keep the price of their
  // package, and the expected texts depend on it: a pck3 stake of 100 gives A2 only while the base
  // price is 50.
  const games: [GamePackageConfig, GameTexts][] = [
    [{ ...powerball, basePrice: 200 }, powerballTexts],
    [{ ...lotto, basePrice: 200 }, lottoTexts],
    [{ ...corvixcash, basePrice: 100 }, corvixcashTexts],
    [{ ...pick3 }, pick3Texts],
    [{ ...pick4 }, pick4Texts],
    [{ ...keno }, kenoTexts],
  ];
  for (const [game, texts] of games) gameconfigmanager.registerLocalGameConfig(game, texts);
});

const entries = (numbers: number[]) => numbers.map((number) => ({ number, quickPick: false }));
const row = (primary: number[], secondary: number[] = []): WagerRow => ({
  primary: entries(primary),
  secondary: entries(secondary),
});
const rows = (...plays: number[][]) => plays.map((numbers) => row(numbers));
/**
 * Rows without numbers are enough where a price depends only on how many plays there are.
 */
const blank = (count: number) => Array.from({ length: count }, () => row([]));
const wager = (gameName: string, attributes: Partial<WagerAttributes>) => ({ attributes: { gameName, ...attributes } });

const twoPlays = [row([5, 12, 23, 34, 45], [6]), row([1, 2, 3, 4, 5], [10])];
/**
 * Lotto counts two rows as one play, so these twelve numbers are a single play.
 */
const twoSixes = rows([1, 2, 3, 4, 5, 6], [7, 8, 9, 10, 11, 12]);

// Powerball charges its add-on for each draw: 2 plays * (200 + 100) * 3 draws = 1800. In loto,
// csh5 and pck3 the multiplier costs 100 a play however long the wager runs, so csh5 gives 2 * 100
// * 5 + 2 * 100 = 1200. With BOTH, pck3 doubles the whole sum: 2 * (2 * 50 * 3 + 200) = 1000. An
// odd Lotto row is not charged: three rows cost 200 and one row costs 0.
test.each<[game: string, Partial<WagerAttributes>, cents: number]>([
  ['pwrb', { rows: blank(2), stake: 200, duration: 3, multiplier: true }, 1800],
  ['pwrb', { rows: blank(2), stake: 200, duration: 3, doubleplay: true }, 1800],
  ['pwrb', { rows: blank(1), stake: 200, duration: 2, multiplier: true, doubleplay: true }, 800],
  ['pwrb', { rows: blank(1) }, 200],
  ['pwrb', { duration: 3, stake: 200 }, 0],
  ['loto', { rows: blank(4), stake: 200, duration: 1, multiplier: true }, 600],
  ['loto', { rows: blank(1), stake: 200 }, 0],
  ['loto', { rows: blank(3), stake: 200 }, 200],
  ['csh5', { rows: blank(2), stake: 100, duration: 5, multiplier: true }, 1200],
  [
    'pck3',
    { rows: blank(2), stake: 50, betType: 'Straight', drawNames: ['BOTH'], duration: 3, multiplier: true },
    1000,
  ],
  ['pck3', { rows: rows([1, 1, 2], [1, 2, 3]), stake: 50, betType: 'Combo' }, 450],
  ['pck3', { rows: rows([1, 1, 2], [1, 2, 3]), stake: 50, betType: 'Cmb6' }, 450],
  ['pck3', { rows: blank(1), stake: 50 }, 50],
  ['keno', { stake: 100, duration: 2 }, 200],
  ['keno', { stake: 100, duration: 2, multiplier: true }, 400],
  ['keno', { stake: 100, doubleTrevix: true }, 300],
  ['einstants', { amount: 500 }, 500],
])('a %s wager of %o costs %i cents', (game, attributes, cents) => {
  expect(wagerutils.calculateWagerPrice(wager(game, attributes))).toBe(cents);
});

test('a combo play pays once for orders that repeated digits make the same', () => {
  // A combo of four different digits costs 24 stakes. One pair halves that to 12, two pairs leave
  // 6 and three equal digits leave 4. The last play has two digits instead of four, so nothing is
  // divided and it stays at 24.
  const plays = rows([1, 2, 3, 4], [1, 1, 2, 3], [1, 1, 2, 2], [1, 1, 1, 2], [1, 1, 1, 1], [1, 1]);
  expect(wagerutils.getBetTypeCost(wager('pck4', { rows: plays }), 'Combo')).toEqual([24, 12, 6, 4, 4, 24]);
});

// Pick games write single digits and the others pad to two, so 5 becomes 05. A is the stake
// divided by the base price, or the base price in units of 100 cents when no stake is set, hence
// A0.5. Wheel has no label in pck3, so its bet type part drops out and S follows A1 directly.
test.each<[game: string, Partial<WagerAttributes>, text: string]>([
  ['pwrb', { rows: twoPlays, duration: 2, multiplier: true }, 'LOT02:WPD2MYHNK0S051223344506010203040510'],
  ['pwrb', { rows: twoPlays.slice(0, 1), doubleplay: true }, 'LOT02:WPD1MNHYK0S051223344506'],
  ['loto', { rows: twoSixes }, 'LOT02:WLD1E0K0S010203040506070809101112'],
  [
    'pck3',
    { rows: rows([1, 2, 3]), stake: 100, betType: 'Straight', drawNames: ['EVENING'], multiplier: true },
    'LOT02:W3D1E1A2BSS123T2',
  ],
  ['pck3', { rows: rows([0, 2, 3]), stake: 50, betType: 'Wheel' }, 'LOT02:W3D1E0A1S023T0'],
  ['pck4', { rows: rows([1, 2]), betType: 'Mid2', drawNames: ['BOTH'] }, 'LOT02:W4D1E0A0.5BMS12T3'],
  ['keno', { rows: rows([7, 80]), stake: 200, duration: 5, doubleTrevix: true }, 'LOT02:WKD5MNA2G2N2S0780T0'],
])('the terminal reads a %s wager of %o as %s', (game, attributes, text) => {
  expect(wagerutils.getQRCodeDataString(wager(game, attributes), game)).toBe(text);
});

test('there is no code that lacks what a play costs', () => {
  // Without a base price the division 100 / 0 gives Infinity, which timesPrice turns into an error
  // instead of writing it into the code.
  gameconfigmanager.registerLocalGameConfig({ ...keno, basePrice: undefined }, kenoTexts);
  expect(() => wagerutils.getQRCodeDataString(wager('keno', { rows: rows([7]), stake: 100 }), 'keno')).toThrow();
});

test('keno keeps what was chosen for each draw apart from the add-on', () => {
  expect(wagerutils.calculateStake(wager('keno', { amountPerDraw: 300, stake: 100 }))).toBe(300);
  // With no amountPerDraw, the price is spread over the draws: 600 / 3 = 200.
  expect(wagerutils.calculateStake(wager('keno', { price: 600, duration: 3 }))).toBe(200);
  // A keno stake with the multiplier already includes the doubling, so half of 400 is what was
  // chosen for the draw.
  expect(wagerutils.calculateAmountPerDraw(wager('keno', { stake: 400, multiplier: true }))).toBe(200);
});

test('numbers outside the ranges are found in both sets', () => {
  const ranges = {
    primarySelectionsLowNumber: 1,
    primarySelectionsHighNumber: 69,
    secondarySelectionsLowNumber: 1,
    secondarySelectionsHighNumber: 26,
  };
  const game = gameconfigmanager.registerLocalGameConfig({ ...powerball, ...ranges }, powerballTexts);
  // The first row always fits, so the result hangs on the second one and shows that validateBoards
  // looks beyond the first row.
  const fits = (...play: Parameters<typeof row>) =>
    wagerutils.validateBoards(wager('pwrb', { rows: [row([2], [2]), row(...play)] }), game);
  // Both ends of a range belong to it: 69 and 26 pass, while 0, 70 and 27 fail.
  expect([fits([1, 69], [26]), fits([0], [1]), fits([70], [1]), fits([5], [27])]).toEqual([true, false, false, false]);
});

// A bet type is looked up as an id first, as with Frn3, and then compared with the labels
// regardless of case, which is how 1-OFF finds 1-Off. Without a match the label is undefined.
test.each([
  ['pck4', 'Frn3', 'Front Three'],
  ['pck4', '1-OFF', '1-Off'],
  ['pck3', 'Straight/Box', 'Straight/Box'],
  ['pck3', 'Wheel', undefined],
])('the %s bet type %s reads %s', (game, betType, label) => {
  expect(wagerutils.getBetTypeLabel(wager(game, {}), betType)).toBe(label);
});

// Draws are divided by two a week: 12 gives 6 weeks, while 13 gives 6.5 and so an empty text. The
// two spaces in the plural are part of the expected text.
test.each([
  [2, '1 Week Subscription'],
  [12, '6  Weeks Subscription'],
  [13, ''],
])('%i draws of a game with two a week read "%s"', (draws, text) => {
  expect(wagerutils.createSubscriptionText(draws, 'pwrb')).toBe(text);
});
