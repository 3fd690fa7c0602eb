import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { store } from 'site/js/utils/common/store';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';

/** Only so many games may be open at once, where the platform says how many. Who has too many is told. */
export const mayOpenGames = async (games: number) => {
  const { model: unfinished } = await externalservicemanager.getEinstanceUnfinishedWagers();
  const limit = Number(store.get<string>('unfinished_wager_count') ?? Number.POSITIVE_INFINITY);
  if (!unfinished.length || unfinished.length + games <= limit) return true;
  globalmessagenotifier.showInfo(common.eInstantUnfishedGamePopupMessage, common.failureCallbackGenericTitle);
  return false;
};
