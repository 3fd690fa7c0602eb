/*
 * Turns one transaction of the games history into a list row that leads to its detail page. The
 * layout comes from `HistoryItemTmpl`; here the game is looked up and the amount is chosen.
 */
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import { HistoryUtils } from '../utils/HistoryUtils';
import { HiddenLabelTmpl, HistoryItemTmpl } from './HistoryItemTmpl';

export const GameItemTmpl = (transaction: LotteryTransaction) => {
  const { id, globalTransId, product, lotteryTransactionType: type } = transaction;
  const { transactionAmount, transactionPointAmount: points } = transaction;
  // Without a configuration for the product the row has no picture, and its title is the bare
  // product value.
  const game = gameconfigmanager.getGameConfigurationByProductId(product ?? '');
  // Points go before money: with 500 points the row shows those, with 0 or none it shows the
  // amount. A "WAGER" is styled as a debit, every other type as a credit.
  return HistoryItemTmpl({
    picture: game && html`<img class="list__picture" src="${gameImage(game)}" alt="">`,
    title: html`${HiddenLabelTmpl(`${common.gameName}:`)}${game?.displayName ?? product}`,
    lines: [
      html`${HiddenLabelTmpl(common.transactionType)}${HistoryUtils.getTransactionTypeName(type)}`,
      html`${common.IDlabel}: ${commonutils.getMaskedId(globalTransId)}`,
    ],
    amount: html`<span class="amount-${type === 'WAGER' ? 'debit' : 'credit'}">${points > 0 ? HistoryUtils.pointsText(points) : HistoryUtils.moneyText(transactionAmount)}</span>`,
    route: `player/mytransactions/games/detail/${encodeURIComponent(id)}`,
  });
};
