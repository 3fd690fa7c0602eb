import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';

/** Whether an instant game waits, or was left in the middle: it may still win money for the voucher. */
export const hasGamesToPlay = async () => {
  const { model: unfinished } = await EinstantGamesServiceManager.getEinstanceUnfinishedWagers();
  if (unfinished.length) return true;
  const { model: unattempted } = await EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
  return unattempted.length > 0;
};
