import { mockstate } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { native } from 'site/js/native/native';
import type { PushPayload } from 'site/js/native/shell';
import { commonutils } from 'site/js/utils/common/CommonUtils';

declare module 'site/js/bootstrap/namespace' {
  interface AppMock {
    /** Lets a message come, from the console. */
    PushPlugin?: { sendNotification(payload: PushPayload, delay?: number | string): void };
  }
}

const registrationTime = 3000;
const profiles = ['AN1', 'AN2', 'AN3', 'AN4', 'AN5', 'AN6', 'AN7', 'AN8', 'AN9', 'AN10', 'AP1', 'AP2', 'AP3'];
/** As long as a real token. */
const tail = 'q7zk2m9xw4'.repeat(15).slice(0, 146);

/** "?pushProfile=AN3" in the page's address makes it another device; one that is unknown gets no token. */
const tokenOfDevice = () => {
  const profile = commonutils.getURLParameter('pushProfile') ?? 'AN2';
  if (profile === 'RANDOM') return 'RANDOM-';
  return profiles.includes(profile) ? `${profile.toLowerCase()}-${tail}` : '';
};

/** Stands in for a phone's push service. */
export const simulatePushes = () => {
  let receive: (payload: PushPayload) => void = () => undefined;
  native.push = {
    platform: 'ANDROID',
    getToken: () => new Promise((resolve) => setTimeout(() => resolve(tokenOfDevice()), registrationTime)),
    onNotification(handler) {
      receive = handler;
    },
  };
  mockstate().PushPlugin = {
    sendNotification: (payload, delay = 0) => setTimeout(() => receive(payload), Number(delay)),
  };
};
