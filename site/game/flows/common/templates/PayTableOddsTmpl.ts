import { html, markupOf, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/odds.css';

/** A game's prizes and chances; the body is markup, written with entities. */
export interface OddsTable {
  title?: string;
  body: string;
}

export interface PayTable extends OddsTable {
  /** Names what the table lists. */
  subtitle: string;
}

export const PayTableOddsTmpl = ({ body, subtitle }: PayTable) => html`
  <div class="odds" id="oddsAndPrizes">
    <h2>${common.chancesToWin}</h2>
    <h3 class="odds__subtitle">${subtitle}</h3>
    <div class="odds__table document">${markupOf(body)}</div>
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="closeOdds" aria-label="${common.gotIt} ${common.continue}">${common.continue}</button>
    <p class="odds__note">${t(common.visitQVLottery)}</p>
  </div>`;
