/*
 * Shows the question before a page outside, with the view's code loaded through a dynamic import.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import type { ExternalTarget } from './views/DialogView';

let options: StartOptions = { panels: [] };

const page = lazyView(
  () => import('./views/DialogView'),
  ({ DialogView }) => new DialogView(options),
);

export const ExternalRouter = {
  /** Tells the player first that the target is outside the app. */
  goToExternalUrl(target: ExternalTarget) {
    page((view) => {
      view.redirectURL = target;
      return view.changePage();
    });
  },
};

export const initialize = (startOptions: StartOptions) => {
  // The factory above reads `options` when it runs, so a view built before this call gets the
  // empty panels.
  options = startOptions;
};
