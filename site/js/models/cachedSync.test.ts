/*
 * Reads and writes one small record through `BaseModel`, and checks when the kept copy answers,
 * when the platform is asked and what is stored afterwards. Where a copy matters, a test plants it
 * under `draw`, with a timestamp beside it if its age counts, and then runs `fetch`, which yields
 * the attributes or the status of a failure.
 */
import type { RequestOptions } from 'backbone';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, test, vi } from 'vitest';
import { BaseModel } from './BaseModel';

class Draw extends BaseModel<{ id: number }> {
  override url() {
    return 'https://mock/api/draw';
  }
  /**
   * Throws on a null reply, which gives the tests a record that cannot be read.
   */
  override parse(reply: { id: number }) {
    return { id: reply.id };
  }
}

const now = 1_700_000_000_000;
const newest = { id: 2 };
const kept = { id: 1 };

/** The record read, or the status of the failure. */
const fetch = (localstorage?: RequestOptions['localstorage']) =>
  new Promise<unknown>((resolve) => {
    new Draw().fetch({
      localstorage,
      success: (model) => resolve(model.attributes),
      error: (_model, { status }) => resolve({ status }),
    });
  });

// The limit is inclusive, and a `maxRefresh` of 0 falls back to the same 60,000 ms. Age counts in
// both directions, so a stamp 60,001 ms ahead is as stale as one 60,001 ms behind. Offline,
// neither age nor `forceRefresh` nor `isOutdated` is considered.
test.each([
  { name: 'a copy as old as allowed answers', age: 60_000, answer: kept },
  { name: 'an older one is read anew', age: 60_001, answer: newest },
  { name: 'an age of 0 is the usual one', age: 60_000, options: { maxRefresh: 0 }, answer: kept },
  { name: 'a fresh copy can be passed over', age: 1, options: { forceRefresh: true }, answer: newest },
  { name: 'a fresh copy may be outdated', age: 1, options: { isOutdated: () => true }, answer: newest },
  {
    name: 'without network an outdated copy answers',
    age: 1,
    options: { isOutdated: () => true },
    offline: true,
    answer: kept,
  },
  { name: 'without network any copy answers', age: 9e9, options: { forceRefresh: true }, offline: true, answer: kept },
  { name: 'a copy of the future is read anew', age: -60_001, answer: newest },
  { name: 'a broken copy counts as none', age: 1, text: '{"id":', answer: newest },
  { name: 'a copy that the record cannot read gives way', age: 1, text: 'null', answer: newest },
])('$name', async ({ age, options, offline, text, answer }) => {
  vi.spyOn(Date, 'now').mockReturnValue(now);
  vi.spyOn(commonutils, 'hasNetworkAccess').mockReturnValue(!offline);
  fakeServer({ 'GET /draw': { body: newest } });
  localStorage.setItem('draw', text ?? JSON.stringify(kept));
  // Has to be the key that `stampOf('draw')` gives, or no copy would count as fresh.
  store.set('draw:timestamp', now - age);
  expect(await fetch({ key: 'draw', ...options })).toEqual(answer);
  if (answer === newest) expect(store.get('draw')).toEqual(newest);
});

test('without network and copy nothing is sent, and the failure comes after the call', async () => {
  vi.spyOn(commonutils, 'hasNetworkAccess').mockReturnValue(false);
  const { requests } = fakeServer();
  // Offline the error callback gets an empty object, hence no status.
  expect(await fetch({ key: 'draw' })).toEqual({ status: undefined });
  expect(await fetch()).toEqual({ status: undefined });
  expect(requests).toEqual([]);
});

test('a failed read leaves the old copy', async () => {
  fakeServer({ 'GET /draw': { status: 500 } });
  store.set('draw', kept);
  expect(await fetch({ key: 'draw' })).toEqual({ status: 500 });
  expect(store.get('draw')).toEqual(kept);
});

test('a reply that the record cannot read is a failure, and leaves the old copy', async () => {
  fakeServer({ 'GET /draw': { body: 'null' } });
  store.set('draw', kept);
  // The request itself went well, so its 200 is passed on; `parse` threw before anything was
  // stored.
  expect(await fetch({ key: 'draw' })).toEqual({ status: 200 });
  expect(store.get('draw')).toEqual(kept);
});

test('a write is done with an empty answer, and its record stays as it was sent; a read needs one', async () => {
  const { replies } = fakeServer({ 'PUT /draw': {}, 'GET /draw': {} });
  const draw = new Draw({ id: 1 });
  const save = () => new Promise((success, error) => draw.save(null, { success, error }));
  // Blank text counts as no answer. `parse` is then skipped, as it would throw on undefined.
  for (const reply of [{}, { body: '\n' }, { status: 204 }]) {
    replies['PUT /draw'] = reply;
    await save();
    expect(draw.attributes).toEqual({ id: 1 });
  }
  // A read keeps jQuery's own JSON conversion, for which empty text is an error even with a 200.
  expect(await fetch()).toEqual({ status: 200 });
});

test('a full store does not keep a reply from its caller', async () => {
  fakeServer({ 'GET /draw': { body: newest } });
  // The caller is handed the record before the store is written.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  expect(await fetch({ key: 'draw' })).toEqual(newest);
});
