import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { appVersion, isPhone } from 'site/js/native/platform';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { AnalyticsManager, type AnalyticsPlugin } from './AnalyticsManager';
import { FirebaseAnalyticsPlugin } from './plugins/FirebaseAnalyticsPlugin';
import { GAnalyticsPlugin } from './plugins/GAnalyticsPlugin';
import { GAnalyticsSDKPlugin } from './plugins/GAnalyticsSDKPlugin';
import { GTMPlugin } from './plugins/GTMPlugin';

const menuLinksHrefItems: Record<string, string> = {
  '#retailLocator': 'store locator',
  '#player/contact': 'contact us',
  '#player/privacy': 'privacy policy',
  '#player/howtoplay': 'how to play',
  '#player/aboutthisapp': 'about this app',
  '#player/responsibleGaming': 'responsible gaming',
  '#player/tandc': 'terms and conditions',
};

const menuLinksIdItems: Record<string, string> = {
  playNowSlide: 'play now',
  winningNumberSlide: 'winning numbers',
  feedback: 'feedback',
  logout: 'log out',
  login: 'log in',
};

const keyOf = (name: string) => `${mobileconfig.appName}-ganalytics-sam-${name}`;

/** A browser has no id of its own: it draws one and keeps it. */
const browserId = () => {
  const key = keyOf('clientId');
  const id = store.get<string>(key) ?? String(Math.round(Math.random() * 2_147_483_647));
  store.set(key, id);
  return id;
};

const deviceRecord = () =>
  isPhone() ? { uuid: native.device?.uuid, model: native.device?.model } : { uuid: browserId(), model: 'desktop' };

/** The services that the deployment uses, as far as their clients are there. */
const createPlugins = () => {
  const { GAnalytics, GoogleTagManager, GAnalyticsSDK, FirebaseAnalytics } = mobileconfig.analytics;
  const firebase = native.firebase ?? native.firebaseAnalytics;
  const plugins: AnalyticsPlugin[] = [];
  const add = (name: string, plugin: AnalyticsPlugin) => {
    console.log(`[SiteAnalyticsManager] Adding ${name} plugin...`);
    plugins.push(plugin);
  };
  const trackerOf = (account: string) => ({ account, clientId: deviceRecord().uuid ?? '' });

  if (!GAnalytics.disabled && globalThis.ga) {
    // Looked up each time: a library that is still loading takes the place of what stands in for it.
    add('GAnalytics', new GAnalyticsPlugin((...command) => globalThis.ga?.(...command), trackerOf(GAnalytics.account)));
  }
  if (!GoogleTagManager.disabled && globalThis.dataLayer) add('GTMPlugin', new GTMPlugin(globalThis.dataLayer));
  if (!GAnalyticsSDK.disabled && native.analyticsSdk) {
    add('GAnalyticsSDK', new GAnalyticsSDKPlugin(native.analyticsSdk, trackerOf(GAnalyticsSDK.account)));
  }
  if (!FirebaseAnalytics.disabled && firebase) add('FirebaseAnalytics', new FirebaseAnalyticsPlugin(firebase));
  return plugins;
};

/** The route without what belongs to one player: tokens, addresses, ids. */
const withoutIds = (route: string) => {
  for (const { regex, replacement } of Object.values(mobileconfig.analytics.urlReplacementPatterns)) {
    const replaced = route.replace(new RegExp(regex, 'i'), replacement);
    if (replaced && replaced !== route) return replaced;
  }
  return route;
};

const nameOf = (piece: string) => {
  const names: Record<string, string> = common.GAanalytics;
  return names[piece] ?? piece.replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());
};

/** The time of this launch, and the seconds since the one before. */
const visit = () => {
  const key = keyOf('timeOfVisitTimestamp');
  const visitDate = new Date();
  const prevVisitDate = store.get<number>(key);
  store.set(key, visitDate.getTime());

  const hoursWest = mobileconfig.analytics.timeZoneOffset ?? visitDate.getTimezoneOffset() / 60;
  const timeOfVisit = new Date(visitDate.getTime() - hoursWest * 3_600_000).toISOString().slice(11, 16);
  return {
    timeOfVisit,
    minute: timeOfVisit.slice(3),
    timeBetweenVisits: prevVisitDate ? Math.round((visitDate.getTime() - prevVisitDate) / 1000) : 0,
  };
};

/** Tells the services which pages players see and what they do there; the app runs as well without any service. */
export class SiteAnalytics extends AnalyticsManager {
  trackPageViewLastUrl?: string;

  constructor() {
    super(createPlugins);
  }

  /** Once. The page that is on screen by then, or about to be, is reported with the launch. */
  setup() {
    const url = this._getCurrentUrl();
    this.trackPageViewLastUrl = url;
    messagebus.subscribe(EVENTS.ANALYTICS_TRACK_PAGE_VIEW, this, this.trackPageView);
    const { appName } = mobileconfig;
    this.execute('setupPlugin', { ...visit(), device: deviceRecord(), url, appName, appVersion: appVersion() });
  }

  /** Reports a page, unless it is the one reported last; says whether it did. */
  trackPageView(route?: string) {
    const url = this._getCurrentUrl(route);
    if (url === this.trackPageViewLastUrl) return false;
    const data = { url, login: session.isAuthenticated(), device: deviceRecord() };
    this.execute('trackPageView', data);
    this.execute('trackScreenView', data);
    this.trackPageViewLastUrl = url;
    return true;
  }

  /** Reports a choice in the menu, if it is one that counts; says whether it did. */
  trackMenuClick(href = '', id = '') {
    const menuItem = menuLinksHrefItems[href] ?? menuLinksIdItems[id];
    if (!menuItem) return false;
    this.execute('navigation-menu_item', { menuItem });
    return true;
  }

  /** The name under which a page is reported: "Retail Locator > Home". */
  _getCurrentUrl(route = navutils.getCurrentRoute()) {
    const reported = withoutIds(route);
    if (!isPhone()) return `/${mobileconfig.appName}Desktop/${reported}`;
    const pieces = reported.slice(reported.indexOf('#') + 1).split('/');
    return pieces[0] ? pieces.map(nameOf).join(' > ') : 'Home';
  }
}

export const SiteAnalyticsManager = new SiteAnalytics();
