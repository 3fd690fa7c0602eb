/*
 * Sells a player a share in a group, played with numbers of their own. handlePageChange reads the
 * group, then its draws and the game's rules, and keeps the result in #joining; render draws a
 * skeleton while that is unset and the form afterwards. Quick picks write into the one wager held
 * there, which the number popup is given too, and updateTicket shows it anew. A valid form leads
 * to purchase, which passes #joining to buyShare and ends at the login, the deposit page, an error
 * or the success popup.
 */
import type { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import type { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { dclick } from 'site/js/utils/common/taps';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { moveMoney } from 'site/packages/player/mobilePayment/utils/moveMoney';
import { startCountdowns } from 'site/packages/player/scanStoreNotify/utils/startCountdowns';
import { GroupHeadTmpl, GroupPageSkeletonTmpl } from '../templates/GroupHeadTmpl';
import { BoardsTmpl, JoinGroupTmpl } from '../templates/JoinGroupTmpl';
import { buyShare } from '../utils/buyShare';
import { drawsOf } from '../utils/drawsOf';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { readGroup } from '../utils/groupDetails';
import { loadSuccess, showSuccess } from '../utils/showSuccess';

/** What one visit works on. */
interface Joining {
  group: GroupModel;
  draws: DrawInfoCollection;
  /** Like the group's, with numbers of the player's own. */
  wager: WagerModel;
  isInvited: boolean;
  /**
   * Set when an attempt ended without a clear result. buyShare gets it with the rest of the
   * visit's state, since a retry may follow a share that is already paid.
   */
  isSecondTry: boolean;
}

/** A player buys a share in a group. */
export class JoinGroupView extends BaseView {
  /**
   * Kept apart from #joining because the way back is needed while the group is still loading, and
   * when loading fails.
   */
  #id = '';
  #joining?: Joining;
  readonly #pickNumbers = dclick((index: number) => this.#quickPick(index));

  override events() {
    return {
      'click [data-qb-selector="quickPickBtn"]': this.quickPick,
      'click [data-qb-selector="edit-row"]': this.editRow,
      'click [data-qb-selector="cancelBtn"]': this.cancel,
      'change [name="confirmation"]': this.checkForm,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_UPDATE_TICKET, this.updateTicket)];
  }

  async handlePageChange(id: string, isInvited: boolean) {
    this.#id = id;
    // Drops the former group at once, so that render shows the skeleton and nothing of the last
    // visit can be bought under the new address.
    this.#joining = undefined;
    void this.changePage();
    try {
      const group = await this.during(readGroup(id));
      const game = gameconfigmanager.gameNamed(group.getGameName());
      // Started without waiting, so rules and draws load side by side. The group had to come
      // first, as it names the game. Without the rules a quick pick could not be made on a page
      // opened straight after a reload.
      const rules = quietly(() => gameconfigloader.requireRulesOf(game));
      const [draws] = await this.during(Promise.all([drawsOf(group), rules]));
      const wager = group.getWagerModel();
      // The wager comes from the group. Emptying its rows keeps the number of plays but makes the
      // player choose numbers for each.
      GroupPlayUtils.clearWagerRows(wager);
      this.#joining = { group, draws, wager, isInvited, isSecondTry: false };
      this.render();
    } catch (error) {
      this.showError(error, this.#details);
    }
  }

  override render() {
    navmanager.backButtonUrl = this.#details;
    this.renderPanels({
      backUrl: this.#details,
      hidePlayerInfo: true,
      hideHeaderBalanceSection: true,
      hideShoppingCartButton: true,
      hideUserbar: true,
      showLogin: false,
    });
    if (!this.#joining) return this.renderTemplate(GroupPageSkeletonTmpl());
    const { group, draws, wager } = this.#joining;
    const head = GroupHeadTmpl({ group, nextDraw: draws.getNextDrawForGroup(group) });
    this.renderTemplate(JoinGroupTmpl({ head, wager }));
    startCountdowns(this.$el);
    new FormWidget(this.$('form'), {
      rules: { confirmation: { required: true } },
      send: () => this.purchase(),
      onFailure: (error) => this.showError(error),
      // Runs when the confirmation is missing too, so the player sees the unticked box and the
      // incomplete plays after one tap.
      onInvalid: () => this.validateNumbers(),
    });
    return this;
  }

  quickPick({ currentTarget }: ViewEvent) {
    void this.#pickNumbers(Number(currentTarget.dataset.qbIndex));
  }

  editRow({ currentTarget }: ViewEvent) {
    if (!this.#joining) return;
    const { wager } = this.#joining;
    // The popup receives the wager of this visit itself, with the index of the play to edit. The
    // page is drawn again on DRAW_GAME_UPDATE_TICKET.
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'lottoBetSlip',
      gameName: wager.get('gameName') ?? '',
      wagerModel: wager,
      boardNumber: Number(currentTarget.dataset.qbIndex),
    });
  }

  updateTicket() {
    if (!this.#joining) return;
    // Only the part with the numbers is replaced; the form and the FormWidget made in render stay
    // in use.
    setHtml(this.$('[data-qb-selector="numbers"]'), BoardsTmpl(this.#joining.wager));
    this.checkForm();
  }

  checkForm() {
    const isReady = this.$('[name="confirmation"]').is(':checked') && !this.#emptyRows.length;
    // The button merely looks disabled. It can still be tapped, and the submit then marks what is
    // missing.
    this.$('[data-qb-selector="submitBtn"]').toggleClass('btn--disabled', !isReady);
  }

  /** Marks the plays that still need numbers. */
  validateNumbers() {
    for (const index of this.#emptyRows) {
      this.$(`[data-qb-selector="wager-ticket-${index}"] [data-ball]`).addClass('is-empty');
    }
    return !this.#emptyRows.length;
  }

  async purchase() {
    const joining = this.#joining;
    // The checks go from the page to the player: whole plays first, then a login, then
    // self-exclusion. Each one that fails ends the attempt before any money moves.
    if (!joining || !this.validateNumbers()) return;
    if (!session.isAuthenticated()) return messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
    if (session.isSelfExcluded) return messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    const shortfall = await moveMoney(async () => {
      // Loaded before the purchase: should the success popup's code fail to load, nothing has been
      // paid yet.
      await loadSuccess();
      return buyShare(joining);
    });
    // The share may have been paid all the same.
    joining.isSecondTry = shortfall === undefined;
    // No number means that the attempt failed, and there is nothing to celebrate. A positive one
    // is the missing money in cents: with an empty wallet and a share of 400 the player goes to
    // the deposit page for 400. Zero means that the share is sold.
    if (shortfall === undefined) return;
    if (shortfall > 0) return UserBalanceManager.navigateToDepositAmountPage(shortfall);
    showSuccess(String(joining.group.id), joining.group.attributes, { joinGroup: true });
  }

  cancel() {
    this.redirect(this.#details);
  }

  override onViewRemove() {
    super.onViewRemove();
    // A quick pick that arrives after the page is left then finds nothing to draw in updateTicket.
    this.#joining = undefined;
  }

  async #quickPick(index: number) {
    const wager = this.#joining?.wager;
    const game = gameconfigmanager.getGameConfiguration(wager?.get('gameName'));
    if (!wager || !game) return;
    try {
      const { model: picks } = await this.during(quietly(() => externalservicemanager.getQuickPicks(game, 1)));
      // The first pick holds the primary numbers and the second the secondary ones. A part that is
      // absent becomes an empty list.
      const [primary = [], secondary = []] = picks.models.map((pick) => pick.get('boards')?.[0]);
      wagerutils.sortRow(wager.updateRow(index, primary, secondary, true));
      this.updateTicket();
      // Looked up again by index after the redraw, so the focus lands on the button that is on the
      // page now.
      this.$(`[data-qb-selector="quickPickBtn"][data-qb-index="${index}"]`).trigger('focus');
    } catch (error) {
      this.showError(error);
    }
  }

  get #emptyRows() {
    const rows = this.#joining?.wager.get('rows') ?? [];
    // One blank is enough to list a play: with a first row of 4, 9 and three blanks and a whole
    // second row the result is [0]. Without a wager the list is empty.
    return rows.flatMap((row, index) => (wagerutils.flattenRow(row).includes('') ? [index] : []));
  }

  get #details() {
    return `#player/groupPlay/${this.#id}/false`;
  }
}
