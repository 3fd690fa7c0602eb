/*
 * Shows the rewards start page, then loads the points into it. The page with its links is there at
 * once, while the points go through placeholder, figures or failure message in a place of their
 * own. The "tryAgain" button runs just the loading again.
 */
import type { Loyalty } from 'site/externalServices/qb/js/models/LoyaltyModel';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { LoyaltyTmpl, RewardsHomeTmpl } from '../templates/RewardsHomeTmpl';

/** How many points the player has, and the ways to use them. */
export class RewardsHomeView extends BaseView {
  override events() {
    return { 'click [data-qb-selector="tryAgain"]': this.showPoints };
  }

  async handlePageChange() {
    // Not awaited: showPoints() looks up its place right after this call, so the page has to be
    // drawn by then.
    void this.changePage();
    await this.showPoints();
  }

  override render() {
    navmanager.backButtonUrl = undefined;
    this.renderPanels({ showNav: true, hideBackButton: true });
    return this.renderTemplate(RewardsHomeTmpl());
  }

  async showPoints() {
    const place = this.$('[data-qb="loyalty"]');
    // Without an argument this draws the placeholder, which on a new try also replaces the failure
    // message.
    setHtml(place, LoyaltyTmpl());
    try {
      const { model } = await this.during(quietly(() => LoyaltyServiceManager.getPoints()));
      const loyalty = model.attributes as Loyalty;
      // A player who is not registered for rewards is a regular answer and not an error, so it
      // gets an alert here and does not reach the catch.
      if (loyalty.status !== 'NOT_REGISTERED') setHtml(place, LoyaltyTmpl(loyalty));
      else this.showAlert(common.rewards.notRegisteredForRewards, common.failureCallbackGenericTitle, '#');
    } catch (error) {
      // A failure takes up only the place of the points; the links below stay usable.
      setHtml(place, FailedTmpl(UserError.textOf(error)));
    }
  }
}
