import dayjs from 'dayjs';
import type { LogMessage } from 'site/js/debugManager/DebugManager';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { Action, DebugPageTmpl } from '../../templates/DebugPageTmpl';
import type { TestField } from '../utils/testKinds';
import type { TestSummary } from '../utils/testSummary';
import 'site/skin/debug.css';

export const BleTestTmpl = (title: string, content?: Markup) =>
  DebugPageTmpl(
    title,
    html`
      ${content}
      <div class="form__row">${Action('btnStop', 'Stop Test', 'light')}${Action('btnStart', 'Start Test')}</div>
      <div class="form__row">${Action('btnCancel', common.cancel, 'light')}${Action('btnGenerateConsole', 'Get Logs', 'light')}</div>
      <div class="form__row">${Action('clearLogs', 'Clear Log', 'light')}${Action('getStats', 'Display Test Summary', 'light')}</div>
      <div class="card debug__log" role="region" aria-label="Log" tabindex="0" hidden><div data-qb-selector="log"></div></div>
      <div data-qb-selector="summary"></div>`,
  );

const TestFieldTmpl = ({ name, label, value, maxlength = 6 }: TestField) =>
  FieldTmpl({
    name,
    label,
    maxlength,
    value: String(value ?? ''),
    inputmode: value === undefined ? 'text' : 'numeric',
  });

/** The first two are short. */
export const TestFieldsTmpl = (fields: readonly TestField[], note?: string) => html`
  ${note !== undefined && html`<p>${note}</p>`}
  <div class="card">
    <div class="form__row">${fields.slice(0, 2).map(TestFieldTmpl)}</div>
    ${fields.slice(2).map(TestFieldTmpl)}
  </div>`;

const linesShown = 30;

export const LogTailTmpl = (messages: readonly LogMessage[]) =>
  html`${messages
    .slice(-linesShown)
    .map(({ message, time }, index) => html`<p>(${index + 1}) ${message} at ${dayjs(time).format('hh:mm:ss')}</p>`)}`;

export const TestSummaryTmpl = ({ table, statistics }: TestSummary) => html`
  <div class="card debug__summary" role="region" aria-label="Test Summary" tabindex="0">
    ${table !== '' && html`<pre class="debug__table">${table}</pre>`}
    <pre>${statistics}</pre>
  </div>`;
