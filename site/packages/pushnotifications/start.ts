import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { offerPushes } from 'site/packages/conveniencePush/utils/offerPushes';
import { noPopupOpen, PushManager } from './js/utils/PushManager';
import { processPushNotification } from './js/utils/processPushNotification';

/** Has push messages come to this device, and offers them at the first start. */
export const startPushes = async () => {
  const manager = new PushManager();
  mobileapp.utils = { ...mobileapp.utils, PushNotificationsManager: manager };
  messagebus.subscribe(EVENTS.APP_PUSH_NOTIFICATION, manager, (payload) => void processPushNotification(payload));
  await manager.start();
  // After an automatic sign-in nobody else tells.
  await noPopupOpen();
  await manager.tellOfSharedDevice();
  await noPopupOpen();
  await offerPushes();
};
