/*
 * Lists the facts of a won prize, taking division and draw from the body in the transaction's
 * comments and the rest from the transaction itself.
 */
import { common } from 'site/nls/i18n';
import { AmountTmpl } from './AmountTmpl';
import { EntryFactsTmpl } from './EntryTmpl';
import type { GameDetail } from './GameDetailTmpl';

export const ValidationTypeGameHistoryDetailTmpl = ({ transaction, game }: GameDetail) => {
  const body = transaction.getComments();
  // Reads the first match inside `win-detail`; a missing element gives an empty value, not an
  // error.
  const winText = (name: string) => body.querySelector(`win-detail ${name}`)?.textContent ?? '';
  return EntryFactsTmpl([
    [common.gameName, game?.displayName ?? transaction.get('product') ?? ''],
    [common.id, transaction.get('id')],
    [common.winDivision, winText('division')],
    [common.drawNumber, winText('draw')],
    [common.amount, AmountTmpl(transaction.attributes)],
  ]);
};
