import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { type Flow, routeOf, type Step } from './Flow';
import { type FlowName, flows } from './flows';
import { RegistrationStateManager, type Walk } from './RegistrationStateManager';

const isUnprepared = ({ policy, prepare }: Flow, { hasAcceptedPolicy, isPrepared }: Walk) =>
  (policy !== undefined && !hasAcceptedPolicy) || (prepare !== undefined && !isPrepared);

/** The page before the last one where something is still to be done, when somebody comes to the last one without that. */
const firstOpen = (flow: Flow, step: Step, walk: Walk) =>
  step.ending &&
  flow.steps
    .slice(0, flow.steps.indexOf(step))
    .find(
      ({ asks = [], preparesFlow }) =>
        asks.some((name) => !walk.entries[name]) || (preparesFlow && isUnprepared(flow, walk)),
    );

/** Shows the pages of all flows. */
export class FlowPages {
  readonly #options: StartOptions;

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
    const page = walk.pages.get(step) ?? new step.Page(this.#options);
    walk.pages.set(step, page);
    return page.handlePageChange({ flow, step, walk });
  }
}
