import type { PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { freeTicketsWon } from './freeTicketsWon';
import { addUnlistedDraws, byPhonesClock, isRead, readOnce } from './ticketDraws';

const weeksBack = 52;

/**
 * Adds the draws of the last year in which the tickets have won a free ticket and no money. Only the results tell: those
 * that are not known yet are read with one request.
 */
export const addFreeTicketDraws = async (tickets: readonly PlayerTicketModel[]) => {
  const game = gameconfigmanager.getAllGames().find(({ isLotto }) => isLotto);
  const listed = game && externalservicemanager.getKnownDrawInfo(game.apiName);
  const latest = Number(listed?.getLatestClosedDraw()?.get('id'));
  if (!game || !latest) return;
  const { apiName, drawsPerWeek = 7 } = game;
  const played = tickets.filter(
    (ticket) => !ticket.isCancelled() && gameconfigmanager.getGameConfiguration(ticket.get('wager')?.gameName) === game,
  );
  const drawIdsOf = (ticket: PlayerTicketModel) =>
    ticket
      .getUnpaidDrawIds()
      .filter((id) => Number(id) > latest - weeksBack * drawsPerWeek && !ticket.getDrawModel(id));

  const unread = [...new Set(played.flatMap(drawIdsOf))].filter((id) => !isRead(apiName, id));
  if (unread.length) {
    const previousDraws = latest - Math.min(...unread.map(Number)) + 1;
    const reply = quietly(() =>
      externalservicemanager.getDrawInfo({ previousDraws, gameNames: apiName, skipCache: true }),
    );
    const fromReply = async (_game: string, id: string) => {
      const draw = (await reply).model.models.find((one) => String(one.get('id')) === id);
      if (!draw) throw new Error(`The list lacks draw ${id}.`);
      return byPhonesClock(draw);
    };
    await Promise.all(unread.map((id) => readOnce(apiName, id, fromReply)));
    const hasFailed = !(await reply.catch(() => undefined));
    if (hasFailed) return;
  }
  // A platform may list fewer than it is asked for: the others are read one by one.
  await addUnlistedDraws(played, drawIdsOf, (entry) => freeTicketsWon(entry) > 0);
};
