/*
 * Shows the consents and the terms as a page of the flow. The consents live in a component of
 * their own: load fetches them, fill places the component in the page, and keepEntries copies its
 * state into the entries.
 */
import { common } from 'site/nls/i18n';
import { ConsentsComponentView } from 'site/packages/player/consentsManagement/views/ConsentsComponentView';
import { GdprSettingsTmpl } from '../../templates/newRegistration/GdprSettingsTmpl';
import { RegisterView } from '../RegisterView';

/** What the lottery may do with the player's data, and the terms; then the account is made. */
export class GdprSettingsView extends RegisterView {
  override place = 4;
  override buttonLabel = common.confirmMyDetails;
  /**
   * One component serves the view through all its renders.
   */
  readonly #consents = new ConsentsComponentView();

  override getHeading() {
    return common.registrationHeader.consentInformation;
  }

  override getFields() {
    return GdprSettingsTmpl();
  }

  override load() {
    this.#consents.showConsentTooltip = true;
    return this.#consents.getConsents();
  }

  override onLoadFailed(error: unknown) {
    this.showError(error, '#');
  }

  override fill() {
    // Appended before super.fill, which goes through the named fields then present in the form.
    this.$('[data-qb-selector="userConsents"]').append(this.#consents.render().el);
    super.fill();
  }

  override keepEntries() {
    super.keepEntries();
    // Serialized by the component, as FormData leaves out boxes that are not ticked.
    this.entries.consents = this.#consents.serializeConsents();
  }
}
