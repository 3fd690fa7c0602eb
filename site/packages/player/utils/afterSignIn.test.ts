/*
 * Checks that a notice which is cancelled instead of shown does not hold up the steps after a
 * sign-in.
 */
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { afterSignIn } from './afterSignIn';

it('goes on when its notice cannot open', async () => {
  fakeServer();
  signIn();
  session.accountEmailVerificationNeeded = true;
  // Cancels each popup at once; without this call the awaited notice would stay pending.
  messagebus.subscribe(EVENTS.OPEN_POPUP, {}, ({ cancelCallback }) => cancelCallback?.());
  const followUp = vi.fn();
  await afterSignIn(followUp);
  expect(followUp).toHaveBeenCalledOnce();
});
