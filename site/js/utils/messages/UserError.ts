import { common } from 'site/nls/i18n';

/** A failure whose message is a text for the player: markup of our own, with what came from outside escaped. */
export class UserError extends Error {
  constructor(
    message?: string,
    /** For the alert that shows it; "Error" without one. */
    readonly title?: string,
  ) {
    super(message);
  }

  /** What to tell the player. The message of a failure that nobody foresaw is for the log. */
  static textOf(error: unknown) {
    if (error instanceof UserError) return error.message;
    console.error('[UserError] an unforeseen failure', error);
    return common.generalError;
  }
}
