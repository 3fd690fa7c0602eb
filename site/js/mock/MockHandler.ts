import { mobileconfig } from 'site/config/MobileConfig';
import { type InterceptedRequest, interception, Refusal, type Registration } from './Interception';

/** An answer of the built-in platform; none while the platform is switched off. */
export const answer = (registration: Registration) => {
  if (mobileconfig.externalServiceManagerMockEnabled) interception.register(registration);
};

const beUnavailable = () => {
  throw new Refusal('SYSTEM_UNAVAILABLE', 500);
};

/**
 * A failure that is switched on by name in `dynamicMockLoader`, at any time. It answers before the normal reply, and
 * also stands in the way of the real platform. Without a reply of its own the system is unavailable.
 */
export const failure = (name: string, registration: Registration) =>
  interception.register({
    reply: beUnavailable,
    ...registration,
    isOn: () => Boolean(mobileconfig.dynamicMockLoader[name]),
  });

/** As `failure`, of a trouble that passes: it is switched off as it fails, and the next attempt succeeds. */
export const passingFailure = (name: string, registration: Registration) =>
  failure(name, {
    ...registration,
    reply(request) {
      mobileconfig.dynamicMockLoader[name] = false;
      return (registration.reply ?? beUnavailable)(request);
    },
  });

/**
 * An answer that sells. With `noResponseOnWagerSubmission`, or a further name, it is bought all the same; only the phone
 * does not hear of it.
 */
export const sale = (registration: Registration, ...names: string[]) => {
  answer(registration);
  for (const name of ['noResponseOnWagerSubmission', ...names]) {
    failure(name, {
      ...registration,
      async reply(request) {
        if (mobileconfig.externalServiceManagerMockEnabled) await registration.reply?.(request);
        throw new Refusal('UNKNOWN_SYSTEM_EXCEPTION', 500);
      },
    });
  }
};

/** The body of a write. One that is missing or no JSON throws, which answers the request with a 500. */
export const bodyOf = <T>(request: InterceptedRequest) => JSON.parse(request.body ?? '') as T;
