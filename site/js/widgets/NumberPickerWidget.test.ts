/*
 * Drives the number picker with pointer and click events, as a browser would, and reads back the
 * picked numbers and the pressed state of the cells. Each test gets its own widget from picker,
 * with three numbers to pick from 0 to 9 unless its options say otherwise.
 */
import { expect, it } from 'vitest';
import { type NumberPickerOptions, NumberPickerWidget } from './NumberPickerWidget';

const set = { count: 3, low: 0, high: 9 };

const picker = (options: Partial<NumberPickerOptions> = {}) => {
  const element = document.createElement('div');
  const widget = new NumberPickerWidget(element, { primary: set, secondary: { ...set, count: 1 }, ...options });
  const cell = (number: number) => element.querySelector(`[data-number="${number}"]`) as HTMLElement;
  // The detail of a click counts the presses of a pointer and is 0 for a key. The widget relies on
  // it to tell whether pointerdown has already answered.
  const send = (number: number, type: string, detail = 0) =>
    cell(number).dispatchEvent(new PointerEvent(type, { bubbles: true, detail }));
  const touch = (...numbers: number[]) => {
    for (const number of numbers) {
      send(number, 'pointerdown');
      send(number, 'click', 1);
    }
  };
  const picked = () => widget.getNumbers().primary.map(({ number }) => number);
  return { widget, cell, send, touch, picked };
};

it('answers when the finger comes down, and takes it back when the finger scrolls', () => {
  const { cell, send, touch, picked } = picker();
  send(4, 'pointerdown');
  expect(picked()).toEqual([4]);
  expect(cell(4).getAttribute('aria-pressed')).toBe('true');
  send(4, 'pointercancel');
  expect(picked()).toEqual([]);
  expect(cell(4).getAttribute('aria-pressed')).toBe('false');

  touch(5, 6);
  // Coming down on 5 deselects it, and the cancel brings back the earlier list itself, so the
  // order is 5, 6 again and not 6, 5.
  send(5, 'pointerdown');
  send(5, 'pointercancel');
  expect(picked()).toEqual([5, 6]);
});

it('can be used with keys, which click without a touch', () => {
  const { send, picked } = picker();
  send(4, 'pointerdown');
  // With detail 0 this click counts as a pick of its own, so it removes the 4 that the line before
  // added.
  send(4, 'click');
  expect(picked()).toEqual([]);
});

it('takes a number back at the second touch, and no more numbers than are needed', () => {
  const { widget, touch, picked } = picker({ numbers: { primary: [{ number: '1', quickPick: true }] } });
  // The quick pick fills one of three places, so 2 and 3 fit and 4 is refused.
  touch(2, 3, 4);
  expect(picked()).toEqual(['1', 2, 3]);
  expect(widget.isPrimaryFilled()).toBe(true);
  // The 1 was given as text, yet the touch finds it, because entries are compared as numbers.
  touch(1);
  expect(picked()).toEqual([2, 3]);
});

it('takes digits more than once', () => {
  const { widget, touch, picked } = picker({ isPickGame: true });
  // A repeated digit is added instead of taken back; after 5, 5 and 0 the three places are full
  // and the 1 is dropped.
  touch(5, 5, 0, 1);
  expect(picked()).toEqual([5, 5, 0]);
  widget.deleteLast();
  expect(picked()).toEqual([5, 5]);
});
