import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { attempts } from './attempts';

/** Of an earlier purchase, by the id of its attempt: the page may show another one by now. */
export const tellCancelled = (id?: string) =>
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'alert',
    data: { header: common.failureCallbackGenericTitle, body: common.earlierOrderCancelled },
    onOpen: () => attempts.forgetSettled(id),
  });
