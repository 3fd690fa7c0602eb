import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { Action, DebugPageTmpl, Switch } from 'site/packages/debug/templates/DebugPageTmpl';
import type { CyclePlan } from '../utils/testCycles';
import 'site/skin/debug.css';

export const BleTestingTmpl = ({ sleepTime, iterationsLimit, useRoundRobin }: CyclePlan) =>
  DebugPageTmpl(
    'BLE Central Mode Test',
    html`
      <div class="card">
        ${FieldTmpl({
          name: 'sleepTime',
          label: 'Sleep time between wagers (in milliseconds)',
          value: String(sleepTime),
          inputmode: 'numeric',
          maxlength: 5,
        })}
        ${FieldTmpl({
          name: 'iterationsLimit',
          label: 'Iterations (<1 for infinite)',
          value: String(iterationsLimit),
          inputmode: 'numeric',
          maxlength: 2,
          isLast: true,
        })}
        ${Switch('useRoundRobin', 'Reserve the dongle through the platform', useRoundRobin)}
      </div>
      ${Action('simulate', 'Start Test')}
      <div class="form__row">${Action('clearLogger', 'Clear', 'light')}${Action('writeLogFile', 'Save log file', 'light')}</div>
      <div class="card debug__report" data-qb-selector="logger" role="region" aria-label="Log" tabindex="0"></div>`,
  );
