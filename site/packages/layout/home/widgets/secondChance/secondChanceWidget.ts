/*
 * Shows a strip of promotions and leads on from the one that is tapped. `read` fetches them,
 * `template` writes each one's web address into `data-qb-url`, and the click handler from `listen`
 * hands that address to `openPromotion`. Without an address the way depends on whether the player
 * is signed in.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { readRecords } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { openDocumentLink } from '../../utils/openDocumentLink';
import { RememberedContent } from '../RememberedContent';
import { carouselTagline, imageFadeIn } from '../strip';
import { type PromoGame, secondChanceWidgetTmpl } from './secondChanceWidgetTmpl';

type PromoGames = readonly PromoGame[];

/** Promotions in which losing tickets have a second chance. */
class SecondChanceWidget extends RememberedContent<PromoGames> {
  async read(): Promise<PromoGames | undefined> {
    const { secondChanceContent } = mobileconfig.cms.endPoints;
    const games = await quietly(() =>
      externalcontentmanager.getContent(secondChanceContent, ([item]) => readRecords<PromoGame>(item.games, 'image')),
    );
    // `undefined`, and not an empty list, says that there is nothing to show.
    return games.length ? games : undefined;
  }

  template(games: PromoGames) {
    return secondChanceWidgetTmpl({ games });
  }

  listen(section: HTMLElement) {
    // The selector asks only that the attribute is there, so a promotion with an empty address can
    // be tapped too.
    $(section).on('click', 'button[data-qb-url]', ({ currentTarget }) =>
      this.openPromotion(currentTarget.dataset.qbUrl),
    );
  }

  override start(section: HTMLElement) {
    imageFadeIn(section);
    carouselTagline(section);
  }

  /** Its own page; without one the player enters a ticket. */
  openPromotion(url?: string) {
    // An empty address and a missing one are treated alike. A signed-in player gets the ticket
    // popup on the spot; for others the second-chance page is handed to `redirectSignedIn` as the
    // goal.
    if (url) openDocumentLink(url);
    else if (session.isAuthenticated()) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'submitTicket' });
    else redirectSignedIn('#secondChance');
  }
}

export const secondChanceWidget = new SecondChanceWidget();
