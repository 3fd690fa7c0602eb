/*
 * Leads the addresses of a player's kept tickets to four views: the list, and a ticket in an
 * upcoming, a won or a lost draw. Each route has a method that passes the parts of the address on
 * to handlePageChange of its view. The patterns are constants because they serve as keys twice,
 * for the routes and for their permissions.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * The part in brackets may be missing: myTickets opens the list without naming a tab.
 */
const list = 'myTickets(/tab/:tab)';
const upcoming = 'myTickets/upcoming/:drawId/:wagerId';
const won = 'myTickets/past-won/:drawId/:wagerId';
const lost = 'myTickets/past-lost/:drawId/:wagerId';

/** The draw tickets that a player keeps, and each of them in one of its draws. */
class ScanStoreNotifyRouter extends PermissionRouter {
  /**
   * The import stands in a function, so it is up to lazyView when the code of a view is loaded.
   */
  readonly #list = lazyView(
    () => import('./views/MyTicketsView'),
    ({ MyTicketsView }) => new MyTicketsView(this.options),
  );
  readonly #upcoming = lazyView(
    () => import('./views/UpcomingDrawDetailsView'),
    ({ UpcomingDrawDetailsView }) => new UpcomingDrawDetailsView(this.options),
  );
  readonly #won = lazyView(
    () => import('./views/PastWonDrawDetailsView'),
    ({ PastWonDrawDetailsView }) => new PastWonDrawDetailsView(this.options),
  );
  readonly #lost = lazyView(
    () => import('./views/PastLostDrawDetailsView'),
    ({ PastLostDrawDetailsView }) => new PastLostDrawDetailsView(this.options),
  );

  override routes() {
    return {
      [list]: this.showMyTickets,
      [upcoming]: this.showUpcomingTicketDetails,
      [won]: this.showWonTicketDetails,
      [lost]: this.showPastTicketDetails,
    };
  }

  override permissions() {
    return { [list]: 'View', [upcoming]: 'View', [won]: 'View', [lost]: 'View' };
  }

  showMyTickets(tab?: string | null) {
    this.#list((view) => view.handlePageChange(tab));
  }

  /**
   * The parts come as strings in the order of the pattern: myTickets/upcoming/12/34 gives draw
   * "12" and wager "34".
   */
  showUpcomingTicketDetails(drawId: string, wagerId: string) {
    this.#upcoming((view) => view.handlePageChange(drawId, wagerId));
  }

  showWonTicketDetails(drawId: string, wagerId: string) {
    this.#won((view) => view.handlePageChange(drawId, wagerId));
  }

  showPastTicketDetails(drawId: string, wagerId: string) {
    this.#lost((view) => view.handlePageChange(drawId, wagerId));
  }
}

export const initialize = (options: StartOptions) => new ScanStoreNotifyRouter(options);
