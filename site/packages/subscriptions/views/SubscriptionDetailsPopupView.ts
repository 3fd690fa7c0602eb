/*
 * Runs the popup of one subscription, from its details to a copy in the cart. The subscription is
 * looked up before the popup opens, and the later steps all work on that one model. The copy
 * button swaps the details for a form in the same popup, and sending the form adds a fresh copy to
 * the cart and moves on to the cart's page. Since several steps wait for an answer, the player may
 * have closed the popup by the time it comes.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { SubscriptionCopyTmpl, SubscriptionDetailsPopupTmpl } from '../templates/SubscriptionDetailsPopupTmpl';
import { copySubscription } from '../utils/copySubscription';
import { saveContinuousPlay } from '../utils/saveContinuousPlay';
import { findSubscription, isActive } from '../utils/subscriptionList';

interface SubscriptionDetailsOptions extends PopupOptions {
  /** The subscription's. */
  id: string;
}

/**
 * Adds this popup's name and options to the shared interface, so that the type of its id is known
 * under subscriptionDetails.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    subscriptionDetails: SubscriptionDetailsOptions;
  }
}

/** A subscription with what can be done about it: let it go on, copy it, or renew it once it is over. */
export class SubscriptionDetailsPopupView extends BasePopupView<SubscriptionDetailsOptions> {
  override popupType = 'plain-white';
  /**
   * Set in beforeOpen(), which has to finish before the template or createEl() reads it; the
   * exclamation mark only quiets the compiler.
   */
  #subscription!: SubscriptionModel;

  override events() {
    return {
      'change [name="autoRenew"]': this.switchContinuousPlay,
      'change [name="copyAutoRenew"]': this.reportContinuousPlay,
      'change [name="subDuration"]': this.chooseDuration,
      'click [data-qb="copy"]': this.offerCopy,
    };
  }

  override async beforeOpen() {
    this.#subscription = await findSubscription(this.options.id);
  }

  override getTemplate() {
    return SubscriptionDetailsPopupTmpl(this.#subscription);
  }

  override createEl() {
    super.createEl();
    SiteAnalyticsManager.execute(`ecommerce_sub-${isActive(this.#subscription) ? 'active' : 'inactive'}-details`);
  }

  reportContinuousPlay({ currentTarget }: ViewEvent) {
    this.#report((currentTarget as HTMLInputElement).checked ? 'auto-renew-yes' : 'auto-renew-no');
  }

  async switchContinuousPlay(event: ViewEvent) {
    const control = event.currentTarget as HTMLInputElement;
    this.reportContinuousPlay(event);
    this.clearNotifications();
    const buttons = this.$('[data-qb="copy"]');
    // No copy can be started while it is open whether the change holds.
    this.disableButton(buttons);
    try {
      await saveContinuousPlay(control, this.#subscription);
      this.addNotification(common.subscriptionUpdateSuccess, 'I');
    } catch (error) {
      this.#tell(error);
    }
    // Reached after a failure too, because the catch above does not throw again.
    this.enableButton(buttons);
  }

  async offerCopy() {
    // The limit itself is already too many: with a maximum of 10, a cart of 9 lets the form open
    // and a cart of 10 does not.
    if ((await cart.count()) >= mobileconfig.maximumShoppingCartItems) {
      this.addNotification(common.shoppingCartMaxReached, 'E');
      return;
    }
    // The popup may have been closed while the cart was counted.
    if (!this.isOpen) return;
    this.#report(isActive(this.#subscription) ? 'active-copy' : 'inactive-renew');
    this.renderTemplate(SubscriptionCopyTmpl(this.#subscription));
    // The form exists only after the template has been rendered, so the widget cannot be made
    // earlier.
    new FormWidget(this.$('form'), {
      send: () => this.addToCart(),
      onFailure: (error) => this.#tell(error),
    });
    this.#showCost();
  }

  chooseDuration() {
    this.#report('select-draws', { numberOfDraws: this.#duration });
    this.#showCost();
  }

  async addToCart() {
    this.clearNotifications();
    const autoRenew = this.$('[name="copyAutoRenew"]').is(':checked');
    const copy = copySubscription(this.#subscription, { duration: this.#duration, autoRenew });
    // Prices are kept in cents: 5200 is reported as 52.00.
    this.#report('add-to-cart', { price: (Number(copy.getPrice()) / 100).toFixed(2) });
    // When the cart does not take the copy, the popup stays open with the choices made.
    if (!(await cart.add([copy]))) return;
    this.close();
    this.redirect(cart.page);
  }

  /** Also when the popup has been closed, or another one has taken its place. */
  #tell(error: unknown) {
    if (this.isOpen) this.addNotification(UserError.textOf(error), 'E');
    else this.showError(error);
  }

  #showCost() {
    // This copy serves only to work out the price and is then dropped; addToCart() makes its own.
    const copy = copySubscription(this.#subscription, { duration: this.#duration });
    this.$('[data-qb="cost"]').text(dollars(Number(copy.getPrice())));
  }

  /**
   * The select gives text, so "26" becomes 26. Before the form is shown there is no select and
   * this is NaN, which copySubscription() treats as no duration.
   */
  get #duration() {
    return Number(this.$('[name="subDuration"]').val());
  }

  /**
   * The data comes last, so a gameName in it would win over the subscription's.
   */
  #report(command: string, data: object = {}) {
    SiteAnalyticsManager.execute(`ecommerce_sub-${command}`, { gameName: this.#subscription.getGameName(), ...data });
  }
}
