import { expect, it } from 'vitest';
import { go, openApp, tap } from './builtApp';

const games = ['Powerball', 'Mega Millions', 'Cash4Life', 'Lotto', 'Corvix Cash', 'Pick 3', 'Pick 4', 'Keno'];

it('leads from the menu to the numbers of every game, and from a game back and forth among its past draws', async () => {
  const page = await openApp();
  await tap(page, 'navigation menu');
  await page.getByRole('link', { name: 'Winning Numbers' }).tap();
  const latest = page
    .getByRole('main')
    .getByRole('listitem')
    .filter({ has: page.getByRole('link') });
  await expect
    .poll(() => latest.getByRole('img').evaluateAll((logos) => logos.map((logo) => logo.getAttribute('alt'))))
    .toEqual([...games, 'Lucky for Life']);
  await latest.filter({ hasText: 'View winning numbers' }).getByRole('img', { name: 'Keno' }).waitFor();

  await go(page, '#game/powerball/wizard/0');
  await tap(page, 'WINNING NUMBERS');
  const draws = page.getByRole('button', { name: 'Go to draw details' });
  await draws.nth(14).scrollIntoViewIfNeeded();
  await draws.nth(20).waitFor();
  const [newer, chosen, older] = (await draws.allInnerTexts()).slice(18, 21).map((text) => text.split('\n')[0] ?? '');
  const shows = (date = '') => page.getByRole('main').getByText(date).first().waitFor();
  await draws.nth(19).tap();
  await shows(chosen);
  await tap(page, 'Next draw:');
  await shows(older);
  await tap(page, 'Previous draw');
  await shows(chosen);
  await tap(page, 'Previous draw');
  await shows(newer);

  await tap(page, 'Back');
  await draws.nth(14).waitFor();
  await tap(page, 'Back');
  await page.getByRole('button', { name: 'How to play' }).waitFor();
  expect(new URL(page.url()).hash).toBe('#game/powerball/wizard/0');
});
