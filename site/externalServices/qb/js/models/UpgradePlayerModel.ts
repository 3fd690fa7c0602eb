/*
 * Turns the answers of a registration flow into one record and addresses it to the player's own
 * upgrade resource. `setData` is the way in: it reads the flow once and has small pure builders
 * shape the person, the addresses, the phones and the profile. The flow itself is left unchanged.
 * Call `setData` before saving, since the model has no defaults to send.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { PersonalInfo } from './PersonalInfoModel';
import type { RegistrationFlow } from './RegistrationFlow';

/**
 * The first character of the country code is dropped and the number keeps its digits alone: "+1"
 * with "(555) 010-1234" gives "1 5550101234". Without a country code the text begins with the
 * space.
 */
const phone = (type: string, { countryCode = '' }: RegistrationFlow, number = '') => ({
  type,
  number: `${countryCode.slice(1)} ${number.replace(/\D/g, '')}`,
  provider: 'Regular',
});

const mailingAddress = (flow: RegistrationFlow) => {
  const { address1, address2, address3, postalCode, city, state, isoCountryCode } = flow;
  return { address1, address2, address3, type: 'MAILING', postalCode, city, state, isoCountryCode };
};

/** The player's own where one was given, else the mailing address. */
const billingAddress = (flow: RegistrationFlow) => {
  // The first address line decides for the whole address, so other billing fields are ignored
  // while it is empty. The type must come after the spread, or 'MAILING' would win.
  if (!flow.billing_address1) return { ...mailingAddress(flow), type: 'BILLING' };
  return {
    address1: flow.billing_address1,
    address2: flow.billing_address2,
    address3: flow.billing_address3,
    type: 'BILLING',
    postalCode: flow.billing_postalCode,
    city: flow.billing_city,
    state: flow.billing_state,
    isoCountryCode: flow.isoCountryCode,
  };
};

/**
 * Optional parts are spread in by condition, so an empty answer leaves its key out instead of
 * sending a blank.
 */
const personOf = (flow: RegistrationFlow): PersonalInfo => {
  const { firstName, lastName, gender, email, residentStatus, securityPrompt1, securityWord1 } = flow;
  return {
    firstName,
    lastName,
    gender,
    addresses: { MAILING: mailingAddress(flow), BILLING: billingAddress(flow) },
    phones: {
      HOME: phone('HOME', flow, flow.pnumber),
      ...(flow.mnumber && { MOBILE: phone('MOBILE', flow, flow.mnumber) }),
    },
    emails: { PERSONAL: { type: 'PERSONAL', address: email, verified: false } },
    ...(residentStatus && { citizenship: residentStatus === 'resident' ? 'RESIDENT' : 'NON_RESIDENT' }),
    taxCategory: '',
    // A question alone, known from before, would take the player's answer away.
    ...(securityPrompt1 &&
      securityWord1 && {
        passwordHints: [{ securityQuestion: { question: securityPrompt1 }, securityAnswer: { answer: securityWord1 } }],
      }),
  };
};

const profileOf = ({ username, language, nickname }: RegistrationFlow) => ({
  userName: username,
  acceptTermsAndConditions: true,
  acceptedTermsAndConditionsDate: Date.now(),
  acceptsEmail: true,
  acceptsRewards: true,
  preferredCurrency: 'USD',
  registrationLevel: mobileconfig.fullRegistrationLevel,
  termsAndConditionsId: Date.now(),
  language,
  ...(nickname && { nickName: nickname }),
});

/** All that the platform wants to know of a player who may hold money. */
export interface UpgradeRecord {
  /**
   * Milliseconds at midnight UTC, so the phone's time zone cannot move the birthday. Months count
   * from 0 there: 02 is passed as 1. A day past the month's end rolls over, 30 February 1990
   * becoming 2 March.
   */
  nonpublicPersonalInfo: { dateOfBirth: number; socialSecurityNumber?: string };
  optIntoGeoCompliance: boolean;
  playerCard: { type: string; id: '0' } | null;
  personalInfo: PersonalInfo;
  profile: ReturnType<typeof profileOf>;
  consents?: RegistrationFlow['consents'];
  password?: string;
}

/** Makes a light or anonymous player a full one. */
export class UpgradePlayerModel extends BaseModel<UpgradeRecord> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/upgrade`;
  }

  setData(flow: RegistrationFlow) {
    const { dobYYYY, dobMM, dobDD, ssn, cellOptions, loyalty, consents, password } = flow;
    return this.set({
      nonpublicPersonalInfo: {
        dateOfBirth: Date.UTC(Number(dobYYYY), Number(dobMM) - 1, Number(dobDD)),
        socialSecurityNumber: ssn,
      },
      optIntoGeoCompliance: cellOptions === 'Yes',
      playerCard: loyalty ? { type: loyalty, id: '0' } : null,
      personalInfo: personOf(flow),
      profile: profileOf(flow),
      consents,
      ...(password && { password }),
    });
  }
}
