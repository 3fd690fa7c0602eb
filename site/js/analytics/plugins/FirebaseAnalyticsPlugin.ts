import { type Command, type Commands, CommonCommands } from 'site/js/analytics/CommonCommands';
import { isAndroid, isIos } from 'site/js/native/platform';
import type { FirebaseClient } from 'site/js/native/shell';
import { BaseAnalyticsPlugin } from './BaseAnalyticsPlugin';

export class FirebaseAnalyticsPlugin extends BaseAnalyticsPlugin {
  protected readonly commands: Commands = { ...CommonCommands, setupPlugin: () => [] };
  readonly #client: FirebaseClient;

  constructor(client: FirebaseClient) {
    super();
    this.#client = client;
  }

  protected executeCommand([, kind, details]: Command) {
    if (!isAndroid() && !isIos()) return;
    if (kind === 'pageview' || kind === 'screenview') this.#showScreen((details as { screenName?: string }).screenName);
    else if (kind === 'event') this.#log('event', details);
    else this.#log('other', kind);
  }

  /** A page view has no name for it; the screen view that follows does. */
  #showScreen(name?: string) {
    if (!name) return;
    console.log('[Firebase Analytics] screenview: ', name);
    if (isAndroid()) this.#client.setScreenName?.(name);
    else this.#client.setCurrentScreen?.(name);
  }

  /** What was bought comes as a record, which is no name of an event. */
  #log(kind: string, name: unknown) {
    if (typeof name !== 'string') return;
    console.log(`[Firebase Analytics] ${kind}: `, name);
    this.#client.logEvent(name);
  }
}
