/*
 * Lists the facts of an instant game's transaction, most of them read by name from the body in its
 * comments.
 */
import { textIn } from 'site/externalServices/qb/js/models/wagerBody';
import { common } from 'site/nls/i18n';
import { HistoryUtils } from '../../utils/HistoryUtils';
import { AmountTmpl } from './AmountTmpl';
import { EntryFactsTmpl } from './EntryTmpl';
import type { GameDetail } from './GameDetailTmpl';

export const EInstantsGameHistoryDetailTmpl = ({ transaction }: GameDetail) => {
  const body = transaction.getComments();
  // A value may stand under its plain name or with a `balance:` prefix; the prefixed one wins, and
  // an empty one falls through to the plain name.
  const text = (name: string) => textIn(body, `balance:${name}`) || textIn(body, name);
  // The estimated jackpot is listed for prizes alone.
  const isPrize = transaction.get('lotteryTransactionType') === 'VALIDATION';
  return EntryFactsTmpl([
    [common.gameName, text('reveal')],
    [common.id, transaction.get('id')],
    [common.grid, text('grid-id')],
    [common.revealId, text('skin-id')],
    [common.revealVersion, text('skin-ver')],
    isPrize && [common.estimatedJackpot, HistoryUtils.moneyText(Number(text('estimated-jackpot')))],
    [common.amount, AmountTmpl(transaction.attributes)],
  ]);
};
