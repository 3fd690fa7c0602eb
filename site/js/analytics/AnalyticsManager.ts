import { whenPluginsAreThere } from 'site/js/native/native';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { store } from 'site/js/utils/common/store';

/** A service that is told what players do. */
export interface AnalyticsPlugin {
  execute(eventName: string, data?: object | null): void;
}

type Event = Parameters<AnalyticsPlugin['execute']>;

interface HeldEvent {
  cmd: Event;
  timestamp: number;
}

/** Tells every service of each event. What happens without a network is kept, and told before the next event. */
export class AnalyticsManager {
  readonly key = 'analyticsmanager-cmds';
  readonly plugins: AnalyticsPlugin[] = [];

  constructor(createPlugins: () => AnalyticsPlugin[]) {
    whenPluginsAreThere(() => this.plugins.push(...createPlugins()));
  }

  execute(...event: Event) {
    whenPluginsAreThere(() => this.#execute(event));
  }

  #execute(event: Event) {
    if (!commonutils.hasNetworkAccess()) return this.#hold(event);
    this.#flush();
    this.#send(event);
  }

  #send(event: Event) {
    for (const plugin of this.plugins) plugin.execute(...event);
  }

  /** In a full store the oldest ones give way. */
  #hold(cmd: Event) {
    const events = [...this.#held(), { cmd, timestamp: Date.now() }];
    while (events.length > 0 && !store.setIfRoom(this.key, events)) events.shift();
  }

  #held() {
    return store.get<HeldEvent[]>(this.key) ?? [];
  }

  #flush() {
    if (!store.has(this.key)) return;
    const events = this.#held();
    store.remove(this.key);
    for (const { cmd } of events) this.#send(cmd);
  }
}
