/*
 * Shows what became of a payment: a card for each transaction of its tickets or, when there are
 * none, the entries of the order itself. The two are never mixed. Every card goes through
 * `Transaction`, and the fallback reuses the order page's template with its buttons turned off.
 */
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../../utils/HistoryUtils';
import type { OrderEntry } from '../utils/orderEntries';
import { AmountTmpl } from './AmountTmpl';
import { EntryFactsTmpl } from './EntryTmpl';
import { OrderDetailsTmpl } from './OrderDetailsTmpl';

/**
 * `parsedType` is an extra on top of the platform's fields; the card has a heading only if it is
 * set.
 */
const Transaction = (transaction: LotteryTransaction & { parsedType?: string }) => {
  const { lotteryTransactionType: type, parsedType, product, subscriptionId, transactionTimeLocal, uuid } = transaction;
  // A transaction of an unknown product keeps its card and loses just the line with the game's
  // name.
  const game = gameconfigmanager.getGameConfigurationByProductId(product ?? '');
  return html`
    <article class="card history__entry">
      ${!!parsedType && html`<h2 class="card__title">${parsedType}</h2>`}
      ${EntryFactsTmpl([
        [common.amount, AmountTmpl(transaction)],
        !!uuid && [common.myTransactions.transactionNumber, commonutils.maskIWId(uuid)],
        [common.transactionType, HistoryUtils.getTransactionTypeName(type)],
        [common.date, HistoryUtils.shortDateText(transactionTimeLocal)],
        game !== undefined && [common.gameName, game.displayName],
        subscriptionId !== 0 && [common.subscriptionID, subscriptionId],
      ])}
    </article>`;
};

export interface TransactionDetails {
  /** What happened to the tickets. */
  transactions: readonly LotteryTransaction[];
  /** What was paid for without a ticket. */
  others: readonly OrderEntry[];
}

/**
 * An empty `transactions` is what brings `others` onto the page; with even one transaction they
 * are ignored.
 */
export const TransactionDetailTmpl = ({ transactions, others }: TransactionDetails) =>
  transactions.length ? html`${transactions.map(Transaction)}` : OrderDetailsTmpl(others, false);
