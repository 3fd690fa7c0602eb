/*
 * Builds the five scenes of the large slide show on a stage of 1280 by 1024. Small makers place
 * backgrounds, bars and texts alike in several scenes, and each call gives new actors. What
 * changes during a show hangs on its scene by name and is the same object as in the scene's parts.
 * The tile looks and badge places are shared with the player, which assigns them again to put a
 * scene back.
 */
import { Actor } from '../stage/Actor';

export const stageSize = { width: 1280, height: 1024 };

const middle = stageSize.width / 2;
const cyan = '#00e5ff';
const barMiddle = 950;

/** What a tile shows, by the labels of its frames. */
export const tileFrames = {
  unmarked: { picture: 'tile', size: 1, color: cyan },
  marked: { picture: 'tileHit', size: 80 / 150, color: '#fff' },
};

/** The badge with the multiplier: small at the bar, large above it, small in the bar. */
export const badgePlaces = {
  start: { y: 876, scale: 0.175 },
  shown: { y: 300, scale: 1 },
  end: { y: barMiddle, scale: 0.3 },
};

/** By the multiplier. */
export const badges: Record<string, string | undefined> = {
  1: 'multihighlight',
  2: 'multihighlight2',
  3: 'multihighlight3',
  5: 'multihighlight5',
  10: 'multihighlight10',
};

/**
 * Lies 40 below the lower edge of the stage, out of sight until it is shot.
 */
export const ballAtRest = { x: middle, y: 1064, scale: 1 };

const picture = (name: string, x: number, y: number, settings: Partial<Actor> = {}) =>
  new Actor({ picture: name, x, y, ...settings });

const background = () => picture('background', middle, stageSize.height / 2);
const fullStage = (name: string) => picture(name, middle, stageSize.height / 2);
const bar = (name: string) => picture(name, middle, barMiddle);

/** In the slot at the right end of the bar. */
const barText = (textSize: number, text = '') => new Actor({ x: 1120, y: barMiddle, textSize, text });

/**
 * Has no picture yet, because the multiplier comes only with a draw.
 */
const badge = () => picture('', middle, badgePlaces.start.y);

/**
 * Ten tiles to a row, with each number at the index one below it: 1 is at 172, 74 and 80, at index
 * 79, is at 1108, 788.
 */
const board = () =>
  Array.from(
    { length: 80 },
    (_, index) =>
      new Actor({
        x: 172 + 104 * (index % 10),
        y: 74 + 102 * Math.floor(index / 10),
        text: String(index + 1),
        textSize: 56,
        ...tileFrames.unmarked,
      }),
  );

const comingUp = () =>
  new Actor({
    parts: [background(), fullStage('comingup'), bar('databarSlides'), barText(32, 'Coming Soon!')],
  });

const multi = () => {
  const wheel = picture('multiwheel', middle, 316);
  // Has the same place as the sharp wheel, so that one can fade into the other.
  const blurWheel = picture('multiwheelBlur', middle, 316);
  const drawNum = barText(48);
  const highlight = badge();
  const parts = [background(), wheel, blurWheel, picture('multibar', middle, 926), drawNum, highlight];
  return Object.assign(new Actor({ parts }), { wheel, blurWheel, drawNum, highlight });
};

const draw = () => {
  const tiles = board();
  const drawNum = barText(48);
  const highlight = badge();
  // Looks like a marked tile, so the ball seems to become the tile that it hits. The two spreads
  // have no key in common, so their order does not matter.
  const ball = new Actor({ ...tileFrames.marked, ...ballAtRest });
  const parts = [background(), ...tiles, bar('databar'), drawNum, highlight, ball];
  return Object.assign(new Actor({ parts }), { tiles, drawNum, highlight, ball });
};

const results = () => {
  // Five to a row and four rows: the last, with index 19, is at 1090, 756. The texts are filled in
  // with each draw.
  const tiles = Array.from({ length: 20 }, (_, index) =>
    picture('tileHit', 190 + 225 * (index % 5), 240 + 172 * Math.floor(index / 5), { textSize: 96 }),
  );
  const drawNum = barText(48);
  const parts = [background(), picture('resultsheader', middle, 72), ...tiles, bar('databar'), drawNum];
  return Object.assign(new Actor({ parts }), { tiles, drawNum });
};

const slides = () => {
  const slide = fullStage('_1');
  // Only a placeholder until the countdown writes the first time.
  const timer = barText(48, '0:00');
  const parts = [background(), slide, bar('databarSlides'), timer];
  return Object.assign(new Actor({ parts }), { slide, timer });
};

/** The pictures of a draw and of the time until the next one, with what changes in them by name. */
export const makeScenes = () => ({
  COMINGUP: comingUp(),
  MULTI: multi(),
  DRAW: draw(),
  RESULTS: results(),
  SLIDES: slides(),
});
