/*
 * Checks when a lazily loaded page appears, with loaders that the test itself lets succeed or fail
 * at a chosen moment. Visits, arrivals and changes of address can so be put in any order, and the
 * list of shown pages tells what came of them. The tests share Backbone's history, the message bus
 * and the game configuration manager with the code they check. The last one adds a guarded router,
 * to see when a page's waits end.
 */
import Backbone from 'backbone';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import { expect, it, vi } from 'vitest';
import { lazyView } from './lazyView';
import { PermissionRouter } from './PermissionRouter';

/** A page whose code comes when `arrive` is called. */
const page = (name: string, shown: string[]) => {
  const loads = [] as { arrive: () => void; fail: () => void }[];
  // Adds an entry per call, so loads[0] belongs to the first attempt and loads[1] exists only if
  // the code was asked for again.
  const load = () =>
    new Promise<string>((resolve, reject) =>
      loads.push({ arrive: () => resolve(name), fail: () => reject(new Error('404')) }),
    );
  const open = lazyView(load, (module) => ({ show: () => shown.push(module) }));
  return { loads, visit: () => open((view) => view.show()) };
};

it('shows a page when its code is there, at once from then on, and never to a player who has moved on', async () => {
  Backbone.history.start({ silent: true });
  const shown: string[] = [];
  const cart = page('cart', shown);
  const home = page('home', shown);

  Backbone.history.navigate('cart');
  cart.visit();
  Backbone.history.navigate('');
  home.visit();
  // The cart's code comes after the player has gone home: it is kept, but the cart isn't shown.
  cart.loads[0]?.arrive();
  home.loads[0]?.arrive();
  await vi.waitFor(() => expect(shown).toEqual(['home']));

  cart.visit();
  // No waiting before this check: the code that came too late is used at once, within the call of
  // visit.
  expect(shown).toEqual(['home', 'cart']);
});

it('makes its pages anew for the next player, and shows them as fast', async () => {
  Backbone.history.start({ silent: true });
  let made = 0;
  const open = lazyView(
    async () => 'code',
    () => ({ id: ++made }),
  );
  const shown: number[] = [];
  const visit = () => open(({ id }) => shown.push(id));
  visit();
  await vi.waitFor(() => expect(shown).toEqual([1]));
  visit();
  messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE);
  visit();
  // The second visit reuses view 1. The logout drops the views but not the code, so the third
  // makes view 2 without loading, again within the call.
  expect(shown).toEqual([1, 1, 2]);
});

it('opens no page before the games that it may list are registered', async () => {
  Backbone.history.start({ silent: true });
  let register = () => {};
  // Stands in for games that are still being registered; the page waits for this promise as well
  // as for its code.
  gameconfigmanager.whenRegistered = new Promise((resolve) => {
    register = resolve;
  });
  const shown: string[] = [];
  const vouchers = page('vouchers', shown);
  vouchers.visit();
  vouchers.loads[0]?.arrive();
  // Gives the promises that are already settled time to run their callbacks. Without it the empty
  // list would prove nothing.
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown).toEqual([]);
  register();
  await vi.waitFor(() => expect(shown).toEqual(['vouchers']));
});

it('tells the player when the code cannot be loaded, and tries again at the next visit', async () => {
  Backbone.history.start({ silent: true });
  mobileapp.suppressAlertNotifications = false;
  const alert = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_POPUP, alert, alert);
  const shown: string[] = [];
  const cart = page('cart', shown);
  cart.visit();
  cart.loads[0]?.fail();
  await vi.waitFor(() => expect(alert).toHaveBeenCalledOnce());
  cart.visit();
  // A failed load leaves no code behind, so the second visit has called the loader anew, and this
  // is its entry.
  cart.loads[1]?.arrive();
  await vi.waitFor(() => expect(shown).toEqual(['cart']));
});

it('ends what the last page waits for with the tap, not when the code of the next one is there', async () => {
  class GamePage extends BaseView {
    override render() {
      return this;
    }
  }
  class TestRouter extends PermissionRouter {
    override routes() {
      return { cart: page('cart', []).visit };
    }
  }
  new TestRouter({ panels: [] });
  Backbone.history.start({ silent: true });
  const game = new GamePage();
  await game.changePage();

  const seen: string[] = [];
  const quickPick = new Promise((resolve) => setTimeout(resolve));
  void game.during(quickPick).then(() => seen.push('left behind'));
  // The guard ends the waits before it calls the handler. The cart's code never arrives here, so
  // the navigation alone must have dropped the first wait.
  Backbone.history.navigate('cart', { trigger: true });
  // Until then the page goes on working.
  void game.during(quickPick).then(() => seen.push('asked for again'));
  await vi.waitFor(() => expect(seen).toEqual(['asked for again']));
});
