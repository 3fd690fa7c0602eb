import { elementFrom } from 'site/js/utils/common/dom';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { type ToolTip, ToolTipPopupTmpl } from 'site/packages/player/templates/ToolTipPopupTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    toolTip: ToolTip;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openToolTipPopup': ToolTip;
  }
}

/** A tip whose pictures have not come by then opens without them. */
const longestWait = 3000;

export class ToolTipPopupView extends BasePopupView<PopupOptions & ToolTip> {
  override popupType = 'centered';

  override events() {
    return { 'click #toolTipCloseButton': this.closePopup };
  }

  /** The tip opens with its pictures in place, so that nothing jumps. */
  override async beforeOpen() {
    const pictures = [...elementFrom(this.getTemplate()).querySelectorAll('img')];
    const loaded = Promise.allSettled(pictures.map((picture) => picture.decode()));
    if (pictures.length) await Promise.race([loaded, new Promise((resolve) => setTimeout(resolve, longestWait))]);
  }

  override getTemplate() {
    return ToolTipPopupTmpl(this.options);
  }
}
