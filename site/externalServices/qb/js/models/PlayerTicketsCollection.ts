/*
 * Reads one page of the player's stored tickets and keeps those whose wager has a list of boards.
 * The wager's id identifies the model, so a ticket is looked up in the collection by that id.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readEntries, readRecords } from 'site/js/utils/common/records';
import { type PlayerTicket, PlayerTicketModel } from './PlayerTicketModel';

/**
 * Goes into `wager` without a check, so it may only run on what `readRecords` has read with
 * 'wager' named.
 */
const hasPlays = (ticket: unknown): ticket is PlayerTicket => Array.isArray((ticket as PlayerTicket).wager.boards);

export class PlayerTicketsCollection extends BaseCollection<PlayerTicketModel> {
  override get model() {
    return PlayerTicketModel;
  }

  /** A ticket has no id of its own. */
  override modelId({ wager }: Partial<PlayerTicket>) {
    return wager?.id;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/ticket-store/draw-games/wagers/page`;
  }

  override parse(reply: { tickets?: PlayerTicket[] }) {
    return readEntries(readRecords<PlayerTicket>(reply.tickets, 'wager'), hasPlays);
  }
}
