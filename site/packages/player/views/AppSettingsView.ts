/*
 * Sets the size of the app's texts with a slider, two step buttons and a reset. The slider itself
 * holds the current size: each of these ways ends in updateFontSize, which moves the slider and
 * applies the size together.
 */
import { setRootFontSize, storedFontSize } from 'site/js/utils/common/fontSize';
import { BaseView } from 'site/js/views/BaseView';
import { AppSettingsTmpl, sizes } from '../templates/AppSettingsTmpl';

/** How large the app's texts are. */
export class AppSettingsView extends BaseView {
  override events() {
    return {
      'change [type="range"]': () => this.updateFontSize(this.#slider.valueAsNumber),
      'click [data-qb="decrease"]': () => this.#step(-1),
      'click [data-qb="increase"]': () => this.#step(1),
      'click [data-qb="reset"]': () => this.updateFontSize(sizes.usual),
    };
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(AppSettingsTmpl(storedFontSize() ?? sizes.usual));
  }

  /** At once, and at each start from now on. */
  updateFontSize(size: number) {
    this.#slider.valueAsNumber = size;
    setRootFontSize(size);
  }

  #step(by: number) {
    const size = this.#slider.valueAsNumber + by;
    // A step past either end is dropped: at the largest size, one more changes nothing.
    if (size >= sizes.smallest && size <= sizes.largest) this.updateFontSize(size);
  }

  /**
   * Looked up at each use, so that it is the input of the latest drawing.
   */
  get #slider() {
    return this.$('[type="range"]')[0] as HTMLInputElement;
  }
}
