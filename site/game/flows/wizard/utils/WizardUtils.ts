import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

/** Writes when the next draw is and what can be won into the elements marked for them. */
export const showJackpot = (element: JQuery, { i18n }: GameConfig, draw?: DrawInfoModel) => {
  const closeTime = draw?.getCloseTime();
  const date = closeTime
    ? commonutils.formatDate(closeTime, common.dateFormats.nextDrawDateMainCarousel)
    : common.notAvailable;
  setHtml(element.find('[data-qb-selector="jackpotDate"]'), t(`Next Draw: ${date}`));

  const isKnown = Number(draw?.get('estimatedJackpot')) > 0;
  const jackpot = isKnown ? `${common.currencySymbol}${draw?.getFormattedEstimatedJackpot()}` : i18n.maxPayout;
  element.find('[data-qb-selector="estimatedJackpot"]').text(jackpot || common.jackpotPending);
};

/** Shows what is known at once, so that nothing flickers between two pages, and then what the platform says. */
export const getJackpotValue = async (element: JQuery, game: GameConfig) => {
  const show = (draws: DrawInfoCollection) => showJackpot(element, game, draws.getOpenDrawByGameName(game.apiName));
  const known = externalservicemanager.getKnownDrawInfo();
  if (known) show(known);
  try {
    show((await quietly(() => externalservicemanager.getDrawInfo())).model);
  } catch (reason) {
    console.log('[WizardUtils] the draws cannot be read', reason);
  }
};
