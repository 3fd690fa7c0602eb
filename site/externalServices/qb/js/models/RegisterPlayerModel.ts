/*
 * Translates the answers of the registration pages into the field names of the service and writes
 * them as URL-encoded text. `setData` has to run before `form` is read, since `form` holds just
 * the attributes that are set at that moment.
 */
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { stateCode } from 'site/js/utils/common/states';
import type { RegistrationFlow } from './RegistrationFlow';

/**
 * "(555) 010-1234" becomes "5550101234"; missing text stays empty.
 */
const digitsOf = (text = '') => text.replace(/\D/g, '');
const twoDigits = (number: number | string = '') => String(number).padStart(2, '0');

/** The form with which a new player registers. Sent as fields, not as a record. */
export class RegisterPlayerModel extends BaseModel<Record<string, string>> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/player/app/regplayer.do`;
  }

  setData(flow: RegistrationFlow) {
    const { dobMM, dobDD, dobYYYY } = flow;
    // A missing name or address becomes empty text, as `URLSearchParams` would otherwise send the
    // word "undefined". Month 3, day 7 and year 1980 give "03/07/1980"; without a year the whole
    // date is empty.
    return this.set({
      ApiKey: deployment.accounts.registrationKey,
      Firstname: flow.firstName ?? '',
      Middlename: flow.middleInitial ?? '',
      Lastname: flow.lastName ?? '',
      Username: flow.email ?? '',
      DateofBirth: dobYYYY ? `${twoDigits(dobMM)}/${twoDigits(dobDD)}/${dobYYYY}` : '',
      Gender: flow.gender ?? '',
      MailingAddress: flow.address1 ?? '',
      MailingCity: flow.city ?? '',
      MailingState: stateCode(flow.state),
      MailingZip: flow.postalCode ?? '',
      Phonenumber: digitsOf(flow.pnumber),
      Password: flow.password ?? '',
      SSN: flow.ssn ?? '',
      DLNumber: flow.DLNumber ?? '',
      RegisterType: flow.RegisterType ?? 'SN',
    });
  }

  get form() {
    return new URLSearchParams(this.attributes as Record<string, string>).toString();
  }
}
