import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { whenSignedIn } from './whenSignedIn';

/** What a ticket's code is scanned for: to check it, or, of draw tickets, to enter it into the players club. */
export type ScanType = 'instant' | 'draw' | 'drawPlayerCub' | 'secondScanDraw';

export interface TicketScannerOptions {
  /** The player came from a draw game: only its tickets are offered. */
  isDrawGames?: boolean;
  /** Scans a code for the players club at once. */
  doScan?: boolean;
  scanType?: ScanType;
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openScanPopup': TicketScannerOptions | undefined;
  }
}

/** Opens the check of paper tickets, now or after the sign-in. */
export const openTicketScanner = (options: TicketScannerOptions = {}) =>
  whenSignedIn(() => messagebus.publish(EVENTS.OPEN_SCANNER, options));
