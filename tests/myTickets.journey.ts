/*
 * Exercises the list of a player's tickets: adding by scan, filtering, and looking back at past
 * draws and removing them. Each test opens the app afresh through openTickets, which fixes the
 * clock before signing in, since what counts as upcoming or past depends on the time. Counts are
 * compared with those taken at the start, so the tests do not rest on how many tickets the account
 * comes with.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

const words = async (page: Page, role: 'main' | 'dialog' = 'main') =>
  (await page.getByRole(role).innerText()).replace(/\s+/g, ' ').trim();

/**
 * Matches on any text within the entry, so the callers also use it for results such as the number
 * of winning plays.
 */
const ticketsOf = (page: Page, game: string) => page.getByRole('listitem').filter({ hasText: game });

/** A minute after Tuesday's last draws; Lotto is drawn on Thursday at 9:59 PM. */
const tuesdayEvening = new Date('2026-12-22T22:00:30-06:00');

const openTickets = async () => {
  const page = await openApp('#myTickets', (fresh) => fresh.clock.install({ time: tuesdayEvening }));
  await tap(page, 'Login / Register');
  await signIn(page);
  // The list arrives after the sign-in; counting before a ticket is there could give 0.
  await ticketsOf(page, 'Powerball').first().waitFor();
  return page;
};

const scan = async (page: Page) => {
  await tap(page, 'Scan my Ticket now');
  await page.getByRole('heading', { name: 'Review ticket details' }).waitFor();
};

it('keeps scanned tickets until their draws are over', async () => {
  const page = await openTickets();
  const before = await ticketsOf(page, 'Lotto').count();

  await tap(page, 'Add a Ticket');
  await scan(page);
  await page.getByRole('tab', { name: 'Ticket Details' }).tap();
  await expect.poll(() => words(page, 'dialog')).toMatch(/1\/1 Upcoming Lotto Draw.* Total Price: \$6\.00/);
  await tap(page, 'Scan another ticket');
  await scan(page);
  // The newest scan comes first: the Powerball ticket is now 1 of 2, ahead of the Lotto ticket.
  await expect.poll(() => words(page, 'dialog')).toMatch(/1\/2 Upcoming Powerball Draw/);
  await tap(page, 'Save and Exit');

  await expect.poll(() => ticketsOf(page, 'Lotto').count()).toBe(before + 1);
  // The price tells the scanned ticket from the Lotto tickets that were there before.
  const saved = ticketsOf(page, 'Lotto').filter({ hasText: '$6.00' });
  // From Tuesday 10:00:30 PM to Thursday 9:59 PM is 1 day, 23 hours and 58 minutes; the minutes
  // are dropped and not rounded up.
  expect(await saved.innerText()).toMatch(/Draws in:\s+1 day 23 hrs/);
  await ticketsOf(page, 'Powerball').filter({ hasText: 'Powerplay' }).waitFor();
});

it('says when the filters leave nothing, and takes them back', async () => {
  const page = await openTickets();
  const before = await page.getByRole('listitem').count();
  await tap(page, 'Filter');
  await page.getByText('Paper Tickets').tap();
  await page.getByText('Digital Tickets').tap();
  await tap(page, 'Filter');
  await page.getByText('No tickets match your filters').waitFor();
  await tap(page, 'Clear all');
  // The message can go before the entries are back, so the count is polled.
  await expect.poll(() => page.getByRole('listitem').count()).toBe(before);
});

it('compares past tickets with what was drawn, and removes them', async () => {
  const page = await openTickets();
  await page.getByRole('tab', { name: 'Past Draws' }).tap();
  await ticketsOf(page, 'Winning Plays: 1').filter({ hasText: '$7.00' }).getByRole('link').tap();
  await expect.poll(() => words(page)).toContain('Total prize amount won: $7.00');
  expect(await page.getByRole('main').locator('mark').count()).toBe(3);
  // The details must come up again from a fresh load, without the list having been opened first.
  await page.reload();
  await expect.poll(() => words(page)).toContain('Total prize amount won: $7.00');

  await tap(page, 'back');
  await ticketsOf(page, 'Better luck next time!').filter({ hasText: 'Lotto' }).getByRole('link').tap();
  await page.getByRole('tab', { name: 'Second Chance' }).waitFor();
  await tap(page, 'Remove wager');
  await tap(page, 'No thanks, delete my ticket');
  // A ticket for several draws can be among the past ones and still have a draw ahead, which the
  // app points out before it removes the whole wager.
  await page.getByText('It has 1 draw still to come.').waitFor();
  await tap(page, 'Confirm');
  await page.getByText('Wager has been removed').waitFor();
  await tap(page, 'OK');
  await page.getByRole('tab', { name: 'Past Draws' }).tap();
  // Once another ticket is shown the list has loaded, so a count of 0 for Lotto means removed and
  // not merely late.
  await ticketsOf(page, 'Powerball').first().waitFor();
  expect(await ticketsOf(page, 'Lotto').count()).toBe(0);
});
