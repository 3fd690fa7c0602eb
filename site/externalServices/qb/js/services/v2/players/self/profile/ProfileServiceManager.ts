/*
 * Reads a player's profile and saves changes to it. A save starts from an empty model with the
 * changes as `attrs`, so no profile has to be read first.
 */
import { type PlayerProfile, PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { readFilled, write } from 'site/externalServices/qb/js/utils/request';

export const ProfileServiceManager = {
  getPlayerProfile: () => readFilled(new PlayerProfileModel(), 'ERROR.KTS.Player.Profile.GetProfile'),

  /** Only the fields given are sent. */
  updatePlayerProfile: (changes: PlayerProfile) =>
    write(new PlayerProfileModel(), 'ERROR.KTS.Player.Profile.UpdateProfile', { type: 'PUT', attrs: changes }),
};
