import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import type { RegisterView } from '../views/RegisterView';
import { type Flow, routeOf, type Step } from './Flow';
import { type FlowName, flows } from './flows';
import { RegistrationStateManager, type Walk } from './RegistrationStateManager';

/** The page before the last one that still has to be filled in, when somebody opens the last one by its address. */
const firstOpen = ({ steps }: Flow, step: Step, { entries }: Walk) =>
  step.ending && steps.slice(0, steps.indexOf(step)).find(({ asks = [] }) => asks.some((name) => !entries[name]));

/** Shows the pages of all flows; each is made at its first visit, and some belong to several flows. */
export class FlowPages {
  readonly #options: StartOptions;
  readonly #pages = new Map<Step['Page'], RegisterView>();

  constructor(options: StartOptions) {
    this.#options = options;
  }

  /** An unknown step is the first one. */
  show(name: FlowName, stepName?: string | null) {
    const flow: Flow = flows[name];
    const elsewhere = flow.elsewhere?.();
    if (elsewhere) return navutils.redirect(elsewhere, { replace: true });
    const step = flow.steps.find((one) => one.name === stepName) ?? flow.steps[0];
    const walk = RegistrationStateManager.walkThrough(flow);
    const open = firstOpen(flow, step, walk);
    if (open) return navutils.redirect(routeOf(flow, open), { replace: true });
    const page = this.#pages.get(step.Page) ?? new step.Page(this.#options);
    this.#pages.set(step.Page, page);
    return page.handlePageChange({ flow, step, walk });
  }
}
