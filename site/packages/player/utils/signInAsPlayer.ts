import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';

/** Signs in with an account. When that is refused, a guest who is signed in plays on with the voucher. */
export const signInAsPlayer = async (...credentials: Parameters<typeof session.login>) => {
  const isGuest = session.anonymousVoucherLogin;
  // The sign-in reads it.
  session.registeredLogin();
  try {
    await session.login(...credentials);
  } catch (error) {
    if (isGuest && session.isAuthenticated()) {
      session.voucherLogin();
      store.remove(keptPlayer.typed);
    }
    throw error;
  }
};
