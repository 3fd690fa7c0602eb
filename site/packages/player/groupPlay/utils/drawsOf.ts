import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';

/** The draws in which the group takes part, past and to come. */
export const drawsOf = async (group: GroupModel) => {
  const { model } = await quietly(() =>
    externalservicemanager.getDrawInfo({
      startDate: group.get('deadlineToJoin'),
      nextDraws: group.getDuration(),
      gameNames: group.getGameName() ?? '',
      skipCache: true,
    }),
  );
  return model;
};
