/*
 * Draws a tooltip from its options and puts off the opening until the pictures in its text have
 * been dealt with.
 */
import { picturesLoaded } from 'site/js/utils/common/pictures';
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

/**
 * Title and text are read from the options themselves, not from createElTemplateParams.
 */
export class ToolTipPopupView extends BasePopupView<PopupOptions & ToolTip> {
  override popupType = 'centered';

  override events() {
    return { 'click #toolTipCloseButton': this.closePopup };
  }

  override beforeOpen() {
    // The promise is returned so that the opening can wait for it.
    return picturesLoaded(this.getTemplate());
  }

  override getTemplate() {
    return ToolTipPopupTmpl(this.options);
  }
}
