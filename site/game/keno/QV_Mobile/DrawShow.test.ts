/*
 * Plays draws on a DrawShow without a real clock: each test hands in a record with its time and
 * then advances the show to chosen moments in milliseconds. What is checked is the scene on the
 * stage, the pictures and texts of its actors, and the numbers told to the listener. Every test
 * starts with a fresh show at time 0, before any draw.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import type { Actor } from '../stage/Actor';
import { DrawShow } from './DrawShow';
import { frames } from './scenes';

/**
 * Twenty different numbers, unsorted. The Trevix numbers of the record, 7 and 64, are the fourth
 * and the twelfth.
 */
const numbers = '36 49 56 7 80 1 12 25 33 71 10 64 5 18 42 59 77 2 20 68'.split(' ');
const record: PlinzoAnimationData = {
  curPlinkDrawNumber: '999',
  curPlinkDrawNumbers: numbers,
  curPlinkDrawMultiplierAmount: 5,
  curPlinkQXNumbers: ['7', '64'],
  nextDrawNumber: '1000',
  nextDrawCountdown: 200_000,
  latestDraw: true,
  playDraw: true,
};
/**
 * The wheel waits 500, turns for 7000 and then stands still until the board comes at 9500.
 */
const wheelTime = 9500;
/**
 * The first hit comes 1750 after the board and the others every 1100, so the twentieth is at 1750
 * + 19 × 1100 = 22,650. The balls are done 100 later, and DrawShow waits another 1500: 24,250.
 */
const untilTrevix = wheelTime + 24_250;
/**
 * The time that DrawShow gives to marking both Trevix numbers.
 */
const untilResults = untilTrevix + 4200;

let show: DrawShow;
let told: string[];
beforeEach(() => {
  told = [];
  show = new DrawShow((number) => told.push(String(number)));
  show.advance(0);
});

/**
 * Scenes are found by identity; the name is the key in show.scenes.
 */
const sceneName = () => Object.entries(show.scenes).find(([, scene]) => scene === show.scene)?.[0];
const sceneAt = (time: number) => {
  show.advance(time);
  return sceneName();
};
/**
 * An untouched tile has the picture "tile"; a hit or a Trevix mark replaces it.
 */
const hits = () => show.scenes.DRAW.tiles.filter((tile) => tile.picture !== 'tile').map(({ text }) => text);
/**
 * Tiles stand in the order of their numbers from 1, so number 7 is at index 6.
 */
const pictureOf = (number: number) => show.scenes.DRAW.tiles[number - 1]?.picture;

it('plays a draw from the wheel to the results, and rests', () => {
  const { MULTI, DRAW } = show.scenes;
  show.drawDataReady(record, 0);
  expect(sceneAt(wheelTime - 1)).toBe('MULTI');
  // Four full turns, and 120 degrees more for the multiplier 5.
  expect(MULTI.wheel.rotation).toBe(1440 + 120);
  expect(sceneAt(wheelTime)).toBe('DRAW');

  const firstHit = wheelTime + 1750;
  show.advance(firstHit - 1);
  expect([hits(), told]).toEqual([[], []]);
  // Just before the hit the ball is level with the row of 36, three rows of 70 below the first.
  expect(DRAW.shoot.y).toBeCloseTo(192 + 70 * 3, 0);
  show.advance(firstHit);
  expect([hits(), told]).toEqual([['36'], ['36']]);
  // At the moment of the hit the ball is already back at its resting place for the next shot.
  expect(DRAW.shoot).toMatchObject({ x: 375, y: 920, scale: 1 });
  show.advance(firstHit + 1100);
  expect(hits()).toEqual(['36', '49']);
  show.advance(firstHit + 19 * 1100 - 1);
  expect(hits()).toHaveLength(19);

  show.advance(untilTrevix);
  // Only the first Trevix number is marked yet; the second follows 1500 later.
  expect([pictureOf(7), pictureOf(64)]).toEqual(['tile_qx_1', 'tile_hit']);
  show.advance(untilTrevix + 1500);
  expect(pictureOf(64)).toBe('tile_qx_2');
  expect(sceneAt(untilResults - 1)).toBe('DRAW');
  expect(sceneAt(untilResults)).toBe('RESULTS');
  expect(sceneAt(untilResults + 19_999)).toBe('RESULTS');
  expect(sceneAt(untilResults + 20_000)).toBe('IDLE');
  // The results go through all numbers again, but each was already told at its hit and isn't
  // repeated.
  expect(told).toEqual(numbers);
});

it('lists the results by their value and marks the Trevix numbers there', () => {
  show.drawDataReady(record, 0);
  const { tiles, marks, drawNum } = show.scenes.RESULTS;
  // Read without advancing, because the results are laid out as soon as a record arrives. The
  // order is numeric; sorted as text, 10 would come before 2.
  expect(tiles.map(({ text }) => text).join(' ')).toBe('1 2 5 7 10 12 18 20 25 33 36 42 49 56 59 64 68 71 77 80');
  expect(tiles.flatMap(({ picture, text }) => (picture === 'tile_result' ? [] : `${text} ${picture}`))).toEqual([
    '7 tile_qx_1_result',
    '64 tile_qx_2_result',
  ]);
  expect(marks.map(({ text }) => text)).toEqual(['7', '64']);
  expect(drawNum.text).toBe('DRAW 999');
});

// playDraw counts only for the latest draw, so an earlier one plays even when it is false. A
// multiplier without a stop angle skips the wheel and goes straight to the board.
it.each<[string, PlinzoAnimationData, string]>([
  ['of the latest draw that is not to be played', { playDraw: false }, 'IDLE'],
  ['of the night, without numbers', { curPlinkDrawNumbers: undefined, latestDraw: false }, 'IDLE'],
  ['of a past draw without results', { curPlinkDrawNumbers: '', latestDraw: false }, 'IDLE'],
  ['of an earlier draw', { latestDraw: false, playDraw: false }, 'MULTI'],
  ['with a multiplier that is not on the wheel', { curPlinkDrawMultiplierAmount: 7 }, 'DRAW'],
])('answers a record %s', (_, change, scene) => {
  show.drawDataReady({ ...record, ...change }, 0);
  expect(sceneName()).toBe(scene);
});

// Without exactly two Trevix numbers nothing is marked, the results come 4200 sooner, and no timer
// ends them: they still stand an hour later.
it.each([[['7']], [['7', '8', '9']], [undefined]])(
  'keeps the results on the stage with the Trevix numbers %s',
  (trevix) => {
    show.drawDataReady({ ...record, curPlinkQXNumbers: trevix }, 0);
    expect(sceneAt(untilTrevix - 1)).toBe('DRAW');
    expect(sceneAt(untilTrevix)).toBe('RESULTS');
    expect(pictureOf(7)).toBe('tile_hit');
    expect(sceneAt(untilTrevix + 3_600_000)).toBe('RESULTS');
  },
);

// Number 64 keeps the second picture although the first Trevix number is passed over, since the
// picture goes by its place in the record.
it('marks no number that was not drawn', () => {
  show.drawDataReady({ ...record, curPlinkQXNumbers: ['8', '64'] }, 0);
  show.advance(untilResults);
  expect([pictureOf(8), pictureOf(64)]).toEqual(['tile', 'tile_qx_2']);
});

it('leaves nothing of a draw when the next one comes', () => {
  show.drawDataReady(record, 0);
  // By then two balls have hit, at 1750 and 2850, and the second tile is still swollen, so
  // pictures and scale both have to be put back.
  const now = wheelTime + 3000;
  show.advance(now);
  show.drawDataReady({ ...record, curPlinkDrawNumbers: ['3', '4'], curPlinkDrawMultiplierAmount: 1 }, now);
  expect(hits()).toEqual([]);
  expect(show.scenes.DRAW.tiles.every(({ scale }) => scale === 1)).toBe(true);
  expect(show.scenes.MULTI.wheel.rotation).toBe(0);
  show.advance(now + wheelTime + 4000);
  expect(hits()).toEqual(['3', '4']);
  // Two numbers fill two result tiles; the third must have lost its old text.
  expect(show.scenes.RESULTS.tiles[2]?.text).toBe('');
});

it('skips to the results for 20 seconds after the last tap, while the countdown goes on', () => {
  // Before the first record there are no numbers, so the call is ignored.
  show.skipToResults();
  expect(sceneName()).toBe('IDLE');
  show.drawDataReady(record, 0);
  show.advance(3000);
  const { rotation } = show.scenes.MULTI.wheel;
  show.skipToResults();
  expect([sceneName(), told]).toEqual(['RESULTS', numbers]);
  show.advance(13_000);
  show.skipToResults();
  // The second tap at 13,000 restarts the 20 seconds, which end at 33,000. The countdown has
  // 200,000 - 32,999 left, rounded to 167 seconds, or 2:47.
  expect(sceneAt(32_999)).toBe('RESULTS');
  expect(show.scenes.RESULTS.timeRemaining).toMatchObject({ text: '2:47', visible: true });
  // Skipping drops the pending moves, so the wheel stays at the angle it had reached.
  expect(show.scenes.MULTI.wheel.rotation).toBe(rotation);
  expect(sceneAt(33_000)).toBe('IDLE');
  expect(told).toHaveLength(20);
});

it('counts down to the next draw', () => {
  const { nextDraw, timeRemaining, timerBG } = show.scenes.DRAW;
  show.drawDataReady({ ...record, nextDrawCountdown: 125_400 }, 0);
  // Time left is rounded to whole seconds: 125,400 gives 2:05, 59,600 gives 1:00 and 9,400 gives
  // 0:09. At 400 it rounds to zero and the words take over; after the end they stay.
  const texts = [0, 65_800, 116_000, 125_000, 126_000].map((time) => {
    show.advance(time);
    return `${nextDraw.text} ${timeRemaining.text}`;
  });
  expect(texts).toEqual([
    'DRAW 1000 IN: 2:05',
    'DRAW 1000 IN: 1:00',
    'DRAW 1000 IN: 0:09',
    'DRAW 1000: Coming Soon!',
    'DRAW 1000: Coming Soon!',
  ]);
  // The words need the wider box behind them.
  expect(timerBG.box?.width).toBe(209);
  show.drawDataReady({ ...record, latestDraw: false }, 126_000);
  expect([nextDraw.visible, timerBG.visible, timeRemaining.visible]).toEqual([false, false, false]);
});

it('says when the stage has to be drawn anew, and rests when nothing moves', () => {
  expect(show.advance(10)).toBe(false);
  show.drawDataReady({ ...record, latestDraw: false }, 10);
  // The change of scene needs one drawing. Then nothing moves until the wheel starts 500 after the
  // record, and without the latest draw no countdown changes either.
  expect([20, 30, 1000, 1040].map((time) => show.advance(time))).toEqual([true, false, true, true]);
  show.skipToResults();
  expect([1080, 1120].map((time) => show.advance(time))).toEqual([true, false]);
});

it('shows the results at once to people who ask for less motion', () => {
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  show.drawDataReady(record, 0);
  // No advance is needed: wheel and balls are left out, and all numbers are told at once.
  expect([sceneName(), told]).toEqual(['RESULTS', numbers]);
  expect(sceneAt(20_000)).toBe('IDLE');
});

it('has every picture that it shows', () => {
  const files = Object.keys(import.meta.glob('./images/*.svg')).map((path) => path.replace(/^.*\/|\.svg$/g, ''));
  // Actors can hold further actors, so their parts are searched as well.
  const picturesIn = ({ picture, parts }: Actor): (string | undefined)[] => [picture, ...parts.flatMap(picturesIn)];
  // Multiplier pictures are named only when a record arrives, so they are listed here; they have
  // to agree with the stops of the wheel.
  const multipliers = [1, 2, 3, 5, 10].map((multiplier) => `multi_${multiplier}`);
  const inFrames = [...Object.values(frames.tile), ...Object.values(frames.resTile)].map(({ picture }) => picture);
  const shown = [...Object.values(show.scenes).flatMap(picturesIn), ...inFrames, ...multipliers].filter(Boolean);
  // Compares both ways: a picture without a file fails, and so does a file that nothing shows.
  expect([...new Set(shown)].sort()).toEqual(files.sort());
});
