/*
 * Shows the promotions as a catalog of cards and opens a popup with the details of the one chosen.
 * The base class drives the view; this class tells it where the items come from, what a card shows
 * and what a tap does. The promotion itself travels from the loaded list through the card to the
 * popup, so its main facts need no second request.
 */
import type { PromotionsRevealSummary } from 'site/externalServices/qb/js/models/PromotionsRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { labelOf, TicketCatalogView } from 'site/js/views/TicketCatalogView';
import { common } from 'site/nls/i18n';
import { PromotionsGameUrlResolver } from '../utils/PromotionsGameUrlResolver';

/** What the lottery offers beside its games. */
export class PromotionsCatalogView extends TicketCatalogView<PromotionsRevealSummary> {
  override readonly i18n = { filterAlertTitle: common.filter, filterNoResults: 'No results found.' };
  override panelSettings: PanelSettings = { backUrl: '#' };

  override get title() {
    return common.GAanalytics.promotions;
  }

  /**
   * Hands on the plain array of models inside the collection, since `cardOf` and `openDetails`
   * work on single promotions.
   */
  override async itemProvider() {
    const { model } = await quietly(() => externalservicemanager.getPromotions());
    return model.models;
  }

  override cardOf(promotion: PromotionsRevealSummary) {
    // Takes the title out so that it can go to `labelOf` as `gameName`, the name used there; the
    // other attributes pass through unchanged.
    const { gameId, promotionTitle, ...rest } = promotion.attributes;
    return {
      gameId,
      picture: PromotionsGameUrlResolver.getLogoImage(promotion),
      label: labelOf({ gameId, gameName: promotionTitle, ...rest }),
    };
  }

  override openDetails(gameDetails: PromotionsRevealSummary) {
    // The popup is named by its key and not imported here. The key and the parameters have to
    // agree with what the details popup declares in `PopupClasses`.
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'promotionDetails', createElTemplateParams: { gameDetails } });
  }
}
