/*
 * Works out in advance what keno will draw, buys a ticket with three of those numbers and one
 * miss, and moves the clock past the draw. The $5.00 prize is then followed through the ticket,
 * the previous draws, the transactions, the ticket check and the balance. The forecast holds
 * because the test calls the mock's own schedule and result functions and sets the page's clock to
 * the same `now`. The ticket check needs the id that the transaction history shows, so it comes
 * after it.
 */
import type { Page } from 'playwright-core';
import { resultsOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/results';
import { nextDraw } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { expect, inject, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { buyKenoTicket, go, openApp, popup, tap, words, wordsIn } from './builtApp';

const now = Date.parse('2026-03-04T18:01:00Z');
const draw = nextDraw('keno', now);
const [{ primary }] = resultsOf(rulesOf('keno'), draw.number);
/**
 * If 1 to 5 were all drawn, this would be '' and the ticket would lack its fourth number, so
 * another `now` has to leave one of them undrawn.
 */
const missed = ['1', '2', '3', '4', '5'].find((number) => !primary.includes(number)) ?? '';
/** Three of the coming draw and one that is not drawn, as the app sorts them. */
const numbers = [...primary.slice(0, 3), missed].sort((one, other) => Number(one) - Number(other));

const newestEntry = (page: Page) => wordsIn(page.locator('[data-qb-selector="transaction-item"]').first());

/** Types the number of the ticket, which ends with the id that the history tells. */
const checkTicket = async (page: Page, id: string) => {
  await go(page, '#menu');
  await tap(page, 'Scan my Ticket');
  await popup(page).getByText('manually enter').tap();
  await popup(page).getByText('Draw Games').tap();
  // The id '42' is filled up to 0000042, which gives the 19 digits 0122220000042885202.
  await popup(page)
    .locator('[name="manualEntryDrawGame"]')
    .fill(`012222${id.padStart(7, '0')}885202`);
  await popup(page).getByRole('button', { name: 'Submit' }).tap();
};

it('pays a keno ticket what was drawn, and tells the same prize everywhere', async () => {
  const prepare = async (fresh: Page) => {
    await fresh.emulateMedia({ reducedMotion: 'reduce' });
    await fresh.clock.install({ time: now });
  };
  const page = await openApp('', prepare, inject('sellingAppUrl'));
  await tap(page, 'Login');
  await signIn(page);
  await buyKenoTicket(page, numbers);

  await go(page, '#game/keno/home');
  await tap(page, 'My Tickets');
  const ticket = page.locator('.keno-ticket').filter({ hasText: new RegExp(numbers.join('\\s*')) });
  await expect.poll(() => wordsIn(ticket)).toContain('Live Prize Amount: $72');
  // The results come a little after the draw.
  await page.clock.fastForward(draw.time - now + 20_000);
  await expect.poll(() => wordsIn(ticket)).toContain('Live Prize Amount: $5');
  await tap(page, 'Previous Draws');
  await expect.poll(() => words(page)).toContain('Win Amount: $5.00');

  await go(page, '#player/mytransactions');
  await expect.poll(() => newestEntry(page)).toMatch(/ADJUSTMENTS .*\$5\.00/);
  await page.getByRole('tab', { name: 'Games' }).tap();
  await expect.poll(() => newestEntry(page)).toMatch(/Keno .*Validation .*\$5\.00/);
  await page
    .getByRole('link', { name: /Wager .*\$1\.00/ })
    .first()
    .tap();
  // The next line reads the words once, without polling, so the id has to be on the page by then.
  await expect.poll(() => words(page)).toMatch(/Id: \d+/);
  const [, id = ''] = /Id: (\d+)/.exec(await words(page)) ?? [];

  await checkTicket(page, id);
  await expect.poll(() => wordsIn(popup(page))).toContain('WINNER ALREADY PAID: $5.00');
  await popup(page).getByRole('button', { name: 'Close' }).last().tap();
  await go(page, '#player/balance');
  // $208.32 less the wager of $1.00 plus the prize of $5.00 is $212.32. A second payment at the
  // ticket check would make it $217.32.
  await expect.poll(() => words(page)).toContain('$212.32');
});
