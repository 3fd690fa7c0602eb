import { mobileconfig } from 'site/config/MobileConfig';
import { inquireTicket, inquireTicketSigned } from 'site/externalServices/qb/js/utils/inquireTicket';

const path = '/api/v2/draw-games/tickets/inquire';

export const TicketsServiceManager = {
  /** What a draw ticket has won, by the serial number printed on it. */
  searchWagerTicket(serialNumber: string) {
    const ticket = { ticketSerialNumber: serialNumber };
    return mobileconfig.ticketSecurity.enableDBG
      ? inquireTicketSigned(`${mobileconfig.drawGamesServiceHost}/draw-games/tickets/inquire`, path, [ticket])
      : inquireTicket(path, ticket);
  },
};
