/*
 * Shows the player's card in two steps. handlePageChange opens the page, for which render draws a
 * placeholder, and meanwhile reads the cards, the personal data and the session limits; the result
 * then replaces the placeholder. A drawn barcode raises the brightness of the screen, and
 * onViewRemove takes that back.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { CardsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/cards/CardsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { BarcodeTmpl } from 'site/js/templates/BarcodeTmpl';
import { quietly } from 'site/js/utils/loader/Loader';
import { BrightnessPlugin } from 'site/js/utils/plugins/BrightnessPlugin';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { VirtualCardTmpl } from '../templates/VirtualCardTmpl';

/**
 * The three requests run side by side. If one fails, the whole reading fails and the player gets
 * the general error instead of half a card.
 */
const readAll = () =>
  Promise.all([
    CardsServiceManager.getCards(),
    externalservicemanager.getPlayerPersonalInfo(),
    externalservicemanager.getRemainingSessionLimits(),
  ]);

/** The player's card as a terminal reads it. The screen is as bright as it can be meanwhile. */
export class VirtualCardView extends BaseView {
  #isBright = false;

  async handlePageChange() {
    // Not awaited, so that the reading starts at once.
    void this.changePage();
    try {
      const [cards, person, limits] = await this.during(quietly(readAll));
      const { firstName, lastName } = person.model.attributes;
      // Who says nothing of it counts as excluded.
      const isExcluded = limits?.model.get('acl')?.self_excluded !== false;
      // Without a card the id is empty and the number undefined, so no barcode is drawn and the
      // alert below appears.
      const { id = '', number } = cards.model.models[0]?.attributes ?? {};
      const isShown = !isExcluded || mobileconfig.allowGenerateVirtualCardIfSelfExcluded;
      const barcode = isShown && number ? BarcodeTmpl(number, 'ITF') : undefined;
      // A missing part leaves no stray space: "Ann" without a last name gives "Ann". With neither
      // part the user name is taken.
      const name = [firstName, lastName].filter(Boolean).join(' ') || (session.getPlayerData()?.userName ?? '');
      this.renderTemplate(VirtualCardTmpl({ name, id, barcode }));
      if (barcode) this.#raiseBrightness();
      else
        this.showAlert(isShown ? common.generalError : common.playerSelfExcluded, common.failureCallbackGenericMessage);
    } catch {
      this.showAlert(common.generalError, common.failureCallbackGenericMessage, '#player/managepersonalinfo');
    }
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(VirtualCardTmpl());
  }

  override onViewRemove() {
    super.onViewRemove();
    // Only a brightness that was raised here is taken back.
    if (this.#isBright) BrightnessPlugin.setDeviceBrigthness().catch(() => undefined);
    this.#isBright = false;
  }

  #raiseBrightness() {
    // Set before the plugin has answered, so that leaving the page in the meantime still takes the
    // brightness back.
    this.#isBright = true;
    BrightnessPlugin.setMaxBrightness().catch(() => undefined);
  }
}
