/*
 * Registers the routes of the rewards area from three sources: the router here, the pages of the
 * club and the vouchers. The router maps each of its routes to a handler, which hands the matching
 * lazy view a callback to show the page. The route constants are shared by routes() and
 * permissions().
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { clubPages } from 'site/packages/playersClub/clubPages';
import { initialize as vouchers } from './vouchers/main';

const home = 'player/rewards';
const history = `${home}/loyaltyHistory`;
const webEntry = `${home}/webEntry`;
const invitation = `${home}/inviteFriend`;

/** The player's points, and what can be had for them. */
class PlayerRewardsRouter extends PermissionRouter {
  /**
   * lazyView gets a function and not the module, so import() runs only once lazyView calls it.
   */
  readonly #home = lazyView(
    () => import('./views/RewardsHomeView'),
    ({ RewardsHomeView }) => new RewardsHomeView(this.options),
  );
  readonly #history = lazyView(
    () => import('./views/LoyaltyHistoryView'),
    ({ LoyaltyHistoryView }) => new LoyaltyHistoryView(this.options),
  );
  readonly #webEntry = lazyView(
    () => import('./views/WebEntryView'),
    ({ WebEntryView }) => new WebEntryView(this.options),
  );
  readonly #invitation = lazyView(
    () => import('./views/InviteFriendView'),
    ({ InviteFriendView }) => new InviteFriendView(this.options),
  );

  override routes() {
    return {
      [home]: this.showRewards,
      [history]: this.showHistory,
      [webEntry]: this.showWebEntry,
      [invitation]: this.showInvitation,
    };
  }

  override permissions() {
    // The keys are the same four as in routes(); a page added there needs its permission here as
    // well.
    return { [home]: 'Edit', [history]: 'Edit', [webEntry]: 'Edit', [invitation]: 'Edit' };
  }

  showRewards() {
    this.#home((view) => view.handlePageChange());
  }

  showHistory() {
    this.#history((view) => view.handlePageChange());
  }

  showWebEntry() {
    this.#webEntry((view) => view.handlePageChange());
  }

  showInvitation() {
    // InviteFriendView leaves the rest to its tabs, so drawing the page is all that is asked for
    // here.
    this.#invitation((view) => view.changePage());
  }
}

/**
 * The entries are functions, so mobileconfig is read when one is called and not while this object
 * is built.
 */
const club = clubPages(
  {
    'player/rewardsView': () => ({ url: mobileconfig.vovUrlMyRewards, title: 'Rewards', showNav: true }),
    'player/myrewardsView': () => ({ url: mobileconfig.vovUrlMyRewards, title: 'My Rewards', showNav: true }),
    'player/rewardsHistoryView': () => ({
      url: mobileconfig.vovUrlRewardsHistory,
      title: 'Rewards History',
      backUrl: '#myAccount',
    }),
  },
  { 'player/myrewardsView': 'Logged' },
);

export const initialize = (options: StartOptions) => {
  // Without rewards none of the three sets of routes is registered, the vouchers included.
  if (!mobileconfig.allowRewards) return;
  new PlayerRewardsRouter(options);
  club(options);
  vouchers(options);
};
