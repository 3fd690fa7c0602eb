/*
 * Gets a push token for this device, hands it to `setPushId`, and passes incoming messages on over
 * the message bus. Starting waits for a network, registers, and then looks at a player who is
 * already signed in; later sign-in events lead to the same method. There the player's stored
 * record decides whether an old token in the player's list gives way to the new one. State, token
 * and last error are kept for callers that show or change a subscription.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { setPushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { isPhone } from 'site/js/native/platform';
import { type PushService, pushService } from 'site/js/native/push';
import type { PushPayload } from 'site/js/native/shell';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { popupClosed } from 'site/packages/player/utils/popupClosed';
import { deviceRecords, noteUser } from './deviceRecords';
import type { PushNotificationsManager } from './PushNotificationsManager';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    PushNotification: PushPayload;
  }
}

const texts = common.PushNotifications;
const log = (text: string) => console.log(`[PushManager] ${text}`);
const signedInUser = () => (session.isAuthenticated() ? session.getPlayerData()?.fullUserName : undefined);

/** Registers this device for push messages, and keeps the player's list of devices true when its token changes. */
export class PushManager implements PushNotificationsManager {
  readonly ErrorCode = { NONE: 0, NO_REGID_RECEIVED_ON_REGISTER: 100, NO_DLV_USER_DATA: 200 } as const;
  readonly USER_SUBSCRIBE = 200;
  readonly USER_UNSUBSCRIBE = 300;
  #registration?: Promise<void>;
  #state: 'pending' | 'resolved' | 'rejected' = 'pending';
  #lastError = 0;
  #token?: string;

  /** Once; resolves when the device is registered. In a browser there is nothing to wait for. */
  start() {
    // The promise is kept, so a second call neither subscribes nor registers again; it gets the
    // same outcome, a failure included.
    this.#registration ??= this.#start();
    return this.#registration;
  }

  getState() {
    return this.#state;
  }

  getLastError() {
    return this.#lastError;
  }

  getRetrievedExternalClientId() {
    return this.#token;
  }

  /** Who has no list of devices yet has not subscribed this one. */
  getDeviceSubscriptionStatus(player?: PushNotifPersonalInfoModel) {
    if (!this.#token) return 'UNDEFINED';
    return player?.isDeviceSubscribed(this.#token) ? 'SUBSCRIBED' : 'UNSUBSCRIBED';
  }

  updateStoredAction(userName: string, token: string, action: number) {
    // A record is written whole, so the flag is carried over; without it a player who was told of
    // the shared device would be told again.
    const { sharedDeviceMsg = false } = deviceRecords.get(userName) ?? {};
    deviceRecords.put(userName, { eid: token, action, sharedDeviceMsg });
  }

  /** Not over a registration: the next sign-in tells. */
  async tellOfSharedDevice() {
    const userName = signedInUser();
    if (!userName) return;
    // Comes before the returns below because it also notes the player: one who is just registering
    // still counts when the next player signs in.
    const isOnly = noteUser(userName);
    const record = deviceRecords.get(userName);
    const registration = mobileconfig.gdprEnabled ? '#player/newRegistration' : '#player/register';
    if (isOnly || record?.sharedDeviceMsg || navutils.getCurrentRoute().includes(registration)) return;
    const data = { header: common.alertCallbackGenericTitle, body: texts.DEVICE_IS_SHARED };
    await popupClosed({ popupClass: 'alert', data });
    deviceRecords.put(userName, { ...record, sharedDeviceMsg: true });
  }

  async #start() {
    // Subscribed before the waits below, so that later sign-ins are heard. One that comes while
    // the state is still pending only resets the error; the check at the end of this method makes
    // up for it.
    messagebus.subscribe(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this, this.onSignIn);
    if (!commonutils.hasNetworkAccess()) await this.#network();
    const service = pushService(mobileconfig.PushNotifications.IOS);
    if (service) await this.#register(service);
    // Nobody is told, and nothing is offered.
    else if (isPhone()) throw new Error('The phone has no plugin for push messages.');
    // Reached without a token too, when there is no push service and this is no phone. Then
    // `onSignIn` updates nothing, as it asks for a token besides this state.
    this.#state = 'resolved';
    // What loads on demand has missed the automatic sign-in.
    if (session.isAuthenticated()) this.onSignIn();
  }

  #network() {
    return new Promise<void>((resolve) => {
      const goOn = () => {
        // The handler takes itself off, so a later return of the network does not call it again.
        messagebus.unsubscribe(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF, goOn, this);
        resolve();
      };
      messagebus.subscribe(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF, this, named({ goOn }));
    });
  }

  async #register(service: PushService) {
    // Set before the token is asked for, so that a message arriving during registration finds its
    // handler.
    service.onNotification((payload) => this.#receive(service, payload));
    try {
      const token = await service.getToken();
      // An empty token counts as a failure and takes the same way as a rejected call: state,
      // alert, rethrow.
      if (!token) throw new Error('noToken');
      this.#token = token;
      setPushId(token);
      log('the device is registered');
    } catch (error) {
      this.#state = 'rejected';
      globalmessagenotifier.showAlert(texts.DEVICE_SUBSCRIBE_FAIL, texts.ALERT_TITLE);
      // Without this `#start` would go on and overwrite "rejected" with "resolved".
      throw error;
    }
  }

  #receive(service: PushService, payload?: PushPayload) {
    if (!payload || !Object.keys(payload).length) return;
    const { badge, title = '', wasTapped } = payload;
    // Compared with undefined, so that a badge of 0 is passed on as well.
    if (badge !== undefined) service.setBadge?.(badge);
    // A message that was tapped has been seen, so it gets no toast; it is published below all the
    // same.
    if (!wasTapped && mobileconfig.scanStorePushNotificationTypes.includes(title)) {
      globalmessagenotifier.showPushToast();
    }
    messagebus.publish(EVENTS.APP_PUSH_NOTIFICATION, payload);
  }

  onSignIn() {
    // The error belongs to one sign-in; left standing, it would make `deviceStateOf` refuse the
    // next player too.
    this.#lastError = this.ErrorCode.NONE;
    if (this.#state === 'resolved' && this.#token) inBackground('PushManager', this.#updateToken(this.#token));
  }

  /** Only for as long as the same player is signed in: what is sent back is the player's whole record. */
  async #updateToken(token: string) {
    const userName = signedInUser();
    if (!userName || !commonutils.hasNetworkAccess()) return;
    // Taken before the request and compared after it, as another player may sign in during the
    // wait; that player must not get this one's record handling.
    const mark = session.playerMark();
    const { model: player } = await quietly(() => externalservicemanager.getPushNotifPlayerPersonalInfo());
    if (session.playerMark() !== mark) return;
    if (!Object.keys(player.attributes).length) {
      this.#lastError = this.ErrorCode.NO_DLV_USER_DATA;
      return;
    }
    const record = deviceRecords.get(userName);
    if (this.getDeviceSubscriptionStatus(player) === 'SUBSCRIBED') {
      // The list already holds this token. Noting it makes it the old one to look for when the
      // token changes next; a stored choice stays, and without one 200 is noted.
      this.updateStoredAction(userName, token, record?.action ?? this.USER_SUBSCRIBE);
      return;
    }
    const old = record?.eid;
    // The exchange needs an old token that is still in the player's list and a choice other than
    // 300. A token missing from the list was taken away elsewhere, and must not come back by this
    // route.
    if (!old || record.action === this.USER_UNSUBSCRIBE || !player.isDeviceSubscribed(old)) return;
    player.updateDevice(old, token);
    try {
      await quietly(() => externalservicemanager.updatePushNotifPlayerPersonalInfo(player));
      // The action is left out here. When the next sign-in finds the token in the list, the branch
      // above fills in 200.
      deviceRecords.put(userName, { eid: token, sharedDeviceMsg: record.sharedDeviceMsg });
    } catch {
      deviceRecords.remove(userName);
      log('the new token could not be saved');
    }
  }
}
