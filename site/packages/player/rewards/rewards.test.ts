/*
 * Runs the purchase of vouchers, the barcodes and the pages for tickets, invitations and voucher
 * checks against the offline setup. Before each test the validators, the offline services and the
 * games are started, and a player is signed in.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { BarcodeTmpl } from 'site/js/templates/BarcodeTmpl';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { InviteFriendView } from './views/InviteFriendView';
import { WebEntryView } from './views/WebEntryView';
import { buyVoucher } from './vouchers/utils/buyVoucher';
import { VoucherValidationView } from './vouchers/views/VoucherValidationView';

beforeEach(async () => {
  ValidatorInit.initialize();
  startOffline();
  startGames();
  await signInAs('Demo');
});

const points = async () => (await LoyaltyServiceManager.getPoints()).model.get('points');
/**
 * Makes a new wager on each call, paid in points, in which only the numbers differ. Two calls with
 * equal numbers thus give two objects that stand for the same purchase.
 */
const voucherFor = (...numbers: number[]) => {
  const wager = new WagerModel({ gameName: 'pwrb', price: 100, stake: 200, paymentType: 'POINTS' });
  wager.addRow(numbers, [9]);
  return wager;
};

it('pays once for a voucher whose answer was lost, and again for another one', async () => {
  mobileconfig.dynamicMockLoader = { noResponseOnWagerSubmission: true };
  // This purchase is paid although its answer gets lost. The next call, with the same numbers,
  // fetches the code without paying again, so the two calls together cost one voucher and leave
  // 200 points.
  await expect(buyVoucher(voucherFor(1, 2, 3, 4, 5))).rejects.toThrow('check your transaction history');
  mobileconfig.dynamicMockLoader = {};
  const code = await buyVoucher(voucherFor(1, 2, 3, 4, 5));
  expect(await points()).toBe(200);
  expect(await buyVoucher(voucherFor(1, 2, 3, 4, 6))).not.toBe(code);
  expect(await points()).toBe(100);
  // These are the numbers of the purchase just before, but that one was answered, so this counts
  // as a new voucher. It costs another 100 points and brings the balance from 100 to 0.
  await expect(buyVoucher(voucherFor(1, 2, 3, 4, 6))).resolves.not.toBe(code);
  expect(await points()).toBe(0);
});

it('draws bars only for what the format can hold', () => {
  // ITF encodes digits in pairs, so three digits do not fit, and code set A of Code 128 has no
  // lowercase letters.
  expect([BarcodeTmpl('123', 'ITF'), BarcodeTmpl('abc', 'CODE128A')]).toEqual([undefined, undefined]);
  // A start, two digits in ten bars and gaps, a stop: with white around them.
  expect(String(BarcodeTmpl('12', 'ITF'))).toContain('viewBox="0 0 47 1"');
});

it('numbers the tickets from the top, and sends them as typed', async () => {
  const asked = askedPopups();
  await new WebEntryView().handlePageChange();
  await page.getByLabelText('Ticket 1').fill('ABC');
  // Gives Ticket 1 ABC, Ticket 2 DEF and Ticket 3 GHI. Once Ticket 2 is removed, GHI must move up
  // and be labelled Ticket 2.
  for (const code of ['DEF', 'GHI']) {
    // The match has to be exact, because the scan button is called "Add a Ticket" and a search
    // that ignores case would find both.
    await page.getByRole('button', { name: 'Add A Ticket', exact: true }).click();
    await page.getByRole('textbox').last().fill(code);
  }
  await page.getByRole('button', { name: 'Remove Ticket 2' }).click();
  await expect.element(page.getByLabelText('Ticket 2', { exact: true })).toHaveValue('GHI');
  await page.getByRole('button', { name: 'Submit Code' }).click();
  // The popup is asked for some time after the click, so the test waits for it before reading its
  // parameters.
  await vi.waitFor(() => expect(asked).toHaveLength(1));
  const { tickets } = (asked[0] as { createElTemplateParams: { tickets: { models: { id: string }[] } } })
    .createElTemplateParams;
  expect(tickets.models).toHaveLength(2);
});

it('invites up to five friends under a campaign', async () => {
  popupviewmanager.registerEvents();
  await new InviteFriendView().changePage();
  const more = page.getByRole('button', { name: 'Add More Friends' });
  // One friend is there from the start, so four clicks make five.
  for (let friend = 2; friend <= 5; friend++) await more.click();
  expect(document.querySelectorAll('[data-friend]')).toHaveLength(5);
  // The rows are counted anew on each pass and the last one goes first. The loop ends at one,
  // since the first friend has no remove button.
  while (document.querySelectorAll('[data-friend]').length > 1) {
    await page.getByRole('button', { name: 'Remove Friend' }).last().click();
  }
  await page.getByRole('textbox', { name: 'enter friends name' }).fill('Ann');
  await page.getByRole('textbox', { name: 'enter friends email' }).fill('ann@example.com');
  // Name and email are filled in and only the campaign is left out, so the message must be about
  // the campaign.
  await page.getByRole('button', { name: 'Submit Invitation' }).click();
  await expect.element(page.getByText('Campaign is required.')).toBeVisible();
});

it('empties the field of an unknown voucher once that was read', async () => {
  popupviewmanager.registerEvents();
  await new VoucherValidationView().changePage();
  const field = page.getByRole('textbox', { name: 'Voucher Code' });
  await field.fill('ZZZZ9999');
  await page.getByRole('button', { name: 'Submit Code' }).click();
  await expect.element(page.getByRole('dialog').getByText('cannot be found')).toBeVisible();
  // The code must still be there while the dialog is open, so that the player can compare it; only
  // OK empties the field.
  await expect.element(field).toHaveValue('ZZZZ9999');
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await expect.element(field).toHaveValue('');
});
