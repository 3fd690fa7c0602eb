import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import type { BaseView } from 'site/js/views/BaseView';

type DebugPage = new (options: StartOptions) => BaseView;

/** The tools for testers. Only the first has an entry in the menu, where `debugMode` is on. */
const pages: Record<string, () => Promise<DebugPage>> = {
  debug: async () => (await import('./views/DebugView')).DebugView,
  dynamicConfig: async () => (await import('./views/DynamicConfigView')).DynamicConfigView,
  dynamicMockLoader: async () => (await import('./views/DynamicMockLoaderView')).DynamicMockLoaderView,
  'debug/pushnotifications': async () =>
    (await import('./views/PushNotificationsDebugView')).PushNotificationsDebugView,
  subscribedEvents: async () => (await import('./views/SubscribedEventsView')).SubscribedEventsView,
  grabLogs: async () => (await import('./views/GrabLogsView')).GrabLogsView,
  appManagement: async () => (await import('./views/ApplicationManagementView')).ApplicationManagementView,
  'debug/plm': async () => (await import('./views/PlmView')).PlmView,
};

class DebugRouter extends PermissionRouter {
  addPage(route: string, load: () => Promise<DebugPage>) {
    const show = lazyView(load, (Page) => new Page(this.options));
    this.route(route, () => show((view) => view.changePage()));
  }
}

export const initialize = (options: StartOptions) => {
  const router = new DebugRouter(options);
  for (const [route, load] of Object.entries(pages)) router.addPage(route, load);
};
