import dayjs from 'dayjs';
import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { DebugPageTmpl, Switch } from './DebugPageTmpl';

const bleTools = [
  ['bleIntegratedModeTest', common.bleIntegratedModeTest],
  ['blePeripheralPage', common.bleTestPage],
  ['blePeripheralHybrid', common.bleComboPage],
  ['bleCentralPage', common.bleTestCentralMode],
] as const;

const tools = () => [
  ['appManagement', 'App Management (Cache)'],
  ['dynamicConfig', `${common.appConfig} (${common.appModes})`],
  ['dynamicMockLoader', common.dynamicMockLoader],
  ['debug/pushnotifications', common.pushNotificationsDebug],
  ['debug/plm', common.plmTestPage],
  ...(mobileconfig.enableBleTestpage ? bleTools : []),
  ['grabLogs', common.grabLogs],
  ['subscribedEvents', common.subscribedEvents],
];

/** The clock of the device in its own time zone, not in the lottery's. */
export const DebugTmpl = (now: Date) =>
  DebugPageTmpl(
    'Debug',
    html`
      <div class="card">
        <p>Device Time: <b>${dayjs(now).format('ddd, MMM DD, YYYY hh:mm:ssA ZZ')}</b></p>
        <p>Raw Device Time: <b>${now.getTime()}</b></p>
      </div>
      <div class="card">${Switch('recorder', 'Console log recorder')}</div>
      <ul class="list">
        ${tools().map(([route, text]) => html`<li><a class="list__row" href="#${route}"><span class="list__main">${text}</span>${icon('chevron-right')}</a></li>`)}
      </ul>`,
  );
