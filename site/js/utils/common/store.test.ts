/*
 * Checks what the store does when local storage has no room, first by filling it with long texts,
 * then with a `setItem` that throws on each call.
 */
import { expect, test, vi } from 'vitest';
import { stampOf, store } from './store';

test('in a full store copies of replies and documents give way to what the player has made', () => {
  const long = 'x'.repeat(1_200_000);
  store.set('name', 'Ann');
  for (const key of ['copy-1', 'copy-2', 'copy-3']) {
    localStorage.setItem(key, long);
    // The stamp is what marks an entry as a droppable copy; the document further down is
    // recognised by its address instead.
    store.set(stampOf(key), 1);
  }
  localStorage.setItem('https://mock/document.json', long);
  store.set('playslips', long);
  expect([store.get('playslips'), store.get('name')]).toEqual([long, 'Ann']);
  expect(Object.keys(localStorage).filter((key) => /copy|document/.test(key))).toEqual([]);
});

test('what a full store has no room for lasts as long as the run, or is refused where it has to outlive that', () => {
  store.set('points', 1);
  store.set('playslips', ['old']);
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  store.set('points', 2);
  expect(store.get('points')).toBe(2);
  // The old 1 must be gone from the phone, or it would return at the next start.
  expect(localStorage.getItem('points')).toBeNull();
  expect(() => store.setOrThrow('playslips', ['new'])).toThrow('full');
  expect(store.get('playslips')).toEqual(['old']);

  vi.restoreAllMocks();
  store.set('points', 3);
  // Once there is room, the value moves back to local storage and replaces the one held in memory.
  expect([store.get('points'), localStorage.getItem('points')]).toEqual([3, '3']);
});
