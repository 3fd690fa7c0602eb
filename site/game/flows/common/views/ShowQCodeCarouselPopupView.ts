import { QrCodeTmpl } from 'site/js/templates/QrCodeTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import { ShowQCodeCarouselPopupTmpl } from '../templates/ShowQCodeCarouselPopupTmpl';
import { codeTextOf, type PlayslipCode, playslipsOf } from './playslipCodes';
import type { QCodeOptions } from './ShowQCodePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** One code for each of the wagers, to be swiped through. */
    qCodeCarousel: QCodeOptions;
  }
}

/** Shows a retailer's terminal one playslip after the other, on a bright screen. */
export class ShowQCodeCarouselPopupView extends BaseCarouselPopupView<QCodeOptions> {
  #playslips: PlayslipCode[] = [];
  #isReadable = false;

  override getTemplate() {
    const { cids = [], title } = this.options.createElTemplateParams ?? {};
    this.#playslips = playslipsOf(cids);
    const [first, ...others] = this.#playslips;
    this.popupType =
      first && !others.length
        ? `${first.game.classname} popup--playslip popup--playslip-game`
        : 'playslip popup--playslip-carousel';
    return ShowQCodeCarouselPopupTmpl({ title, playslips: this.#playslips });
  }

  override createEl() {
    super.createEl();
    try {
      for (const playslip of this.#playslips) {
        setHtml(this.$(`[data-qb-selector="canvas-${playslip.wager.cid}"]`), QrCodeTmpl(codeTextOf([playslip])));
      }
      this.#isReadable = true;
    } catch (reason) {
      console.error('[ShowQCodeCarouselPopupView] a code cannot be drawn', reason);
    }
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
