import $ from 'jquery';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { type GameWager, withGames } from 'site/game/common/utils/gameWagers';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { collapse } from 'site/js/utils/common/motion';
import { CurrencyManager } from 'site/js/utils/managers/CurrencyManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { PlayslipHolderTmpl, SavedPlayTmpl } from '../templates/PlayslipHolderTmpl';
import { PlayslipHolderManager } from '../utils/PlayslipHolderManager';

const gamesMenu = '#menu/submenu/GamesPanelTmpl';

/** The playslips on this phone, and the codes that a retailer's terminal reads of them. */
export class PlayslipHolderView extends BaseView {
  override viewName = 'shoppingCartView';
  override bodyClass = 'page-checkout';
  #playslips: GameWager[] = [];

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': this.toggleDetails,
      'click [data-qb-selector="showPlayslipPopupForWager"]': this.showPlayslip,
      'click [data-qb-selector="showPlayslipPopupForCart"]': this.showAllPlayslips,
      'click [data-qb-selector="editTicket"]': this.edit,
      'click [data-trigger="deleteWager"]': this.confirmDeleting,
      'click [data-qb-selector="showAllGamesPopup"]': this.addPlayslip,
    };
  }

  handlePageChange() {
    return this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.#playslips = withGames(PlayslipHolderManager.getCartItems().map((record) => new WagerModel(record)));
    return this.renderTemplate(PlayslipHolderTmpl({ playslips: this.#playslips }));
  }

  toggleDetails({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#playslipOf(currentTarget);
    const details = this.$(`#details-${wager.cid}`);
    const opens = details.prop('hidden') === true;
    details.prop('hidden', !opens);
    $(currentTarget)
      .attr('aria-expanded', String(opens))
      .find('[data-qb-selector="toggleLabel"]')
      .text(opens ? common.hideDetails : common.showDetails);
    if (!opens) return;
    const boards = details.find('[data-qb-selector="wager-boards"]');
    setHtml(boards, html`${(wager.get('rows') ?? []).map((row) => SavedPlayTmpl(row, game.classname))}`);
  }

  showPlayslip({ currentTarget }: ViewEvent) {
    this.#shareWagers();
    const { wager } = this.#playslipOf(currentTarget);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
  }

  /** One code that holds them all, or one for each. */
  showAllPlayslips({ currentTarget }: ViewEvent) {
    const cids = this.#shareWagers().map(({ cid }) => cid);
    const popupClass = currentTarget.dataset.popup === 'qCode' ? 'qCode' : 'qCodeCarousel';
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass, createElTemplateParams: { cids } });
  }

  /** Opens the playslip in its game's wizard; it keeps its id, so that saving replaces it. */
  edit({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#playslipOf(currentTarget);
    const isSubscription = wager.get('originSource') === 'sub';
    wagermanager.putSubscriptionModel(new SubscriptionModel(isSubscription ? { wager } : {}));
    wagermanager.putWagerModel(wager);
    // The retailer takes money, whatever was paid with last.
    CurrencyManager.setCurrency('USD');
    const mode = (wager.get('rows') ?? []).every(wagerutils.isQPRow) ? 'quickpick' : 'handpicked';
    this.redirect(`#game/${game.classname}/wizard/${game.isPickGame ? 3 : 2}/${mode}/edit`);
  }

  confirmDeleting({ currentTarget }: ViewEvent) {
    const { wager } = this.#playslipOf(currentTarget);
    const entry = $(currentTarget).closest('[data-qb-selector="wagerItem"]');
    this.openConfirmPopup({
      data: {
        header: common.confirm,
        body: common.deleteWager,
        confirmButtonLabel: common.deletes,
        confirmButtonType: 'danger',
        hideCancelButton: true,
      },
      confirmCallback: () => void this.#delete(wager, entry),
    });
  }

  addPlayslip() {
    redirectSignedIn(gamesMenu);
  }

  async #delete(wager: WagerModel, entry: JQuery) {
    PlayslipHolderManager.removeWagerFromCart(wager.get('playslipId'));
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    await this.during(collapse(entry));
    this.render();
    // The control that had the focus is gone.
    this.$('h1')[0]?.focus({ preventScroll: true });
  }

  #playslipOf(control: HTMLElement) {
    const playslip = this.#playslips.find(({ wager }) => wager.cid === control.dataset.wagerCid);
    if (!playslip) throw new Error('The control belongs to no playslip.');
    return playslip;
  }

  /** The popups with codes look the wagers up by their client ids. */
  #shareWagers() {
    const wagers = this.#playslips.map(({ wager }) => wager);
    wagermanager.putPlayslipWagers(wagers);
    return wagers;
  }
}
