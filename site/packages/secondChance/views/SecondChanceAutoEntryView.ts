/*
 * Shows the page on which a ticket is entered by scanning it, with a question for the player's age
 * where the configuration asks for one. The checkbox enables the scan button, and a tap on that
 * button scans, submits and opens the results. The confirmed age is kept in mobileapp.models,
 * outside the view, so a later render does not ask again.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { isPhone } from 'site/js/native/platform';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { SecondChanceAutoEntryTmpl } from '../templates/SecondChanceAutoEntryTmpl';
import { showResults, submitScannedTicket } from '../utils/submitTickets';

/** Where a player of age enters a ticket with the phone's camera. */
export class SecondChanceAutoEntryView extends BaseView {
  override events() {
    return {
      'change [data-qb-selector="verifyAge"]': this.verifyAge,
      'click [data-qb-selector="scanBarcode"]': this.scanBarcode,
    };
  }

  handlePageChange() {
    return this.changePage();
  }

  override render(): this {
    this.renderPanels({ title: common.secondChance, backUrl: '#' });
    const asksForAge = mobileconfig.secondChanceAgeVerificationEnabled && !mobileapp.models?.ageVerified;
    return this.renderTemplate(SecondChanceAutoEntryTmpl({ asksForAge }));
  }

  verifyAge({ currentTarget }: ViewEvent) {
    this.$('[data-qb-selector="scanBarcode"]').prop('disabled', !(currentTarget as HTMLInputElement).checked);
  }

  async scanBarcode() {
    mobileapp.models ??= {};
    // The age counts as confirmed from the tap on, even when the scan then fails.
    mobileapp.models.ageVerified = true;
    try {
      // Off a phone, or with the mocked service, the scanner is not started; the error takes the
      // same way to the player as a failed scan.
      if (!isPhone() || mobileconfig.externalServiceManagerMockEnabled)
        throw new UserError(common.scannerCannotReadCode);
      // Another ticket from the results runs this whole method again, with its own handling of
      // errors.
      showResults(await submitScannedTicket(), () => this.scanBarcode());
    } catch (error) {
      this.showError(error);
    }
  }
}
