import { mobileconfig } from 'site/config/MobileConfig';
import { mockstate } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer } from 'site/js/mock/MockHandler';
import sessionCheck from './default.json';

const reply = () => {
  const level = mockstate().regUser?.profile.registrationLevel;
  const acl = { ...sessionCheck.acl, draw_games: level === mobileconfig.fullRegistrationLevel };
  return { body: { ...sessionCheck, acl } };
};

export const initialize = () => answer({ verb: 'GET', url: /\/session-check(\?_=\d+)*$/, reply });
