import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';

/** Opens a popup; resolves when it has closed, and with it any that took its place, or when it cannot open. */
export const popupClosed = async (request: PopupRequest) => {
  await new Promise<void>((cancelCallback) => {
    messagebus.publish(EVENTS.OPEN_POPUP, { ...request, cancelCallback });
  });
  while (mobileapp.currentPopup) await mobileapp.currentPopup.popupRemoved;
};
