import { addToFavorites } from 'site/game/common/utils/addToFavorites';
import { offerSharing } from 'site/game/common/utils/offerSharing';
import { toggleDetails } from 'site/game/common/utils/toggleDetails';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { ShoppingCartReceiptTmpl } from '../templates/ShoppingCartReceiptTmpl';
import { type ReceiptEntry, receiptEntry } from '../utils/receiptEntry';
import { shoppingcartmanager } from '../utils/ShoppingCartManager';

/** What a cart has become. It is shown once; later the history tells of it. */
export class ShoppingCartReceiptView extends BaseView {
  override bodyClass = 'page-checkout';
  #entries: ReceiptEntry[] = [];

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': toggleDetails,
      'click [data-qb-selector="addToFavorites"]': this.addToFavorites,
      'click [data-qb-selector="showAllGamesPopup"]': this.offerGames,
    };
  }

  async handlePageChange() {
    this.#entries = (shoppingcartmanager.order?.get('items') ?? []).map(receiptEntry);
    shoppingcartmanager.order = undefined;
    await this.changePage();
    navmanager.reset();
    if (this.#entries.some(({ isFailed }) => isFailed)) {
      this.showInfo(common.cartReciptFailedWagerMsgNew, common.failureCallbackGenericTitle);
    }
    await offerSharing(
      'CartReceiptPage',
      this.#entries.flatMap(({ id, wager, game }) => {
        const place = this.$(`[data-qb-selector="share"][data-ticket-id="${id}"]`)[0];
        return place && wager && game ? [{ place, wager, gameName: game.classname }] : [];
      }),
    );
  }

  override render() {
    this.renderPanels({ showNav: true, title: this.#entries.length ? common.thankYou : common.shoppingCart });
    return this.renderTemplate(ShoppingCartReceiptTmpl(this.#entries));
  }

  addToFavorites({ currentTarget }: ViewEvent) {
    const entry = this.#entries.find(({ id }) => id === currentTarget.dataset.ticketId);
    if (entry?.wager && entry.game) addToFavorites(entry.wager, entry.game, '#');
  }

  offerGames() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'allGames' });
  }
}
