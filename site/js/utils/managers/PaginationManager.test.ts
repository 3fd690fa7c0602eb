/*
 * Walks a pager through four scripted replies and compares the addresses it read, covering a
 * failure in the middle and the end of the records.
 */
import { expect, it, vi } from 'vitest';
import { PaginationManager } from './PaginationManager';

it('reads one window after the other until one is empty, and a failed one again', async () => {
  // Twenty hours are 72,000,000 ms and a window is 3,600,000, so the first one runs from
  // 68,400,000 to 72,000,000.
  vi.useFakeTimers({ now: 20 * 3_600_000 });
  class Inbox {
    length = 0;
    url() {
      return '/messages?kind=all';
    }
  }
  const replies = [3, 'offline', 1, 0] as const;
  const read: string[] = [];
  const pager = new PaginationManager({
    collection: Inbox,
    period: 1,
    load: async (inbox) => {
      const reply = replies[read.length];
      // Cutting five zeros turns 72000000 into 720, which keeps the expected addresses short.
      read.push(inbox.url().replaceAll('00000', ''));
      if (typeof reply !== 'number') throw new Error(reply);
      inbox.length = reply;
      return reply;
    },
  });
  expect(await pager.getNextByDate()).toBe(3);
  await expect(pager.getNextByDate()).rejects.toThrow('offline');
  expect([await pager.getNextByDate(), await pager.getNextByDate()]).toEqual([1, 0]);
  expect(await pager.getNextByDate()).toEqual({ finish: true });
  expect(read).toEqual([
    '/messages?kind=all&date-from=684&date-to=720',
    '/messages?kind=all&date-from=648&date-to=684',
    '/messages?kind=all&date-from=648&date-to=684',
    '/messages?kind=all&date-from=612&date-to=648',
  ]);
});
