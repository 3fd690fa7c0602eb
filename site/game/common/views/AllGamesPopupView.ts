/*
 * Shows a popup with all games and, for a signed-in player, adds the games played last once their
 * history has been read. The popup is complete without them: `createEl` starts the reading in the
 * background, `readHistory` fetches the wagers, `gamesIn` turns them into games, and the result is
 * put into the element already built. A tapped game closes the popup and opens that game's page.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { PlayerWagersCollection } from 'site/externalServices/qb/js/models/PlayerWagersCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { AllGamesPopupTmpl, RecentGamesTmpl } from 'site/game/common/templates/AllGamesPopupTmpl';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** "Play another game" */
    allGames: PopupOptions;
  }
}

const daysOfHistory = 30;

/** The last days, today included. */
const readHistory = async () => {
  // Both ends are whole days by the phone's clock. On 30 June, 30 - 30 + 1 gives 1 June, 0:00, as
  // the start; on 10 March the day becomes -19, which `setDate` carries back into February.
  const [from, to] = [new Date(), new Date()];
  from.setHours(0, 0, 0, 0);
  from.setDate(from.getDate() - daysOfHistory + 1);
  to.setHours(23, 59, 59, 999);
  const ofAllGames = { product: '', lotteryTransactionType: '' };
  const { model } = await quietly(() => externalservicemanager.getPlayerWagerHistory(from, to, false, ofAllGames));
  return model;
};

/** In the order in which the history names them; two games may be one product. */
const gamesIn = ({ models }: PlayerWagersCollection) => {
  // A set keeps the order in which its values were first added, so a product played again stays
  // where it first stood.
  const products = new Set(models.map((wager) => String(wager.get('product'))));
  const games = gameconfigmanager.getAllGames();
  // The limit is applied after products have become games, so products without a game here take up
  // no place.
  return [...products]
    .flatMap((product) => games.filter(({ productId }) => productId === product))
    .slice(0, mobileconfig.maximumRecentGameToShow);
};

/** All games that the player can go on with, and those played last. */
export class AllGamesPopupView extends BasePopupView {
  override popupType = 'all-games';

  override events() {
    return { 'click [data-qb-selector="launchGame"]': this.launchGame };
  }

  override getTemplate() {
    return AllGamesPopupTmpl({ games: gameconfigmanager.getAllGames() });
  }

  /**
   * The base class has to build the element first, because the recent games are placed inside it.
   */
  override createEl() {
    super.createEl();
    if (session.isAuthenticated()) inBackground('AllGamesPopupView', this.#showRecentGames());
  }

  launchGame(event: ViewEvent) {
    event.preventDefault();
    this.close();
    navutils.redirect(commonutils.getGamePageUrl(event.currentTarget.dataset.gameName ?? ''));
  }

  async #showRecentGames() {
    const games = gamesIn(await readHistory());
    // Without recent games their place is left as the template made it.
    if (games.length) setHtml(this.$('[data-qb-selector="recentGames"]'), RecentGamesTmpl(games));
  }
}
