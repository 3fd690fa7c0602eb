/*
 * Shows whether this device gets pushes and lets the player switch that. The page is drawn first
 * without a state, then again with the platform's answer. A change of the switch runs through
 * switchPushes and ends in another drawing from the state kept here.
 */
import { ConveniencePushServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/convenience-push/ConveniencePushServiceManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { ConveniencePushTmpl } from '../templates/ConveniencePushTmpl';
import { switchPushes } from '../utils/switchPushes';

const { subscriptionEnabled, subscriptionDisabled } = common.conveniencePush;

/** Whether this device is sent pushes, whoever is signed in. */
export class ConveniencePushView extends BaseView {
  /** None while the platform is asked. */
  #isEnabled?: boolean;

  override events() {
    return { 'change [name="subscriptionSwitch"]': this.toggleSubscription };
  }

  async handleChangePage() {
    // Forgets the state of an earlier visit, so the placeholder shows until the new answer is
    // there.
    this.#isEnabled = undefined;
    navmanager.loginSuccessfulUrl = '#';
    void this.changePage();
    try {
      // A record without the value counts as not subscribed.
      this.#isEnabled = (await this.during(ConveniencePushServiceManager.fetch())).get('enabled') === true;
      this.render();
    } catch (error) {
      this.showError(error, '#');
    }
  }

  override render() {
    this.renderPanels({ showNav: true, hideShoppingCartButton: true });
    return this.renderTemplate(ConveniencePushTmpl(this.#isEnabled));
  }

  async toggleSubscription({ currentTarget }: ViewEvent) {
    const control = currentTarget as HTMLInputElement;
    // Prevents a second change while the first is under way; the drawing at the end brings a
    // usable switch back.
    control.disabled = true;
    try {
      // Called as soon as the device's record has changed. If a later step fails, the switch still
      // shows what the platform holds and not what it showed before.
      const note = (isEnabled: boolean) => {
        this.#isEnabled = isEnabled;
      };
      await this.during(switchPushes(control.checked, note));
      this.showAlert(this.#isEnabled ? subscriptionEnabled : subscriptionDisabled);
    } catch (error) {
      this.showError(error);
    }
    // As the platform has it.
    this.render();
  }
}
