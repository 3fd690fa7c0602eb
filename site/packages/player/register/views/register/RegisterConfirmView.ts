/*
 * Shows the closing confirmation of the registration, with the marketing choice and a way to the
 * terms. A changed choice is reported to analytics at once.
 */
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { termsPage } from '../../js/RegistrationStateManager';
import { RegisterConfirmTmpl } from '../../templates/RegisterConfirmTmpl';
import { RegisterView } from '../RegisterView';

/** For who has to confirm that the mobile phone may be found. */
export class RegisterConfirmView extends RegisterView {
  override buttonLabel = common.completeRegistration;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return {
      ...super.events(),
      'click [data-qb-selector="termsPage"]': this.showTermsPage,
      'change [name="marketing"]': this.reportMarketing,
    };
  }

  override getHeading() {
    return common.registrationStep5Header;
  }

  override getFields() {
    return RegisterConfirmTmpl();
  }

  override fill() {
    // Only an explicit "no" survives; a missing entry or another value becomes "yes". This happens
    // before super.fill(), so the entry is settled by then.
    this.entries.marketing = this.entries.marketing === 'no' ? 'no' : 'yes';
    super.fill();
  }

  /** A page of its own, with the way back to this one. */
  showTermsPage() {
    // The entries are kept and the current route is read before the redirect, since afterwards the
    // current route would be that of the terms.
    this.keepEntries();
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    this.redirect(termsPage);
  }

  reportMarketing({ currentTarget }: ViewEvent) {
    const answer = (currentTarget as HTMLInputElement).value;
    // One answer covers both kinds of alerts: "no" sends preferences-system_alerts-no and
    // preferences-promo_alerts-no.
    SiteAnalyticsManager.execute(`preferences-system_alerts-${answer}`);
    SiteAnalyticsManager.execute(`preferences-promo_alerts-${answer}`);
  }
}
