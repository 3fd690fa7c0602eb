import { mobileconfig } from 'site/config/MobileConfig';
import demoPerson from './api/v2/players/self/personal-info/default.json';
import type { DemoPerson, DemoPlayer } from './DemoPlayers';
import { standardLimits, standardPreferences, wallet } from './demoAccounts';

/** What the registration screens fill in. */
export interface RegistrationForm {
  username: string;
  email: string;
  registrationLevel: number;
  securityPrompt1: string;
  securityWord1: string;
  language?: string;
  resident?: boolean;
  firstName?: string;
  lastName?: string;
  gender?: string;
  address1?: string;
  address2?: string;
  postalCode?: string;
  city?: string;
  countryCode?: string;
  pnumber?: string;
  mnumber?: string;
  /** "on" when the player wants to hear of offers. */
  marketing?: string;
  /** Day, month and year, or what the phone's date picker gives. */
  birthday?: string | number;
  dobMM?: string;
  dobDD?: string;
  dobYYYY?: string;
}

const digits = (text?: string) => text?.replace(/\D/g, '');

const birthDate = ({ birthday, dobYYYY, dobMM, dobDD }: RegistrationForm) => {
  const [, day, month, year] = String(birthday ?? '').match(/^(\d+)\/(\d+)\/(\d{4})$/) ?? [];
  if (year) return new Date(Number(year), Number(month) - 1, Number(day)).getTime();
  if (birthday) return new Date(birthday).getTime();
  return new Date(Number(dobYYYY), Number(dobMM) - 1, Number(dobDD)).getTime();
};

const hints = ({ securityPrompt1, securityWord1 }: RegistrationForm) => [
  { securityQuestion: { question: securityPrompt1 }, securityAnswer: { answer: securityWord1 } },
];

const lightPerson = (form: RegistrationForm): DemoPerson => ({
  citizenship: form.resident ? 'RESIDENT' : 'NON_RESIDENT',
  emails: { PERSONAL: { type: 'PERSONAL', address: form.email, verified: false } },
  passwordHints: hints(form),
});

const fullPerson = (form: RegistrationForm): DemoPerson => {
  const { firstName, lastName, gender, address1, address2, postalCode, city } = form;
  const { state } = demoPerson.addresses.MAILING;
  const address = (type: string) => ({ type, address1, address2, postalCode, city, state, isoCountryCode: 'US' });
  const home = digits(form.pnumber);
  return {
    firstName,
    lastName,
    gender,
    addresses: { MAILING: address('MAILING'), BILLING: address('BILLING') },
    phones: {
      HOME: { type: 'HOME', number: home ? `${form.countryCode} ${home}` : null },
      MOBILE: { type: 'MOBILE', number: digits(form.mnumber) || null },
    },
    emails: { PERSONAL: { type: 'PERSONAL', address: form.email } },
    passwordHints: hints(form),
  };
};

/** A player as they start on the built-in platform: no money, no history, and no password of their own. */
export const registeredPlayer = (form: RegistrationForm): DemoPlayer => {
  const isLight = form.registrationLevel === mobileconfig.lightRegistrationLevel;
  const wantsOffers = form.marketing === 'on';
  const accepted = { acceptTermsAndConditions: true, acceptedTermsAndConditionsDate: Date.now() };
  return {
    profile: {
      userName: form.username,
      registrationLevel: form.registrationLevel,
      termsAndConditionsId: Date.now(),
      ...accepted,
      ...(isLight
        ? { language: form.language, preferredCurrency: 'USD', acceptsRewards: true }
        : { acceptsEmail: wantsOffers, acceptsPromotionalEmail: wantsOffers }),
    },
    personalInfo: isLight ? lightPerson(form) : fullPerson(form),
    ...(!isLight && { nonpublicPersonalInfo: { dateOfBirth: birthDate(form) } }),
    balances1: { balances: wallet(0) },
    optIn: { mobilePhone: { mobileNumber: '', mobileCarrier: '' }, status: '' },
    wagerLimits: standardLimits(),
    paymentSources: [],
    wagerHistory: [],
    subscriptionHistory: [],
    commPref: standardPreferences(),
  };
};
