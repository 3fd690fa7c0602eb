import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { session } from 'site/js/utils/session/Session';
import { drawsOf } from './drawsOf';
import { GroupPlayUtils } from './GroupPlayUtils';

export interface GroupDetails {
  group: GroupModel;
  draws: DrawInfoCollection;
  /** As the page's address says. */
  isMember: boolean;
  isCaptain: boolean;
}

export const readGroup = async (id: string) => (await quietly(() => externalservicemanager.getGroupDetails(id))).model;

/** Visitors lead none. */
export const leadsGroup = async (group: GroupModel) => {
  if (!session.isAuthenticated()) return false;
  const { model } = await quietly(() => externalservicemanager.getLeaderGroups(group.get('available') ?? undefined));
  return group.isCaptain(model);
};

/** What can be won next. Visitors are shown what the group's own draws say. */
const readJackpots = async () => (session.isAuthenticated() ? quietly(() => GroupPlayUtils.getJackpotAmounts()) : []);

const readWithDraws = async (id: string) => {
  const group = await readGroup(id);
  const [draws, isCaptain] = await Promise.all([drawsOf(group), leadsGroup(group)]);
  return { group, draws, isCaptain };
};

export const readGroupDetails = async (id: string, isMember: boolean): Promise<GroupDetails> => {
  const [details, next] = await Promise.all([readWithDraws(id), readJackpots()]);
  // Far draws have no jackpot of their own yet: the one that can be won now is shown for them.
  for (const draw of details.draws.models) {
    const jackpot = next.find((one) => one.get('gameName') === draw.get('gameName'))?.get('estimatedJackpot');
    if (jackpot) draw.set('estimatedJackpot', jackpot);
  }
  return { ...details, isMember };
};
