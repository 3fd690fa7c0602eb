import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer } from 'site/js/mock/MockHandler';
import sessionCheck from './default.json';

const reply = () => {
  const { profile, access } = signedIn();
  const { userName, registrationLevel } = profile;
  return { body: { ...sessionCheck, userName, registrationLevel, acl: { ...sessionCheck.acl, ...access } } };
};

export const initialize = () => answer({ verb: 'GET', path: '/session-check', reply });
