import { bleLog, logFailure } from 'site/game/common/utils/protocol/bleLog';
import { findDongles } from 'site/game/common/utils/protocol/dongles';
import { bytesOf, cartWrite, offerOf, provesTerminal, testProof } from 'site/game/common/utils/protocol/frames';
import { newRecord, type TestRecord, testStatus, times } from 'site/game/common/utils/protocol/purchaseLog';
import { answered } from 'site/game/common/utils/protocol/within';
import {
  type BluetoothCentral,
  bluetooth,
  type CartOffer,
  type Endpoint,
  type TerminalEvent,
} from 'site/js/native/bluetooth';
import { isIos } from 'site/js/native/platform';
import { generateUUID } from 'site/js/utils/common/ids';
import { loader } from 'site/js/utils/loader/Loader';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import { connect, disconnect, release, reserve, searchingPhone, write } from './dongles';
import { forAtMost, persist, until } from './endings';

/** What the tester has entered, times in milliseconds. */
export interface TestPlan {
  deviceId: string;
  sleepTime: number;
  iterations: number;
  timeout: number;
  /** After which a phone that offers a cart looks for a terminal itself. */
  peripheralTimeout: number;
}

/** Adds a record for each attempt, until the last one has ended. Rejects when `signal` ends it before. */
export type BleTest = (plan: TestPlan, records: TestRecord[], signal: AbortSignal) => Promise<void>;

const flash = (text: string, time = 2000) => {
  loader('show', text);
  setTimeout(loader, time, 'hide');
};

const noteSuccess = (record: TestRecord, sucessMode: 'PERIPHERAL' | 'CENTRAL', answer: Uint8Array) => {
  bleLog(`responseData =${[...answer].map((byte) => byte.toString(16).padStart(2, '0')).join('')}`);
  bleLog(`isValidChecksum = ${provesTerminal(answer, testProof)}`);
  record.testStatus = testStatus.success;
  record.sucessMode = sucessMode;
  record.wagerMessage = `${sucessMode} Success`;
  record.acknowledgementReceivedTime = Date.now();
  record.testEndTime = record.acknowledgementReceivedTime;
};

const noteAbort = (record: TestRecord, reason: string, testEndTime = Date.now()) =>
  Object.assign(record, { testStatus: testStatus.aborted, wagerMessage: reason, testEndTime });

/** Offers the cart until a terminal has acknowledged it, or the phone turns out not to be able to. Gives what ended it. */
const offer = async (cart: CartOffer, record: TestRecord, signal: AbortSignal): Promise<TerminalEvent> => {
  const { peripheral } = bluetooth();
  if (!peripheral) return { type: 'unsupported' };
  const end = new Promise<TerminalEvent>((resolve) =>
    peripheral.offer(cart, (event) => {
      const { type, ...details } = event;
      // The bytes of an answer are told with what they mean.
      bleLog(`Type: ${type}, Message: ${'bytes' in details ? '' : Object.values(details).join()}`);
      const time = times[type];
      if (time) Object.assign(record, { [time]: Date.now() });
      if (event.type === 'bluetooth' && event.state === 'off') flash('Bluetooth turned off');
      if (event.type === 'unsupported' || event.type === 'unableToStart') resolve(event);
      // A terminal may repeat its answer, or give it when the phone has begun to search.
      if (event.type !== 'acknowledgement' || signal.aborted || record.testStatus !== testStatus.started) return;
      noteSuccess(record, 'PERIPHERAL', event.bytes);
      resolve(event);
    }),
  );
  try {
    return await until(signal, end);
  } finally {
    record.stoppedTime = Date.now();
    await answered(peripheral.withdraw()).catch(logFailure);
  }
};

const findDongle = async (central: BluetoothCentral, record: TestRecord, signal: AbortSignal) => {
  const { found, stop } = await persist(signal, () => findDongles(central));
  try {
    record.reserveDongleStartTime = Date.now();
    const dongle = await reserve(record.cartId, found, signal);
    record.reserveDongleEndTime = Date.now();
    bleLog(`${dongle} is reserved`);
    return dongle;
  } finally {
    await stop();
  }
};

/** Has a dongle reserved, writes the cart to it, and waits for its answer. */
const handOver = async (central: BluetoothCentral, record: TestRecord, signal: AbortSignal) => {
  const { cartId } = record;
  const dongle = await findDongle(central, record, signal);
  let endpoint: Endpoint | undefined;
  try {
    const place = await connect(central, dongle, signal);
    endpoint = place;
    record.connectedTime = Date.now();
    bleLog(`${dongle} is connected`);
    const answer = new Promise<Uint8Array>((resolve) => central.listen(place, resolve, logFailure));
    const written = write(central, place, cartWrite(cartId, testProof), signal).then(() => {
      record.cartReadTime = Date.now();
      bleLog('the cart is written');
      return answer;
    });
    // The answer may come before the phone knows that it has written.
    noteSuccess(record, 'CENTRAL', await until(signal, Promise.race([answer, written])));
  } finally {
    if (endpoint) await answered(central.stopListening(endpoint)).catch(logFailure);
    await disconnect(central, dongle, endpoint).catch(logFailure);
    await release(cartId, dongle);
  }
};

/** Ends in the number of the attempt, by which terminals tell the carts apart. */
const cartIdOf = (attempt: number) => `${generateUUID().slice(0, 24)}${String(attempt).padStart(2, '0').repeat(6)}`;

/** Offers a cart, and looks for a terminal itself when none has come. */
export const testBothSides: BleTest = async (plan, records, signal) => {
  const { iterations, sleepTime, timeout, peripheralTimeout } = plan;
  records.length = 0;
  for (let id = 1; id <= iterations; id++) {
    if (id > 1) await until(signal, pause(sleepTime, signal));
    const record = newRecord(id, cartIdOf(id));
    records.push(record);
    const canAdvertise = await forAtMost(timeout, signal, async (limit) => {
      const offerInTime = (time: AbortSignal) => offer(offerOf(record.cartId, testProof), record, time);
      const end = peripheralTimeout > 0 ? await forAtMost(peripheralTimeout, limit, offerInTime) : undefined;
      if (end?.type === 'unableToStart') return false;
      if (end?.type === 'acknowledgement') return true;
      const central = await searchingPhone();
      await persist(limit, () => handOver(central, record, limit));
      return true;
    });
    if (canAdvertise === false) {
      noteAbort(record, 'Unable to start Advertising.Stopping tests.');
      return;
    }
    // What it takes to leave the air comes on top.
    const end = record.testStartTime + timeout;
    if (record.testStatus !== testStatus.success) noteAbort(record, 'Iteration TimeOut', end);
  }
};

const answerText = (bytes: Uint8Array) =>
  isIos() ? 'Write Successful, Acknowledgement Received' : btoa(String.fromCharCode(...bytes));

/** Only offers carts, of which a terminal knows nothing but the id. Less than one iteration is any number of them. */
export const testOffers: BleTest = async (plan, records, signal) => {
  const { deviceId, iterations, sleepTime, timeout } = plan;
  for (let count = 1; ; count++) {
    const record = newRecord((records.at(-1)?.id ?? 0) + 1, `${deviceId}${generateUUID().slice(deviceId ? 2 : 0)}`);
    records.push(record);
    const cart = { cartId: bytesOf(record.cartId), advertisement: new Uint8Array() };
    const end = await forAtMost(timeout, signal, (limit) => offer(cart, record, limit));
    record.testEndTime = Date.now();
    if (!end) noteAbort(record, 'Timeout before connect');
    if (end?.type === 'acknowledgement') record.wagerMessage = answerText(end.bytes);
    if (end?.type === 'unableToStart') flash(end.reason);
    if (end?.type === 'unsupported') return flash('Unsupported device. Please changes the device for testing', 5000);
    if (count === iterations) return;
    await until(signal, pause(sleepTime, signal));
  }
};
