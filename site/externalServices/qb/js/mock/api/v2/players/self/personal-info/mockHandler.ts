/*
 * Reads and changes the personal info of whoever is signed in, under two paths that behave alike;
 * PUT and POST share one handler, which merges the body into the stored record.
 */
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const read = () => ({ body: signedIn().personalInfo });

const update = (request: InterceptedRequest) => {
  // Kept out of the merge so that a sent list replaces the stored one outright; a body without the
  // field leaves the stored devices as they are.
  const { pushClients, ...changes } = bodyOf<PersonalInfo>(request);
  const person = merge(signedIn().personalInfo, changes);
  // Sent whole: a device that is missing was removed.
  if (pushClients !== undefined) person.pushClients = pushClients;
  return { body: person };
};

export const initialize = () => {
  for (const path of ['/players/self/personal-info', '/userinfo.do']) {
    answer({ verb: 'GET', path, reply: read });
    answer({ verb: 'PUT', path, reply: update });
    answer({ verb: 'POST', path, reply: update });
  }
};
