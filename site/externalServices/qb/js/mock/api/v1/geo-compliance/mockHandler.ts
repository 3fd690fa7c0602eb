/*
 * Answers for a player's consent to being located and for the mobile number that goes with it.
 * Both are kept as parts of the player, which GET reads and the other verbs overwrite, while the
 * remaining paths give fixed replies or send the body back.
 */
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/**
 * The starting value depends on the user name; after that the POST and DELETE on the opt-in path
 * decide.
 */
const consent = new PlayerPart<{ status: string }>('geoConsent', ({ profile }) => ({
  status: profile.userName === 'Demo' ? 'OPTED_IN' : 'NOT_OPTED_IN',
}));
const mobile = new PlayerPart('geoMobile', ({ personalInfo }) => ({
  mobileNumber: personalInfo.phones?.MOBILE?.number ?? '',
}));

/** Where the player is: always inside the state. */
export const initialize = () => {
  const phone = '/geo-compliance/self/mobile-phone';
  const optIn = '/geo-compliance/self/opt-in';
  const nothingToDo = { code: 'NO_OPTIN_REQUIRED' };
  answer({ verb: 'GET', path: '/v2/draw-games/device-auth', status: 401, reply: () => ({ body: nothingToDo }) });
  answer({ verb: 'GET', path: phone, reply: () => ({ body: mobile.of() }) });
  answer({ verb: 'PUT', path: phone, reply: (request) => ({ body: mobile.put(bodyOf(request)) }) });
  answer({ verb: 'GET', path: optIn, reply: () => ({ body: consent.of() }) });
  answer({ verb: 'POST', path: optIn, reply: () => ({ body: consent.put({ status: 'OPTED_IN' }) }) });
  // OPTED_OUT differs from the NOT_OPTED_IN of a player who has never chosen.
  answer({ verb: 'DELETE', path: optIn, reply: () => ({ body: consent.put({ status: 'OPTED_OUT' }) }) });
  answer({
    verb: 'GET',
    path: `${optIn}-sms`,
    reply: () => ({ body: { content: 'K7mQ2xV9bT4nR8cW1zL6pD3sH5fJ0gYa' } }),
  });
  answer({ verb: 'POST', path: '/player-location/register', reply: (request) => ({ body: bodyOf(request) }) });
};
