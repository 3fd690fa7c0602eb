import { mobileconfig } from 'site/config/MobileConfig';
import { type InterceptedRequest, interception, type Registration } from './Interception';

/** An answer of the built-in platform; none while the platform is switched off. */
export const answer = (registration: Registration) => {
  if (mobileconfig.externalServiceManagerMockEnabled) interception.register(registration);
};

/** A failure asked for by name in `dynamicMockLoader`; it also stands in the way of the real platform. */
export const failure = (name: string, registration: Registration) => {
  if (mobileconfig.dynamicMockLoader[name]) interception.register(registration);
};

/** The body of a write. One that is missing or no JSON throws, which answers the request with a 500. */
export const bodyOf = <T>(request: InterceptedRequest) => JSON.parse(request.body ?? '') as T;
