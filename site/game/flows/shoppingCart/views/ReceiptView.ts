import type { GameConfig } from 'site/game/common/GameConfig';
import { forgetOnceSeen } from 'site/game/common/utils/buying/forgetOnceSeen';
import { showFirstDraws } from 'site/game/common/utils/firstDraws';
import { offerSharing } from 'site/game/common/utils/offerSharing';
import { toggleDetails } from 'site/game/common/utils/toggleDetails';
import { html, type Markup } from 'site/js/utils/common/html';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { FavoritesManager } from 'site/packages/player/myFavorites/utils/FavoritesManager';
import { ThanksTmpl } from '../templates/ReceiptItemTmpl';
import type { ReceiptEntry } from '../utils/receiptEntry';

/** What was bought, once; later the history tells of it. */
export abstract class ReceiptView extends BaseView {
  override bodyClass = 'page-checkout';
  entries: readonly ReceiptEntry[] = [];
  #isBought = false;
  /** Names the texts with which a ticket is shared. */
  abstract readonly gamepage: string;

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': toggleDetails,
      'click [data-qb-selector="addToFavorites"]': this.addToFavorites,
      'click [data-qb-selector="showAllGamesPopup"]': this.offerGames,
    };
  }

  abstract getTemplate(): Markup;

  override render() {
    this.renderPanels({ showNav: true, title: this.#isBought ? common.thankYou : common.shoppingCart });
    return this.renderTemplate(this.#markup());
  }

  addToFavorites({ currentTarget }: ViewEvent) {
    const entry = this.entries.find(({ id }) => id === currentTarget.dataset.ticketId);
    if (!entry?.wager || !entry.game || !FavoritesManager.mayUse()) return;
    FavoritesManager.startAdding(entry.wager, entry.game, { backUrl: this.favoritesBackUrl });
  }

  offerGames() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'allGames' });
  }

  /** Where a ticket that was added to the favourites leads: most receipts cannot be shown again. */
  protected readonly favoritesBackUrl: string = '#myfavorites';

  /** Without a list nothing was bought. `attemptId` is that of a purchase that may not have been answered. */
  protected async show(list?: () => readonly ReceiptEntry[], attemptId?: string | null) {
    this.#isBought = list !== undefined;
    this.entries = [];
    try {
      this.entries = list?.() ?? [];
    } catch (error) {
      console.error('[ReceiptView] what was bought cannot be listed', error);
    }
    await this.changePage();
    void forgetOnceSeen(this, attemptId);
    navmanager.reset();
    void showFirstDraws(this.el, this.entries);
    const shared = this.entries.flatMap(({ id, wager, game }) => {
      const place = this.$(`[data-qb-selector="share"][data-ticket-id="${id}"]`)[0];
      return place && wager && game ? [{ place, wager, gameName: this.sharedName(game) }] : [];
    });
    await offerSharing(this.gamepage, shared);
  }

  /** Of the game, in texts and in picture addresses. */
  protected sharedName({ classname }: GameConfig) {
    return classname;
  }

  /** What cannot be shown was bought all the same: then the page says that, and where it stands. */
  #markup() {
    try {
      if (this.entries.length || !this.#isBought) return this.getTemplate();
    } catch (error) {
      console.error('[ReceiptView] the receipt cannot be drawn', error);
    }
    return html`<div class="page">${ThanksTmpl()}</div>`;
  }
}
