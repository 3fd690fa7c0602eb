/*
 * Checks the conversion between milliseconds and the day, hour and minute fields, the rules a set
 * of limits must pass, and the time left in a session. The last test runs the reading and changing
 * of limits against a fake server that keeps what is put, so both work on one shared record.
 */
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { changePlayTimes, partsOf, playTimesLeft, problemWith, readPlayTimes, timeOf } from './playTimes';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

const present = {
  singleSessionLimit: 23 * hour,
  dailyLimit: day,
  weeklyLimit: 7 * day,
  monthlyLimit: 31 * day,
  maxSingleSessionLimit: 23 * hour,
  maxDailyLimit: day,
  maxWeeklyLimit: 7 * day,
  maxMonthlyLimit: 31 * day,
};

// The second case is a day, an hour, a minute and one second; the second is dropped. Null, meaning
// no value, gives zeros.
it.each([
  [31 * day, { Days: 31, Hours: 0, Minutes: 0 }],
  [90_061_000, { Days: 1, Hours: 1, Minutes: 1 }],
  [null, { Days: 0, Hours: 0, Minutes: 0 }],
])('shows %s milliseconds as %j', (time, parts) => {
  expect(partsOf(time)).toEqual(parts);
});

// The comma serves as a decimal sign: 2,3 hours are 138 minutes. The empty days and the "x" add 0
// and don't spoil the sum.
it.each([
  ['1.5', 90],
  ['2,3', 138],
])('counts %s hours as %i minutes, and what is no number as nothing', (Hours, minutes) => {
  const fields = { Days: '', Hours, Minutes: 'x' };
  expect(timeOf((unit) => fields[unit])).toBe(minutes * minute);
});

// Each case breaks one rule, except the second, which breaks two: 30 days exceed both the maximum
// and the one-hour daily limit, and the maximum is named because it is checked earlier. Without a
// maximum, a session of a day passes, being equal to the daily limit.
it.each([
  [{}, 'Please modify your values before save'],
  [{ singleSessionLimit: 30 * day, dailyLimit: hour }, 'Single session limit is greater than maximal allowed limit.'],
  [{ singleSessionLimit: minute / 2 }, 'Single session limit cannot be lower than 1 minute'],
  [{ dailyLimit: day + hour }, 'Daily session limit is greater than maximal allowed limit.'],
  [{ dailyLimit: hour }, 'Single session limit cannot be greater than daily limit.'],
  [{ weeklyLimit: 0 }, 'Daily limit cannot be greater than weekly limit.'],
  [{ monthlyLimit: day }, 'Weekly limit cannot be greater than monthly limit.'],
  [{ singleSessionLimit: minute }, undefined],
  [{ maxSingleSessionLimit: undefined, singleSessionLimit: day }, undefined],
])('says of %j: %s', (changes, problem) => {
  expect(problemWith({ ...present, ...changes }, present)).toBe(problem);
});

it('the session lasts as long as its limit says, and begins anew with a changed one', async () => {
  vi.useFakeTimers();
  let limits = { ...present, singleSessionLimit: 2 * hour };
  fakeServer({
    'GET session-limits': () => ({ body: limits }),
    'PUT session-limits': ({ body }) => {
      limits = body as typeof limits;
      return { body };
    },
  });
  signIn();
  await readPlayTimes();
  expect(playTimesLeft().singleSessionLimit).toBe(2 * hour);
  // Moves the login an hour back, so that one of the two hours is used up. After the change the
  // full 3 hours are left, not 2.
  store.set('loginTime', Date.now() - hour);
  expect(playTimesLeft().singleSessionLimit).toBe(hour);
  await changePlayTimes((present) => ({ ...present, singleSessionLimit: 3 * hour }));
  expect(playTimesLeft().singleSessionLimit).toBe(3 * hour);
});
