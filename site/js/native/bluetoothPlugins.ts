/*
 * Turns the callback plugins of the shell into the promises and events that the rest of the app
 * works with. Calls with one outcome pass through `call` or `answers`; searches, connections and
 * notifications go on for longer and keep their own callbacks. On the peripheral side both phones
 * report through one `onEvent`: Android's JSON texts are translated by a table, while on iOS the
 * events are put together here from separate handlers.
 */
import type { BluetoothCentral, BluetoothPeripheral, CartOffer, TerminalEvent } from './bluetooth';
import { isAndroid } from './platform';
import type { BleCentral, BlePeripheralAndroid, BlePeripheralIos, BleTerminalEvent } from './shell';

type Done = () => void;
type Failed = (reason?: unknown) => void;

/** By which terminals know the phone, and where they read the cart. */
export const cartService = '19843928-60CA-4312-979E-13FEA280376A';
const cartCharacteristic = '08590F7E-DB05-467E-8757-72F6FAEB13D4';

/**
 * `JSON.stringify` gives undefined for a missing reason, hence the empty text at the end. A record
 * such as { code: 3 } becomes '{"code":3}'.
 */
const reasonOf = (reason: unknown) => (reason instanceof Error ? reason.message : JSON.stringify(reason)) ?? '';
const failure = (reason: unknown) => new Error(`Bluetooth: ${reasonOf(reason)}`);

/** A call of a plugin that tells of its end by one of two callbacks. */
const call = (start: (done: Done, failed: Failed) => void) =>
  new Promise<void>((resolve, reject) => start(resolve, (reason) => reject(failure(reason))));

/**
 * Here the second callback is an answer and no error: the promise resolves to false, and the
 * reason is dropped.
 */
const answers = (ask: (yes: Done, no: Failed) => void) =>
  new Promise<boolean>((resolve) =>
    ask(
      () => resolve(true),
      () => resolve(false),
    ),
  );

/** The plugins take the bytes alone, and not what they are a part of. */
const bufferOf = (bytes: Uint8Array) => new Uint8Array(bytes).buffer;

export const centralOf = (plugin: BleCentral): BluetoothCentral => ({
  async switchOn() {
    if (await answers((yes, no) => plugin.isEnabled(yes, no))) return;
    // Only Android can be asked to switch on. Elsewhere the caller gets an error that reads:
    // Bluetooth: "off".
    if (!isAndroid()) throw failure('off');
    await call((done, failed) => plugin.enable(done, failed));
  },
  find: (service, onFound, signal) =>
    new Promise((resolve, reject) => {
      // A signal that is already aborted sends no further event, so a search started now would
      // never be stopped by it.
      if (signal.aborted) return resolve();
      // A search that cannot be stopped is over for the app all the same.
      const stop = () => plugin.stopScan(resolve, () => resolve());
      // Aborting is the regular end of a search: the promise stays open until then, and resolves
      // once the plugin has answered the stop.
      signal.addEventListener('abort', stop, { once: true });
      plugin.startScan(
        [service],
        (device) => {
          // The plugin may still report devices between the abort and the end of the scan; these
          // are dropped.
          if (!signal.aborted) onFound(device);
        },
        (reason) => {
          // This search is over, so a later abort must not call `stopScan`, which names no
          // particular search.
          signal.removeEventListener('abort', stop);
          reject(failure(reason));
        },
      );
    }),
  connect: (device, onLost) =>
    new Promise((resolve, reject) => {
      // The plugin uses one callback for a failed attempt and for a later break. This flag tells
      // them apart: before the connection the promise rejects, afterwards `onLost` is called,
      // since a settled promise could tell nothing more.
      let isConnected = false;
      plugin.connect(
        device,
        (connected) => {
          isConnected = true;
          resolve(connected);
        },
        (reason) => (isConnected ? onLost?.() : reject(failure(reason))),
      );
    }),
  isConnected: (device) => answers((yes, no) => plugin.isConnected(device, yes, no)),
  write: ({ device, service, characteristic }, bytes) =>
    call((done, failed) => plugin.write(device, service, characteristic, bufferOf(bytes), done, failed)),
  writeUnconfirmed: ({ device, service, characteristic }, bytes) =>
    call((done, failed) => plugin.writeWithoutResponse(device, service, characteristic, bufferOf(bytes), done, failed)),
  listen({ device, service, characteristic }, onBytes, onFailed) {
    const notify = (bytes: ArrayBuffer) => onBytes(new Uint8Array(bytes));
    plugin.startNotification(device, service, characteristic, notify, (reason) => onFailed(failure(reason)));
  },
  stopListening: ({ device, service, characteristic }) =>
    call((done, failed) => plugin.stopNotification(device, service, characteristic, done, failed)),
  disconnect: (device) => call((done, failed) => plugin.disconnect(device, done, failed)),
});

/**
 * `atob` gives one character for each byte, so its code is the byte: "Bf8=" becomes 5 and 255.
 */
const bytesIn = (base64: string) => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

/** What Android's plugin calls the events. */
const events: Record<BleTerminalEvent['type'], (response: string) => TerminalEvent> = {
  START_ADVERTISING: () => ({ type: 'advertising' }),
  TERMINAL_CONNECTED: (rssi) => ({ type: 'connected', rssi }),
  TERMINAL_READ: () => ({ type: 'read' }),
  TERMINAL_VALIDATION: (base64) => ({ type: 'validation', bytes: bytesIn(base64) }),
  TERMINAL_ACKNOWLEDGEMENT: (base64) => ({ type: 'acknowledgement', bytes: bytesIn(base64) }),
  TERMINAL_DISCONNECTED: () => ({ type: 'disconnected' }),
  STOP_ADVERTISING: () => ({ type: 'stopped' }),
  UNSUPPORTED_DEVICE: () => ({ type: 'unsupported' }),
  UNABLE_TO_START: (reason) => ({ type: 'unableToStart', reason }),
};

const eventIn = (text: string): TerminalEvent | undefined => {
  try {
    const { type, response } = JSON.parse(text) as BleTerminalEvent;
    // A type that is not in the table gives undefined, which the caller passes over. The response
    // may be a number or missing: -60 becomes "-60", and nothing becomes an empty text.
    return events[type]?.(String(response ?? ''));
  } catch {
    // Bytes that are not valid Base64 end here too, since `atob` throws within the same block.
    return { type: 'unreadable', text };
  }
};

export const peripheralOfAndroid = (plugin: BlePeripheralAndroid): BluetoothPeripheral => ({
  prepare: () => plugin.startGattServer(),
  isSupported: () => answers((yes, no) => plugin.isSupported(yes, no)),
  offer({ cartId, advertisement }, onEvent) {
    const tell = (text: string) => {
      const event = text && eventIn(text);
      if (event) onEvent(event);
    };
    const fail = (reason: unknown) => onEvent({ type: 'failed', reason: reasonOf(reason) });
    plugin.start(tell, fail, bufferOf(cartId), bufferOf(advertisement));
  },
  withdraw: () => call((done, failed) => plugin.stop(done, failed)),
});

/**
 * `current` is shared by `offer` and `withdraw`, and holds the offer that still counts. Offers are
 * compared by identity, so a second one with equal bytes is still another offer.
 */
export const peripheralOfIos = (plugin: BlePeripheralIos): BluetoothPeripheral => {
  let current: CartOffer | undefined;

  return {
    prepare: () => undefined,
    isSupported: async () => true,
    async offer(offer, onEvent) {
      // Set before the first await, so that a withdrawal or a newer offer during the wait is
      // noticed below.
      current = offer;
      const { properties, permissions } = plugin;
      plugin.onReadRequest(() => onEvent({ type: 'read' }));
      plugin.onWriteRequest((bytes) => onEvent({ type: 'acknowledgement', bytes: new Uint8Array(bytes) }));
      plugin.onBluetoothStateChange((state) => onEvent({ type: 'bluetooth', state }));
      // The flags are bits and are joined: with READ 2 and WRITE 8 the properties are 10.
      const cart = {
        uuid: cartCharacteristic,
        properties: properties.WRITE | properties.READ,
        permissions: permissions.WRITEABLE | permissions.READABLE,
        value: bufferOf(offer.cartId),
      };
      try {
        await plugin.createService({ uuid: cartService, characteristics: [cart] });
        // It may have been withdrawn while the player was asked for the permission.
        if (current !== offer) return;
        // Told before advertising has begun, so a "failed" can still follow it.
        onEvent({ type: 'offered' });
        await Promise.all([
          // The name takes text: each character stands for a byte.
          plugin.startAdvertising(cartService, String.fromCharCode(...offer.advertisement)),
          plugin.setCharacteristicValue(cartService, cart.uuid, cart.value),
        ]);
      } catch (reason) {
        onEvent({ type: 'failed', reason: reasonOf(reason) });
      }
    },
    async withdraw() {
      // Cleared before the plugin is called: an offer still waiting for its service then gives up,
      // however long the stop takes.
      current = undefined;
      await plugin.stopAdvertising(cartService);
    },
  };
};
