import { expect, test } from 'vitest';
import { stampOf, store } from './store';

test('in a full store copies of replies give way to what the player has made', () => {
  const long = 'x'.repeat(1_200_000);
  store.set('name', 'Ann');
  for (const key of ['copy-1', 'copy-2', 'copy-3', 'copy-4']) {
    localStorage.setItem(key, long);
    store.set(stampOf(key), 1);
  }
  store.set('playslips', long);
  expect([store.get('playslips'), store.get('name')]).toEqual([long, 'Ann']);
  expect(localStorage).toHaveLength(2);
});
