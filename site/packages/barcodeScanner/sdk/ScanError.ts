import { html } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** Why nothing was scanned, with its text for the player. */
export class ScanError extends UserError {
  override readonly name = 'ScanError';
  /** One of `ErrorCodes`, or what the phone's scanner said itself. */
  readonly code: string;

  constructor(code: string) {
    const texts: Record<string, unknown> = common;
    super(String(texts[code] ?? html`${code}`));
    this.code = code;
  }
}
