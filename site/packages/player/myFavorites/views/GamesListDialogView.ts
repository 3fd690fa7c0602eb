/*
 * Offers the games from which a new favourite can be made. The flow from the route decides three
 * things together: where back leads, which games are listed and which page follows the choice.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { GamesListDialogTmpl } from '../templates/GamesListDialogTmpl';
import { FavoritesManager } from '../utils/FavoritesManager';

/** The game of a new favourite. */
export class GamesListDialogView extends BaseView {
  /**
   * Used only outside the "new" flow, as that route has null in the place of the group.
   */
  #groupId = '';
  /** "new" when its group is chosen afterwards, "existing" for one more in a group. */
  #flow: string | null = null;

  override events() {
    return { 'click [data-qb-selector="launchGame"]': this.addToGroup };
  }

  handlePageChange(groupId: string, flow: string | null) {
    this.#groupId = groupId;
    this.#flow = flow;
    return this.changePage();
  }

  override render() {
    const isNew = this.#flow === 'new';
    this.renderPanels({
      backUrl: isNew ? '#myfavorites' : `#myfavorites/edit/${this.#groupId}`,
      showShoppingCart: false,
      hideUserbar: true,
    });
    return this.renderTemplate(GamesListDialogTmpl(this.#games));
  }

  addToGroup({ currentTarget }: ViewEvent) {
    const { gameName } = currentTarget.dataset;
    // What was being added before is dropped and a fresh wager built before the next page opens,
    // since that page goes by this shared state.
    FavoritesManager.adding = undefined;
    FavoritesManager.build();
    this.redirect(
      this.#flow === 'new'
        ? `#myfavorites/addToGroup/${gameName}`
        : `#myfavorites/editwizard/${this.#groupId}/null/${gameName}/0`,
    );
  }

  /** The keno group takes any game; another one all but keno. */
  get #games() {
    // For "existing" in an ordinary group the comparison is with true: a keno game gives true !==
    // true and drops out, while a game with isKeno unset gives false !== true and stays.
    const games = gameconfigmanager.getAllGames().filter((game) => game.showInCarouselWidget);
    if (this.#flow === 'new' || this.#groupId === mobileconfig.kenoGroupId) return games;
    return games.filter((game) => Boolean(game.isKeno) !== (this.#flow === 'existing'));
  }
}
