import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { showResults, submitTickets } from 'site/packages/secondChance/utils/submitTickets';

/** Asked once for as long as the player is signed in. */
const confirmAge = async () => {
  const isKnown = !mobileconfig.secondChanceAgeVerificationEnabled || mobileapp.models?.ageVerified === true;
  return isKnown || ask('ageVerification', {});
};

const submit = async (code: string) => {
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
  if (!(await confirmAge())) return;
  try {
    showResults(await submitTickets([code]), openTicketScanner);
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

/** Enters a ticket that was checked into the second-chance draws, now or after the sign-in. */
export const submitForSecondChance = (code: string) => whenSignedIn(() => void submit(code));
