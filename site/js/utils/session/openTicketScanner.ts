import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { whenSignedIn } from './whenSignedIn';

export interface TicketScannerOptions {
  /** The player came from a draw game: its tickets are offered first. */
  isDrawGames?: boolean;
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openScanPopup': TicketScannerOptions | undefined;
  }
}

/** Opens the check of paper tickets, now or after the sign-in. */
export const openTicketScanner = (options: TicketScannerOptions = {}) =>
  whenSignedIn(() => messagebus.publish(EVENTS.OPEN_SCANNER, options));
