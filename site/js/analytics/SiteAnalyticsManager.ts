/** A service that is told what players do. */
export interface AnalyticsPlugin {
  execute(command: string, data?: object): void;
}

/** Tells every plugin what players do; the app runs as well without any. */
class AnalyticsManager {
  readonly plugins: AnalyticsPlugin[] = [];

  execute(command: string, data?: object) {
    for (const plugin of this.plugins) plugin.execute(command, data);
  }

  trackPageView() {
    this.execute('pageview', { url: window.location.hash });
  }

  trackMenuClick(target: string, id?: string) {
    this.execute('navigation-menu_item', { target, id });
  }
}

export const SiteAnalyticsManager = new AnalyticsManager();
