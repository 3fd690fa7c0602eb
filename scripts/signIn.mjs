import { readFileSync } from 'node:fs';

export const demo = JSON.parse(
  readFileSync(new URL('../site/externalServices/qb/js/mock/demo.json', import.meta.url), 'utf8'),
);

/** Fills in the sign-in that is on screen, as a player does. */
export const signIn = async (page, { player = demo.players[0], remember = false } = {}) => {
  const popup = page.getByRole('dialog');
  await popup.getByLabel('Email Address').fill(player);
  await popup.getByLabel('Enter your password').fill(demo.password);
  if (remember) await popup.getByText('Remember me').tap();
  await popup.getByRole('button', { name: 'Login' }).tap();
  // Another popup may come in its place.
  await popup.getByLabel('Enter your password').waitFor({ state: 'detached' });
};
