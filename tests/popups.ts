import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';

/** The popups that are asked for from now on. */
export const askedPopups = () => {
  const popups: PopupRequest[] = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
  return popups;
};
