import { expect, it, vi } from 'vitest';
import { countDown } from './countDown';

it('counts on an element one countdown at a time, to its end or until the element has gone', () => {
  vi.useFakeTimers();
  const clock = document.body.appendChild(document.createElement('p'));
  const seen: (number | string)[] = [];
  const handlers = (name: string) => ({ onTick: (left: number) => seen.push(left), onEnd: () => seen.push(name) });
  countDown(clock, 9000, handlers('replaced'));
  countDown(clock, 2500, handlers('over'));
  vi.advanceTimersByTime(10_000);
  expect(seen).toEqual([9000, 2500, 2000, 1000, 'over']);

  countDown(clock, 5000, handlers('unseen'));
  clock.remove();
  vi.advanceTimersByTime(1000);
  expect([seen.at(-1), vi.getTimerCount()]).toEqual([5000, 0]);
});
