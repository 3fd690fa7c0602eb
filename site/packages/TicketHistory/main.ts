/*
 * Sets up the ticket history as a players club page that leads back to the account.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { clubPages } from 'site/packages/playersClub/clubPages';

export const initialize = clubPages({
  ticketHistoryView: () => ({
    url: mobileconfig.vovUrlTicketHistory,
    title: 'Ticket History',
    backUrl: '#myAccount',
  }),
});
