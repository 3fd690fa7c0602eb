import { apiNameOf } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { PlayerTicketModel } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { quietly } from 'site/js/utils/loader/Loader';
import type { TicketDraw } from './ScanStoreNotifyManager';

interface ReadDraw {
  draw: Promise<DrawInfoModel | undefined>;
  /** One that was to come is read again after its time. */
  validUntil: number;
}

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** Those that the platform's list lacked, by their addresses. */
    unlistedDraws?: Map<string, ReadDraw>;
  }
}

export const getAdjustedDrawTime = (time: number) =>
  time + externalservicemanager.getDrawGameTimeDifferenceBetweenHost();

export const byPhonesClock = (draw: DrawInfoModel) => {
  const time = draw.getDrawTime();
  return time ? draw.set('drawTime', getAdjustedDrawTime(time)) : draw;
};

/** Those that the platform lists: of each game the latest ones and the next. */
export const getListedDraws = async () => {
  const { model: draws } = await externalservicemanager.getDrawInfo();
  draws.models.forEach(byPhonesClock);
  return draws;
};

/** Also one that has left the platform's list. */
export const getDrawByGameNameAndId = async (gameName: string, drawId: string) => {
  const { model } = await externalservicemanager.getDrawByGameNameAndId(apiNameOf(gameName), drawId);
  return byPhonesClock(model);
};

const keyOf = (gameName: string, drawId: string) => `${apiNameOf(gameName)}/${drawId}`;

const lastReadOf = (gameName: string, drawId: string) => {
  const known = mobileapp.models?.unlistedDraws?.get(keyOf(gameName, drawId));
  return known && known.validUntil > Date.now() ? known : undefined;
};

export const isRead = (gameName: string, drawId: string) => lastReadOf(gameName, drawId) !== undefined;

/** However many tickets take part in it. Nothing when it cannot be read: then the next one who asks tries again. */
export const readOnce = (gameName: string, drawId: string, read = getDrawByGameNameAndId) => {
  const known = lastReadOf(gameName, drawId);
  if (known) return known.draw;
  mobileapp.models ??= {};
  mobileapp.models.unlistedDraws ??= new Map();
  const { unlistedDraws } = mobileapp.models;
  const key = keyOf(gameName, drawId);
  const reading: ReadDraw = {
    validUntil: Infinity,
    draw: quietly(() => read(gameName, drawId)).then(
      (draw) => {
        if (!draw.isDrawn()) reading.validUntil = Number(draw.getDrawTime());
        return draw;
      },
      () => {
        unlistedDraws.delete(key);
        return undefined;
      },
    ),
  };
  unlistedDraws.set(key, reading);
  return reading.draw;
};

/** A web view has six connections to the platform: one is left for what the player does meanwhile. */
const readAtOnce = 5;

/** Gives each ticket those of the named draws that the platform's list lacks, and that belong to it. */
export const addUnlistedDraws = async (
  tickets: readonly PlayerTicketModel[],
  drawIdsOf: (ticket: PlayerTicketModel) => readonly string[],
  belongs: (entry: TicketDraw) => boolean = () => true,
) => {
  const missing = new Map<string, { gameName: string; id: string; takers: PlayerTicketModel[] }>();
  for (const ticket of tickets.filter((one) => !one.isCancelled())) {
    const gameName = ticket.get('wager')?.gameName ?? '';
    for (const id of drawIdsOf(ticket).filter((one) => !ticket.getDrawModel(one))) {
      const draw = missing.get(`${gameName}/${id}`) ?? { gameName, id, takers: [] };
      draw.takers.push(ticket);
      missing.set(`${gameName}/${id}`, draw);
    }
  }
  const waiting = missing.values();
  const addNext = async () => {
    for (const { gameName, id, takers } of waiting) {
      const draw = await readOnce(gameName, id);
      if (!draw) continue;
      for (const ticket of takers) if (belongs({ ticket, draw })) ticket.addDraws([draw]);
    }
  };
  await Promise.all(Array.from({ length: readAtOnce }, addNext));
};
