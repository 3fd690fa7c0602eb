/*
 * Handles one push message: it is noted in a stored history, then either its page is offered or
 * its text is queued and shown as a toast. A target goes before a text, so a message with both
 * only asks about the page. Loading the module also subscribes the removal of the history at
 * logout.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { PushPayload } from 'site/js/native/shell';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

const { ALERT_TITLE, REDIRECTION_WARNING } = common.PushNotifications;
const historyKey = 'pushnotification_tracking';
const longestHistory = 25;
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, {}, named({ forget: () => store.remove(historyKey) }));

const keepInHistory = (payload: PushPayload) => {
  const { notifications = [] } = store.get<{ notifications?: object[] }>(historyKey) ?? {};
  const handledByAppDate = commonutils.formatDate(Date.now(), 'MM/DD/YYYY hh:mm:ssA');
  // The newest stand last, so a cut from the end drops the oldest: with 25 kept, the 26th pushes
  // out the first. A shorter list stays whole.
  const kept = [...notifications, { ...payload, handledByAppDate }].slice(-longestHistory);
  store.set(historyKey, { notifications: kept });
};

/**
 * The first target that is not empty counts; `||` also passes over an empty string, which `??`
 * would take as the answer.
 */
const targetOf = ({ SNS_redirectURL, payload, additionalData }: PushPayload) =>
  SNS_redirectURL || payload?.SNS_redirectURL || additionalData?.SNS_redirectURL;

/** Offers the page that a message speaks of, or shows what it says. One that comes over a popup is only kept. */
export const processPushNotification = async (payload: PushPayload) => {
  // Only an explicit false stops a message, and then it is not kept either; an unset flag lets it
  // through.
  if (mobileapp.canHandleNotification === false) return;
  keepInHistory(payload);
  const target = targetOf(payload);
  if (target) {
    if (mobileapp.currentPopup) return;
    if (!(await ask('confirm', { data: { header: ALERT_TITLE, body: REDIRECTION_WARNING } }))) return;
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    navutils.redirect(`#${target}`);
  } else if (payload.message) {
    const title = payload.title ?? payload.additionalData?.title ?? ALERT_TITLE;
    globalmessagenotifier.queueMessage({ title, body: payload.message });
    globalmessagenotifier.showToastChainedNotification();
  }
};
