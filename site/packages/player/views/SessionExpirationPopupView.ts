/*
 * Picks one of two texts for the alert about an ended session and draws it with a template for
 * such notices.
 */
import { BaseAlertPopupView } from 'site/js/views/BaseAlertPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { SessionEndedTmpl } from 'site/packages/player/templates/SessionEndedTmpl';

type Options = PopupOptions<{ message?: string }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    sessionExpiration: Options;
  }
}

/** Tells the player that the session has ended, and whether another one has taken its place. */
export class SessionExpirationPopupView extends BaseAlertPopupView<Options> {
  override popupType = 'centered';

  override getTemplate() {
    // Only the exact conflict text is recognised. Any other message, or none at all, leads to the
    // timeout text.
    const hasMoved = this.options.createElTemplateParams?.message === common.sessionConflictMessage;
    const text = hasMoved ? common.sessionConflictMessage : common.sessionTimeout;
    return SessionEndedTmpl({ id: 'sessionExpiredPopup', text });
  }
}
