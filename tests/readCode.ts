/*
 * Takes a screenshot of one element and decodes the QR code in it, using the browser to turn the
 * PNG into raw pixels.
 */
import type { Locator, Page } from 'playwright-core';
import decodeQR from 'qr/decode.js';

/** What a retailer's terminal reads from the screen. */
export const readCode = async (page: Page, code: Locator) => {
  const png = (await code.screenshot()).toString('base64');
  // The picture is unpacked in a page of its own, so the page under test is not touched.
  const reader = await page.context().newPage();
  const { width, height, data } = await reader.evaluate(async (picture) => {
    const bytes = Uint8Array.from(atob(picture), (byte) => byte.charCodeAt(0));
    const bitmap = await createImageBitmap(new Blob([bytes]));
    const canvas = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d');
    if (!canvas) throw new Error('no canvas');
    canvas.drawImage(bitmap, 0, 0);
    const pixels = canvas.getImageData(0, 0, bitmap.width, bitmap.height);
    // What evaluate returns is serialized on its way, so the pixels travel as a plain array.
    return { width: pixels.width, height: pixels.height, data: [...pixels.data] };
  }, png);
  await reader.close();
  return decodeQR({ width, height, data: Uint8Array.from(data) });
};
