import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type PlayerTicket, PlayerTicketModel } from './PlayerTicketModel';

export class PlayerTicketsCollection extends BaseCollection<PlayerTicketModel> {
  override get model() {
    return PlayerTicketModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/ticket-store/draw-games/wagers/page`;
  }

  override parse(reply: { tickets?: PlayerTicket[] }) {
    return readRecords<PlayerTicket>(reply.tickets, 'wager');
  }
}
