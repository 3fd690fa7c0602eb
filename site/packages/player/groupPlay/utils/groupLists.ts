import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { type GroupFilter, GroupsCollection } from 'site/externalServices/qb/js/models/GroupsCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type Pages, PlatformPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { drawsOf } from './drawsOf';

/** A group with what else its card tells. */
export interface ListedGroup {
  group: GroupModel;
  /** Those of its game; nothing where they cannot be read. */
  draws?: DrawInfoCollection;
  isCaptain?: boolean;
}

export interface GroupList {
  count: number;
  /** The first one is read. */
  pages: Pages<ListedGroup>;
}

const perPage = 10;

/** The groups are there, but not their draws. */
export class DrawsMissing extends UserError {
  constructor() {
    super(common.groupPlay.couldNotRetrieveDrawInformation);
  }
}

/** Voucher players and those of the light level play in no groups. */
export const canHaveGroups = () =>
  session.isAuthenticated() &&
  !session.anonymousVoucherLogin &&
  session.getPlayerData()?.registrationLevelName !== 'light';

const readDraws = async (groups: GroupsCollection) => {
  try {
    const { model } = await quietly(() =>
      externalservicemanager.getDrawInfo({
        startDate: groups.getEarliestStartingGroup(),
        nextDraws: groups.getLongestduration(),
        gameNames: groups.getDistinctGameNames().join(','),
        skipCache: true,
      }),
    );
    return model;
  } catch {
    throw new DrawsMissing();
  }
};

const withDraws = async (groups: GroupsCollection): Promise<ListedGroup[]> => {
  if (!groups.length) return [];
  const draws = await readDraws(groups);
  return Promise.all(
    groups.models.map(async (group) => {
      // A later group's draws may lie beyond those that were read for all.
      if (draws.getNextDrawForGroup(group)) return { group, draws };
      return { group, draws: await drawsOf(group).catch(() => undefined) };
    }),
  );
};

/** Page by page: the draws of some groups have to be asked for one by one. */
const listOf = async ({ models }: GroupsCollection, led?: GroupsCollection): Promise<GroupList> => {
  let start = 0;
  const pages = new PlatformPages(async () => {
    const listed = await withDraws(new GroupsCollection(models.slice(start, start + perPage)));
    start += perPage;
    return {
      items: listed.map((one) => ({ ...one, isCaptain: led && one.group.isCaptain(led) })),
      nextPageUrl: start < models.length ? String(start) : null,
    };
  });
  await pages.next();
  return { count: models.length, pages };
};

/** Those that the player is in. */
export const readMyGroups = async (filter: GroupFilter) => {
  const [groups, led] = await quietly(() =>
    Promise.all([
      externalservicemanager.getMyGroups(filter),
      externalservicemanager.getLeaderGroups(filter.availability !== false),
    ]),
  );
  return listOf(groups.model, led.model);
};

/** Those that the player could join. */
export const readPublicGroups = async (filter: GroupFilter) => {
  const isMember = session.isAuthenticated() ? false : null;
  const { model } = await quietly(() => externalservicemanager.discoverGroups({ ...filter, isMember }));
  return listOf(model);
};
