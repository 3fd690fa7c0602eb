/*
 * Reads the signed-in player's profile and merges changes into the stored one, answering with the
 * merged result; both paths share these handlers, and changes come by PUT.
 */
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const read = () => ({ body: signedIn().profile });
const update = (request: InterceptedRequest) => ({ body: merge(signedIn().profile, bodyOf<object>(request)) });

export const initialize = () => {
  for (const path of ['/players/self/profile', '/userprofile.do']) {
    answer({ verb: 'GET', path, reply: read });
    answer({ verb: 'PUT', path, reply: update });
  }
};
