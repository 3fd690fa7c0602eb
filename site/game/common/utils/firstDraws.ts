import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { drawDate, followDraws } from 'site/game/common/utils/gameDraws';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { quietly } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';

/** Those whose first draw is named. One of keno is over in minutes. */
export const withNamedDraw = (entries: readonly Partial<GameWager>[]): GameWager[] =>
  entries.flatMap(({ wager, game }) => (wager && game && !game.isKeno ? [{ wager, game }] : []));

const isEveryDraw = (name: string) => ['BOTH', 'ALL'].includes(name.toUpperCase());

/** Of a game with several draws a day, the next one need not be the one that the wager is for. */
const nextDrawOf = ({ wager, game }: GameWager, draws: DrawInfoCollection) => {
  const draw = draws.getOpenDrawByGameName(game.apiName);
  const [name] = wager.get('drawNames') ?? [];
  return !name || isEveryDraw(name) || name === draw?.get('name') ? draw : undefined;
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

/** Writes for which draws wagers would be bought now, for as long as the place is on the page. */
export const followFirstDraws = async (place: Element, entries: readonly Partial<GameWager>[]) => {
  const wagers = withNamedDraw(entries);
  if (!wagers.length) return;
  await followDraws(place, [...new Set(wagers.map(({ game }) => game))], (game, draws) => {
    for (const one of wagers.filter((wager) => wager.game === game)) {
      slotOf(place, one)?.replaceChildren(textOf(one, nextDrawOf(one, draws)));
    }
  });
};

const readDraw = async (apiName: string, id: string) => {
  const known = externalservicemanager.getKnownDrawInfo(apiName)?.models.find((draw) => draw.get('id') === id);
  return known ?? (await quietly(() => externalservicemanager.getDrawByGameNameAndId(apiName, id))).model;
};

/** Writes for which draws tickets were bought: many may be for the same one. */
export const showFirstDraws = async (place: Element, entries: readonly Partial<GameWager>[]) => {
  const reads = new Map<string, Promise<DrawInfoModel | undefined>>();
  const drawOf = ({ wager, game: { apiName } }: GameWager) => {
    const { drawId, drawIds } = wager.attributes;
    const id = drawId ?? drawIds?.[0];
    if (!id) return undefined;
    const key = `${apiName}/${id}`;
    const reading = reads.get(key) ?? readDraw(apiName, id).catch(() => undefined);
    reads.set(key, reading);
    return reading;
  };
  const show = async (ticket: GameWager) =>
    slotOf(place, ticket)?.replaceChildren(textOf(ticket, await drawOf(ticket)));
  await Promise.all(withNamedDraw(entries).map(show));
};
