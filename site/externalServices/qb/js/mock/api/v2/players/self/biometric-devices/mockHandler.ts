/*
 * Answers for two kinds of device that are kept apart. Those for biometric sign-in belong to a
 * demo player and are addressed by the id in the path. The phone for push messages is a single
 * record in the store, under a key made from the app's name, so it needs no player. Reading it is
 * refused until a phone has been written there.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { store } from 'site/js/utils/common/store';
import configuration from './configuration.json';

const path = '/players/self/biometric-devices';

const deviceOf = (id: number, name: string, authenticationEnabled: boolean) => {
  const now = Date.now();
  const times = { lastFingerPrintLogin: now, lastPasswordLogin: now, dateUpdated: now, dateCreated: now };
  return { id, name, ...times, authenticationEnabled, uid: crypto.randomUUID() };
};

/** That may sign in by fingerprint or face. */
const devices = new PlayerPart('devices', ({ profile }) =>
  profile.userName === 'Demo'
    ? [deviceOf(1, 'Nexus 5X', false), deviceOf(2, 'iPad Mini 2', true), deviceOf(3, 'Nvidia Tab K1', true)]
    : [],
);

const change = (request: InterceptedRequest) => {
  // Ids are numbers here but texts in the path: 2 has to match "2".
  const device = devices.of().find(({ id }) => String(id) === request.parameters.id);
  if (!device) throw new Refusal('NOT_FOUND', 404);
  return { body: merge(device, bodyOf(request)) };
};

/** That gets push messages: the phone as it has registered itself. */
interface ClientDevice {
  applicationId: string;
  deviceType: string;
  enabled: boolean;
}

/** Whoever is signed in, or nobody. */
const key = `${mobileconfig.appName}clientDevice`;

/**
 * Makes the handler for one value of the flag. The body is spread first, so this flag wins over
 * what the phone sends, such as enabled: null.
 */
const register = (enabled: boolean) => (request: InterceptedRequest) => {
  const device = { ...bodyOf<ClientDevice>(request), enabled };
  store.set(key, device);
  return { body: device };
};

const registered = () => {
  const device = store.get<ClientDevice>(key);
  if (!device) throw new Refusal('CLIENT_DEVICE_NO_CONTACT_FOUND');
  return { body: device };
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: () => ({ body: devices.of() }) });
  answer({ verb: 'GET', path: `${path}/configuration`, reply: () => ({ body: configuration }) });
  answer({ verb: 'PUT', path: `${path}/:id`, reply: change });
  answer({
    verb: 'DELETE',
    path: `${path}/:id`,
    status: 204,
    reply({ parameters }) {
      // An id that is not in the list removes nothing and is still answered with 204.
      devices.put(devices.of().filter(({ id }) => String(id) !== parameters.id));
      return {};
    },
  });
  answer({ verb: 'POST', path: '/players/client-device/get', reply: registered });
  answer({ verb: 'POST', path: '/players/client-device/register', reply: register(true) });
  answer({ verb: 'PUT', path: '/players/client-device/update', reply: registered });
  // The phone is stored again with enabled false instead of being dropped, so a later get returns
  // it and does not refuse.
  answer({ verb: 'PUT', path: '/players/client-device/delete', reply: register(false) });
};
