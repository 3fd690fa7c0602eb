/*
 * Builds the four scenes of the mobile draw show as trees of actors on a stage of 750 by 870. The
 * small makers give new actors at each call, so no scene shares an actor with another. A scene's
 * changing actors stand in its parts and also hang on it by name, so setting something on a named
 * one changes what the scene shows. The scenes only hold their first state here; whoever plays
 * them moves and fills them.
 */
import { Actor } from '../stage/Actor';

export const stageSize = { width: 750, height: 870 };

const middle = stageSize.width / 2;
const ink = '#3b0a2c';
const white = '#fff';
const red = '#c8322b';

/** What a tile or an icon shows, by the labels of its frames. */
export const frames = {
  tile: {
    nohit: { picture: 'tile', color: ink },
    hit: { picture: 'tile_hit', color: white },
    qx1: { picture: 'tile_qx_1', color: white },
    qx2: { picture: 'tile_qx_2', color: white },
  },
  resTile: {
    none: { picture: 'tile_result' },
    qx1: { picture: 'tile_qx_1_result' },
    qx2: { picture: 'tile_qx_2_result' },
  },
};

/** Around the time that is left, and around "Coming Soon!". */
export const timerBoxes = { usual: { width: 68, height: 34 }, wide: { width: 209, height: 34 } };

/**
 * Rests 50 below the lower edge, since the stage ends at 870, and so comes in from outside.
 */
export const ballAtRest = { x: middle, y: 920, scale: 1 };

/**
 * The settings are spread last, so a caller can replace a default as well as add to it.
 */
const picture = (name: string, x: number, y: number, settings: Partial<Actor> = {}) =>
  new Actor({ picture: name, x, y, ...settings });

const label = (x: number, y: number, settings: Partial<Actor> = {}) => new Actor({ x, y, textSize: 30, ...settings });

const background = () => picture('idle_bg', middle, 435);
const topBar = () => picture('top_bar', middle, 51);
const smallLogo = () => picture('logo', 682, 52, { size: 0.2334 });

/** The countdown to the next draw, on every scene but the idle one. */
const timerGroup = () => ({
  nextDraw: label(271, 53, { align: 'right' }),
  timerBG: new Actor({ x: 278, y: 53 }),
  timeRemaining: label(286, 53, { align: 'left', color: red }),
});

/** The draw's multiplier; no picture for one that is unknown. */
const multiIcon = () => picture('', 376, 790);

const drawLabel = () => label(middle, 131);

const idle = () =>
  new Actor({ parts: [background(), topBar(), picture('logo', middle, 402), picture('idle_sub', middle, 654)] });

const multi = () => {
  // The timer belongs to this scene alone, so the time must be written to the timer of the scene
  // that is on show.
  const timer = timerGroup();
  const wheel = picture('multi_wheel', middle, 316);
  const drawNum = label(726, 834, { align: 'right' });
  const arrow = picture('multi_arrow', middle, 834);
  const title = picture('multi_logo', middle, 258);
  const parts = [background(), wheel, topBar(), title, drawNum, arrow, ...Object.values(timer)];
  return Object.assign(new Actor({ parts }), { ...timer, wheel, drawNum });
};

/** Eight rows of ten. */
const boardTile = (index: number) =>
  new Actor({
    x: 60 + 70 * (index % 10),
    y: 192 + 70 * Math.floor(index / 10),
    text: String(index + 1),
    textSize: 44,
    ...frames.tile.nohit,
  });

const draw = () => {
  const timer = timerGroup();
  const icon = multiIcon();
  // The tile of a number lies at the index one below it: number 1 is at index 0, at 60, 192, and
  // number 80 at index 79, at 690, 682.
  const tiles = Array.from({ length: 80 }, (_, index) => boardTile(index));
  const drawNum = drawLabel();
  const shoot = new Actor({ picture: 'redball', ...ballAtRest });
  const parts = [background(), topBar(), icon, ...tiles, smallLogo(), drawNum, ...Object.values(timer), shoot];
  return Object.assign(new Actor({ parts }), { ...timer, multi: icon, tiles, drawNum, shoot });
};

const columns = [70, 225, 373, 527, 681];
const rows = [214, 357, 500, 643];

const trevixMark = (name: string, x: number) =>
  picture(name, x, 798, { size: 0.86, textSize: 85, parts: [new Actor({ y: -78, text: 'TREVIX', textSize: 23 })] });

const results = () => {
  const timer = timerGroup();
  const icon = multiIcon();
  const marks = [trevixMark('qx_1_empty', 226), trevixMark('qx_2_empty', 526)];
  // Goes row by row, so tiles follow the order in which results are filled in: index 7 is in the
  // second row and the third column, at 373, 357.
  const tiles = rows.flatMap((y) =>
    columns.map((x) => new Actor({ x, y, size: 1.03, textSize: 75, ...frames.resTile.none })),
  );
  const drawNum = drawLabel();
  const parts = [background(), icon, ...marks, ...tiles, topBar(), smallLogo(), ...Object.values(timer), drawNum];
  return Object.assign(new Actor({ parts }), { ...timer, multi: icon, marks, tiles, drawNum });
};

/** The four pictures of a draw, with what changes in them by name. */
export const makeScenes = () => ({ IDLE: idle(), MULTI: multi(), DRAW: draw(), RESULTS: results() });
