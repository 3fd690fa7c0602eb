import type { Command } from 'site/js/analytics/CommonCommands';
import { TrackerPlugin } from './TrackerPlugin';

export type WebLibrary = (...command: Command) => void;

declare global {
  /** The web library, where the deployment's start page loads it. */
  var ga: WebLibrary | undefined;
}

export class GAnalyticsPlugin extends TrackerPlugin<WebLibrary> {
  protected executeCommand(command: Command) {
    this.client(...command);
  }
}
