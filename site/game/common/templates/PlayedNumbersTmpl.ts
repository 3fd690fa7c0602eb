import { type BallRow, BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** The numbers of a play that is saved or bought, marked when the app picked them all. */
export const PlayedNumbersTmpl = ({ isQuickPick, ...numbers }: BallRow & { isQuickPick?: boolean }) => html`
  <li class="wager-item__board">
    ${BallRowTmpl({ ...numbers, rowClass: 'balls--sm' })}
    ${isQuickPick && html`<span class="pill qp" role="img" aria-label="${common.quickPick}">${common.qpFlag}</span>`}
  </li>`;
