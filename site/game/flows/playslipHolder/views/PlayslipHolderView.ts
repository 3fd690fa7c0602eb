/*
 * Shows the stored playslips and handles the controls on them. Each render builds new wager models
 * from the store and keeps them with their games in one private list. Controls carry the client id
 * of their wager, by which the handlers find it in that list. Codes are shown by popups that get
 * client ids alone, so the wagers are shared through the wagermanager first. Editing hands the
 * wager to the wizard, and deleting changes the store and renders again.
 */
import $ from 'jquery';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { type GameWager, withGames } from 'site/game/common/utils/gameWagers';
import { toggleDetails } from 'site/game/common/utils/toggleDetails';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { inBackground } from 'site/js/utils/common/inBackground';
import { collapse } from 'site/js/utils/common/motion';
import { quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { PlayslipHolderTmpl } from '../templates/PlayslipHolderTmpl';
import { buildOn } from '../utils/buildOn';
import { PlayslipHolderManager } from '../utils/PlayslipHolderManager';

const gamesMenu = '#menu/submenu/GamesPanelTmpl';

/** The playslips on this phone, and the codes that a retailer's terminal reads of them. */
export class PlayslipHolderView extends BaseView {
  /**
   * Replaced as a whole by each render, in the order of the page. Client ids from an earlier
   * render find nothing here.
   */
  #playslips: GameWager[] = [];

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': toggleDetails,
      'click [data-qb-selector="showPlayslipPopupForWager"]': this.showPlayslip,
      'click [data-qb-selector="showPlayslipPopupForCart"]': this.showAllPlayslips,
      'click [data-qb-selector="editTicket"]': this.edit,
      'click [data-trigger="deleteWager"]': this.confirmDeleting,
      'click [data-qb-selector="showAllGamesPopup"]': this.addPlayslip,
    };
  }

  /**
   * The games are read after the page change, since rendering is what fills the list. Loading
   * their rules is not awaited, so the scroll does not wait for the network. Without a new entry
   * nothing scrolls.
   */
  async handlePageChange() {
    await this.changePage();
    const games = this.#playslips.map(({ game }) => game);
    // The codes go by them.
    inBackground(
      'PlayslipHolderView',
      quietly(() => gameconfigloader.loadRulesOf(games)),
    );
    // At once: it fades in meanwhile.
    this.$('.is-new').last()[0]?.scrollIntoView({ block: 'nearest' });
  }

  /**
   * The list is set before the template draws from it. Taking the unseen playslips uses them up,
   * so a later render, such as the one after a deletion, no longer marks them as new.
   */
  override render() {
    this.renderPanels({ showNav: true });
    this.#playslips = withGames(PlayslipHolderManager.getCartItems().map((record) => new WagerModel(record)));
    return this.renderTemplate(
      PlayslipHolderTmpl({ playslips: this.#playslips, unseen: PlayslipHolderManager.takeUnseen() }),
    );
  }

  showPlayslip({ currentTarget }: ViewEvent) {
    // This must come before the popup is asked for, or its client id could not be looked up.
    this.#shareWagers();
    const { wager } = this.#playslipOf(currentTarget);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
  }

  /** One code that holds them all, or one for each. */
  showAllPlayslips({ currentTarget }: ViewEvent) {
    const cids = this.#shareWagers().map(({ cid }) => cid);
    // Any value of data-popup other than 'qCode', or none, leads to the carousel.
    const popupClass = currentTarget.dataset.popup === 'qCode' ? 'qCode' : 'qCodeCarousel';
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass, createElTemplateParams: { cids } });
  }

  edit({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#playslipOf(currentTarget);
    // The wizard's models are set before the redirect, so that it opens with this playslip.
    buildOn(wager);
    // One row that is not a quick pick makes the whole playslip handpicked. With no rows at all
    // the result is 'quickpick', as every() holds for an empty list.
    const mode = (wager.get('rows') ?? []).every(wagerutils.isQPRow) ? 'quickpick' : 'handpicked';
    this.redirect(wizardRoute(game, 'plays', mode, 'edit'));
  }

  async confirmDeleting({ currentTarget }: ViewEvent) {
    const { wager } = this.#playslipOf(currentTarget);
    const data = {
      header: common.confirm,
      body: common.deleteWager,
      confirmButtonLabel: common.deletes,
      confirmButtonType: 'danger',
      hideCancelButton: true,
    } as const;
    // Without a yes the store and the page stay as they are.
    if (!(await this.during(ask('confirm', { data })))) return;

    // The store goes by playslipId, unlike the controls. The playslip is removed before the entry
    // collapses, so the render at the end no longer finds it.
    PlayslipHolderManager.removeWagerFromCart(wager.get('playslipId'));
    await this.during(collapse($(currentTarget).closest('[data-qb-selector="wagerItem"]')));
    this.render();
  }

  addPlayslip() {
    redirectSignedIn(gamesMenu);
  }

  /**
   * Throws instead of returning nothing, so the callers can use the result without a check.
   */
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
