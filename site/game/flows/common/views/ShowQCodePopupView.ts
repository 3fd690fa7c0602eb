/*
 * Draws the chosen wagers as one code and raises the screen's brightness while it is shown. The
 * playslips are looked up at construction, drawn in `createEl`, and the outcome decides whether
 * `open` and `close` touch the brightness. A subclass can override `drawCodes` to spread the
 * playslips over several codes.
 */
import type { Markup } from 'site/js/utils/common/html';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { ShowQCodePopupTmpl } from '../templates/ShowQCodePopupTmpl';
import { drawCode, playslipsOf } from './playslipCodes';

export type QCodeOptions = PopupOptionsWith<{
  /** Client ids of wagers in the playslip list, see `wagermanager.putPlayslipWagers`. */
  cids: readonly string[];
  /** In place of "My playslip". */
  title?: string;
}>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** One code that holds all the wagers. */
    qCode: QCodeOptions;
  }
}

/** Shows a retailer's terminal one code, on a bright screen. */
export class ShowQCodePopupView extends BaseCarouselPopupView<QCodeOptions> {
  override popupType = 'playslip';
  protected readonly playslips = playslipsOf(this.options.createElTemplateParams.cids);
  #isReadable = false;

  override getTemplate(): Markup {
    const { title } = this.options.createElTemplateParams;
    // One code may hold wagers of several games, so a game is named only for a single playslip.
    const game = this.playslips.length === 1 ? this.playslips[0]?.game : undefined;
    return ShowQCodePopupTmpl({ title, game });
  }

  override createEl() {
    super.createEl();
    this.drawCodes();
  }

  protected drawCodes() {
    this.renderBarcode(this.playslips);
  }

  renderBarcode(playslips: ShowQCodePopupView['playslips'], place = 'qCodeImage') {
    // Kept apart from the `||=` below, which would skip the drawing once one code is readable.
    const isReadable = drawCode(this.$(`[data-qb-selector="${place}"]`), playslips);
    this.#isReadable ||= isReadable;
  }

  override open() {
    super.open();
    if (this.#isReadable) BrightnessPlugin.setMaxBrightness().catch(() => undefined);
  }

  override close(cancelled?: boolean) {
    // Must be checked before the base class closes the popup, so that closing one that isn't open
    // doesn't reset the screen.
    if (this.isOpen && this.#isReadable) BrightnessPlugin.setDeviceBrigthness().catch(() => undefined);
    super.close(cancelled);
  }
}
