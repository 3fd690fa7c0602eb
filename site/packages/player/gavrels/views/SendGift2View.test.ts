/*
 * Checks that the second step compares the receiver with the address on the platform's record, not
 * with the one known from the sign-in. The popup that is asked for tells the outcome: an alert for
 * the player's own address, the review for another.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { SendGift2View } from './SendGift2View';

// The first address differs from the record in its capitals alone and still counts as the player's
// own.
it.each([
  ['Ana.New@example.com', { popupClass: 'alert', data: { body: common.cannotSentGiftToYourself } }],
  ['ana.old@example.com', { popupClass: 'giftReview' }],
])('a player whose address has changed since the sign-in sends a gift to %s', async (receiverEmail, popup) => {
  ValidatorInit.initialize();
  signIn();
  fakeServer({ 'GET userinfo.do': { body: { emails: { PERSONAL: { address: 'ana.new@example.com' } } } } });
  const popups = askedPopups();
  // Stands in for the first step, which is not run here.
  GavrelVoucherServiceManager.setGiftData({ receiverName: 'Ana', receiverEmail });
  await new SendGift2View().changePage();
  await page.getByText('$15', { exact: true }).click();
  await page.getByRole('button', { name: 'Review and send' }).click();
  await expect.poll(() => popups).toMatchObject([popup]);
});
