/*
 * Draws a centred dialog with one button and hands the player on to the address in `optInLink`.
 * Whoever opens the popup supplies that address through `createElTemplateParams`; it is read only
 * when the button is clicked.
 */
import { html } from 'site/js/utils/common/html';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';

type MobileOptInOptions = PopupOptionsWith<{ optInLink: string }>;

/**
 * Declaration merging ties the key `mobileOptIn` to these options in the shared `PopupClasses`
 * map.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    mobileOptIn: MobileOptInOptions;
  }
}

/** The platform cannot tell where the phone is: leads to where the player allows it to find out. */
export class MobileOptInPopupView extends BasePopupView<MobileOptInOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-qb-selector="addNumber"]': this.goToOptIn };
  }

  override getTemplate() {
    return html`
      <div class="popup__dialog">
        <h3 class="popup__title">${common.mobileOptinHeader}</h3>
        <p class="popup__text">${common.mobileOptinBody}</p>
        <div class="popup__actions">
          <button type="button" class="btn btn--primary btn--block" data-qb-selector="addNumber">${common.gotoOptinButton}</button>
        </div>
      </div>`;
  }

  /**
   * The address is read from the options after `close`, so closing must leave `options` in place.
   */
  goToOptIn() {
    this.close();
    this.redirect(this.options.createElTemplateParams.optInLink);
  }
}
