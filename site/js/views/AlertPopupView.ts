import { type AlertOptions, BaseAlertPopupView } from './BaseAlertPopupView';

declare module './BasePopupView' {
  interface PopupClasses {
    alert: AlertOptions;
    info: AlertOptions;
    alertLoginImprovements: AlertOptions;
  }
}

export class AlertPopupView extends BaseAlertPopupView {
  override popupType = 'centered';
}

/** The sign-in's notice: closed by its button only. */
export class AlertPopupViewLoginImprovements extends BaseAlertPopupView {
  override popupType = 'centered popup--hide--dismiss';
}
