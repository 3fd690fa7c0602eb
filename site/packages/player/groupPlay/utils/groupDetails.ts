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

/** Far draws have no jackpot of their own yet: the one that can be won now is shown for them. */
const showJackpots = async (draws: DrawInfoCollection) => {
  const next = await quietly(() => GroupPlayUtils.getJackpotAmounts());
  for (const draw of draws.models) {
    const jackpot = next.find((one) => one.get('gameName') === draw.get('gameName'))?.get('estimatedJackpot');
    if (jackpot) draw.set('estimatedJackpot', jackpot);
  }
};

export const readGroupDetails = async (id: string, isMember: boolean): Promise<GroupDetails> => {
  const group = await readGroup(id);
  const [draws, isCaptain] = await Promise.all([drawsOf(group), leadsGroup(group)]);
  if (session.isAuthenticated() && draws.length) await showJackpots(draws);
  return { group, draws, isMember, isCaptain };
};
