import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { ShowQCodePopupTmpl } from '../templates/ShowQCodePopupTmpl';
import { codeTextOf, type PlayslipCode, playslipsOf } from './playslipCodes';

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
export class ShowQCodePopupView extends BasePopupView<QCodeOptions> {
  #playslips: PlayslipCode[] = [];
  #isReadable = false;

  override getTemplate() {
    const { cids = [], title } = this.options.createElTemplateParams ?? {};
    this.#playslips = playslipsOf(cids);
    const game = this.#playslips.length === 1 ? this.#playslips[0]?.game : undefined;
    this.popupType = game ? `${game.classname} popup--playslip popup--playslip-game` : 'playslip';
    return ShowQCodePopupTmpl({ title, game });
  }

  override createEl() {
    super.createEl();
    try {
      this.renderBarcode(codeTextOf(this.#playslips));
      this.#isReadable = true;
    } catch (reason) {
      console.error('[ShowQCodePopupView] the code cannot be drawn', reason);
    }
  }

  renderBarcode(text: string) {
    setHtml(this.$('[data-qb-selector="qCodeImage"]'), QrCodeTmpl(text));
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
