import { native, whenPluginsAreThere } from 'site/js/native/native';
import type { LinkKind } from 'site/js/native/shell';
import { storageOf } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { ExternalUrlManager } from 'site/packages/player/activateAccount/managers/ExternalUrlManager';

declare module 'site/js/utils/messages/MessageBus' {
  /** The link. */
  interface Messages extends Record<(typeof rules)[number][1], string> {}
}

/** Where the phone's shell leaves a link that came while the app was closed or away. */
const pendingUrl = 'externalUrl';

/** The first part that the address holds decides. */
const rules = [
  ['verifyregisteredemail', EVENTS.ACTIVATE_ACCOUNT_EVENT],
  ['resetPassword', EVENTS.RESET_PASSWORD_EVENT],
  ['androidpay', EVENTS.ANDROID_PAY_EVENT],
  ['applepay.html', EVENTS.APPLE_PAY_EVENT],
  ['?gift-code=', EVENTS.RECEIVED_GIFT_EVENT],
  ['?gift-rejection-code=', EVENTS.CANCEL_RECEIVED_GIFT_EVENT],
  ['generateQRCode', EVENTS.GENERATE_QRCODE],
  ['powerball', EVENTS.LAUNCH_GAME_EVENT],
  ['megamillions', EVENTS.LAUNCH_GAME_EVENT],
  ['pick3', EVENTS.LAUNCH_GAME_EVENT],
  ['pick4', EVENTS.LAUNCH_GAME_EVENT],
  ['lotto', EVENTS.LAUNCH_GAME_EVENT],
  ['keno', EVENTS.LAUNCH_GAME_EVENT],
  ['einstants', EVENTS.LAUNCH_EINSTANT_EVENT],
  ['group-details.html', EVENTS.GROUP_INVITATION_RECEIVED],
  ['registration.html', EVENTS.REGISTRATION_RAF_TOKEN],
  ['closeCashierApp', EVENTS.CLOSE_CASHIER_APP],
] as const;

const universalLinks: LinkKind[] = [
  'resetPassword',
  'activateAccount',
  'gameDeeplink',
  'applepay',
  'androidpay',
  'receivedGift',
  'cancelReceivedGift',
  'einstantDeeplink',
  'groupInvitation',
  'registrationReferToken',
];

/** Turns a link from outside into the topic that its handler hears. */
export const dispatchExternalUrl = (url: string | null | undefined) => {
  if (!url) return;
  const rule = rules.find(([part]) => url.includes(part));
  console.log(`[app] Deep Link Event: ${rule?.[1] ?? 'unknown'}`);
  if (rule) {
    // It would lie over what the player has asked for.
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    messagebus.publish(rule[1], url);
  }
  storageOf('sessionStorage')?.removeItem(pendingUrl);
};

/** The link that opened the app, or brought it back. */
export const dispatchPendingUrl = () => dispatchExternalUrl(storageOf('sessionStorage')?.getItem(pendingUrl));

/** Links reach the app from the system, by its own scheme, or while it was closed. */
export const subscribeDeepLinks = () => {
  whenPluginsAreThere(() => {
    for (const kind of universalLinks) {
      native.universalLinks?.subscribe(kind, ({ url }) => dispatchExternalUrl(url));
    }
  });
  globalThis.handleOpenURL = dispatchExternalUrl;

  messagebus.subscribe(EVENTS.ACTIVATE_ACCOUNT_EVENT, ExternalUrlManager, ExternalUrlManager.activateAccount);
  messagebus.subscribe(EVENTS.RESET_PASSWORD_EVENT, ExternalUrlManager, ExternalUrlManager.resetPassword);
  messagebus.subscribe(EVENTS.RECEIVED_GIFT_EVENT, ExternalUrlManager, ExternalUrlManager.receivedGift);
  messagebus.subscribe(EVENTS.CANCEL_RECEIVED_GIFT_EVENT, ExternalUrlManager, ExternalUrlManager.cancelReceivedGift);
  messagebus.subscribe(EVENTS.LAUNCH_GAME_EVENT, ExternalUrlManager, ExternalUrlManager.launchGame);
  messagebus.subscribe(EVENTS.LAUNCH_EINSTANT_EVENT, ExternalUrlManager, ExternalUrlManager.openRevealDetailsPage);
  messagebus.subscribe(EVENTS.GROUP_INVITATION_RECEIVED, ExternalUrlManager, ExternalUrlManager.groupInvitationEvent);
  messagebus.subscribe(EVENTS.REGISTRATION_RAF_TOKEN, ExternalUrlManager, ExternalUrlManager.openRegistration);
  messagebus.subscribe(EVENTS.APPLE_PAY_EVENT, ExternalUrlManager, ExternalUrlManager.applePayEvent);
  messagebus.subscribe(EVENTS.CLOSE_CASHIER_APP, ExternalUrlManager, ExternalUrlManager.closeCashierApp);
  messagebus.subscribe(EVENTS.GENERATE_QRCODE, ExternalUrlManager, ExternalUrlManager.generateQRCode);
};
