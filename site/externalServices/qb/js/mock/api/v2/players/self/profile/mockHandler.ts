import { PlayerRecords } from 'site/externalServices/qb/js/mock/PlayerRecords';
import { answer } from 'site/js/mock/MockHandler';
import Demo from './default.json';
import LightUser from './lightUser.json';
import LowBalanceUser from './lowBalanceUser.json';

export const profile = new PlayerRecords(
  'v2/players/self/profile',
  { Demo, LowBalanceUser, LightUser },
  (player) => player.profile,
);

const url = /\/\/mock\/api\/v2\/players\/self\/profile(\?_=\d+)?$/;

export const initialize = () => {
  profile.reset();
  answer({ verb: 'GET', url, reply: profile.read });
  answer({ verb: 'PUT', url, reply: profile.update });
};
