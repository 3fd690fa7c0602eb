import { mobileconfig } from 'site/config/MobileConfig';
import { inquireTicket, inquireTicketSigned } from 'site/externalServices/qb/js/utils/inquireTicket';

const path = '/api/v1/instant-games/tickets/inquire';

export const InstantGamesTicketsServiceManager = {
  /** What a scratcher has won. Its hidden number comes with one that was typed. */
  searchInstantTicket(barcode: string, pin?: string) {
    const ticket = pin ? { barcode, virn: 'manual', pin } : { barcode };
    return mobileconfig.ticketSecurity.enableInstantTickets
      ? inquireTicketSigned(`${mobileconfig.serviceHost}v1/instant-games/tickets/inquire`, path, ticket)
      : inquireTicket(path, ticket);
  },
};
