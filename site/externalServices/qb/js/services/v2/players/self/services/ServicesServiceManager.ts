/*
 * Reads a player's services and saves one of them. Both calls run through `unlessItFails`, which
 * turns a `ServiceError` into `undefined`, so a caller is not told that a save has failed.
 */
import { type PlayerService, ServiceModel } from 'site/externalServices/qb/js/models/ServiceModel';
import { ServicesCollection } from 'site/externalServices/qb/js/models/ServicesCollection';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, write } from 'site/externalServices/qb/js/utils/request';

const key = 'ERROR.KTS.SYSTEM_ERROR';

const unlessItFails = async <T>(work: Promise<T>) => {
  try {
    // The `await` is needed: a promise returned as it is would reject outside this `try`.
    return await work;
  } catch (error) {
    // Errors of other kinds, such as a mistake in the code, still reach the caller.
    if (!(error instanceof ServiceError)) throw error;
    return undefined;
  }
};

/** Neither ever fails: a player whose services cannot be read has none. */
export const ServicesServiceManager = {
  async getPlayerSevices(): Promise<PlayerService[]> {
    const reply = await unlessItFails(read<ServicesCollection, PlayerService[]>(new ServicesCollection(), key));
    return reply?.response ?? [];
  },

  async setPlayerSevices(serviceId: number, service: PlayerService): Promise<void> {
    // `serviceId` comes last and so wins over one inside `service`.
    await unlessItFails(write(new ServiceModel({ ...service, serviceId }), key));
  },
};
