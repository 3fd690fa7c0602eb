/*
 * Opens the message list offline while its request is made to fail, then lets the request through
 * and checks that the retry button brings the messages.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it, onTestFinished } from 'vitest';
import { page } from 'vitest/browser';
import { MessagesView } from './views/MessagesView';

it('says when the messages cannot be read, and reads them again', async () => {
  startOffline();
  await signInAs('Demo');
  // Set only after signing in, so that just the list's own request is affected.
  mobileconfig.dynamicMockLoader['GET /notifications'] = true;
  // Runs even when the test fails midway, so the failure does not spill over into other tests.
  onTestFinished(() => {
    mobileconfig.dynamicMockLoader = {};
  });
  void new MessagesView().handlePageChange();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect.element(tryAgain).toBeVisible();
  mobileconfig.dynamicMockLoader = {};
  await tryAgain.click();
  await expect.element(page.getByText('LoyaltyMonthlyStatement').first()).toBeVisible();
});
