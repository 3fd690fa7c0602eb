/*
 * Exercises two kinds of paged list: records held in memory, which are filtered, sorted and cut,
 * and lists read through a callback, where the difficulty lies in finding the end and in
 * recovering from a failed read.
 */
import { expect, it } from 'vitest';
import { PagedRecords, PlatformPages } from './pages';

const games = [
  { name: 'b', price: 2 },
  { name: 'none' },
  { name: 'a', price: 1 },
  { name: 'c', price: 2 },
  { name: 'closed', price: 0 },
];

it.each([
  ['', 'b none a c'],
  ['price', 'a b c none'],
  ['-price', 'none c b a'],
])('pages records that are all there, ordered by "%s"', async (order, expected) => {
  const pages = new PagedRecords(games, { perPage: 3, order, where: ({ name }) => name !== 'closed' });
  expect(pages.shown).toEqual([]);
  expect([(await pages.next()).length, pages.hasNext]).toEqual([3, true]);
  expect([(await pages.next()).length, pages.hasNext]).toEqual([1, false]);
  expect(pages.shown.map(({ name }) => name).join(' ')).toBe(expected);
  // Sorting works on the filtered copy, so the caller's array has to keep its order.
  expect(games[0]?.name).toBe('b');
});

it.each([
  ['empty pages', () => []],
  ['its last page', () => [1]],
  ['a page that has no items', (page: number) => [page], 0],
])('ends a list that goes on for ever with %s', async (_, itemsOf, nextItems?: number) => {
  let read = 0;
  const pages = new PlatformPages<number>(async () => {
    // Stops the loop below at the tenth read if the end is never recognised.
    if (read === 9) throw new Error('It goes on.');
    const page = read++;
    // Each page names a new address, so the end can't be found by a known address; it has to come
    // from repeated content or from `nextItems` being 0.
    return { items: page ? itemsOf(page) : [1], nextPageUrl: `/${page + 1}`, nextItems };
  });
  while (pages.hasNext) await pages.next();
  expect(pages.shown).toEqual([1]);
});

it('goes on behind a page of which nothing is wanted', async () => {
  const records = [[1], [2], [3]];
  const pages = new PlatformPages(async (url = '0') => {
    const page = Number(url);
    // The records differ although the first two pages have no items. Compared by items alone, the
    // second empty page would pass for a repeat, and 3 would never be reached.
    return { items: page === 2 ? [3] : [], records: records[page], nextPageUrl: page < 2 ? String(page + 1) : null };
  });
  expect(await pages.next()).toEqual([3]);
});

it('follows the pages of the platform to the last, and reads a failed one again', async () => {
  const asked: (string | undefined)[] = [];
  const replies = [
    { items: [1, 2], nextPageUrl: '/2' },
    undefined,
    { items: [], nextPageUrl: '/3?_=7&size=1' },
    { items: [3], nextPageUrl: '/3?_=8&size=1' },
  ];
  const pages = new PlatformPages(async (url) => {
    asked.push(url);
    const reply = replies[asked.length - 1];
    if (!reply) throw new Error('offline');
    return reply;
  });
  // Asked together, both calls share one read, so `asked` gains a single entry.
  const both = [pages.next(), pages.next()];
  expect(await Promise.all(both)).toEqual([
    [1, 2],
    [1, 2],
  ]);
  await expect(pages.next()).rejects.toThrow('offline');
  // After the failure "/2" is asked again. Its page is empty, so the same call goes on to "/3",
  // whose next address differs only in the `_` number and therefore counts as known: the list
  // ends.
  expect([await pages.next(), pages.hasNext, pages.shown]).toEqual([[3], false, [1, 2, 3]]);
  expect([await pages.next(), asked]).toEqual([[], [undefined, '/2', '/2', '/3?_=7&size=1']]);
});
