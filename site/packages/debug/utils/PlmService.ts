import { mobileconfig } from 'site/config/MobileConfig';
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { native } from 'site/js/native/native';
import type { AskLocationService, LocationServiceAnswer } from 'site/js/native/shell';
import { html } from 'site/js/utils/common/html';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { common } from 'site/nls/i18n';

const texts: Record<string, string | undefined> = common.plm;

const plugin = () => {
  if (!native.playerLocation) throw new UserError(common.plm.pluginIsNotAvailable);
  return native.playerLocation;
};

const answerTo = (ask: AskLocationService) =>
  new Promise<LocationServiceAnswer>((resolve, reject) =>
    ask(resolve, ({ response = '' }) => reject(new UserError(texts[response] ?? common.generalError))),
  );

const settings = () => ({
  localMode: true,
  // What the service tells comes from outside.
  onLocalNotificationCallback: ({ title, body }: { title: string; body: string }) =>
    globalmessagenotifier.showAlert(html`${body}`, String(html`${title}`)),
  userRange: 10_000,
  minDistanceBeforeLocationUpdate: 100,
  minTimeBeforeLocationUpdate: 10_000,
  promotionsListRefreshTime: 20_000,
  hostUrl: mobileconfig.serviceHostExact,
  siteId: mobileconfig.siteId,
  clientId: mobileconfig.clientId,
  pushId: pushId() ?? '',
  servicePNTitle: common.plm.servicePNTitle,
  servicePNText: common.plm.servicePNText,
});

/** The phone's own service that follows the player's position. Each rejects with a text for the player. */
export const PlmService = {
  async start() {
    const service = plugin();
    await DevicePermissionsPlugin.requestPermissions('position').catch(() => {
      throw new UserError(common.plm.NO_LOCATION_PERMISSION);
    });
    return answerTo((done, failed) => service.startService(settings(), done, failed));
  },

  async stop() {
    const service = plugin();
    await answerTo((done, failed) => service.stopService(done, failed));
  },

  async getStatus() {
    const service = plugin();
    return answerTo((done, failed) => service.getStatus(done, failed));
  },
};
