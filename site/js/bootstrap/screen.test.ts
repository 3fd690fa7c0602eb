/*
 * Checks which root font size a text zoom in percent gives on each platform, and that the same
 * size comes back after a restart.
 */
import { afterEach, expect, it } from 'vitest';
import { applyStoredTextZoom, applyTextZoom } from './screen';

const root = document.documentElement;
const size = () => root.style.getPropertyValue('--root-font-size');
afterEach(() => {
  delete root.dataset.platform;
  root.removeAttribute('style');
});

it.each([
  ['Android', 100, '14px'],
  ['Android', 115, '16px'],
  ['Android', 130, '18px'],
  ['iOS', 119, '14px'],
  ['iOS', 206, '16px'],
  ['iOS', 207, '18px'],
])('on %s a zoom of %i percent makes texts of %s, also after a restart', (platform, zoom, expected) => {
  root.dataset.platform = platform;
  applyTextZoom(zoom);
  expect(size()).toBe(expected);
  // Without the style, the second check can only pass on the size that was kept.
  root.removeAttribute('style');
  applyStoredTextZoom();
  expect(size()).toBe(expected);
});
