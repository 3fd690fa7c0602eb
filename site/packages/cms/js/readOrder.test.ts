import { AjaxInit } from 'site/js/bootstrap/AjaxInit';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, onTestFinished, vi } from 'vitest';
import { readOrder } from './readOrder';

const source = { url: 'https://mock/content/order.json' };
const usual = ['usual'];
const documentWith = (renderOrder: unknown) => ({ body: [{ active: true, renderOrder }] });

it('a list that is none gives way to the usual one, and is read anew the next time', async () => {
  const server = fakeServer({ 'GET order.json': documentWith('PowerballRouter') });
  expect(await readOrder(source, usual)).toBe(usual);
  server.replies = { 'GET order.json': documentWith(['new']) };
  expect(await readOrder(source, usual)).toEqual(['new']);
});

it('the usual order serves after two seconds of silence, and what comes later is for the next start', async () => {
  vi.useFakeTimers();
  onTestFinished(AjaxInit.initialize());
  let answer: (reply: object) => void = () => undefined;
  fakeServer({ 'GET order.json': () => new Promise((resolve) => (answer = resolve)) });
  const order = readOrder(source, usual);
  await vi.advanceTimersByTimeAsync(2000);
  expect(await order).toBe(usual);
  expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull();
  answer(documentWith(['late']));
  await vi.waitFor(() => expect(store.has(source.url)).toBe(true));
  expect(await readOrder(source, usual)).toEqual(['late']);
});
