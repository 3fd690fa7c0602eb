import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { ShowQCodePopupTmpl } from '../templates/ShowQCodePopupTmpl';
import { codeTextOf, playslipsOf } from './playslipCodes';

export interface QCodeParams {
  /** Client ids of wagers in the playslip list, see `wagermanager.putPlayslipWagers`. */
  cids: readonly string[];
  /** In place of "My playslip". */
  title?: string;
}

export interface QCodeOptions extends PopupOptions<QCodeParams> {}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** One code that holds all the wagers. */
    qCode: QCodeOptions;
  }
}

/** Shows a retailer's terminal one code, on a bright screen. */
export class ShowQCodePopupView extends BaseCarouselPopupView<QCodeOptions> {
  protected readonly playslips = playslipsOf(this.options.createElTemplateParams?.cids ?? []);
  /** None when there are several playslips. */
  protected readonly game = this.playslips.length === 1 ? this.playslips[0]?.game : undefined;
  override popupType = this.game ? `${this.game.classname} popup--playslip popup--playslip-game` : 'playslip';
  #isReadable = false;

  override getTemplate(): Markup {
    return ShowQCodePopupTmpl({ title: this.options.createElTemplateParams?.title, game: this.game });
  }

  override createEl() {
    super.createEl();
    try {
      this.drawCodes();
      this.#isReadable = true;
    } catch (reason) {
      console.error('[ShowQCodePopupView] a code cannot be drawn', reason);
    }
  }

  protected drawCodes() {
    this.renderBarcode(codeTextOf(this.playslips));
  }

  renderBarcode(text: string, place = 'qCodeImage') {
    setHtml(this.$(`[data-qb-selector="${place}"]`), QrCodeTmpl(text));
  }

  override open() {
    super.open();
    if (this.#isReadable) BrightnessPlugin.setMaxBrightness().catch(() => undefined);
  }

  override close(cancelled?: boolean) {
    if (this.isOpen) BrightnessPlugin.setDeviceBrigthness().catch(() => undefined);
    super.close(cancelled);
  }
}
