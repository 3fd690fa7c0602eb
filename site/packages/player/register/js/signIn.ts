import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';
import { signInAsPlayer } from 'site/packages/player/utils/signInAsPlayer';
import type { RegistrationData } from './RegistrationData';
import { RegistrationStateManager } from './RegistrationStateManager';

/**
 * Signs in who has just got an account, with what was entered. `false` when that fails: the account is there all the
 * same, so the player hears that and the flow is over.
 */
export const signInBy =
  (name: 'email' | 'username') =>
  async (entries: RegistrationData): Promise<boolean> => {
    try {
      await signInAsPlayer(entries[name] ?? '', entries.password ?? '');
    } catch {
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
