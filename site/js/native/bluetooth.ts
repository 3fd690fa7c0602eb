import { centralOf, peripheralOfAndroid, peripheralOfIos } from './bluetoothPlugins';
import { native } from './native';
import type { ConnectedDevice, FoundDevice } from './shell';

/** What of a connected device is written to and listened to. */
export interface Endpoint {
  device: string;
  service: string;
  characteristic: string;
}

/** The phone looks for devices and talks to them. What a promise tells of has been done, or it rejects. */
export interface BluetoothCentral {
  /** Asks the player to, where the phone lets an app ask. Rejects while Bluetooth is off. */
  switchOn(): Promise<void>;
  /** Reports what offers the service, each device again and again. Resolves when `signal` has ended the search. */
  find(service: string, onFound: (device: FoundDevice) => void, signal: AbortSignal): Promise<void>;
  /** `onLost` is called when the connection breaks later. */
  connect(device: string, onLost?: () => void): Promise<ConnectedDevice>;
  isConnected(device: string): Promise<boolean>;
  /** Resolves when the device has confirmed it. */
  write(to: Endpoint, bytes: Uint8Array): Promise<void>;
  writeUnconfirmed(to: Endpoint, bytes: Uint8Array): Promise<void>;
  /** Until `stopListening`; `onFailed` is called when it cannot listen. */
  listen(to: Endpoint, onBytes: (bytes: Uint8Array) => void, onFailed: (reason: Error) => void): void;
  stopListening(to: Endpoint): Promise<void>;
  /** Also gives up a connection that is still being made. */
  disconnect(device: string): Promise<void>;
}

/** What a terminal does with a cart that the phone offers. */
export type TerminalEvent =
  /** "offered": iOS does not tell when it advertises, only that it is about to. */
  | { type: 'offered' | 'advertising' | 'read' | 'disconnected' | 'stopped' | 'unsupported' }
  | { type: 'connected'; rssi?: string }
  | { type: 'validation' | 'acknowledgement'; bytes: Uint8Array }
  | { type: 'unableToStart'; reason: string }
  /** The offer has failed before it began. */
  | { type: 'failed'; reason: string }
  /** "on" or "off": the player has switched Bluetooth. */
  | { type: 'bluetooth'; state: string }
  /** The phone told of something that nobody can read. */
  | { type: 'unreadable'; text: string };

export interface CartOffer {
  /** What a terminal reads once it has connected. */
  cartId: Uint8Array;
  /** What it sees before. */
  advertisement: Uint8Array;
}

/** The phone offers a cart, and a terminal connects to it. */
export interface BluetoothPeripheral {
  /** Before the first offer. */
  prepare(): void;
  isSupported(): Promise<boolean>;
  /** Until it is withdrawn, which lets the next one begin. */
  offer(cart: CartOffer, onEvent: (event: TerminalEvent) => void): void;
  withdraw(): Promise<void>;
}

export interface Bluetooth {
  central?: BluetoothCentral;
  peripheral?: BluetoothPeripheral;
}

/** Only what the phone can do. */
export const bluetooth = (): Bluetooth => {
  const { bluetooth: simulated, bleCentral, blePeripheralAndroid, blePeripheralIos } = native;
  if (simulated) return simulated;
  return {
    central: bleCentral && centralOf(bleCentral),
    peripheral:
      (blePeripheralAndroid && peripheralOfAndroid(blePeripheralAndroid)) ??
      (blePeripheralIos && peripheralOfIos(blePeripheralIos)),
  };
};
