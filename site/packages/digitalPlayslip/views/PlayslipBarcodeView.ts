/*
 * Turns the client ids of the address into playslips, draws a code for each and keeps the screen
 * bright while the page is open. Brightness is raised after the page change and only if there is
 * something to scan.
 */
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { drawCode, playslipsOf } from 'site/game/flows/common/views/playslipCodes';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { PlayslipBarcodeTmpl } from '../templates/PlayslipBarcodeTmpl';

/** One code for each wager, on a bright screen. */
export class PlayslipBarcodeView extends BaseView {
  #format = '';
  #playslips: GameWager[] = [];
  /**
   * Tells whether this view has asked for more brightness and so has to undo it on leaving.
   */
  #isBright = false;

  override events() {
    return { 'click [data-qb-selector="showAllGamesPopup"]': this.offerGames };
  }

  /** The ids are client ids of wagers in the playslip list. */
  async handlePageChange(format: string, wagerIds: string) {
    this.#format = format;
    this.#playslips = playslipsOf(wagerIds.split(','));
    await this.changePage();
    if (!this.#playslips.length) return;
    this.#isBright = true;
    inBackground('PlayslipBarcodeView', BrightnessPlugin.setMaxBrightness());
  }

  override render() {
    navmanager.backButtonUrl = navmanager.playslipBarcodeUrl;
    this.renderPanels({ title: common.playslipBarcodeTitle, backUrl: navmanager.backButtonUrl });
    this.renderTemplate(PlayslipBarcodeTmpl({ playslips: this.#playslips, format: this.#format }));
    // The frames exist only once the template is on the page, so the codes are drawn after it.
    for (const playslip of this.#playslips) {
      drawCode(this.$(`[data-qb-selector="canvas-${playslip.wager.cid}"]`), [playslip]);
    }
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    if (this.#isBright) inBackground('PlayslipBarcodeView', BrightnessPlugin.setDeviceBrigthness());
    // Cleared so that a second removal does not reset the brightness again.
    this.#isBright = false;
  }

  offerGames() {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'allGames' });
  }
}
