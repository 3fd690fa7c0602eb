/*
 * Checks how `Stage` fits its canvas to the window, and that a missing picture does not stop the
 * others from being drawn. The window's size is mocked, while pictures and pixels are real.
 */
import { expect, it, vi } from 'vitest';
import ball from '../QV_Mobile/images/redball.svg?url';
import { Actor } from './Actor';
import { Pictures } from './Pictures';
import { Stage } from './Stage';

const makeStage = async (addresses: Record<string, string> = {}) => {
  const canvas = document.createElement('canvas');
  const pictures = new Pictures();
  await pictures.load(addresses);
  return { canvas, stage: new Stage({ canvas, width: 750, height: 870, font: 'sans-serif', pictures }) };
};

const resize = (stage: Stage, innerWidth: number, innerHeight: number) => {
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(innerWidth);
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(innerHeight);
  stage.fit();
};

it('fills the window as far as its shape allows, and keeps its size while only the height changes', async () => {
  vi.spyOn(window, 'devicePixelRatio', 'get').mockReturnValue(2);
  const { canvas, stage } = await makeStage();
  // The height limits here: 417.33 / 870 gives a scale of about 0.4797, less than 360 / 750 =
  // 0.48. At two pixels per unit of CSS the bitmap is 719.5 wide, which the canvas cuts to 719.
  resize(stage, 360, 417.33);
  expect(Number.parseFloat(canvas.style.width)).toBeCloseTo(359.8, 1);
  expect(Number.parseFloat(canvas.style.height)).toBeCloseTo(417.3, 1);
  expect(canvas.width).toBe(719);
  // A window without size must leave the fitted width at 360, so that the next call counts as a
  // change of height only.
  resize(stage, 0, 0);
  resize(stage, 360, 200);
  expect(Number.parseFloat(canvas.style.height)).toBeCloseTo(417.3, 1);
  // A new width sets the scale anew: 375 / 750 = 0.5, and 870 * 0.5 = 435.
  resize(stage, 375, 870);
  expect(canvas.style.height).toBe('435px');
});

it('draws what it has when a picture cannot be loaded', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const { canvas, stage } = await makeStage({ './images/redball.svg': ball, './images/wheel.svg': '/no-such.svg' });
  expect(log).toHaveBeenCalledWith(expect.stringContaining('wheel'), expect.anything());
  resize(stage, 750, 870);
  const parts = [new Actor({ picture: 'wheel' }), new Actor({ picture: 'redball', y: 300 })];
  const pixelAt = (x: number, y: number) => [
    ...(canvas.getContext('2d')?.getImageData(x * devicePixelRatio, y * devicePixelRatio, 1, 1).data ?? []),
  ];
  stage.draw(new Actor({ x: 100, parts }));
  const [red = 0, green = 0] = pixelAt(100, 370);
  expect(red).toBeGreaterThan(2 * green);
  expect(pixelAt(100, 100)).toEqual([255, 255, 255, 255]);
});
