import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { offerPushes } from 'site/packages/conveniencePush/utils/offerPushes';
import { PushManager } from './js/utils/PushManager';
import { processPushNotification } from './js/utils/processPushNotification';

/** For what must not lie over a popup that the player reads. */
const noPopupOpen = async () => {
  while (mobileapp.currentPopup) await mobileapp.currentPopup.popupRemoved;
};

/** Has push messages come to this device, and offers them at the first start. */
export const startPushes = async () => {
  const manager = new PushManager();
  mobileapp.utils = { ...mobileapp.utils, PushNotificationsManager: manager };
  messagebus.subscribe(
    EVENTS.APP_PUSH_NOTIFICATION,
    manager,
    named({ showPush: (payload) => inBackground('pushnotifications', processPushNotification(payload)) }),
  );
  await manager.start();
  // After an automatic sign-in nobody else tells.
  await noPopupOpen();
  await manager.tellOfSharedDevice();
  await noPopupOpen();
  await offerPushes();
};
