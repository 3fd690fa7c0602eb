import type { TerminalEvent } from 'site/js/native/bluetooth';
import { bleLog } from './bleLog';

/** One attempt to hand a cart to a terminal. Times by the phone's clock; 0 for what has not happened. */
export interface TestRecord {
  id: number;
  cartId: string;
  testStatus: TestStatus;
  testStartTime: number;
  advertisingStartTime: number;
  reserveDongleStartTime: number;
  reserveDongleEndTime: number;
  connectedTime: number;
  cartReadTime: number;
  acknowledgementReceivedTime: number;
  stoppedTime: number;
  testEndTime: number;
  disconnectedTime?: number;
  /** The side of the phone that succeeded. */
  sucessMode?: 'PERIPHERAL' | 'CENTRAL';
  /** The last that is known of it, for the tester. */
  wagerMessage: string;
  /** Only of purchases. */
  checkoutStartTime?: number;
  checkoutCompletedTime?: number;
  OrderStatus?: string;
  /** How often the phone has searched, or offered the cart. */
  retryCount?: number;
}

export const testStatus = { started: 0, success: 1, failed: 2, aborted: 3 } as const;
type TestStatus = (typeof testStatus)[keyof typeof testStatus];

export const newRecord = (id: number, cartId: string): TestRecord => ({
  id,
  cartId,
  testStatus: testStatus.started,
  testStartTime: Date.now(),
  advertisingStartTime: 0,
  reserveDongleStartTime: 0,
  reserveDongleEndTime: 0,
  connectedTime: 0,
  cartReadTime: 0,
  acknowledgementReceivedTime: 0,
  stoppedTime: 0,
  testEndTime: 0,
  wagerMessage: '-',
});

/** The field that tells when it happened. */
export const times: Partial<Record<TerminalEvent['type'], keyof TestRecord>> = {
  advertising: 'advertisingStartTime',
  connected: 'connectedTime',
  read: 'cartReadTime',
  disconnected: 'disconnectedTime',
  stopped: 'testEndTime',
};

/** How purchases at a terminal went, for as long as a tester wants to know. */
export const purchaseLog = {
  isOn: false,
  records: [] as TestRecord[],
  /** Of the last record; goes on when the records are cleared. */
  lastId: 0,

  start() {
    Object.assign(purchaseLog, { isOn: true, records: [], lastId: 0 });
  },

  /** Gives what writes into the purchase's record; while nothing is recorded that does nothing. */
  begin(cartId: string): (changes: Partial<TestRecord>) => void {
    if (!purchaseLog.isOn) return () => undefined;
    purchaseLog.lastId += 1;
    const record = newRecord(purchaseLog.lastId, cartId);
    Object.assign(record, { checkoutStartTime: record.testStartTime, checkoutCompletedTime: 0, OrderStatus: '-' });
    purchaseLog.records.push(record);
    return (changes) => {
      Object.assign(record, changes);
      bleLog(`purchase ${record.id}: ${changes.wagerMessage ?? Object.keys(changes)[0]}`);
    };
  },
};
