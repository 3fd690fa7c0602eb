/*
 * Checks what the widget asks of the phone's date picker and what it leaves in the field. Each
 * test names a platform, puts a fake picker into native.datePicker and then taps, which calls the
 * widget on a fresh input with 15 January 2000 as the default date.
 */
import { native } from 'site/js/native/native';
import { expect, it, onTestFinished, vi } from 'vitest';
import { nativedatepickerwidget } from './NativeDatePickerWidget';

/** The app runs on that phone until the test ends. */
const on = (platform: string) => {
  document.documentElement.dataset.platform = platform;
  onTestFinished(() => void delete document.documentElement.dataset.platform);
};

const tap = (value = '') => {
  const target = document.createElement('input');
  target.value = value;
  nativedatepickerwidget.showNativeDatePicker(
    { target, preventDefault: () => undefined },
    new Date(2000, 0, 15),
    new Date(2008, 0, 1),
  );
  return target;
};

it('opens one picker with each tap on Android, on the date that is typed', () => {
  vi.useFakeTimers();
  on('Android');
  const show = vi.fn();
  native.datePicker = { android: { show } };
  tap('05/17/1990');
  // The clock is faked and stands still, so this tap falls within the 500 ms after the first and
  // must be ignored.
  tap();
  expect(show).toHaveBeenCalledOnce();
  expect(show.mock.lastCall?.[0].date).toEqual(new Date(1990, 4, 17));
  // Lets the waiting time run out. The next tap opens a picker again, and since its text is no
  // date, the default date is used.
  vi.advanceTimersByTime(500);
  tap('no date');
  expect(show).toHaveBeenCalledTimes(2);
  expect(show.mock.lastCall?.[0].date).toEqual(new Date(2000, 0, 15));
});

it.each([
  ['the chosen day', new Date(1990, 4, 17), '05/17/1990'],
  ['what was typed when the player cancels', undefined, '1/1/1985'],
])('leaves %s in the field on iOS', (_, chosen, expected) => {
  on('iOS');
  let earliest: Date | undefined;
  native.datePicker = {
    ios: {
      show({ minDate }, answer) {
        earliest = minDate;
        answer(chosen);
      },
    },
  };
  expect(tap('1/1/1985').value).toBe(expected);
  // The default year less the oldest age: 2000 - 113 = 1887.
  expect(earliest?.getFullYear()).toBe(1887);
});
