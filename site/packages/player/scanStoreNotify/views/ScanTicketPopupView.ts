import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { AppRatingManager } from 'site/packages/barcodeScanner/utils/AppRatingManager';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { ScanTicketPopupTmpl } from '../templates/ScanTicketPopupTmpl';
import { reviewList } from '../utils/reviewList';

type ScanTicketOptions = PopupOptions<{
  /** Those that were scanned before stay in the review. */
  addMoreTickets?: boolean;
}>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    scanTicket: ScanTicketOptions;
  }
}

/** When the game is drawn next. */
const nextDrawTime = async (gameName: string) => {
  const { model: draws } = await quietly(() => externalservicemanager.getDrawInfo());
  return draws.getOpenDrawByGameName(gameName)?.getDrawTime() || undefined;
};

/** Scans a paper ticket and looks it up; then it can be reviewed together with those before it. */
export class ScanTicketPopupView extends BasePopupView<ScanTicketOptions> {
  #asksPermission = false;

  override events() {
    return { 'click #scanBarcode': commonutils.dclick(this.scanBarcode) };
  }

  override async beforeOpen() {
    loader('show');
    this.#asksPermission = await BarcodeScannerPlugin.initialPermissionRequests();
    loader('hide');
  }

  override getTemplate() {
    return ScanTicketPopupTmpl({ asksPermission: this.#asksPermission });
  }

  override createEl() {
    super.createEl();
    if (!this.options.createElTemplateParams?.addMoreTickets) reviewList.clear();
  }

  async scanBarcode() {
    try {
      const { data } = await BarcodeScannerPlugin.scan();
      if (!data) throw new UserError(common.scannerTryagain);
      const lookup = this.getTicketInfo(data);
      AppRatingManager.showAppRatePopup();
      await lookup;
    } catch (error) {
      if (!this.isOpen) return;
      this.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle, undefined, reviewList.open);
    }
  }

  /** Those that were scanned before are still to be saved. */
  override closePopup() {
    super.closePopup();
    reviewList.open();
  }

  /** The browser's way back takes the page from under the popup: they are shown over the one that comes. */
  override close(cancelled?: boolean) {
    const isPageLeft = this.isOpen && navutils.isLeavingPage();
    super.close(cancelled);
    if (isPageLeft) setTimeout(reviewList.open);
  }

  /** A popup that was closed meanwhile does nothing more. */
  async getTicketInfo(serialNumber: string) {
    const { model } = await externalservicemanager.getPlayerTicketInfo(serialNumber);
    const { id: _, ...found } = model.attributes as StoredWager;
    const drawTime = await nextDrawTime(found.gameName ?? '').catch(() => null);
    if (!this.isOpen) return;
    const isDrawUnknown = drawTime === null;
    reviewList.add(new WagerModel({ ...found, drawStartDate: drawTime ?? undefined }), isDrawUnknown);
    this.close();
    reviewList.open();
  }
}
