import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import type { TestRecord } from 'site/game/common/utils/protocol/purchaseLog';
import type { BluetoothCentral, BluetoothPeripheral } from 'site/js/native/bluetooth';
import { native } from 'site/js/native/native';
import { startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';
import { type TestMode, testKinds } from './testKinds';

let peripheral: BluetoothPeripheral;
let central: BluetoothCentral;
/** Less what was released. */
let reserved: number;

beforeEach(() => {
  startOffline();
  mobileconfig.mockResponseTime = 100;
  ({ peripheral, central } = startTerminal());
  native.bluetooth = { peripheral, central };
  reserved = 0;
  const count = (_event: unknown, _request: unknown, { type }: JQuery.AjaxSettings) => {
    reserved += type === 'PUT' ? 1 : -1;
  };
  $(document).on('ajaxSend', count);
  vi.useFakeTimers();
  return () => $(document).off('ajaxSend', count);
});

const plan = { deviceId: '', sleepTime: 1000, iterations: 4, timeout: 10_000, peripheralTimeout: 5000 };

const start = (mode: TestMode) => {
  const records: TestRecord[] = [];
  const end = new AbortController();
  const test = { isOver: false };
  const finish = () => {
    test.isOver = true;
  };
  testKinds[mode].run(plan, records, end.signal).then(finish, finish);
  const finished = async () => {
    while (!test.isOver) await vi.advanceTimersByTimeAsync(100);
    // The release of the last dongle.
    await vi.advanceTimersByTimeAsync(100);
    expect([vi.getTimerCount(), reserved, await central.isConnected('venue-terminal')]).toEqual([0, 0, false]);
  };
  return { records, finished, stop: () => end.abort() };
};

const results = (text: string) => Array(plan.iterations).fill(text);
const offered = results('PERIPHERAL Success');
const written = results('CENTRAL Success');
const timedOut = results('Iteration TimeOut');

interface Case {
  when: string;
  mode: TestMode;
  terminal?: string;
  prepare?: () => unknown;
  ends: string[];
}

it.each<Case>([
  { when: 'a terminal comes', mode: 'HYBRID_MODE', ends: offered },
  { when: 'no terminal answers', mode: 'HYBRID_MODE', terminal: 'silent', ends: timedOut },
  {
    when: 'terminals only let themselves be found',
    mode: 'HYBRID_MODE',
    prepare: () => vi.spyOn(peripheral, 'offer').mockImplementation(() => undefined),
    ends: written,
  },
  {
    when: 'the phone cannot advertise now',
    mode: 'PERIPHERAL_MODE',
    prepare: () =>
      vi
        .spyOn(peripheral, 'offer')
        .mockImplementation((_cart, onEvent) => onEvent({ type: 'unableToStart', reason: 'busy' })),
    ends: ['Unable to start Advertising.Stopping tests.'],
  },
  { when: 'each connection breaks once', mode: 'CENTRAL_MODE', terminal: 'dropping', ends: written },
  { when: 'there is no terminal', mode: 'CENTRAL_MODE', terminal: 'absent', ends: timedOut },
  {
    when: 'Bluetooth is off for a moment',
    mode: 'CENTRAL_MODE',
    prepare: () => vi.spyOn(central, 'find').mockRejectedValueOnce(new Error('off')),
    ends: written,
  },
  {
    when: 'there is no terminal',
    mode: 'OFFERS_ONLY',
    terminal: 'absent',
    ends: results('Timeout before connect'),
  },
])('records how it went in $mode when $when', async ({ mode, terminal, prepare, ends }) => {
  mobileconfig.dynamicMockLoader = { terminal };
  prepare?.();
  const { records, finished } = start(mode);
  await finished();
  expect(records.map(({ wagerMessage }) => wagerMessage)).toEqual(ends);
});

it.each<TestMode>(['PERIPHERAL_MODE', 'CENTRAL_MODE', 'OFFERS_ONLY'])(
  'leaves nothing on the air when it is stopped in %s',
  async (mode) => {
    mobileconfig.dynamicMockLoader = { terminal: 'silent' };
    const withdraw = vi.spyOn(peripheral, 'withdraw');
    const { records, finished, stop } = start(mode);
    await vi.advanceTimersByTimeAsync(2000);
    stop();
    await finished();
    expect(records).toHaveLength(1);
    expect(withdraw).toHaveBeenCalledTimes(mode === 'CENTRAL_MODE' ? 0 : 1);
  },
);
