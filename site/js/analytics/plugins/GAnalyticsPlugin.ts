import { type Command, CommonCommands } from 'site/js/analytics/CommonCommands';
import { BaseAnalyticsPlugin } from './BaseAnalyticsPlugin';
import { createTracker, setupPlugin, type Tracker } from './tracker';

export type WebLibrary = (...command: Command) => void;

declare global {
  /** The web library, where the deployment's start page loads it. */
  var ga: WebLibrary | undefined;
}

export class GAnalyticsPlugin extends BaseAnalyticsPlugin {
  protected readonly commands = { ...CommonCommands, setupPlugin };
  readonly #client: WebLibrary;

  constructor(client: WebLibrary, tracker: Tracker) {
    super();
    this.#client = client;
    this.executeCommand(createTracker(tracker));
  }

  protected executeCommand(command: Command) {
    this.#client(...command);
  }
}
