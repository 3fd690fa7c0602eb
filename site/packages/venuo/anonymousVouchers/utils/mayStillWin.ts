import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';

/** Whether a ticket waits for its draw or result, or an instant game to be played or ended: it may win money for the voucher. */
export const mayStillWin = async () => {
  const { model: tickets } = await quietly(() => externalservicemanager.getPlayerTickets());
  if (tickets.models.some((ticket) => !ticket.isOver())) return true;
  const { model: unfinished } = await EinstantGamesServiceManager.getEinstanceUnfinishedWagers();
  if (unfinished.length) return true;
  const { model: unattempted } = await EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
  return unattempted.length > 0;
};
