import { mobileconfig } from 'site/config/MobileConfig';
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';

/** Where the content service has the picture and the texts of a scratcher. */
const addressOf = (game: InstantTicketRevealSummary, file: string) =>
  `${mobileconfig.cms.endPoints.instantTicketsCatalogContent.url}${game.get('gameId')}/${file}`;

export const InstantTicketGameUrlResolver = {
  getLogoImage: (game: InstantTicketRevealSummary) => addressOf(game, 'thumb-sq.png'),
  getDetails: (game: InstantTicketRevealSummary) => addressOf(game, 'details.json'),
};
