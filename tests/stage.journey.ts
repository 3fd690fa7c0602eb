import { expect, it } from 'vitest';
import { openApp } from './builtApp';

const numbers = Array.from({ length: 20 }, (_, index) => String(index + 1));
const record = {
  curPlinkDrawNumbers: numbers,
  curPlinkDrawMultiplierAmount: 5,
  currentDrawNumbers: numbers,
  currentDrawMultiplierAmount: 5,
};

/** Where the first result has its tile, in parts of the stage. */
it.each([
  ['QV_Mobile/QV_Mobile.html', [30 / 750, 214 / 870]],
  ['animation2k17/Kortel_KENO.html', [130 / 1280, 240 / 1024]],
])('shows the results of a draw at once on %s to people who ask for less motion', async (file, place) => {
  const page = await openApp(`site/game/keno/${file}`, (opened) => opened.emulateMedia({ reducedMotion: 'reduce' }));
  const colorThere = () =>
    page.evaluate(([x = 0, y = 0]) => {
      const canvas = document.querySelector('canvas') as HTMLCanvasElement;
      const pixel = canvas.getContext('2d')?.getImageData(x * canvas.width, y * canvas.height, 1, 1).data;
      const [red = 0, green = 0, blue = 0] = pixel ?? [];
      return red > 2 * Math.max(green, blue) ? 'red' : 'another';
    }, place);
  expect(await colorThere()).toBe('another');
  await page.evaluate((draw) => {
    const { exportRoot = window } = window as { exportRoot?: object };
    (exportRoot as { drawDataReady(data: object): void }).drawDataReady(draw);
  }, record);
  await expect.poll(colorThere).toBe('red');
});
