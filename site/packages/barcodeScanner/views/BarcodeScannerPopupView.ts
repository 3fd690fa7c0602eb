/*
 * Lets the player pick a ticket kind and scans its bar code, either to check the ticket or to
 * enter it into the players club. Both ways meet in #scan, which derives the ticket kind and the
 * symbology from the scan type, calls the plugin and hands the code to the function it was given.
 * The options can skip the choice: isDrawGames shapes the first screen, and doScan starts a
 * players club scan as soon as the popup is open. Typing the numbers is left to another popup,
 * reached through the message bus.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { isPhone } from 'site/js/native/platform';
import { setHtml } from 'site/js/utils/common/dom';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import type { ScanType, TicketScannerOptions } from 'site/js/utils/session/openTicketScanner';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { checkTicket, enterPlayersClub, type TicketCode } from '../js/checkTicket';
import { Symbology } from '../sdk/Symbology';
import {
  BarcodeScannerPopupTmpl,
  DrawGamesSectionTmpl,
  ScratchersSectionTmpl,
} from '../templates/BarcodeScannerPopupTmpl';
import { BarcodeScannerPlugin } from '../utils/BarcodeScannerPlugin';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    ticketScanner: PopupOptions & TicketScannerOptions;
  }
}

/**
 * The buttons in the templates carry their scan type in data-type; the cast trusts that it is one
 * of the known values.
 */
const scanTypeOf = ({ currentTarget }: ViewEvent) => currentTarget.dataset.type as ScanType;

/** Without a camera, or with the platform built in, a ticket of the kind that is asked for. */
const sampleCode = (kind: TicketCode['kind']) => {
  const isOffline = mobileconfig.externalServiceManagerMockEnabled;
  // Undefined means that the real scan counts, which needs both a phone and the mock flag off.
  if (!isOffline && isPhone()) return undefined;
  if (kind === 'draw') return '96970170188811185020';
  return isOffline ? '44029891000010000404460298' : '44022511092940062778514903';
};

/** Has a paper ticket checked by its bar code, or entered into the players club. */
export class BarcodeScannerPopupView extends BasePopupView<PopupOptions & TicketScannerOptions> {
  override popupType = 'ticket-scanner';

  override events() {
    return {
      'click [data-qb-selector="selection"]': this.selection,
      'click [data-qb-selector="manual"]': this.enterManually,
      'click [data-qb-selector="scanBarcode"]': (event: ViewEvent) => this.scanBarcode(scanTypeOf(event)),
      'click [data-qb-selector="playerclub"]': (event: ViewEvent) => this.scanBarcodePlayerClub(scanTypeOf(event)),
    };
  }

  override beforeOpen() {
    return BarcodeScannerPlugin.initialPermissionRequests();
  }

  override getTemplate() {
    // Compared with true, so that a missing option counts as false.
    return BarcodeScannerPopupTmpl({ isDrawGames: this.options.isDrawGames === true });
  }

  override open() {
    super.open();
    const { doScan, scanType = 'secondScanDraw' } = this.options;
    // The base class opens the popup first. The promise can be dropped because #scan catches the
    // errors of the scan and of what follows, and shows them itself.
    if (doScan) void this.scanBarcodePlayerClub(scanType);
  }

  selection({ currentTarget }: ViewEvent) {
    const isScratcher = (currentTarget as HTMLButtonElement).value === 'scratchers';
    setHtml(this.$('[data-qb-selector="screen"]'), isScratcher ? ScratchersSectionTmpl() : DrawGamesSectionTmpl());
    // The pressed button is replaced along with the screen, so the focus is moved to the new
    // heading.
    this.$('h3').attr('tabindex', -1).trigger('focus');
  }

  enterManually() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'manualTicketEntry' });
  }

  scanBarcode(scanType: ScanType) {
    return this.#scan(scanType, checkTicket);
  }

  scanBarcodePlayerClub(scanType: ScanType) {
    return this.#scan(scanType, enterPlayersClub);
  }

  /**
   * The function passed as use decides what becomes of the ticket; everything before it is the
   * same for both purposes.
   */
  async #scan(scanType: ScanType, use: (ticket: TicketCode) => unknown) {
    // Any type but instant counts as draw, so secondScanDraw yields a draw ticket too.
    const kind = scanType === 'instant' ? 'instant' : 'draw';
    // The code for the players club is another one on the same ticket.
    const barcodeTypes = [scanType === 'draw' ? Symbology.I2OF5 : Symbology.PDF417];
    try {
      const { data } = await BarcodeScannerPlugin.scan({ barcodeTypes });
      // A sample code wins over the scanned data, but only after the scan has succeeded; a
      // cancelled scan ends in the alert even then. Awaiting use inside the try brings its
      // failures to the same alert.
      await use({ code: sampleCode(kind) ?? data, kind, mode: '' });
    } catch (error) {
      globalmessagenotifier.showAlert(UserError.textOf(error), common.alertCallbackGenericTitle);
    }
  }
}
