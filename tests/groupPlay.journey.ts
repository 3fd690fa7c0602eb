/*
 * Takes a group from its making to a second member who has paid. The captain's half runs first and
 * yields the group's id, read from the address; the friend's half needs that id to open the
 * invitation link. The friend picks numbers twice, because the first attempt ends at missing funds
 * and the group is joined only after a prepaid card has been redeemed. Steps wait by polling the
 * page's text or its count of filled balls.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, popup, tap, words } from './builtApp';

const says = (page: Page, text: string | RegExp) => expect.poll(() => words(page)).toMatch(text);
/**
 * Balls that are still empty are left out, so this counts the numbers picked so far over all plays
 * on the page.
 */
const numbers = (page: Page) => page.locator('[data-ball]:not(:empty)').count();

/**
 * The callback runs in the browser and can't see the variables of the test, so the group's id is
 * passed in as an argument.
 */
const followLink = (page: Page, group: string) =>
  page.evaluate(
    (id) => handleOpenURL?.(`https://lottery.example/group-details.html?groupId=${id}&token=LowBalanceUser`),
    group,
  );

/** Two quick picks of Powerball with Power Play. */
const buildWager = async (page: Page) => {
  // The first play is picked by hand, unless the player does not want to.
  await popup(page).getByRole('button', { name: 'Close' }).tap();
  // A play has five numbers and a Powerball, so 6 balls are filled after the first pick and 12
  // after the second. Waiting for each count keeps the next tap from coming before the pick is in.
  for (const plays of [1, 2]) {
    await tap(page, 'Quick Pick');
    await expect.poll(() => numbers(page)).toBe(6 * plays);
  }
  await tap(page, 'Next');
  await page.getByRole('group', { name: 'Power Play' }).getByText('YES').tap();
  await says(page, '$6.00');
  await tap(page, 'Next');
};

const createGroup = async (page: Page) => {
  await tap(page, 'Create a Group');
  await page.getByLabel('Enter the Group Name').fill('Sunday six');
  // A date field takes the form yyyy-mm-dd, which is the first ten characters of the ISO string.
  // The day is that of UTC.
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  await page.getByLabel('Select a Start Date').fill(tomorrow);
  await page.getByRole('radio', { name: 'Play Powerball' }).tap();
  await tap(page, 'Next');
  await buildWager(page);

  await tap(page, 'Invite Members');
  await page.getByLabel('Email Address 1').fill('low.balance@example.com');
  await page.getByLabel('Personalise your invitation message').fill('Come and play!');
  await page.getByText('I confirm that all friends').tap();
  await tap(page, 'Send invitation');
  await says(page, '1/10');
  expect(await findBarriersHere(page)).toEqual([]);
  await tap(page, 'Review Group Details');
  await popup(page).getByText('I certify').tap();
  expect(await popup(page).innerText()).toMatch(/Total\s+\$6\.00/);
  // Two quick clicks must still make one group; the journey counts the group's name in the list
  // afterwards.
  await popup(page).getByRole('button', { name: 'Confirm Purchase' }).dblclick();
  await popup(page).getByText('Invitations have been sent').waitFor();
  await tap(page, 'Ok');
};

const pickAndBuy = async (page: Page) => {
  await says(page, 'Play 2');
  expect(await numbers(page)).toBe(0);
  // The second play is filled first: index 1 brings the count to 6, index 0 then to 12.
  for (const index of [1, 0]) {
    await page.getByRole('button', { name: 'Quick Pick' }).nth(index).tap();
    await expect.poll(() => numbers(page)).toBe(index ? 6 : 12);
  }
  await page.getByText('I certify').tap();
  await tap(page, 'Purchase and Join the Group');
};

it('lets a captain make a group once, and a friend in who has to top up before the share is paid', async () => {
  const page = await openApp();
  await tap(page, 'Login');
  await signIn(page);
  await go(page, '#player/groupPlay');
  await says(page, 'Sunday Brunch');
  await createGroup(page);
  await says(page, /Sunday six \(You are a captain of this group\).*Members joined: 1\/10/);
  // The id is the last but one part of the address: one that ends in /42/members would give 42.
  const group = page.url().split('/').at(-2) ?? '';
  await page.getByRole('tab', { name: 'Group Members' }).tap();
  await says(page, /2\/10.*Demo accepted.*invited/i);
  await tap(page, 'Back');
  await says(page, /Sunday six .*Sunday Brunch/);
  // One match means that the double click on the purchase has not made a second group.
  expect((await words(page)).match(/Sunday six/g)).toHaveLength(1);
  await go(page, '#player/walletbalance');
  await says(page, '$ 202.32');

  await go(page, '#logout');
  await page.getByRole('button', { name: 'Login' }).waitFor();
  await followLink(page, group);
  await tap(page, 'Login / Register');
  await signIn(page, { player: 'LowBalanceUser' });
  await tap(page, 'Join the Group');
  await pickAndBuy(page);
  await popup(page).getByText('You do not have enough funds').waitFor();
  await tap(page, 'Go on my Payment Method');
  // The amount is in cents: two plays with Power Play cost $6.00, which is 600.
  await expect.poll(() => page.url()).toContain('#player/depositAmount/600');

  await go(page, '#prepaidCard');
  await page.getByRole('textbox').fill('738264917305');
  await page.getByRole('textbox').press('Enter');
  await tap(page, 'OK');
  // The first attempt has not made the player a member, so the link is followed again and the
  // numbers are picked anew.
  await followLink(page, group);
  await tap(page, 'Group Details');
  await tap(page, 'Join this group now');
  await pickAndBuy(page);
  await popup(page).getByText('You are now part of the').waitFor();
  await tap(page, 'Ok');
  await says(page, 'Members joined: 2/10');
  await page.getByRole('tab', { name: 'Current Plays' }).tap();
  // Both members' plays are shown: 2 members with 2 plays of 6 balls each make 24.
  await expect.poll(() => numbers(page)).toBe(24);
  await go(page, '#player/walletbalance');
  await says(page, '$ 19.00');
});
