/*
 * Reads the wager limits and saves them as one collection. Saving is the collection's own method,
 * so it is handed to `send` as a callback.
 */
import { WagerLimitsCollection } from 'site/externalServices/qb/js/models/WagerLimitsCollection';
import { read, send } from 'site/externalServices/qb/js/utils/request';

export const LimitsServiceManager = {
  getWagerLimits: () => read(new WagerLimitsCollection(), 'ERROR.KTS.Player.Limits.GetWagerLimits'),

  /** The list is written whole. */
  updateWagerLimits: (limits: WagerLimitsCollection) =>
    send<WagerLimitsCollection>('ERROR.KTS.Player.Limits.UpdateWagerLimits', {}, (options) => limits.save(options)),
};
