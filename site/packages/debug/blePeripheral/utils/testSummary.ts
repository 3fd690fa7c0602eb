import { type TestRecord, testStatus } from 'site/game/common/utils/protocol/purchaseLog';
import { appVersion } from 'site/js/native/platform';

/** What testers read and copy: fields with a tab between them, and lines as spreadsheets end them. */
const lineEnd = '\r\n';

type Column = [name: string, value: (record: TestRecord, index: number) => string | number];

/** 0 where one of the two has not happened. */
const between = (start: number, end: number) => (start && end ? end - start : 0);

const statusTexts = ['Started', 'Success', 'Failed', 'Aborted'];

const iteration: Column = ['Iteration', (_, index) => index + 1];
const start = (name = 'Test Start'): Column[] => [
  [name, ({ testStartTime }) => testStartTime],
  ['Adv Start', ({ advertisingStartTime }) => advertisingStartTime],
];
const reservation: Column[] = [
  ['DReserve Start', ({ reserveDongleStartTime }) => reserveDongleStartTime],
  ['DReserve End', ({ reserveDongleEndTime }) => reserveDongleEndTime],
  ['T2Reserve', (record) => Math.max(0, between(record.reserveDongleStartTime, record.reserveDongleEndTime))],
];
const handover = (connectedAfter: 'testStartTime' | 'reserveDongleEndTime' = 'testStartTime'): Column[] => [
  ['Connected', ({ connectedTime }) => connectedTime],
  ['T2Connect', (record) => between(record[connectedAfter], record.connectedTime)],
  ['Cart Read', ({ cartReadTime }) => cartReadTime],
  ['T2Read', (record) => between(record.connectedTime || record.testStartTime, record.cartReadTime)],
  ['Ack Recd', ({ acknowledgementReceivedTime }) => acknowledgementReceivedTime],
  ['T2Ack', (record) => between(record.cartReadTime, record.acknowledgementReceivedTime)],
  ['Adv Stop Init', ({ stoppedTime }) => stoppedTime],
  ['T2ProcessAck', (record) => between(record.acknowledgementReceivedTime, record.stoppedTime)],
];
const end = (name = 'Adv Stopped'): Column[] => [
  [name, ({ testEndTime }) => testEndTime],
  ['Wager Status', ({ wagerMessage }) => wagerMessage],
  ['Iteration Status', (record) => statusTexts[record.testStatus] ?? ''],
  ['Total Time', (record) => between(record.testStartTime, record.testEndTime)],
];
const retries: Column = ['Retry Count', ({ retryCount }) => retryCount || 1];

type Row = [label: string, value: string | number, unit?: 'ms' | ' ms' | '%'];

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

const statisticsOf = (records: readonly TestRecord[]) => {
  const totals = (of: readonly TestRecord[]) => of.map((record) => between(record.testStartTime, record.testEndTime));
  const successes = records.filter((record) => record.testStatus === testStatus.success);
  const failures = records.filter((record) => record.testStatus !== testStatus.success);
  const timedOut = records.filter((record) => record.testStatus === testStatus.aborted);
  const rejected = failures.filter((record) => record.testStatus !== testStatus.started);
  const share = (part: readonly TestRecord[]) => (part.length * 100) / (records.length || 1);
  return { totals, successes, failures, timedOut, rejected, share };
};

const testRows = (records: readonly TestRecord[], nameOfFailures: string): Row[] => {
  const { totals, successes, failures, timedOut, rejected, share } = statisticsOf(records);
  const timesOfRejected = rejected.length ? totals(rejected) : [0];
  return [
    ['Rejected min', Math.min(...timesOfRejected), ' ms'],
    ['Rejected max', Math.max(...timesOfRejected), ' ms'],
    ['Average total time', mean(totals(records)), 'ms'],
    ['Failure count', rejected.length],
    ['Percentage of cycles with failures', share(rejected), '%'],
    [
      'Average success ACK',
      mean(successes.map((record) => between(record.testStartTime, record.acknowledgementReceivedTime))),
      'ms',
    ],
    ['Average success TOTAL', mean(totals(successes)), 'ms'],
    ['Average failed cycles', mean(totals(failures)), 'ms'],
    ['% of failures', share(failures), '%'],
    [nameOfFailures, failures.length],
    ['Timeout count', timedOut.length],
  ];
};

const hybridRows = (records: readonly TestRecord[]): Row[] => {
  const successesBy = (side: TestRecord['sucessMode']) =>
    records.filter((record) => record.testStatus === testStatus.success && record.sucessMode === side).length;
  return [
    ...testRows(records, 'Connect failure count'),
    ['PeripheralMode Success', successesBy('PERIPHERAL')],
    ['CentralMode Success', successesBy('CENTRAL')],
  ];
};

const purchaseRows = (records: readonly TestRecord[]): Row[] => {
  const { totals, successes, failures, timedOut, share } = statisticsOf(records);
  const timeOfAnswer = ({ testStartTime, advertisingStartTime, acknowledgementReceivedTime }: TestRecord) => {
    const isOffered = advertisingStartTime > 0 && advertisingStartTime < acknowledgementReceivedTime;
    return between(isOffered ? advertisingStartTime : testStartTime, acknowledgementReceivedTime);
  };
  return [
    ['Total Iterations', records.length],
    ['Success Count', successes.length],
    ['Failure Count', failures.length],
    ['% of failures', share(failures), '%'],
    ['Average total time', mean(totals(records)), 'ms'],
    ['Average success ACK', mean(successes.map(timeOfAnswer)), 'ms'],
    ['Average success TOTAL', mean(totals(successes)), 'ms'],
    ['Timeout count', timedOut.length],
  ];
};

interface Summary {
  columns: Column[];
  rowsOf(records: readonly TestRecord[]): Row[];
}

const summaries = {
  hybrid: { columns: [iteration, ...start(), ...handover(), ...end()], rowsOf: hybridRows },
  central: {
    columns: [iteration, ...start(), ...reservation, ...handover('reserveDongleEndTime'), ...end()],
    rowsOf: hybridRows,
  },
  peripheral: {
    columns: [...start(), ...handover(), ...end()],
    rowsOf: (records) => testRows(records, 'Unable to start count'),
  },
  offeredPurchases: {
    columns: [iteration, ...start('Checkout Start'), ...handover(), ...end('Checkout Stopped'), retries],
    rowsOf: purchaseRows,
  },
  purchases: {
    columns: [iteration, ...start(), ...reservation, ...handover(), ...end(), retries],
    rowsOf: purchaseRows,
  },
} satisfies Record<string, Summary>;

export type SummaryKind = keyof typeof summaries;

const linesOf = (lines: readonly (readonly (string | number)[])[]) =>
  lines.map((fields) => fields.join('\t') + lineEnd).join('');

/** A line for each record; and what they come to. */
export const summaryOf = (kind: SummaryKind, records: readonly TestRecord[]) => {
  const { columns, rowsOf }: Summary = summaries[kind];
  const header = `${columns.map(([name]) => name).join('\t')} `;
  const lines = records.map((record, index) => columns.map(([, value]) => value(record, index)));
  const rows: Row[] = [...rowsOf(records), ['App version', appVersion()]];
  return {
    table: records.length ? linesOf([[header], ...lines]) : '',
    statistics: linesOf([
      ['::: Test Summary :::'],
      ...rows.map(([label, value, unit = '']) => [label, `: ${value}${unit}`]),
    ]),
  };
};

export type TestSummary = ReturnType<typeof summaryOf>;
