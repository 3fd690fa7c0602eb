/*
 * Looks an event up in the subclass's table, builds its commands from the data and hands them to
 * executeCommand one by one, in order.
 */
import type { Command, Commands, EventData } from 'site/js/analytics/CommonCommands';

/** Tells one service of events, in its own form. */
export abstract class BaseAnalyticsPlugin<Sent = Command> {
  protected abstract readonly commands: Commands<Sent>;

  protected abstract executeCommand(command: Sent): void;

  execute(eventName: string, data?: object | null) {
    // Missing data becomes {}, so that entries can destructure it.
    const commands = this.commands[eventName]?.((data ?? {}) as EventData) ?? [];
    for (const command of commands) this.executeCommand(command);
  }
}
