/*
 * Runs both peripheral adapters against hand-made plugins whose callbacks and promises the tests
 * drive themselves. What comes out is compared as a whole list, so an event or an advertisement
 * too many fails as surely as a missing one.
 */
import { expect, it } from 'vitest';
import type { TerminalEvent } from './bluetooth';
import { peripheralOfAndroid, peripheralOfIos } from './bluetoothPlugins';

const cart = { cartId: Uint8Array.of(1, 2), advertisement: Uint8Array.of(0x41, 0xff) };

it('reads what Android tells of a terminal', () => {
  const told: TerminalEvent[] = [];
  const peripheral = peripheralOfAndroid({
    startGattServer: () => undefined,
    isSupported: (yes) => yes(),
    start(tell, failed) {
      const acknowledgement = { type: 'TERMINAL_ACKNOWLEDGEMENT', response: btoa('\x05\xff') };
      // The empty text and the unknown type must leave no trace, while text that is no JSON comes
      // back as it was.
      for (const text of ['', JSON.stringify(acknowledgement), '{"type":"UNKNOWN"}', 'no JSON']) tell(text);
      failed({ code: 3 });
    },
    stop: (done) => done(),
  });
  peripheral.offer(cart, (event) => told.push(event));
  expect(told).toEqual([
    { type: 'acknowledgement', bytes: Uint8Array.of(5, 0xff) },
    { type: 'unreadable', text: 'no JSON' },
    { type: 'failed', reason: '{"code":3}' },
  ]);
});

it('does not advertise on iOS what was withdrawn while the phone got ready', async () => {
  const advertised: string[] = [];
  const ready: (() => void)[] = [];
  const peripheral = peripheralOfIos({
    properties: { READ: 2, WRITE: 8 },
    permissions: { READABLE: 1, WRITEABLE: 2 },
    createService: () => new Promise<void>((resolve) => ready.push(resolve)),
    startAdvertising: async (_service, name) => advertised.push(name),
    stopAdvertising: async () => undefined,
    setCharacteristicValue: async () => undefined,
    onReadRequest: () => undefined,
    onWriteRequest: () => undefined,
    onBluetoothStateChange: () => undefined,
  });
  const ignore = () => undefined;
  peripheral.offer({ ...cart, advertisement: Uint8Array.of(0x42) }, ignore);
  await peripheral.withdraw();
  peripheral.offer(cart, ignore);
  for (const resolve of ready) resolve();
  await Promise.resolve();
  expect(advertised).toEqual(['A\u00ff']);
});
