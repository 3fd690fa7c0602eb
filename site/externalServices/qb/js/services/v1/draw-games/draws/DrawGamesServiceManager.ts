import { mobileconfig } from 'site/config/MobileConfig';
import { DrawInfoCollection, type DrawPage } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import { type DrawInfo, DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { ExtendedPlayConfigModel, type GameRuleSet } from 'site/externalServices/qb/js/models/ExtendedPlayConfigModel';
import { KenoCurrentDrawResultCollection } from 'site/externalServices/qb/js/models/KenoCurrentDrawResultCollection';
import { KenoSpecificDrawResultCollection } from 'site/externalServices/qb/js/models/KenoSpecificDrawResultCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { type RequestOptions, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, serviceError } from 'site/externalServices/qb/js/utils/request';
import type { GameConfig } from 'site/game/common/GameConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { html } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** The platform's clock at its last draw reply, to the minute. */
    currentDate?: number;
  }
  interface MobileApp {
    models?: SharedModels;
  }
}

interface DrawQuery {
  nextDraws?: number;
  previousDraws?: number;
  /** Epoch milliseconds. */
  startDate?: number;
  gameNames?: string | readonly string[];
  skipCache?: boolean;
}

const getDraw = 'ERROR.KTS.DrawGames.Draws.GetDraw';
const clockKeys = { difference: 'drawGameTimeDifferenceBetweenHost', offset: 'gmtOffset', date: 'ktsSystemDate' };
const minute = 60_000;

/** The phone's time less the platform's, as the last draw reply had it: it holds over a restart, and for kept copies. */
const timeDifference = () => store.get<number>(clockKeys.difference) ?? 0;

/** Names the kept copy of the draws of all games. */
const allDraws = 'draw-info';

const draws = (path = '') => `${mobileconfig.drawGamesServiceHost}/draw-games/draws${path}`;

const usualQuery = (): DrawQuery => ({ nextDraws: 1, previousDraws: mobileconfig.scanStoreEnabled ? 5 : 4 });

/** Countdowns follow the platform's clock. A reply out of the cache has none. */
const compareClocks = ({ xhr }: RequestOptions) => {
  if (!xhr) return;
  const systemTime = Date.parse(xhr.getResponseHeader('X-System-Date') ?? '');
  store.set(clockKeys.difference, Number.isNaN(systemTime) ? 0 : Date.now() - systemTime);
  const offset = xhr.getResponseHeader('X-System-GMT-Offset');
  if (offset !== null) store.set(clockKeys.offset, offset);
  if (Number.isNaN(systemTime)) return;
  store.set(clockKeys.date, systemTime);
  mobileapp.models ??= {};
  mobileapp.models.currentDate = Math.floor(systemTime / minute) * minute;
};

/** A draw that was open then is so no longer. */
const isOutdated = ({ draws }: DrawPage, readAt: number) =>
  draws?.some((draw) => {
    const end = Number(draw?.closeTime) + timeDifference();
    return draw?.status === 'OPEN' && end > readAt && end <= Date.now();
  }) ?? false;

const collectionOf = (page: DrawPage) => {
  const collection = new DrawInfoCollection();
  collection.reset(page, { parse: true });
  return collection;
};

const readDraws = async (query?: DrawQuery) => {
  const { nextDraws, previousDraws, startDate, gameNames } = query ?? usualQuery();
  const url = ExternalServiceUrlBuilder.buildUrl(draws(), {
    'next-draws': nextDraws,
    'previous-draws': previousDraws,
    'date-from': startDate,
    'game-names': gameNames,
  });
  const key = query ? `${allDraws}:${url}` : allDraws;
  const reply = await read<DrawInfoCollection, DrawPage>(new DrawInfoCollection(), getDraw, {
    url,
    ...(!query?.skipCache && { localstorage: { key, maxRefresh: mobileconfig.apiCacheTTL.drawGames, isOutdated } }),
  });
  compareClocks(reply.options);
  return reply;
};

/** The read of all games' draws that is under way. */
export const drawsRead: { underWay?: ReturnType<typeof readDraws> } = {};

const readAllDraws = () => {
  const reading = readDraws().finally(() => {
    if (drawsRead.underWay === reading) drawsRead.underWay = undefined;
  });
  drawsRead.underWay = reading;
  return reading;
};

export const DrawGamesServiceManager = {
  /** Open and past draws of all games, or those of the query. Who asks for all while they are being read gets that reply. */
  async getDrawInfo(query?: DrawQuery) {
    if (query) return readDraws(query);
    if (!drawsRead.underWay) return readAllDraws();
    const reply = await drawsRead.underWay;
    // Each has records of its own, and may change them.
    return { ...reply, model: collectionOf(reply.response) };
  },

  /** What the last read of all games brought, of all or of one, at once and however old; nothing before the first. */
  getKnownDrawInfo(gameName?: string) {
    const draws = store.readCopy(allDraws, collectionOf);
    if (gameName) draws?.reset(draws.findByGameName(gameName));
    return draws;
  },

  /** Milliseconds to add to a time of the platform to have it by the phone's clock. */
  getDrawGameTimeDifferenceBetweenHost: timeDifference,

  async getDrawByGameNameAndId(gameName: string, drawId: string | number) {
    const reply = await read<DrawInfoModel, DrawInfo>(new DrawInfoModel(), getDraw, {
      url: draws(`/${gameName}/${drawId}`),
    });
    reply.model.set({
      ktsSystemDate: reply.options.xhr?.getResponseHeader('X-System-Date'),
      ktsGmtOffset: reply.options.xhr?.getResponseHeader('X-System-GMT-Offset'),
    });
    return reply;
  },

  getDraws: (parameters: Record<string, string | number>) =>
    read<DrawInfoCollection, DrawPage>(new DrawInfoCollection(), getDraw, {
      url: ExternalServiceUrlBuilder.buildUrl(draws(), parameters),
    }),

  /** One page of a game's past draws; `pageUrl` is the `nextPageUrl` of the page before. */
  async getDrawHistory(
    game?: (Pick<GameConfig, 'apiName'> & { maxPreviousResults?: number }) | null,
    pageUrl?: string | null,
    extraQuery = '',
    betType = '',
    size = 15,
  ) {
    const url = pageUrl
      ? ExternalServiceUrlBuilder.pageUrl(pageUrl, `${mobileconfig.portalBaseUrl}/api/`) +
        (betType && `&betType=${betType}`)
      : ExternalServiceUrlBuilder.buildUrl(draws(), {
          order: 'desc',
          'next-draws': 1,
          'previous-draws': game?.maxPreviousResults,
          'game-names': game?.apiName,
          size,
          status: 'PAYABLE',
        }) + extraQuery;
    const { model, response, options } = await read<DrawInfoCollection, DrawPage>(new DrawInfoCollection(), getDraw, {
      url,
    });
    const { nextPageUrl, nextItems, previousPageUrl, previousItems } = model;
    const page = { nextPageUrl, nextItems, previousPageUrl, previousItems };
    return { model: { ...page, draws: game ? model.findByGameName(game.apiName) : undefined }, response, options };
  },

  getExtendedPlayConfigurations: () =>
    read<ExtendedPlayConfigModel, { gameRuleSets?: GameRuleSet[] }>(
      new ExtendedPlayConfigModel(),
      'ERROR.KTS.Betslip.Draws.GetDraw',
      {
        contentType: 'application/json; charset=utf-8',
        localstorage: { key: 'QV-gamerule', maxRefresh: 7_200_000 },
      },
    ),

  /** `response` is the list of draws. */
  async getKenoCurrentDrawResult() {
    const results = new KenoCurrentDrawResultCollection();
    const reply = await read<KenoCurrentDrawResultCollection, { draws?: DrawInfo[] }>(results, getDraw, {
      url: ExternalServiceUrlBuilder.buildUrl(results.url(), { 'game-names': 'keno', 'previous-draws': 1 }),
    });
    return { ...reply, response: results.models.map(({ attributes }) => attributes as DrawInfo) };
  },

  async getKenoSpecificDrawResult(drawId: string | number, gameName: string) {
    const results = new KenoSpecificDrawResultCollection();
    const reply = await read(results, getDraw, { url: `${results.url()}${gameName}/${drawId}` });
    if (!reply.response) throw serviceError(getDraw, reply);
    return reply;
  },

  async getKenoWinningNumbersByDrawId(drawId: string | number) {
    const url = draws(`/keno/${drawId}`);
    const { model, response, options } = await read<DrawInfoModel, DrawInfo>(new DrawInfoModel(), getDraw, {
      url,
      localstorage: { key: `draw-history:${url}`, forceRefresh: true },
    });
    if (!model.get('results')?.length) {
      throw new ServiceError(String(html`Not Winning numbers found for Ticket ${drawId}`), { model, options });
    }
    return { model: { draws: [model] }, response, options };
  },
};
