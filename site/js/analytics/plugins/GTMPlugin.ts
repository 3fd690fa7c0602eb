/*
 * Pushes page views onto the tag manager's array. Its table has a single entry, so other events,
 * the launch among them, produce nothing here.
 */
import type { Commands } from 'site/js/analytics/CommonCommands';
import { BaseAnalyticsPlugin } from './BaseAnalyticsPlugin';

declare global {
  /** What the tag manager reads, where the deployment's start page loads it. */
  var dataLayer: object[] | undefined;
}

export class GTMPlugin extends BaseAnalyticsPlugin<object> {
  protected readonly commands: Commands<object> = {
    trackPageView: ({ url }) => [{ virtualUrl: url, event: 'pageview' }],
  };
  readonly #dataLayer: object[];

  constructor(dataLayer: object[]) {
    super();
    // Keeps the array itself, not a copy, so that pushed commands arrive where the tag manager
    // reads.
    this.#dataLayer = dataLayer;
    console.log('[GTMPlugin] some commands need to be defined');
  }

  protected executeCommand(command: object) {
    console.log('[GTMPlugin] GTMPlugin executing command: ', command);
    this.#dataLayer.push(command);
  }
}
