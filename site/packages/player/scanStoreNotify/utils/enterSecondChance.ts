import type { PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import type { SubmissionModel } from 'site/externalServices/qb/js/models/SubmissionModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { t } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

const refusalOf = (code: string, submission?: SubmissionModel) => {
  if (submission?.get('accountDisabled')) return common.yourAccountHasBeenLocked;
  if (submission?.get('duplicate')) return String(t(common.secondChanceDuplicate, code));
  return String(t(submission?.get('valid') ? common.secondChanceFail : common.secondChanceInvalidTicket, code));
};

/** Enters the ticket's code, and remembers with the ticket that it was. Rejects where second chance does not take it. */
export const enterSecondChance = async (ticket: PlayerTicketModel) => {
  const { webCode: code = '' } = ticket.attributes.wager ?? {};
  const { model } = await externalservicemanager.checkSecondChanceSubmissions([{ code }]);
  const [submission] = model.models;
  const isTaken = submission !== undefined && !submission.isRefused();
  const isEntered = isTaken && submission.isValid();
  // It is there already: an earlier attempt may have ended before the ticket was marked.
  if (isEntered || (isTaken && submission.get('duplicate'))) {
    await externalservicemanager.updatePlayerTicketSecondChanceOption(ticket);
  }
  if (!isEntered) throw new UserError(refusalOf(code, submission));
};
