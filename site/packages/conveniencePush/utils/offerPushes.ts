/*
 * Offers pushes once and carries out the answer. Where the configuration calls for it, the device
 * is registered and logged in first, then the player is asked, and the choice goes to
 * switchPushes.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ConveniencePushServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/convenience-push/ConveniencePushServiceManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { switchPushes } from './switchPushes';

const { doYouWantToSubscribe, youCanSubscribeLater, later, subscriptionEnabled } = common.conveniencePush;

/** At the first start after the installation the player may have pushes sent to this device. */
export const offerPushes = async () => {
  if (!mobileconfig.allowLogin && mobileconfig.allowSSN) {
    const { applicationId, deviceType } = (await ConveniencePushServiceManager.registerIfNotRegistered()).attributes;
    await session.loginPlm(applicationId ?? '', deviceType ?? '');
  }
  // This call also marks the offer as made, so it must not be repeated just to look.
  if (!ConveniencePushServiceManager.isOfferDue()) return;
  const data = {
    header: doYouWantToSubscribe,
    body: youCanSubscribeLater,
    confirmButtonLabel: common.subscribe,
    cancelButtonLabel: later,
  };
  if (!(await ask('confirm', { data }))) {
    // Declining is passed on in the background, as the player awaits no result. Subscribing is
    // awaited below, because its outcome is shown.
    inBackground('offerPushes', switchPushes(false));
    return;
  }
  try {
    await switchPushes(true);
    globalmessagenotifier.showAlert(subscriptionEnabled);
  } catch (error) {
    // A refused permission ends up here as well as a failed call, and neither is thrown on to the
    // caller.
    globalmessagenotifier.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle);
  }
};
