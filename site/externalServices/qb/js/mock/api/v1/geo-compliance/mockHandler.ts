import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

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
  answer({ verb: 'GET', path: '/v2/draw-games/device-auth', reply: () => ({ body: {} }) });
  answer({ verb: 'GET', path: phone, reply: () => ({ body: mobile.of() }) });
  answer({ verb: 'PUT', path: phone, reply: (request) => ({ body: mobile.put(bodyOf(request)) }) });
  answer({ verb: 'GET', path: optIn, reply: () => ({ body: consent.of() }) });
  answer({ verb: 'POST', path: optIn, reply: () => ({ body: consent.put({ status: 'OPTED_IN' }) }) });
  answer({ verb: 'DELETE', path: optIn, reply: () => ({ body: consent.put({ status: 'OPTED_OUT' }) }) });
  answer({ verb: 'GET', path: `${optIn}-sms`, reply: () => ({ body: { number: '55501', text: 'YES' } }) });
  answer({ verb: 'POST', path: '/player-location/register', reply: (request) => ({ body: bodyOf(request) }) });
};
