import { mobileconfig } from 'site/config/MobileConfig';
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { native } from 'site/js/native/native';
import { html } from 'site/js/utils/common/html';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { common } from 'site/nls/i18n';

interface Answer {
  response?: { isRunning?: boolean };
}
interface Failure {
  response?: string;
}
type Ask = (done: (answer: Answer) => void, failed: (failure: Failure) => void) => void;

declare module 'site/js/native/native' {
  interface Native {
    /** Follows the player's position, and tells of promotions nearby; it goes on when the page is left. */
    playerLocation?: {
      startService(settings: object, ...answer: Parameters<Ask>): void;
      stopService: Ask;
      getStatus: Ask;
    };
  }
}

const texts: Record<string, string | undefined> = common.plm;
const permissions = ['COARSE_LOCATION', 'FINE_LOCATION', 'NETWORK_STATE'].map(
  (name) => `android.permission.ACCESS_${name}`,
);

const plugin = () => {
  if (!native.playerLocation) throw new UserError(common.plm.pluginIsNotAvailable);
  return native.playerLocation;
};

const answerTo = (ask: Ask) =>
  new Promise<Answer>((resolve, reject) =>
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
    await DevicePermissionsPlugin.requestPermissions(permissions.join(',')).catch(() => {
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
