/*
 * Fills the general ticket catalogue with scratchers: it fetches the games, turns each into a card
 * and opens the details of one in a popup. Loading, filtering and drawing are left to the base
 * class, which works through these overrides.
 */
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ticketAmount } from 'site/js/utils/common/money';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { labelOf, TicketCatalogView } from 'site/js/views/TicketCatalogView';
import { common } from 'site/nls/i18n';
import { i18n } from '../nls/i18n';
import { InstantTicketGameUrlResolver } from '../utils/InstantTicketGameUrlResolver';

/** All scratchers on sale. */
export class InstantTicketCatalogView extends TicketCatalogView<InstantTicketRevealSummary> {
  override readonly i18n = i18n;
  override readonly orderWhenOff = '-launchDate';
  override panelSettings: PanelSettings = { backUrl: '#game/instantTicket/home' };

  override get title() {
    return common.instantTicketsCatalogue;
  }

  override async itemProvider(): Promise<readonly InstantTicketRevealSummary[]> {
    const { model } = await quietly(() => externalservicemanager.getInstantTicket());
    return model.models;
  }

  /**
   * Prices come in cents: 250 is shown as $2.50.
   */
  override cardOf(game: InstantTicketRevealSummary) {
    return {
      gameId: game.get('gameId'),
      picture: InstantTicketGameUrlResolver.getLogoImage(game),
      label: labelOf(game.attributes),
      price: ticketAmount(game.get('ticketPrice')),
    };
  }

  /**
   * The popup is asked for by its key, so this view needs no import of the popup class. The key
   * and the parameters have to match what InstantTicketDetailPopupView declares in PopupClasses.
   */
  override openDetails(gameDetails: InstantTicketRevealSummary) {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'instantTicketDetails',
      createElTemplateParams: { gameDetails },
    });
  }
}
