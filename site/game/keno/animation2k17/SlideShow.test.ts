/*
 * Drives the slide show by hand through whole draws, without waiting for real time. The helper
 * start gives a new show one record at time 0, and each test then advances it to chosen moments
 * and looks at the scene, its actors and the numbers told of. The last test compares the pictures
 * that the scenes name with the files in the folder.
 */
import { expect, it, vi } from 'vitest';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import type { Actor } from '../stage/Actor';
import { SlideShow } from './SlideShow';
import { badges, tileFrames } from './scenes';

const numbers = '36 49 56 7 80 1 12 25 33 71 10 64 5 18 42 59 77 2 20 68'.split(' ');
const record: PlinzoAnimationData = {
  currentDrawNumber: '999',
  currentDrawNumbers: numbers,
  currentDrawMultiplierAmount: 10,
  nextDrawCountdown: 200_000,
};
const wheelTime = 12_000;
/**
 * Includes the five seconds between the end of the balls and the results.
 */
const boardTime = 27_750;
const untilSlides = wheelTime + boardTime + 15_000;

const start = (change: PlinzoAnimationData = {}) => {
  const tileHit = vi.fn<(number: number) => void>();
  const show = new SlideShow(tileHit);
  show.advance(0);
  show.drawDataReady({ ...record, ...change }, 0);
  const sceneAt = (time: number) => {
    show.advance(time);
    // Scenes bear no name themselves, so the one on show is found by identity among the named
    // ones.
    return Object.entries(show.scenes).find(([, scene]) => scene === show.scene)?.[0];
  };
  return { show, sceneAt, hits: () => tileHit.mock.calls.map(([number]) => String(number)) };
};

it('plays a draw, tells of each number, and shows slides until the next one is near', () => {
  const { show, sceneAt, hits } = start();
  const { MULTI, RESULTS, SLIDES } = show.scenes;
  expect(sceneAt(wheelTime - 1)).toBe('MULTI');
  expect(MULTI.wheel.rotation).toBe(1000);
  expect(MULTI.highlight).toMatchObject({ picture: 'multihighlight10', visible: true, scale: 1, y: 300 });
  expect(sceneAt(wheelTime + 1749)).toBe('DRAW');
  expect(hits()).toEqual([]);
  show.advance(wheelTime + 1750);
  expect(hits()).toEqual(['36']);
  expect(sceneAt(wheelTime + boardTime - 1)).toBe('DRAW');
  expect(hits()).toEqual(numbers);
  expect(sceneAt(wheelTime + boardTime)).toBe('RESULTS');
  expect(RESULTS.tiles.map(({ text }) => text)).toEqual(numbers);

  expect(sceneAt(untilSlides)).toBe('SLIDES');
  // Each slide stays 2000 milliseconds: 10 000 is the start of the sixth, and 12 000 begins the
  // round again.
  const slides = [0, 1999, 2000, 10_000, 12_000].map((time) => {
    show.advance(untilSlides + time);
    return SLIDES.slide.picture;
  });
  expect(slides).toEqual(['_1', '_1', '_2', '_6', '_1']);
  // The next draw is at 200 000, so exactly five seconds are left here and still shown. One
  // millisecond later they round down to four, and the waiting screen comes.
  expect(sceneAt(195_000)).toBe('SLIDES');
  expect(SLIDES.timer.text).toBe('0:05');
  expect(sceneAt(195_001)).toBe('COMINGUP');
  expect(show.advance(300_000)).toBe(false);
});

it.each([
  [65_000, '1:05'],
  [600_000, '10:00'],
  [3_725_000, '62:05'],
])('shows %i milliseconds as %s', (left, text) => {
  // Adding the time before the slides makes exactly the wanted rest remain when they begin.
  // Minutes are not turned into hours, hence 62:05.
  const { show } = start({ nextDrawCountdown: untilSlides + left });
  show.advance(untilSlides);
  expect(show.scenes.SLIDES.timer.text).toBe(text);
});

it('tells of no number of a draw that another one has replaced', () => {
  const { show, sceneAt, hits } = start();
  // By now two numbers have been told of, 3000 milliseconds into the board. The other eighteen
  // must never follow.
  const now = wheelTime + 3000;
  show.advance(now);
  show.drawDataReady({ ...record, currentDrawNumbers: ['3'], currentDrawMultiplierAmount: 1 }, now);
  expect(sceneAt(now + wheelTime - 1)).toBe('MULTI');
  expect(show.scenes.MULTI.wheel.rotation).toBe(1260);
  show.advance(now + wheelTime + boardTime);
  expect(hits()).toEqual(['36', '49', '3']);
  expect(show.scenes.DRAW.tiles.filter(({ picture }) => picture === 'tileHit')).toHaveLength(1);
});

it('waits on after a record without results, and plays without the wheel when the multiplier is unknown', () => {
  expect(start({ currentDrawNumbers: undefined }).sceneAt(1)).toBe('COMINGUP');
  expect(start({ currentDrawMultiplierAmount: 7 }).sceneAt(1)).toBe('DRAW');
});

it('has every picture that it shows', () => {
  const files = Object.keys(import.meta.glob('./images/*.svg')).map((path) => path.replace(/^.*\/|\.svg$/g, ''));
  const picturesIn = ({ picture, parts }: Actor): (string | undefined)[] => [picture, ...parts.flatMap(picturesIn)];
  // These pictures are set while the show runs, so a walk through the scenes at their start would
  // miss them.
  const slides = [1, 2, 3, 4, 5, 6].map((number) => `_${number}`);
  const changing = [...slides, ...Object.values(badges), tileFrames.marked.picture];
  const shown = [...Object.values(start().show.scenes).flatMap(picturesIn), ...changing].filter(Boolean);
  // Equality works both ways: a picture without a file fails, and so does a file that nothing
  // shows.
  expect([...new Set(shown)].sort()).toEqual(files.sort());
});
