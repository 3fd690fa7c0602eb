/*
 * Runs the session limits tab in a browser page against a fake server whose record also changes
 * behind the tab's back. One test goes through three saves in a row, two refused and one accepted,
 * so each step builds on the fields and limits that the step before it left.
 */
import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { ManageSessionLimitsTab } from './ManageSessionLimitsTab';

const hour = 3_600_000;
const day = 24 * hour;

it('saves the hours that were typed, and leaves alone what was set elsewhere since the limits were shown', async () => {
  // The weekly limit has one millisecond more than days, hours and minutes can express.
  let limits: SessionLimits = { singleSessionLimit: 20 * hour, dailyLimit: day, weeklyLimit: 7 * day + 1 };
  const server = fakeServer({
    'GET session-limits': () => ({ body: limits }),
    'PUT session-limits': ({ body }) => {
      limits = body as SessionLimits;
      return { body };
    },
  });
  ValidatorInit.initialize();
  signIn();
  const popups = askedPopups();
  const tab = new ManageSessionLimitsTab();
  document.querySelector('#pageContent')?.append(tab.el);
  await tab.show();
  const save = async () => {
    await page.getByRole('button', { name: 'Update Limits' }).click();
    // The list keeps earlier popups too, so the latest question is the one to answer.
    const question = popups.filter(({ popupClass }) => popupClass === 'confirm').at(-1);
    if (question?.popupClass === 'confirm') question.onAnswer?.(true);
  };

  // The open tab still shows the old limits. 4 hours would fit the daily limit of 24 hours shown
  // there but not the 3 hours now in force, so the save is refused and the field shows the new 3.
  limits = { ...limits, dailyLimit: 3 * hour, weeklyLimit: 2 * day };
  await page.getByLabelText('Session Limit Hours').fill('4');
  await save();
  await expect
    .poll(() => popups.at(-1))
    .toMatchObject({
      data: { body: 'Single session limit cannot be greater than daily limit.' },
    });
  await expect.element(page.getByLabelText('Daily Limit Hours')).toHaveValue('3');
  expect(server.sent).not.toContain('PUT session-limits');

  // A time written with a colon is no number; it is refused and nothing is sent.
  await page.getByLabelText('Session Limit Hours').fill('2:30');
  await save();
  await expect.poll(() => popups.at(-1)).toMatchObject({ data: { body: 'Please enter a valid number.' } });
  expect(server.sent).not.toContain('PUT session-limits');

  // 2,5 hours are stored as 9,000,000 milliseconds and come back as 2 hours and 30 minutes, while
  // the daily and weekly limits keep the values set elsewhere.
  await page.getByLabelText('Session Limit Hours').fill('2,5');
  await save();
  await expect
    .poll(() => limits)
    .toEqual({ singleSessionLimit: 2.5 * hour, dailyLimit: 3 * hour, weeklyLimit: 2 * day });
  await expect.element(page.getByLabelText('Session Limit Minutes')).toHaveValue('30');
});
