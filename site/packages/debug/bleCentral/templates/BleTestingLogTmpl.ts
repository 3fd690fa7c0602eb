/*
 * Turns the recorded test cycles into a table of times and retries per step. Cycles still running
 * are left out, failed ones get a single line, and the foot sums up the rest.
 */
import { appVersion } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import type { Cycle, Step, StepName } from '../utils/testCycles';

/**
 * Sets the order of the steps in head, rows and foot. Each takes two columns, so with three before
 * and one after them the table has 14, the number a failed row spans.
 */
const columns: [name: StepName, label: string][] = [
  ['scanning', 'Scan'],
  ['dongle reservation', 'Reservation'],
  ['connecting', 'Connect'],
  ['writing', 'Write'],
  ['disconnect', 'Disconnect'],
];

/**
 * A step that is missing or has not ended counts as 0.
 */
const timeOf = (step?: Step) => (step?.endTime ? step.endTime - step.startTime : 0);
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
/**
 * Dividing by at least 1 gives 0 for an empty list instead of NaN.
 */
const mean = (values: number[]) => sum(values) / (values.length || 1);
const totalOf = ({ steps }: Cycle) => sum(Object.values(steps).map(timeOf));
const isRetried = ({ steps }: Cycle) => Object.values(steps).some(({ retryCount }) => retryCount > 0);

/**
 * The number counts ended cycles only, so it can differ from the cycle's place in the full list.
 */
const Row = (cycle: Cycle, index: number) => {
  const { steps, dongleId, failure } = cycle;
  if (failure) return html`<tr><td colspan="14">CYCLE FAILED - ${failure}</td></tr>`;
  return html`
    <tr>
      <td>${index + 1}</td><td>${dongleId}</td><td>${steps.scanning?.startTime}</td>
      ${columns.map(([name]) => html`<td>${timeOf(steps[name])}</td><td>${steps[name]?.retryCount ?? 0}</td>`)}
      <td>${totalOf(cycle)}</td>
    </tr>`;
};

/** How long the steps of all cycles took that have ended. */
export const BleTestingLogTmpl = (cycles: readonly Cycle[]) => {
  // A failure ends a cycle at whatever step it happened; otherwise the disconnect must have ended.
  const ended = cycles.filter(({ steps, failure }) => failure || steps.disconnect?.endTime);
  // Times and retries in the foot come from these alone, so failed cycles do not distort the
  // means.
  const good = ended.filter(({ failure }) => !failure);
  const failures = ended.length - good.length;
  // Percentage of cycles that failed or needed a retry: of 10 ended, 2 failed and 3 retried, (3 +
  // 2) * 100 / 10 gives 50.
  const share = ((good.filter(isRetried).length + failures) * 100) / (ended.length || 1);
  return html`
    <table class="debug__cycles">
      <thead>
        <tr>
          <th>No.</th><th>DongleId</th><th>Start Timestamp</th>
          ${columns.map(([, label]) => html`<th>${label} time</th><th>${label} retries</th>`)}
          <th>Total time</th>
        </tr>
      </thead>
      <tbody>${ended.map(Row)}</tbody>
      <tfoot>
        <tr>
          <td>With retry or full failure: ${share}%</td><td>Full Failures: ${failures}</td><td></td>
          ${columns.map(
            ([name]) => html`
              <td>${mean(good.map(({ steps }) => timeOf(steps[name])))}</td>
              <td>${sum(good.map(({ steps }) => steps[name]?.retryCount ?? 0))}</td>`,
          )}
          <td>${mean(good.map(totalOf))}</td>
        </tr>
      </tfoot>
    </table>
    <p>App version: ${appVersion()}</p>`;
};
