import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import type { RegistrationData } from './RegistrationData';
import { RegistrationStateManager } from './RegistrationStateManager';

/**
 * Signs in who has just got an account, with what was entered. `false` when that fails: the account is there all the
 * same, so the player hears that and the flow is over.
 */
export const signInBy =
  (name: 'email' | 'username') =>
  async (entries: RegistrationData): Promise<boolean> => {
    const isGuest = session.anonymousVoucherLogin;
    // The sign-in reads it.
    session.registeredLogin();
    try {
      await session.login(entries[name] ?? '', entries.password ?? '');
    } catch {
      // Refused, the guest plays on with the voucher.
      if (isGuest && session.isAuthenticated()) session.voucherLogin();
      RegistrationStateManager.resetAll();
      globalmessagenotifier.showAlert(
        common.messagePlayerRegistrationRegisterSuccessfulLoginError,
        common.failureCallbackGenericTitle,
        '#',
      );
      return false;
    }
    return true;
  };
