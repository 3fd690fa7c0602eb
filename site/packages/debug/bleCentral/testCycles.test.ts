import { mobileconfig } from 'site/config/MobileConfig';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import type { BluetoothCentral } from 'site/js/native/bluetooth';
import { native } from 'site/js/native/native';
import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';
import { BleTestingLogTmpl } from './templates/BleTestingLogTmpl';
import { type Cycle, testCycles } from './utils/testCycles';

let central: BluetoothCentral;

beforeEach(() => {
  startOffline();
  mobileconfig.mockResponseTime = 100;
  ({ central } = startTerminal());
  native.bluetooth = { central };
  vi.useFakeTimers();
});

/** The texts of the report's cells, line by line. */
const run = async (iterationsLimit: number) => {
  const cycles: Cycle[] = [];
  let isOver = false;
  const plan = { iterationsLimit, sleepTime: 100, useRoundRobin: true };
  void testCycles(plan, cycles, () => undefined, new AbortController().signal).then(() => {
    isOver = true;
  });
  while (!isOver) await vi.advanceTimersByTimeAsync(100);
  await vi.advanceTimersByTimeAsync(100);
  expect([vi.getTimerCount(), await central.isConnected('venue-terminal')]).toEqual([0, false]);
  const report = elementFrom(html`<div>${BleTestingLogTmpl(cycles)}</div>`);
  return [...report.querySelectorAll('tr')].slice(1).map((row) => [...row.cells].map((cell) => cell.textContent));
};

const fails = () => Promise.reject(new Error('The radio has trouble.'));

it('tells what had to be tried again, and which cycles have failed', async () => {
  const connect = vi.spyOn(central, 'connect');
  // The fourth try of the first cycle works, and none of the second.
  for (let failure = 0; failure < 3; failure++) connect.mockImplementationOnce(fails);
  const write = vi.spyOn(central, 'write');
  const { writeUnconfirmed } = central;
  vi.spyOn(central, 'writeUnconfirmed').mockImplementationOnce(async (...call) => {
    for (let failure = 0; failure < 4; failure++) write.mockImplementationOnce(fails);
    await writeUnconfirmed(...call);
  });
  const [first = [], second, third = [], footer = []] = await run(2);
  const retries = (row: (string | null)[]) => [4, 6, 8, 10, 12].map((column) => row[column]);
  expect([first[0], first[1], ...retries(first)]).toEqual(['1', 'venue-terminal', '0', '0', '3', '0', '0']);
  expect(second).toEqual(['CYCLE FAILED - Cycle failed after retries at the writing step.']);
  expect([third[0], ...retries(third)]).toEqual(['3', '0', '0', '0', '0', '0']);
  expect(footer.slice(0, 2)).toEqual([`With retry or full failure: ${200 / 3}%`, 'Full Failures: 1']);
});

it('goes on after a lost connection, and after a terminal that never comes', async () => {
  vi.spyOn(central, 'write').mockImplementationOnce(async () => {
    await central.disconnect('venue-terminal');
    throw new Error('The connection is lost.');
  });
  expect(await run(1)).toHaveLength(2);
  mobileconfig.dynamicMockLoader = { terminal: 'absent' };
  const [failed] = await run(0);
  expect(failed).toEqual(['CYCLE FAILED - Cycle failed after retries at the connecting step.']);
});
