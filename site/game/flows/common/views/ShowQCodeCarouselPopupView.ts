import { ShowQCodeCarouselPopupTmpl } from '../templates/ShowQCodeCarouselPopupTmpl';
import { type QCodeOptions, ShowQCodePopupView } from './ShowQCodePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** One code for each of the wagers, to be swiped through. */
    qCodeCarousel: QCodeOptions;
  }
}

/** Shows a retailer's terminal one playslip after the other. */
export class ShowQCodeCarouselPopupView extends ShowQCodePopupView {
  override getTemplate() {
    const { title } = this.options.createElTemplateParams;
    return ShowQCodeCarouselPopupTmpl({ title, playslips: this.playslips });
  }

  protected override drawCodes() {
    for (const playslip of this.playslips) {
      this.renderBarcode([playslip], `canvas-${playslip.wager.cid}`);
    }
  }
}
