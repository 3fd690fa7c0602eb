/*
 * Shows the address step, where one checkbox says whether the billing address is the same as the
 * home address. The checkbox steers both the panel on the page and what is stored in the entries.
 */
import { mask } from 'site/js/utils/common/mask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import type { RegistrationData } from '../../js/RegistrationData';
import { AddressInfoTmpl } from '../../templates/AddressInfoTmpl';
import { RegisterView } from '../RegisterView';

const billing = [
  'billing_address1',
  'billing_address2',
  'billing_city',
  'billing_state',
  'billing_postalCode',
] as const satisfies (keyof RegistrationData)[];

export class AddressInfoView extends RegisterView {
  override place = 3;

  override events(): Record<string, (event: ViewEvent) => unknown> {
    return { ...super.events(), 'change #billingAddress': this.showBillingAddress };
  }

  override getHeading() {
    return common.registrationHeader.addressInformation;
  }

  override getFields() {
    return AddressInfoTmpl();
  }

  override fill() {
    super.fill();
    this.showBillingAddress();
    mask(this.$('#pnumber'), '(000) 000-0000');
  }

  /** The one number is for the mobile phone as well. */
  override keepEntries() {
    // The base class goes first, because the lines below correct and remove entries. A phone
    // number shown as (555) 123-4567 is stored for the mobile phone as 5551234567.
    super.keepEntries();
    const { entries } = this;
    entries.mnumber = entries.pnumber?.replace(/\D/g, '');
    // If the checkbox is not on the page, is() gives false and the address counts as the same.
    const isSame = !this.$('#billingAddress').is(':not(:checked)');
    entries.billingAddress = isSame ? 'yes' : 'no';
    // Removes billing lines that were stored before the player ticked the box.
    if (isSame) for (const name of billing) delete entries[name];
  }

  /** What is switched off is neither checked nor kept. */
  showBillingAddress() {
    const isSame = this.$('#billingAddress').is(':checked');
    this.$('#billingAddressPanel').prop({ disabled: isSame, hidden: isSame });
  }
}
