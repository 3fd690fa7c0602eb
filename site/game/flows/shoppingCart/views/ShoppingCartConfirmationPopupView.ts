/*
 * Shows the total of a purchase and lets it be confirmed once the checkbox is ticked. The options
 * carry the offer to draw and either `buy`, which runs inside the popup, or `onAnswer`, which is
 * told the chosen currency before the popup closes. That currency is kept in no field: it is read
 * from the points checkbox whenever it is needed. While `buy` runs, `#isBuying` makes `closePopup`
 * do nothing, and `#buy` calls `close` directly once it has succeeded.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { followFirstDraws } from 'site/game/common/utils/firstDraws';
import {
  type PurchaseOffer,
  ShoppingCartConfirmationPopupTmpl,
} from 'site/game/flows/shoppingCart/templates/ShoppingCartConfirmationPopupTmpl';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';

type Currency = 'USD' | 'POINTS';

interface PurchaseConfirmationOptions extends PopupOptions, PurchaseOffer {
  /** Pays with points at first. */
  currency?: Currency;
  /**
   * Is not called when `buy` is given: `confirm` then returns before it gets here.
   */
  onAnswer?: (currency: Currency) => void;
  /** Buys while the popup is open; it closes when that is done, and tells of a failure. */
  buy?: () => Promise<unknown>;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    purchaseConfirmation: PurchaseConfirmationOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /** What the player pays with. */
    purchaseConfirmation: Currency;
  }
}

/** The last step before money is spent: the player confirms who and where they are, and sees the total. */
export class ShoppingCartConfirmationPopupView extends BasePopupView<PurchaseConfirmationOptions> {
  override popupType = 'centered';
  #isBuying = false;

  override events() {
    return {
      'change [data-qb-selector="confirmCheckbox"]': this.certify,
      'change [data-qb-selector="usePointsCheckbox"]': this.choosePoints,
      'click [data-qb-selector="purchaseConfirm"]': this.confirm,
      'click [data-qb-selector="cancelButton"]': this.closePopup,
      'click [data-qb-selector="addToFavorites"]': this.addToFavorites,
    };
  }

  override getTemplate() {
    return ShoppingCartConfirmationPopupTmpl(this.options);
  }

  override open() {
    super.open();
    void followFirstDraws(this.el, this.options.drawn ?? []);
    const points = this.$('[data-qb-selector="usePointsCheckbox"]');
    if (this.options.currency !== 'POINTS' || !points.length || points.is(':disabled')) return;
    // Setting `checked` from code fires no change event, so `choosePoints` is called by hand to
    // redraw the price.
    points.prop('checked', true);
    this.choosePoints();
  }

  certify() {
    const isCertified = this.$('[data-qb-selector="confirmCheckbox"]').is(':checked');
    const { paysWithPoints, points = 0, amount } = this.options;
    // Stops only a purchase that must be paid in points: with `paysWithPoints`, 300 points and an
    // amount of 400 the button stays disabled though the box is ticked. The error text depends on
    // the tick alone.
    const lacksPoints = paysWithPoints === true && points < amount;
    this.$('[data-qb-selector="purchaseConfirm"]').prop('disabled', !isCertified || lacksPoints);
    this.$('[data-qb-selector="confirmCheckboxErrorContainer"]').prop('hidden', isCertified);
  }

  /** How the purchase ended is told here. */
  override closePopup() {
    if (!this.#isBuying) super.closePopup();
  }

  choosePoints() {
    const { amount } = this.options;
    const price = this.#currency === 'POINTS' ? `${amount} ${common.points}` : dollars(amount);
    this.$('[data-qb-selector="amount"]').text(price);
  }

  /** Answers once, and makes room for what follows. */
  confirm() {
    if (!this.isOpen) return;
    // Read before anything closes, since the choice exists only as the state of a checkbox.
    const currency = this.#currency;
    if (session.isSelfExcluded) {
      this.close();
      messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
      return;
    }
    if (this.options.buy) {
      void this.#buy(this.options.buy);
      return;
    }
    this.options.onAnswer?.(currency);
    this.close();
  }

  addToFavorites() {
    this.close();
    this.options.addToFavorites?.();
  }

  async #buy(buy: () => Promise<unknown>) {
    this.clearNotifications();
    // Holds just the controls that were enabled, so a failure gives those back and leaves a button
    // or checkbox that was already disabled as it was.
    const controls = this.$('button, input').not(':disabled').prop('disabled', true);
    this.#isBuying = true;
    try {
      await buy();
      this.close();
    } catch (error) {
      this.addNotification(UserError.textOf(error), 'E');
      controls.prop('disabled', false);
    } finally {
      this.#isBuying = false;
    }
  }

  get #currency(): Currency {
    return this.$('[data-qb-selector="usePointsCheckbox"]').is(':checked') ? 'POINTS' : 'USD';
  }
}
