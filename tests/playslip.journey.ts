/*
 * Builds, saves and edits playslips in the built app, and compares the QR code read from the
 * screen with the exact text expected. Totals are checked along the way, so a wrong price shows
 * near the choice that causes it. `save` moves on to the list of playslips, and the app is on that
 * screen when it returns, which the edits after it rely on. The sign-in comes at different points:
 * after a playslip is begun, or when a signed-out player saves one.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { choose, go, openApp, tap, words, wordsIn } from './builtApp';
import { readCode } from './readCode';

/** The numbers of a play, two digits each, as a code holds them. */
const numbersOf = async (page: Page, play: number) => {
  const text = await wordsIn(page.getByRole('button', { name: `Play ${play} Row added` }));
  // The last six count, five numbers and the Powerball number, so a number earlier in the text,
  // such as that of the play, stays out.
  const numbers = text.match(/\b\d+\b/g)?.slice(-6) ?? [];
  // A single digit gets a leading zero: 5 12 23 34 45 and 6 become `051223344506`.
  return numbers.map((number) => number.padStart(2, '0')).join('');
};

const total = (page: Page) => wordsIn(page.getByRole('main').getByRole('status'));

/** Saves the playslip of the game, and reads its code from the screen. */
const save = async (page: Page, game: string) => {
  await tap(page, 'SAVE & GO TO MY PLAYSLIPS');
  // A locator refuses to tap when it matches several elements, so `save` needs exactly one
  // playslip of the game in the list; a duplicate makes it fail.
  const playslip = page.getByRole('listitem').filter({ hasText: game });
  await playslip.getByRole('button', { name: 'View Playslip' }).tap();
  const code = await readCode(page, page.getByRole('dialog').getByRole('img', { name: 'QR code' }));
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
  return code;
};

it('leads from the jackpots on the home page to the code of a playslip', async () => {
  const page = await openApp();
  const tile = (game: string) => page.getByRole('button', { name: `View ${game}` });
  for (const [game, top] of [
    ['Powerball', /Est\. Jackpot \$284 Million Next Draw: \w+, \w+ \d+/i],
    ['Mega Millions', /Est\. Jackpot \$\d+ Million Next Draw: \w+, \w+ \d+/i],
    ['Cash4Life', /\$1,000 A day for life Next Draw: \w+, \w+ \d+/i],
    ['Lotto', /Est\. Jackpot \$[\d.]+ Million Next Draw: \w+, \w+ \d+/i],
    ['Corvix Cash', /Est\. Jackpot \$[\d,]+ Next Draw: \w+, \w+ \d+/i],
    ['Pick 3', /Drawn Twice Daily Win up to \$600/i],
    ['Pick 4', /Drawn Twice Daily Win up to \$6,000/i],
    ['Keno', /Drawing every 4 minutes/i],
    ['Lucky for Life', /\$1,000 A day for life/i],
  ] as const) {
    await expect.poll(() => wordsIn(tile(game))).toMatch(top);
  }

  await tile('Powerball').tap();
  await tap(page, 'Create a playslip');
  await signIn(page);
  await tap(page, 'Quick Pick');

  await tap(page, 'ADD PLAY: Select Numbers');
  const picker = page.getByRole('dialog');
  const pick = (number: string) => picker.getByRole('button', { name: number, exact: true }).tap();
  // The taps are out of order while the expected text is sorted, so the sorting is tested as well.
  for (const number of ['45', '12', '23', '34', '5']) await pick(number);
  await picker.getByRole('button', { name: 'Select Powerball number' }).tap();
  await pick('6');
  await picker.getByRole('button', { name: 'Continue' }).tap();
  expect(await numbersOf(page, 2)).toBe('051223344506');
  expect(await total(page)).toBe('$4.00');
  // Quick Pick numbers differ from run to run, so they are noted here, while the play is on the
  // screen, for the code compared at the end.
  const quickPicked = await numbersOf(page, 1);

  await tap(page, 'Continue');
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await expect.poll(() => total(page)).toBe('$8.00');
  await page.getByRole('group', { name: 'Add Power Play?' }).getByText('YES').tap();
  // Power Play adds $1.00 for each play in each draw: 2 plays in 2 draws turn $8.00 into $12.00.
  await expect.poll(() => total(page)).toBe('$12.00');

  await tap(page, 'SAVE & GO TO MY PLAYSLIPS');
  await expect.poll(() => words(page)).toContain('Powerball Number of Plays: 2 plays $12.00');
  await tap(page, 'View Playslip');
  const code = await readCode(page, page.getByRole('dialog').getByRole('img', { name: 'QR code' }));
  expect(code).toBe(`LOT02:WPD2MYHNK0S${quickPicked}051223344506`);
});

it('builds the playslips of the pick games and finds them as they were', async () => {
  const page = await openApp('#game/pick3/wizard/0');
  await tap(page, 'Create a playslip');
  await signIn(page);
  const pick = async (digits: string) => {
    const picker = page.getByRole('dialog');
    for (const digit of digits) await picker.getByRole('button', { name: digit, exact: true }).tap();
    await picker.getByRole('button', { name: 'Continue' }).tap();
  };

  await tap(page, 'Select My Numbers');
  await choose(page, 'Select Play Type', 'BACK PAIR');
  await choose(page, 'Select Draw Time', 'BOTH');
  await tap(page, 'Continue');
  await pick('70');
  await expect.poll(() => total(page)).toBe('$1.00');
  await tap(page, 'Continue');
  await choose(page, 'Amount per Play', '$1.00');
  // BOTH makes the play count twice a day, so $1.00 per play comes to $2.00. The $1.00 before was
  // twice $0.50.
  await expect.poll(() => total(page)).toBe('$2.00');
  await choose(page, 'Vexa Match?', 'YES');
  await expect.poll(() => total(page)).toBe('$4.00');
  expect(await save(page, 'Pick 3')).toBe('LOT02:W3D1E1A2BBS70T3');

  await go(page, '#game/pick4/wizard/1');
  await tap(page, 'Select My Numbers');
  await choose(page, 'Select Play Type', 'COMBO');
  await tap(page, 'Continue');
  // Four equal digits have a single order, which leaves COMBO nothing to combine, so the app has
  // to turn this play down.
  await pick('1111');
  await page.getByText('Invalid Number Selection for Play Type.').waitFor();
  await tap(page, 'OK');
  await tap(page, 'ADD PLAY: Select Numbers');
  await pick('1123');
  // 1123 can be ordered in 4!/2! = 12 ways, and 12 times $0.50 is $6.00. Two draws double that
  // below.
  await expect.poll(() => total(page)).toBe('$6.00');
  await tap(page, 'Continue');
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await expect.poll(() => total(page)).toBe('$12.00');
  await choose(page, 'Vexa Match?', 'YES');
  await expect.poll(() => total(page)).toBe('$13.00');
  const saved = 'LOT02:W4D2E1A1BCS1123T1';
  expect(await save(page, 'Pick 4')).toBe(saved);

  await page.getByRole('listitem').filter({ hasText: 'Pick 4' }).getByRole('button', { name: 'Edit' }).tap();
  // Nothing is changed in this edit, so the same total and code show that the wizard was filled
  // from the saved playslip.
  await tap(page, 'Continue');
  await expect.poll(() => total(page)).toBe('$13.00');
  expect(await save(page, 'Pick 4')).toBe(saved);

  await go(page, '#playslip/cart');
  await tap(page, 'Generate QR code for 2 products');
  const codes = page.getByRole('main').getByRole('img', { name: 'QR code' });
  // `count` does not wait, so the last image has to be there before the images are counted.
  await codes.last().waitFor();
  expect(await codes.count()).toBe(2);
  expect(await readCode(page, codes.last())).toBe(saved);
});

it('builds a keno playslip, and changes nothing but the draws when it is edited', async () => {
  const page = await openApp('#game/keno/wizard/0');
  await expect.poll(() => words(page)).toMatch(/Next draw: \d\d:\d\d Last Draw \(#\d+\):( \d+){20} /i);
  await tap(page, 'Create a playslip');
  await signIn(page);
  await choose(page, 'How many spots', '3');
  await tap(page, 'Select My Numbers');
  const picker = page.getByRole('dialog');
  for (const name of ['80', '7', '33']) await picker.getByRole('button', { name, exact: true }).tap();
  await picker.getByRole('button', { name: 'Continue' }).tap();

  await choose(page, 'Number of Draws', '10');
  await choose(page, 'Amount per Draw', '$5');
  await choose(page, 'Add Multiplier?', 'YES');
  // 10 draws at $5 make $50.00, and the multiplier doubles that. With 5 draws the edit below
  // halves it again.
  await expect.poll(() => total(page)).toBe('$100.00');
  expect(await save(page, 'Keno')).toBe('LOT02:WKD10MYA5G0N3S073380T0');

  await tap(page, 'Edit');
  await page.getByRole('button', { name: '7 33 80 Click to edit numbers' }).waitFor();
  await choose(page, 'Number of Draws', '5');
  await expect.poll(() => total(page)).toBe('$50.00');
  // An open dialog here would mean that the edit asks for the numbers again.
  expect(await page.getByRole('dialog').count()).toBe(0);
  // There is one playslip still.
  expect(await save(page, 'Keno')).toBe('LOT02:WKD5MYA5G0N3S073380T0');
});

it('asks who is signed out for the sign-in when the playslip is saved', async () => {
  const page = await openApp('#game/powerball/wizard/1');
  await tap(page, 'Quick Pick');
  await tap(page, 'Continue');
  await tap(page, 'SAVE & GO TO MY PLAYSLIPS');
  // The sign-in comes between the tap and the saved playslip, so the play has to outlast it.
  await signIn(page);
  await expect.poll(() => words(page)).toContain('My playslips Powerball Number of Plays: 1 play $2.00');
});
