/*
 * Shows a heading and a text in an alert popup; RegisterView.showTooltip takes both from the
 * clicked element's data attributes.
 */
import type { DialogData } from 'site/js/templates/DialogTmpl';
import { type AlertOptions, BaseAlertPopupView } from 'site/js/views/BaseAlertPopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    infoTooltip: AlertOptions & { data: DialogData };
  }
}

/** Explains a field or a term. */
export class InfoTooltipPopupView extends BaseAlertPopupView {
  override popupType = 'centered';
}
