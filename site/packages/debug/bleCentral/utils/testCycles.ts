import { logFailure } from 'site/game/common/utils/protocol/bleLog';
import { findDongles } from 'site/game/common/utils/protocol/dongles';
import { bytesOf } from 'site/game/common/utils/protocol/frames';
import type { BluetoothCentral } from 'site/js/native/bluetooth';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import {
  ConnectionLost,
  connect,
  disconnect,
  release,
  reserve,
  searchingPhone,
  write,
} from 'site/packages/debug/blePeripheral/utils/dongles';
import { forAtMost, type OnFailure, persist, until } from 'site/packages/debug/blePeripheral/utils/endings';

export type StepName = 'scanning' | 'dongle reservation' | 'connecting' | 'writing' | 'disconnect';

export interface Step {
  startTime: number;
  /** 0 until then. */
  endTime: number;
  retryCount: number;
}

/** Once to a terminal and back. */
export interface Cycle {
  steps: Partial<Record<StepName, Step>>;
  dongleId?: string;
  /** Why it has failed. */
  failure?: string;
}

export interface CyclePlan {
  /** One cycle more is run. */
  iterationsLimit: number;
  /** In milliseconds. */
  sleepTime: number;
  /** The platform chooses the dongle, in place of the phone. */
  useRoundRobin: boolean;
}

const longestCycle = 10_000;
const writtenCart = bytesOf('adbcd13b-2524-48f9-805f-1b41a73965b4');
/** Dongles are reserved for it. */
const reservingCart = String(Date.now());

const runCycle = async (central: BluetoothCentral, cycle: Cycle, isReserved: boolean, signal: AbortSignal) => {
  const take = async <T>(name: StepName, work: (onFailure: OnFailure) => Promise<T>) => {
    const step: Step = { startTime: Date.now(), endTime: 0, retryCount: 0 };
    cycle.steps[name] = step;
    const result = await work((failures) => {
      step.retryCount = failures;
    });
    step.endTime = Date.now();
    return result;
  };

  const findDongle = async () => {
    const { found, stop } = await take('scanning', (onFailure) =>
      persist(signal, () => findDongles(central), onFailure),
    );
    try {
      const [first] = found;
      if (first && !isReserved) return first.id;
      return await take('dongle reservation', (onFailure) => reserve(reservingCart, found, signal, onFailure));
    } finally {
      await stop();
    }
  };

  const dongle = await findDongle();
  try {
    const endpoint = await take('connecting', (onFailure) => connect(central, dongle, signal, onFailure));
    cycle.dongleId = dongle;
    await take('writing', (onFailure) => write(central, endpoint, writtenCart, signal, onFailure));
    await take('disconnect', (onFailure) => persist(signal, () => disconnect(central, dongle, endpoint), onFailure));
  } catch (error) {
    await disconnect(central, dongle).catch(logFailure);
    throw error;
  } finally {
    if (isReserved) await release(reservingCart, dongle);
  }
};

const failureAt = (name: StepName) => `Cycle failed after retries at the ${name} step.`;

/** Adds each cycle as it begins, and calls `onEnd` after it. Rejects when `signal` ends the test before the last one. */
export const testCycles = async (plan: CyclePlan, cycles: Cycle[], onEnd: () => void, signal: AbortSignal) => {
  const { iterationsLimit, sleepTime, useRoundRobin } = plan;
  const central = await searchingPhone();
  for (let count = 0; count <= iterationsLimit; count++) {
    const cycle: Cycle = { steps: {} };
    cycles.push(cycle);
    try {
      await forAtMost(longestCycle, signal, (limit) => runCycle(central, cycle, useRoundRobin, limit));
      if (!cycle.steps.disconnect?.endTime) cycle.failure = failureAt('connecting');
    } catch (error) {
      if (signal.aborted) throw error;
      // The next cycle takes its place.
      if (error instanceof ConnectionLost) continue;
      cycle.failure = failureAt(cycle.steps.writing ? 'writing' : 'connecting');
    }
    onEnd();
    if (count < iterationsLimit) await until(signal, pause(sleepTime, signal));
  }
};
