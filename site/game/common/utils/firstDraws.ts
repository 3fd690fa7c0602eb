import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate, followDraws } from 'site/game/common/utils/gameDraws';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

/** Those whose first draw is named. One of keno is over in minutes. */
export const withNamedDraw = (entries: readonly Partial<GameWager>[]): GameWager[] =>
  entries.flatMap(({ wager, game }) => (wager && game && !game.isKeno ? [{ wager, game }] : []));

const isEveryDraw = (name: string) => ['BOTH', 'ALL'].includes(name.toUpperCase());

const isFor = ({ wager }: GameWager, draw?: DrawInfoModel) => {
  const [name] = wager.get('drawNames') ?? [];
  return !name || isEveryDraw(name) || name === draw?.get('name');
};

/** "Draw: Mon, Dec 28", "First Draw: Thu, Dec 24, MIDDAY"; "Draw: EVENING" while nobody knows its date. */
const textOf = ({ wager }: GameWager, draw?: DrawInfoModel) => {
  const [chosen = ''] = wager.get('drawNames') ?? [];
  const isForMore = isEveryDraw(chosen);
  const name = isForMore ? (draw?.get('name') ?? chosen) : chosen;
  const when = [drawDate(draw), name].filter(Boolean).join(', ');
  return when && `${isForMore || wager.get('duration') > 1 ? common.firstDraw : common.draw}: ${when}`;
};

const slotOf = (place: Element, { wager }: GameWager) => place.querySelector(`[data-first-draw="${wager.cid}"]`);

const readDraw = async (apiName: string, id: string) => {
  const known = externalservicemanager.getKnownDrawInfo(apiName)?.models.find((draw) => draw.get('id') === id);
  return known ?? (await quietly(() => externalservicemanager.getDrawByGameNameAndId(apiName, id))).model;
};

/** Reads a draw once for all that are for it; gives nothing where that fails, and tries again the next time. */
const drawReader = () => {
  const reads = new Map<string, Promise<DrawInfoModel | undefined>>();
  return ({ apiName }: GameConfig, id: string) => {
    const key = `${apiName}/${id}`;
    const fail = () => {
      reads.delete(key);
      return undefined;
    };
    const reading = reads.get(key) ?? readDraw(apiName, id).catch(fail);
    reads.set(key, reading);
    return reading;
  };
};

/** Writes for which draws wagers would be bought now, for as long as the place is on the page. */
export const followFirstDraws = async (place: Element, entries: readonly Partial<GameWager>[]) => {
  const wagers = withNamedDraw(entries);
  if (!wagers.length) return;
  const read = drawReader();
  await followDraws(place, [...new Set(wagers.map(({ game }) => game))], (game, draws) => {
    const next = draws.getOpenDrawByGameName(game.apiName);
    const show = async (one: GameWager) => {
      const isForNext = isFor(one, next);
      const slot = slotOf(place, one);
      slot?.replaceChildren(textOf(one, isForNext ? next : undefined));
      if (isForNext || !next?.get('id')) return;
      // Of two draws a day the platform lists the next one alone. They are numbered as they come.
      const following = await read(game, String(Number(next.get('id')) + 1));
      if (following && isFor(one, following)) slot?.replaceChildren(textOf(one, following));
    };
    for (const one of wagers.filter((wager) => wager.game === game)) void show(one);
  });
};

/** Writes for which draws tickets were bought: many may be for the same one. */
export const showFirstDraws = async (place: Element, entries: readonly Partial<GameWager>[]) => {
  const read = drawReader();
  const drawOf = ({ wager, game }: GameWager) => {
    const { drawId, drawIds } = wager.attributes;
    const id = drawId ?? drawIds?.[0];
    return id ? read(game, id) : undefined;
  };
  const show = async (ticket: GameWager) =>
    slotOf(place, ticket)?.replaceChildren(textOf(ticket, await drawOf(ticket)));
  await Promise.all(withNamedDraw(entries).map(show));
};
