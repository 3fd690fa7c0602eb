/*
 * Checks when readOrder follows the document and when it falls back on the usual names: with an
 * unusable list, with an empty one, and with a reply that takes too long.
 */
import { AjaxInit } from 'site/js/bootstrap/AjaxInit';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, onTestFinished, vi } from 'vitest';
import { readOrder } from './readOrder';

const source = { url: 'https://mock/content/order.json' };
/**
 * The numbers show which names were looked up: 1 can only come from a document, as the usual order
 * gives 2.
 */
const known = new Map([
  ['new', 1],
  ['usual', 2],
]);
const usual = ['usual'];
const documentWith = (renderOrder: unknown) => ({ body: [{ active: true, renderOrder }] });

it.each([
  ['no list', 'new'],
  ['a list that names nothing known', ['old', null]],
])('%s gives way to the usual order, and is read anew the next time', async (_name, renderOrder) => {
  const server = fakeServer({ 'GET order.json': documentWith(renderOrder) });
  expect(await readOrder(source, known, usual)).toEqual([2]);
  // The rejected document was not stored, so this one is fetched; its unknown name is left out.
  server.replies = { 'GET order.json': documentWith(['new', 'old']) };
  expect(await readOrder(source, known, usual)).toEqual([1]);
});

it('an empty list orders nothing', async () => {
  fakeServer({ 'GET order.json': documentWith([]) });
  // An empty list is a valid answer and must not be taken for a missing one.
  expect(await readOrder(source, known, usual)).toEqual([]);
});

it('the usual order serves after two seconds of silence, and what comes later is for the next start', async () => {
  vi.useFakeTimers();
  onTestFinished(AjaxInit.initialize());
  let answer: (reply: object) => void = () => undefined;
  // The reply waits until the test calls answer.
  fakeServer({ 'GET order.json': () => new Promise((resolve) => (answer = resolve)) });
  const order = readOrder(source, known, usual);
  // Exactly the patience of readOrder, so its timer wins over the open request.
  await vi.advanceTimersByTimeAsync(2000);
  expect(await order).toEqual([2]);
  expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull();
  answer(documentWith(['new']));
  // Losing the race does not stop the request; its document is still stored.
  await vi.waitFor(() => expect(store.has(source.url)).toBe(true));
  expect(await readOrder(source, known, usual)).toEqual([1]);
});
