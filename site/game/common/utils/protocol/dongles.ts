import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { refusalOf } from 'site/game/common/utils/buying/Outcome';
import type { BluetoothCentral, Endpoint } from 'site/js/native/bluetooth';
import { isIos } from 'site/js/native/platform';
import type { FoundDevice } from 'site/js/native/shell';
import { inBackground } from 'site/js/utils/common/inBackground';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { logFailure } from './bleLog';
import { disconnectRequest, dongleService } from './frames';
import { answered, within } from './within';

/** The devices by which terminals are reached, step by step. Each step is tried once. */

const searchTime = 2000;

/** Looks for them until there is one. More are added to the `found` until the search is stopped. */
export const findDongles = async (central: BluetoothCentral) => {
  const found: FoundDevice[] = [];
  const search = new AbortController();
  let ended: Promise<unknown> = Promise.resolve();
  const first = new Promise<void>((resolve) => {
    const add = (device: FoundDevice) => {
      if (!device.id) return;
      if (!found.some(({ id }) => id === device.id)) found.push(device);
      resolve();
    };
    ended = central.find(dongleService, add, search.signal);
  });
  const stop = async () => {
    search.abort();
    await answered(ended).catch(logFailure);
  };
  await within(searchTime, Promise.race([first, ended]));
  if (found.length) return { found, stop };
  await stop();
  throw new Error('No terminal is near.');
};

/** Has the platform keep one of them for the cart, and gives its id. */
export const reserveDongle = async (cartId: string, found: readonly { id: string }[]): Promise<string> => {
  const dongles = found.map(({ id }) => ({ id }));
  try {
    const { response } = await externalservicemanager.reserveBleDongle(cartId, dongles, 'NOWAIT');
    return String(response.id);
  } catch (error) {
    if (refusalOf(error).code === 'DONGLE_NOT_AVAILABLE') throw new Error('Others have all terminals that are near.');
    throw new UserError(common.bleDongleReservationError);
  }
};

/** Never fails: a device that cannot be reached any more has lost the phone, too. */
export const disconnectDongle = async (central: BluetoothCentral, id: string, endpoint?: Endpoint) => {
  if (endpoint) {
    await answered(central.stopListening(endpoint)).catch(logFailure);
    if (isIos()) await answered(central.writeUnconfirmed(endpoint, disconnectRequest)).catch(logFailure);
  }
  await answered(central.disconnect(id)).catch(logFailure);
};

/** Never fails: the platform then frees the device itself, later. */
export const releaseDongle = async (cartId: string, id: string) => {
  const release = externalservicemanager.releaseBleDongle(cartId, { id });
  inBackground('ble', release);
  await Promise.allSettled([release]);
};
