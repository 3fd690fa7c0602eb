/*
 * Renders a voucher for draw games as a card, with its value in points, its date of issue and, if
 * it holds a wager, the name of the game.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../../utils/HistoryUtils';
import { EntryFactsTmpl } from './EntryTmpl';

export const VoucherDetailTmpl = ({ voucherValue, issueDate, voucherDetail }: DrawGamesVoucher) => {
  // Any level may be missing, and the line is then left out. A name without a configuration is
  // shown as it was sent.
  const gameName = voucherDetail?.wager?.gameName;
  return html`
    <article class="card history__entry">
      ${EntryFactsTmpl([
        [common.amount, HistoryUtils.pointsText(voucherValue ?? 0)],
        [common.transactionType, common.myVoucher.aVoucher],
        [common.date, HistoryUtils.shortDateText(issueDate)],
        !!gameName && [common.gameName, gameconfigmanager.getGameConfiguration(gameName)?.displayName ?? gameName],
      ])}
    </article>`;
};
