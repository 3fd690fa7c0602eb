/*
 * Runs the purchase confirmation popup in a browser and checks that it cannot be dismissed while
 * the purchase is under way, shows the message of a failure, and can be closed afterwards.
 */
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';

it('stays until the purchase has ended, and tells of a failure', async () => {
  popupviewmanager.registerEvents();
  let fail = (_error: Error): void => undefined;
  // The promise stays pending and its reject function is kept, so the test decides when the
  // purchase ends.
  const buy = () => new Promise((_resolve, reject) => (fail = reject));
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'purchaseConfirmation', amount: 200, buy });
  const popup = page.getByRole('dialog');
  await popup.getByText('I certify').click();
  await popup.getByRole('button', { name: 'CONFIRM PURCHASE' }).click();
  await userEvent.keyboard('{Escape}');
  fail(new UserError('The shop is closed.'));
  await expect.element(popup.getByText('The shop is closed.')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(popup).not.toBeInTheDocument();
});
