import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/past-draw.css';

/** The heading of pages with winning numbers, and the way to a check of the player's own ticket. */
export const WinningNumbersHeaderTmpl = ({ scanButton }: { scanButton: string }) => html`
  <div class="section-head past-draw-head">
    <h1 class="section-head__title">${common.winningNumbers}</h1>
    <button type="button" id="${scanButton}" class="btn btn--light btn--small" data-qb-selector="${scanButton}">
      ${icon('scan-barcode')}
      <span class="sr-only">${t(common.scanMyTicketSmall)}</span>
      <span>${t(common.winningNumbersSection.checkMyTickets)}</span>
    </button>
  </div>`;
