import { AlertDialogTmpl } from 'site/js/templates/DialogTmpl';
import { markupOf } from 'site/js/utils/common/html';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';

interface MigrationOptions extends PopupOptions {
  descriptionText: string;
  /** Runs however the popup is closed. */
  closeCallback: () => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    migration: MigrationOptions;
  }
}

/** Tells the player that playslips of retired games are going to be removed. */
export class MigrationPopupView extends BasePopupView<MigrationOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #closeButton': this.closePopup };
  }

  override getTemplate() {
    return AlertDialogTmpl({ body: markupOf(this.options.descriptionText) });
  }

  override close(cancelled?: boolean) {
    const wasOpen = this.isOpen;
    super.close(cancelled);
    if (wasOpen) this.options.closeCallback();
  }
}
