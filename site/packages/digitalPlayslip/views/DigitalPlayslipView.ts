/*
 * Runs the page that lists playslips and leads on to their codes or to editing. It takes the
 * wagers from `wagermanager`, fetches draws and game rules before drawing and works out the prices
 * while drawing. Removals change only the view's own list at first; the shared one is brought up
 * to date just before the page leads on.
 */
import $ from 'jquery';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { type GameWager, withGames } from 'site/game/common/utils/gameWagers';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { buildOn } from 'site/game/flows/playslipHolder/utils/buildOn';
import { collapse } from 'site/js/utils/common/motion';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { DigitalPlayslipTmpl } from '../templates/DigitalPlayslipTmpl';

/**
 * A pick game such as Pick 3 gives "#game/pick3/pickGameSummary"; other games end in "summary".
 */
const playsRoute = ({ classname, isPickGame }: GameConfig) =>
  `#game/${classname}/${isPickGame ? 'pickGameSummary' : 'summary'}`;

/** Where the player came from: "cart", "receipt" or a game. */
const backUrlOf = (source: string) => {
  if (source === 'cart') return '#playslipHolder';
  // A source that names no configured game leads home.
  const game = gameconfigmanager.getGameConfiguration(source);
  return game ? playsRoute(game) : '#';
};

/** Lists the wagers of the playslip list, each with its numbers and its next draw. It keeps nothing of its own. */
export class DigitalPlayslipView extends BaseView {
  source = '';
  #playslips: GameWager[] = [];
  /**
   * Keeps an error from loading until the page change is over.
   */
  #failure: unknown;

  override events() {
    return {
      'click [data-qb-selector="generateQRCode"]': this.showCode,
      'click [data-qb-selector="generateMultipleQRCodes"]': this.showAllCodes,
      'click [data-trigger="editWager"]': this.edit,
      'click [data-trigger="deleteWager"]': this.removePlayslip,
      'click [data-qb-selector="showAllGamesPopup"]': this.offerGames,
    };
  }

  async handlePageChange(source: string) {
    this.source = source;
    this.#playslips = withGames(wagermanager.getPlayslipWagers() ?? []);
    await this.changePage();
    // The loading step catches its error, so the page is still drawn and the alert comes
    // afterwards.
    if (this.#failure) this.showError(this.#failure, '#');
  }

  override async doBeforeContentAnimationForNewView() {
    // Cleared before the early return, or an old failure would be shown again on a later page
    // change.
    this.#failure = undefined;
    if (!this.#playslips.length) return;
    try {
      // Both requests run side by side, and if either fails no draw date is set.
      const [{ model: draws }] = await Promise.all([
        externalservicemanager.getDrawInfo(),
        gameconfigloader.loadRulesOf(this.#playslips.map(({ game }) => game)),
      ]);
      for (const { wager, game } of this.#playslips) {
        // A game without an open draw gets undefined, which also wipes a date left from an earlier
        // visit.
        wager.set('drawStartDate', draws.getOpenDrawByGameName(game.apiName)?.getCloseTime() || undefined);
      }
    } catch (error) {
      this.#failure = error;
    }
  }

  override render() {
    // Done at each drawing and before the template, which reads the price from the wager.
    for (const { wager } of this.#playslips) wager.set('price', wagerutils.calculateWagerPrice(wager));
    navmanager.backButtonUrl = backUrlOf(this.source);
    this.renderPanels({ title: common.digitalPlayslip, backUrl: navmanager.backButtonUrl });
    return this.renderTemplate(DigitalPlayslipTmpl(this.#playslips));
  }

  showCode({ currentTarget }: ViewEvent) {
    this.#showCodes([this.#playslipOf(currentTarget)]);
  }

  showAllCodes() {
    this.#showCodes(this.#playslips);
  }

  edit({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#playslipOf(currentTarget);
    // Shared before redirecting, so the editing page does not meet wagers that were removed here.
    this.#shareWagers();
    wagermanager.putCurrentPlayslipWager(wager);
    buildOn(wager);
    this.redirect(`${playsRoute(game)}/editPlayslipWager`);
  }

  /** From this list alone: what is saved on the phone stays. */
  async removePlayslip({ currentTarget }: ViewEvent) {
    const removed = this.#playslipOf(currentTarget);
    this.#playslips = this.#playslips.filter((playslip) => playslip !== removed);
    // `inert` keeps the buttons of the folding card from being used again; its playslip has
    // already left the list, so another click would find none and throw. The redraw waits for the
    // folding to end.
    await this.during(collapse($(currentTarget).closest('[data-qb-selector="wagerItem"]').prop('inert', true)));
    this.render();
  }

  offerGames() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'allGames' });
  }

  #playslipOf(control: HTMLElement) {
    // `dataset.wagerCid` is the `data-wager-cid` attribute that the template writes on each
    // button.
    const playslip = this.#playslips.find(({ wager }) => wager.cid === control.dataset.wagerCid);
    if (!playslip) throw new Error('The control belongs to no playslip.');
    return playslip;
  }

  #showCodes(playslips: readonly GameWager[]) {
    this.#shareWagers();
    // The page of codes takes its back address from here, so it must be set before the redirect.
    navmanager.playslipBarcodeUrl = `#playslip/${this.source}`;
    // Client ids c1 and c2 give "#playslip/barcode/qrcode/c1,c2".
    this.redirect(`#playslip/barcode/qrcode/${playslips.map(({ wager }) => wager.cid).join(',')}`);
  }

  /** The pages that follow know those that are left. */
  #shareWagers() {
    wagermanager.putPlayslipWagers(this.#playslips.map(({ wager }) => wager));
  }
}
