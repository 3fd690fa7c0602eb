import { type PlayerTicket, PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { PlayerTicketsCollection } from 'site/externalServices/qb/js/models/PlayerTicketsCollection';
import {
  type TransactionLookup,
  TransactionLookupModel,
} from 'site/externalServices/qb/js/models/TransactionLookupModel';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import type { Reply } from 'site/externalServices/qb/js/utils/Reply';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { read, send, serviceError, write } from 'site/externalServices/qb/js/utils/request';

const keys = {
  list: 'ERROR.KTS.DrawGames.StoreWagers.getWagers',
  read: 'ERROR.KTS.DrawGames.StoreWagers.getWager',
  save: 'ERROR.KTS.DrawGames.StoreWagers.saveWager',
  update: 'ERROR.KTS.DrawGames.StoreWagers.updateWager',
  remove: 'ERROR.KTS.DrawGames.StoreWagers.destroyWager',
  find: 'ERROR.KTS.DrawGames.StoreWagers.getTicket',
} as const;

/** The paper and digital tickets that a player keeps on the platform. */
export const PlayerTicketsServiceManager = {
  /** Those of many years. In pages as long as those of wagers: nothing of the list is shown before the last one is there. */
  getPlayerTickets() {
    const tickets = new PlayerTicketsCollection();
    const url = ExternalServiceUrlBuilder.buildUrl(tickets.url(), { size: 100 });
    return readAllPages(tickets, 'tickets', keys.list, { url });
  },

  /** By the id of the ticket's wager. */
  getPlayerTicket: (id: string) => read<PlayerTicketModel, PlayerTicket>(new PlayerTicketModel({ id }), keys.read),

  savePlayerTicket: (tickets: readonly Pick<PlayerTicket['wager'], 'serialNumber' | 'gameName'>[]) =>
    write(new PlayerTicketModel(), keys.save, { attrs: tickets }),

  /** Tells the store that the ticket was sent to second chance. */
  updatePlayerTicketSecondChanceOption(ticket: PlayerTicketModel) {
    const { ticketType, wager } = ticket.attributes;
    return write(new PlayerTicketModel({ id: wager.id }), keys.update, {
      attrs: { sentToSecondChance: true, ticketType, wager },
    });
  },

  /** The wager of a paper ticket. A good reply may say that there is none. */
  async getPlayerTicketInfo(serialNumber: string) {
    const reply = (await write(new TransactionLookupModel(), keys.find, {
      attrs: { wagers: [{ serialNumber }] },
    })) as Reply<TransactionLookupModel, TransactionLookup | undefined>;
    if (reply.response?.status === 'FOUND') return reply;
    throw serviceError(keys.find, { ...reply, request: { responseText: JSON.stringify(reply.response) } });
  },

  removePlayerTicket: (id: string) =>
    send<PlayerTicketModel>(keys.remove, {}, (options) => new PlayerTicketModel({ id }).destroy(options)),
};
