/*
 * Answers the favorite wager requests of the mock API from two lists kept for each player: a fixed
 * row of group slots, and wagers that each belong to one slot. Slots can be renamed or emptied,
 * but none is ever added or taken out. The handlers reach the lists through `favorites.of()` and
 * change them in place, so they count on getting the same object back on the next call. A wager
 * leaves here with its group looked up again by id, and `initialize` ties the handlers to their
 * paths.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { nextId, recordOf } from 'site/externalServices/qb/js/mock/records';
import type { FavoriteGroup } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { FavoriteWager } from 'site/externalServices/qb/js/models/favorites/FavoriteWagerModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

/**
 * Both lists sit in one object so that a handler can replace `wagers` by assignment and have the
 * change kept.
 */
interface Favorites {
  groups: FavoriteGroup[];
  wagers: (FavoriteWager & { id: string })[];
}

/** More than any player has: these lists come whole. */
const all = 1000;
const notFound = 'FAVORITE_NOT_FOUND';

/**
 * Makes exactly `maximumFavoriteGroups` slots with ids from '1'. The keno name comes first, then
 * the given names, and the rest are ''. Two given names and a maximum of 5 leave ids '4' and '5'
 * unnamed; names beyond the maximum are dropped.
 */
const slots = (...names: string[]): FavoriteGroup[] =>
  Array.from({ length: mobileconfig.maximumFavoriteGroups }, (_, index) => ({
    id: String(index + 1),
    name: [mobileconfig.kenoGroupName, ...names][index] ?? '',
  }));

/**
 * Here `slot` is an index into `groups`, one less than the group's id: slot 2 is id '3', 'Untitled
 * 1'. The cast below holds while the configured maximum is at least 3.
 */
const demoFavorites = (): Favorites => {
  const groups = slots('My group 1', 'Untitled 1');
  const powerball = (multiplier = false) => ({ slot: 2, wager: wagerFor('pwrb', { plays: 2, multiplier }) });
  const wagers = [
    { slot: 1, wager: wagerFor('loto') },
    powerball(true),
    powerball(),
    powerball(),
    powerball(),
    powerball(),
    { slot: 0, wager: wagerFor('keno') },
  ];
  return {
    groups,
    wagers: wagers.map(({ slot, wager }, index) => ({
      id: String(index + 1),
      group: groups[slot] as FavoriteGroup,
      wager,
    })),
  };
};

const favorites = new PlayerPart<Favorites>('favorites', ({ profile }) =>
  profile.userName === 'Demo' ? demoFavorites() : { groups: slots(), wagers: [] },
);

/**
 * The handlers use what these two lookups return without a check, so an unknown id has to end
 * inside `recordOf`.
 */
const groupOf = (id?: string) => recordOf(favorites.of().groups, id, notFound);
const favoriteOf = (id?: string) => recordOf(favorites.of().wagers, id, notFound);

/** With its group as that is called now. */
const shown = (favorite: FavoriteWager) => ({ ...favorite, group: groupOf(favorite.group.id) });

const listGroups = (request: InterceptedRequest) => {
  const { items, envelope } = pageOf(request, favorites.of().groups, all);
  return { body: { ...envelope, favoriteWagerGroups: items } };
};

/**
 * `Object.assign` returns its first argument, so the kept group itself is renamed and sent. Only
 * the name is taken from the body.
 */
const changeGroup = (request: InterceptedRequest) => ({
  body: Object.assign(groupOf(request.parameters.id), { name: bodyOf<FavoriteGroup>(request).name }),
});

/**
 * Frees the slot by blanking its name and dropping its wagers; the slot keeps its id for the next
 * use.
 */
const freeGroup = ({ parameters }: InterceptedRequest) => {
  const { id } = Object.assign(groupOf(parameters.id), { name: '' });
  const kept = favorites.of();
  // The filtered list is a new array, so without this assignment the old wagers would stay.
  kept.wagers = kept.wagers.filter(({ group }) => group.id !== id);
  return {};
};

/**
 * A missing or empty `group` lists the wagers of all slots. The filter runs before `pageOf`, so
 * the envelope is made from the wanted wagers alone.
 */
const listWagers = (request: InterceptedRequest) => {
  const wanted = request.query.get('group');
  const wagers = favorites.of().wagers.filter(({ group }) => !wanted || group.id === wanted);
  const { items, envelope } = pageOf(request, wagers.map(shown), all);
  return { body: { ...envelope, favoriteWagers: items } };
};

const add = (request: InterceptedRequest) => {
  const { wagers } = favorites.of();
  const { group, wager } = bodyOf<FavoriteWager>(request);
  // Of the sent group only the id counts; its name comes from the kept slot. The new id is taken
  // before the push, from the wagers already there.
  const favorite = { id: nextId(wagers), group: groupOf(group.id), wager };
  wagers.push(favorite);
  return { body: favorite };
};

/**
 * Replaces the wager alone: the favorite stays in its group even when the body names another.
 */
const change = (request: InterceptedRequest) => {
  const favorite = favoriteOf(request.parameters.id);
  favorite.wager = bodyOf<FavoriteWager>(request).wager;
  return { body: shown(favorite) };
};

const remove = ({ parameters }: InterceptedRequest) => {
  const favorite = favoriteOf(parameters.id);
  const kept = favorites.of();
  // Compares objects, not ids, which works because `favoriteOf` returns an element of this very
  // list.
  kept.wagers = kept.wagers.filter((one) => one !== favorite);
  return { body: favorite };
};

export const initialize = () => {
  const groups = '/draw-games/favorite-wagers/groups';
  answer({ verb: 'GET', path: groups, reply: listGroups });
  answer({ verb: 'GET', path: `${groups}/:id`, reply: ({ parameters }) => ({ body: groupOf(parameters.id) }) });
  answer({ verb: 'PUT', path: `${groups}/:id`, reply: changeGroup });
  answer({ verb: 'DELETE', path: `${groups}/:id`, status: 204, reply: freeGroup });
  failure('noResponseOnRetrievalDigitalPlayslip', { verb: 'GET', path: groups });

  const wagers = '/draw-games/favorite-wagers/wagers';
  answer({ verb: 'GET', path: wagers, reply: listWagers });
  answer({ verb: 'POST', path: wagers, reply: add });
  answer({
    verb: 'GET',
    path: `${wagers}/:id`,
    reply: ({ parameters }) => ({ body: shown(favoriteOf(parameters.id)) }),
  });
  answer({ verb: 'PUT', path: `${wagers}/:id`, reply: change });
  answer({ verb: 'DELETE', path: `${wagers}/:id`, reply: remove });
};
