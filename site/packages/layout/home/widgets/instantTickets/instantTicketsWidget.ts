/*
 * Shows a strip of scratch games and opens the details of the one that is tapped. `read` fetches
 * the games, `template` draws them, and `openDetails` finds the tapped one again in the remembered
 * `content`, so a tap needs no further request.
 */
import $ from 'jquery';
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { RememberedContent } from '../RememberedContent';
import { imageFadeIn } from '../strip';
import { instantTicketsWidgetTmpl } from './instantTicketsWidgetTmpl';

type Games = readonly InstantTicketRevealSummary[];

/** The newest scratchers. */
class InstantTicketsWidget extends RememberedContent<Games> {
  async read(): Promise<Games> {
    const { model } = await quietly(() => externalservicemanager.getInstantTicket());
    return quietly(() => model.getNInstantGames());
  }

  template(games: Games) {
    return instantTicketsWidgetTmpl({ games });
  }

  listen(section: HTMLElement) {
    // One listener on the section serves all game tiles, also those drawn after it was attached.
    $(section).on('click', 'button[data-id]', ({ currentTarget }) => this.openDetails(currentTarget.dataset.id));
  }

  override start(section: HTMLElement) {
    imageFadeIn(section);
  }

  openDetails(gameId?: string) {
    // The id comes back from the markup as a string, so the model's id is made one too: the number
    // 12 would never equal '12'. An absent or unknown id finds nothing and opens nothing.
    const gameDetails = this.content?.find((game) => String(game.get('gameId')) === gameId);
    if (!gameDetails) return;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'instantTicketDetails',
      createElTemplateParams: { gameDetails },
    });
  }
}

export const instantTicketsWidget = new InstantTicketsWidget();
