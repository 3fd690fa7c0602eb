/*
 * Gives the address page its own fields, with the referral field left out of upgrades.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { GdprAddressInformationTmpl } from '../../templates/newRegistration/GdprAddressInformationTmpl';
import { AddressInfoView } from '../register/AddressInfoView';

/** The address; the bills go there as well. */
export class GdprAddressInfoView extends AddressInfoView {
  override getFields() {
    return GdprAddressInformationTmpl({ takesInvitation: !this.visit.flow.isUpgrade });
  }

  override fill() {
    // Keeps a token already entered, and comes before super.fill, which copies the entries into
    // the form.
    this.entries.referToken ||= mobileapp.registration.referToken;
    super.fill();
  }
}
