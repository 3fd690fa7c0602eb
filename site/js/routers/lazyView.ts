import Backbone from 'backbone';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';

let latest: object | undefined;

/**
 * A view whose code is loaded at its first visit. A router keeps one for each page:
 *
 *     readonly #home = lazyView(
 *       () => import('./views/RetailLocatorView'),
 *       ({ RetailLocatorView }) => new RetailLocatorView(this.options),
 *     );
 *     showHome(id: string) {
 *       this.#home((view) => view.handlePageChange(id));
 *     }
 *
 * Once the code is there the page is shown at once. Nothing is shown when the player has moved on while it loaded.
 */
export const lazyView = <Module, View>(load: () => Promise<Module>, create: (module: Module) => View) => {
  let view: View | undefined;

  const loadAndShow = async (show: (view: View) => unknown, visit: object) => {
    const { fragment } = Backbone.history;
    const moved = () => latest !== visit || Backbone.history.fragment !== fragment;
    let module: Module;
    try {
      module = await load();
    } catch (reason) {
      console.error('[lazyView] The page could not be loaded', reason);
      if (!moved()) globalmessagenotifier.showAlert(common.generalError, common.failureCallbackGenericTitle);
      return;
    }
    view ??= create(module);
    if (!moved()) await show(view);
  };

  return (show: (view: View) => unknown): void => {
    const visit = {};
    latest = visit;
    if (view) show(view);
    else void loadAndShow(show, visit);
  };
};
