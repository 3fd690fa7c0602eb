import Backbone from 'backbone';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { showWork } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';

let latest: object | undefined;

/** The pages that were shown, by what has made them. What they remember is the player's: each one gets new ones. */
const views = new Map<unknown, unknown>();
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, views, named({ forgetViews: () => views.clear() }));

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
 * Once the code and the games are there the page is shown at once. Nothing is shown when the player has moved on meanwhile.
 */
export const lazyView = <Module, View>(load: () => Promise<Module>, create: (module: Module) => View) => {
  let code: Module | undefined;

  const viewOf = (module: Module) => {
    if (!views.has(create)) views.set(create, create(module));
    return views.get(create) as View;
  };

  /** Waits for nothing else: a page that was shown before is on screen when this returns. */
  const open = async (show: (view: View) => unknown, hasMovedOn: () => boolean) => {
    try {
      if (!code) {
        // A reload, a link or a quick finger may open the page before the games are there: that can take a while.
        const { whenRegistered } = gameconfigmanager;
        const arrive = () => Promise.all([load(), whenRegistered]);
        [code] = await (whenRegistered || !mobileapp.callbacks.prev ? showWork(arrive) : arrive());
        if (hasMovedOn()) return;
      }
      await show(viewOf(code));
    } catch (error) {
      // A link may have opened the app on this page: there is no other to stay on.
      if (!hasMovedOn()) globalmessagenotifier.showError(error, mobileapp.callbacks.prev ? undefined : '#');
    }
  };

  return (show: (view: View) => unknown): void => {
    const visit = {};
    latest = visit;
    const { fragment } = Backbone.history;
    void open(show, () => latest !== visit || Backbone.history.fragment !== fragment);
  };
};
