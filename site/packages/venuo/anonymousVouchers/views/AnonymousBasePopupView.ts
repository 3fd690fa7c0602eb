/*
 * Gives the guest popups what they share: their clicks, the balance and the games that can be
 * opened. A subclass brings only its template. The click handlers all leave through one private
 * helper, which closes the popup and then changes the route.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { AnonymousUtils } from '../utils/AnonymousUtils';

/** What greets a guest, or tells of the end of the money; with the ways on. */
export abstract class AnonymousBasePopupView<
  Options extends PopupOptions = PopupOptions,
> extends BasePopupView<Options> {
  override popupType = 'my-voucher';

  override events() {
    return {
      'click [data-qb-selector="launchGame"]': this.launchGame,
      'click [data-qb-selector="redirectHome"]': this.redirectHome,
      'click [data-qb-selector="scanNewVoucher"]': this.scanVoucherHandler,
      'click [data-qb-selector="useDifferentVoucher"]': this.useDifferentVoucher,
      'click [data-qb-selector="upgradeToRegistered"]': this.upgradeToRegistered,
    };
  }

  /** Each has a page to start from. */
  get games() {
    // Both fields must be truthy, so a game without a classname is dropped even if it is marked to
    // show a home page.
    return gameconfigmanager.getAllGames().filter(({ classname, showGameHomePage }) => classname && showGameHomePage);
  }

  /**
   * Without player data, or without a balance in it, this is 0, so a template can print it as it
   * is.
   */
  get balance() {
    return session.getPlayerData()?.balance ?? 0;
  }

  launchGame({ currentTarget }: ViewEvent) {
    this.#leaveFor(commonutils.getGamePageUrl(currentTarget.dataset.gameName ?? ''));
  }

  redirectHome() {
    this.#leaveFor('#');
  }

  /** The voucher before is done with, whatever the scan brings. */
  async scanVoucherHandler() {
    // The logout is started first but awaited last: the popup closes and the route changes without
    // waiting for it. The scan waits until it has settled, and does not start if it fails.
    const signedOut = session.logout();
    this.#leaveFor('#');
    await signedOut;
    await AnonymousUtils.scanBarcode();
  }

  useDifferentVoucher() {
    this.#leaveFor('#userVouchersView');
  }

  upgradeToRegistered() {
    this.#leaveFor('#player/newVoucherUpgrade');
  }

  #leaveFor(route: string) {
    this.close();
    navutils.redirect(route);
  }
}
