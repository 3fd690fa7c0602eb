import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfo, DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { PlayerTicketModel, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { within } from 'site/game/common/utils/protocol/within';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';
import { addFreeTicketDraws } from './addFreeTicketDraws';
import { enterSecondChance } from './enterSecondChance';
import { gameNameOf } from './gameNameOf';
import { addUnlistedDraws, getAdjustedDrawTime, getDrawByGameNameAndId, getListedDraws } from './ticketDraws';
import { getBoardsNumbers, getPlayerNumbers, getWinningNumbers } from './ticketNumbers';
import { addToCart, copySubscription, createWagerModel, reBuyNow, showPlayslip } from './ticketWager';

/** A ticket in one of its draws. */
export interface TicketDraw {
  ticket: PlayerTicketModel;
  draw: DrawInfoModel;
}

/** The draws of one day, the earliest first. */
export interface DrawDay {
  /** "2026-12-24" */
  day: string;
  /** "Today" or "Thursday, 24 December". */
  prettyDayName: string;
  list: TicketDraw[];
}

const longestWait = 5000;

const isUpcoming = (draw?: DrawInfoModel | null) => (draw ? draw.get('status') === 'OPEN' : null);
/** Also while its prizes are not out yet. */
const isClosed = (draw?: DrawInfoModel | null) => (draw ? draw.get('status') !== 'OPEN' : null);

const complete = (ticket: PlayerTicketModel, draws: DrawInfoCollection) => {
  const game = gameconfigmanager.getGameConfiguration(ticket.get('wager')?.gameName);
  return ticket.set('gameClassName', game?.classname).setDraws(draws);
};

const dayOf = (time: number | string) => commonutils.formatDate(time, 'YYYY-MM-DD');
const timeOf = ({ draw }: TicketDraw) => Number(draw.getDrawTime());

const inDays = (entries: readonly TicketDraw[]): DrawDay[] => {
  const today = dayOf(Date.now());
  const days = new Map<string, DrawDay>();
  let time = Number.NaN;
  let list: TicketDraw[] = [];
  for (const entry of [...entries].sort((one, other) => timeOf(one) - timeOf(other))) {
    // Many tickets may take part in one draw, and a day takes long to tell.
    if (timeOf(entry) !== time) {
      time = timeOf(entry);
      const day = dayOf(time);
      const prettyDayName = day === today ? common.today : commonutils.formatDate(time, 'dddd, D MMMM');
      if (!days.has(day)) days.set(day, { day, prettyDayName, list: [] });
      list = days.get(day)?.list ?? list;
    }
    list.push(entry);
  }
  return [...days.values()];
};

const drawsOf = (tickets: readonly PlayerTicketModel[]): TicketDraw[] =>
  tickets
    .filter((ticket) => !ticket.isCancelled())
    .flatMap((ticket) => (ticket.get('draws') ?? []).map((draw) => ({ ticket, draw })));

/**
 * The draw tickets that the player keeps on the platform, and what can be done with them. All draw times are those of
 * the phone's clock. What fails rejects with the text for the player.
 */
export const ScanStoreNotifyManager = {
  /** All of them, each with its game, its latest draws and the next one. */
  async getTickets() {
    const [{ model }, draws] = await quietly(() =>
      Promise.all([externalservicemanager.getPlayerTickets(), getListedDraws()]),
    );
    const tickets = model.models.map((ticket) => complete(ticket, draws));
    // One that is late holds up no other ticket: it is there at the next visit.
    await within(
      longestWait,
      addUnlistedDraws(tickets, (ticket) => ticket.get('drawsToCome')?.slice(0, 1) ?? []),
    );
    return tickets;
  },

  /** Adds the draws, however old, in which the tickets have won: a prize may wait to be claimed. */
  addWonDraws: (tickets: readonly PlayerTicketModel[]) => addUnlistedDraws(tickets, (ticket) => ticket.getWonDrawIds()),

  addFreeTicketDraws,

  /** By the id of its wager. */
  async getTicket(wagerId: string) {
    const [{ model: ticket }, draws] = await Promise.all([
      externalservicemanager.getPlayerTicket(wagerId),
      getListedDraws(),
    ]);
    return complete(ticket, draws);
  },

  removeTicket: (wagerId: string) => externalservicemanager.removePlayerTicket(wagerId),

  /** A ticket stands there once for each of its draws. */
  getParsedUpcomingAndPastWagers(tickets: readonly PlayerTicketModel[]) {
    const draws = drawsOf(tickets);
    return {
      upcomingWagers: inDays(draws.filter(({ draw }) => !draw.isDrawn())),
      pastWagers: inDays(draws.filter(({ draw }) => draw.isDrawn())).reverse(),
    };
  },

  /** The draws to come of all tickets, the next one first, with the games as players know them. */
  async getUpcomingWagers(): Promise<{ wager: StoredWager & { gameClassName?: string }; draw: DrawInfo }[]> {
    return drawsOf(await ScanStoreNotifyManager.getTickets())
      .filter(({ draw }) => !draw.isDrawn())
      .sort((one, other) => timeOf(one) - timeOf(other))
      .map(({ ticket, draw }) => {
        const wager = ticket.attributes.wager as StoredWager;
        return {
          wager: { ...wager, gameName: gameNameOf(wager), gameClassName: ticket.get('gameClassName') },
          draw: { ...(draw.attributes as DrawInfo) },
        };
      });
  },

  isUpcoming,
  isClosed,
  getAdjustedDrawTime,
  getDrawByGameNameAndId,
  getTimerFormat: commonutils.getTimerFormat,
  getWinningNumbers,
  getPlayerNumbers,
  getBoardsNumbers,
  createWagerModel,
  addToCart,
  reBuyNow,
  copySubscription,
  showPlayslip,
  playForSecondChance: enterSecondChance,
};
