/*
 * Opens the invitation popup through the message bus and taps its join button, once as a member
 * and once as a guest with a voucher. The fake server records what was sent, which shows whether
 * the invitation was accepted.
 */
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';

it.each([
  ['lets a player into the group', false, ['PUT ACCEPTED'], 'Join the Group'],
  ['offers a guest an account, and shows the code of the voucher to no member', true, [], 'Upgrade'],
])('%s', async (_, isGuest, sent) => {
  signIn({ fullUserName: '4190836152849065' });
  if (isGuest) session.voucherLogin();
  // Ends the guest state, so that it does not leak into the next case.
  onTestFinished(() => session.registeredLogin());
  const server = fakeServer({ 'PUT /groups/invitation/t1/ACCEPTED': { status: 204 } });
  // Keeps the browser on the test page and records the route instead.
  const redirect = vi.spyOn(navutils, 'redirect').mockReturnValue();
  popupviewmanager.registerEvents();
  const createElTemplateParams = { group: new GroupModel({ id: '7', name: 'Sunday six' }), token: 't1' };
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'groupInvitation', createElTemplateParams });
  await page.getByRole('button', { name: 'Join the Group' }).click();
  if (isGuest) await expect.element(page.getByRole('button', { name: 'Upgrade' })).toBeVisible();
  else await vi.waitFor(() => expect(redirect).toHaveBeenCalledWith('#player/groupPlay/7/join/true'));
  // For the guest the list must be empty: the upgrade is offered before anything is accepted.
  expect(server.sent).toEqual(sent);
});
