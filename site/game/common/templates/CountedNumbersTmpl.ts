import { type BallRow, BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface CountedNumbers extends BallRow {
  /** How many of the primary and of the secondary numbers the app picked. */
  quickPicks: readonly [primary?: number, secondary?: number];
}

const Mark = (count = 0) =>
  count > 0 &&
  html`<span class="pill pill--gold" role="img" aria-label="${common.quickPick} ${count}">${common.qpFlag}${count}</span>`;

/** The numbers of a play that the platform knows, and which of them the player left to the app. */
export const CountedNumbersTmpl = ({ quickPicks: [primary, secondary], ...numbers }: CountedNumbers) =>
  BallRowTmpl({ ...numbers, rowClass: 'balls--counted', marks: [Mark(primary), Mark(secondary)] });
