import { BleWagerPurchaseProtocol } from 'site/game/common/utils/protocol/BleWagerPurchaseProtocol';
import { logFailure } from 'site/game/common/utils/protocol/bleLog';
import { releaseDongle, reserveDongle } from 'site/game/common/utils/protocol/dongles';
import { disconnectRequest, endpointsOf } from 'site/game/common/utils/protocol/frames';
import { answered } from 'site/game/common/utils/protocol/within';
import { type BluetoothCentral, bluetooth, type Endpoint } from 'site/js/native/bluetooth';
import type { FoundDevice } from 'site/js/native/shell';
import { quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { type OnFailure, retry, until } from './endings';

/** The steps of a purchase as the tests take them: tried again at once, without the player's overlay, and until `signal`. */

/** Rejects with a text for the tester where the phone cannot search, or may not. */
export const searchingPhone = async () => {
  const { central } = bluetooth();
  if (!central) throw new UserError('This app does not support ble central plugin');
  await BleWagerPurchaseProtocol.hasPermission();
  return central;
};

export const reserve = (cartId: string, found: readonly FoundDevice[], signal: AbortSignal, onFailure?: OnFailure) => {
  const nearestFirst = () => [...found].sort((a, b) => b.rssi - a.rssi);
  return retry(signal, () => quietly(() => reserveDongle(cartId, nearestFirst())), onFailure);
};

export const release = (cartId: string, id: string) => quietly(() => releaseDongle(cartId, id));

/** Gives where the device takes carts. */
export const connect = async (central: BluetoothCentral, id: string, signal: AbortSignal, onFailure?: OnFailure) => {
  const [endpoint] = endpointsOf(await retry(signal, () => until(signal, central.connect(id)), onFailure));
  if (!endpoint) throw new Error('The device takes no carts.');
  return endpoint;
};

export class ConnectionLost extends Error {}

export const write = (
  central: BluetoothCentral,
  endpoint: Endpoint,
  bytes: Uint8Array,
  signal: AbortSignal,
  onFailure?: OnFailure,
) =>
  retry(
    signal,
    () => until(signal, central.write(endpoint, bytes)),
    async (failures) => {
      onFailure?.(failures);
      if (!(await central.isConnected(endpoint.device))) throw new ConnectionLost('The connection is lost.');
    },
  );

/** A terminal wants to be told first. */
export const disconnect = async (central: BluetoothCentral, id: string, endpoint?: Endpoint) => {
  if (endpoint) await answered(central.writeUnconfirmed(endpoint, disconnectRequest)).catch(logFailure);
  await answered(central.disconnect(id));
};
