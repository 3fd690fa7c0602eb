/*
 * Checks after which scans the player is asked for a rating, with the native plugins replaced by
 * stubs. Counts carry over from one `install` to the next within a test, but each test relies on
 * starting without stored data.
 */
import { native } from 'site/js/native/native';
import { expect, it, vi } from 'vitest';
import { AppRatingManager } from './AppRatingManager';

interface Settings {
  callbacks: { onButtonClicked(button: number): void };
}

/** Scans tickets, and gives the numbers of those after which the player was asked. */
const askedAfter = (scans: number, onAsked: (settings: Settings) => void = () => undefined) => {
  // Declared outside the loop so that the stub can record which scan is running when it is called.
  let scan = 0;
  const asked: number[] = [];
  native.appRating = {
    promptForRating: (settings) => {
      asked.push(scan);
      onAsked(settings as Settings);
    },
  };
  for (scan = 1; scan <= scans; scan++) AppRatingManager.showAppRatePopup();
  return asked;
};

const install = (version: string) => {
  document.documentElement.dataset.appVersion = version;
};

it('asks once for each version, when enough tickets were scanned', () => {
  install('2.9.0');
  expect(askedAfter(10)).toEqual([4]);
  install('2.10');
  // Scans 5 to 10 of the run before left a count of 6, already past the threshold of 4, so the new
  // version asks at the first scan.
  expect(askedAfter(10)).toEqual([1]);
  install('2.10.0');
  expect(askedAfter(10)).toEqual([]);
  install('2.9.9');
  expect(askedAfter(10)).toEqual([]);
  install('');
  expect(askedAfter(10)).toEqual([]);
});

it('asks again after the next scan when the player wants to be reminded', () => {
  install('2.9.0');
  // Button 2 puts the count back at the threshold and forgets the version, so each following scan
  // asks again.
  expect(askedAfter(6, ({ callbacks }) => callbacks.onButtonClicked(2))).toEqual([4, 5, 6]);
});

it.each([
  ['9.3', false],
  ['10.3', true],
  ['17.0.1', true],
])('leaves the question to iOS %s: %s', (version, isLeft) => {
  install('2.9.0');
  document.documentElement.dataset.platform = 'iOS';
  native.device = { platform: 'iOS', version, model: 'iPhone' };
  const requestReview = vi.fn();
  native.appReview = { requestReview };
  // From iOS 10.3 on the system review is requested once and the plugin's dialog stays away; 9.3
  // still gets the dialog at scan 4.
  expect(askedAfter(4)).toEqual(isLeft ? [] : [4]);
  expect(requestReview).toHaveBeenCalledTimes(isLeft ? 1 : 0);
});
