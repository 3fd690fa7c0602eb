import { newRecord, type TestRecord } from 'site/game/common/utils/protocol/purchaseLog';
import { expect, it } from 'vitest';
import { summaryOf } from './testSummary';

const record = (changes: Partial<TestRecord>): TestRecord => ({
  ...newRecord(1, 'cart'),
  testStartTime: 1000,
  ...changes,
});

const records = [
  record({
    testStatus: 1,
    sucessMode: 'PERIPHERAL',
    advertisingStartTime: 1200,
    cartReadTime: 1500,
    acknowledgementReceivedTime: 1600,
    testEndTime: 2000,
  }),
  record({ testStatus: 3, connectedTime: 1300, testEndTime: 11_000 }),
  record({ testStatus: 2, testEndTime: 3000 }),
  record({}),
];

it('counts an attempt that has not ended as a failure, but not as rejected', () => {
  expect(summaryOf('hybrid', records).statistics.split('\r\n').slice(0, 14)).toEqual([
    '::: Test Summary :::',
    'Rejected min\t: 2000 ms',
    'Rejected max\t: 10000 ms',
    'Average total time\t: 3250ms',
    'Failure count\t: 2',
    'Percentage of cycles with failures\t: 50%',
    'Average success ACK\t: 600ms',
    'Average success TOTAL\t: 1000ms',
    'Average failed cycles\t: 4000ms',
    '% of failures\t: 75%',
    'Connect failure count\t: 3',
    'Timeout count\t: 1',
    'PeripheralMode Success\t: 1',
    'CentralMode Success\t: 0',
  ]);
  expect(summaryOf('purchases', records).statistics).toContain('Average success ACK\t: 400ms');
});

it('gives no interval where one of its times is missing', () => {
  const [names = '', first = '', second = ''] = summaryOf('hybrid', records).table.split('\r\n');
  const fields = (line: string) => {
    const values = line.split('\t');
    return Object.fromEntries(names.split('\t').map((name, index) => [name, values[index]]));
  };
  expect(fields(first)).toMatchObject({ T2Connect: '0', T2Read: '500', T2Ack: '100', T2ProcessAck: '0' });
  expect(fields(second)).toMatchObject({ T2Connect: '300', T2Read: '0', 'Iteration Status': 'Aborted' });
});
