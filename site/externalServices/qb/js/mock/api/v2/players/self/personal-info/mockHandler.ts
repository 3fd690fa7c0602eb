import { PlayerRecords } from 'site/externalServices/qb/js/mock/PlayerRecords';
import { answer } from 'site/js/mock/MockHandler';
import Demo from './default.json';
import LightUser from './lightUser.json';
import LowBalanceUser from './lowBalanceUser.json';

export const personalInfo = new PlayerRecords(
  'v2/players/self/personal-info',
  { Demo, LowBalanceUser, LightUser },
  (player) => player.personalInfo,
);

const url = /\/\/mock\/api\/v2\/players\/self\/personal-info(\?_=\d+)?$/;

export const initialize = () => {
  personalInfo.reset();
  answer({ verb: 'GET', url, reply: personalInfo.read });
  answer({ verb: 'PUT', url, reply: personalInfo.update });
};
