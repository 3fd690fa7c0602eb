/*
 * Describes the five ways to an account as data: the pages in their order, the fields they ask
 * for, the values set beforehand and the ending that a page leads to. A step with an `ending` can
 * finish the flow, and a flow may have more than one, as `newRegistration` has on its first and on
 * its last page. The step objects `personal` and `address` are shared, and the older flows swap in
 * their own pages by spreading them. The sending and greeting behind each ending lives in
 * `endings`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { GdprLoginInfoVoucherUpgradeView } from '../views/anonymousNewUpgrade/GdprLoginInfoVoucherUpgradeView';
import { GdprAddressInfoView } from '../views/newRegistration/GdprAddressInfoView';
import { GdprLoginInfoView } from '../views/newRegistration/GdprLoginInfoView';
import { GdprPersonalInfoView } from '../views/newRegistration/GdprPersonalInfoView';
import { GdprSettingsView } from '../views/newRegistration/GdprSettingsView';
import { AccountInfoView } from '../views/register/AccountInfoView';
import { AddressInfoView } from '../views/register/AddressInfoView';
import { LoginInfoView } from '../views/register/LoginInfoView';
import { PersonalInfoView } from '../views/register/PersonalInfoView';
import { RegisterConfirmView } from '../views/register/RegisterConfirmView';
import type { Ending } from './endFlow';
import {
  classicRegistration,
  classicUpgrade,
  confirmedRegistration,
  confirmedUpgrade,
  registered,
  registeredAndSignedIn,
  upgraded,
  upgradedFromVoucher,
} from './endings';
import type { Flow, Step } from './Flow';
import type { RegistrationData } from './RegistrationData';

const { endPoints } = mobileconfig.cms;

/**
 * The names in `asks` are the entries that must be there before a later page opens. Somebody who
 * calls up the settings page without them is led back to the page that asks for them.
 */
const personal: Step = {
  name: 'personal',
  Page: GdprPersonalInfoView,
  asks: ['firstName', 'lastName', 'dobMM', 'dobDD', 'dobYYYY', 'gender'],
  preparesFlow: true,
};
const address: Step = {
  name: 'address',
  Page: GdprAddressInfoView,
  asks: ['address1', 'city', 'postalCode', 'pnumber'],
};

/** What the upgrade sends along unchanged. */
const readPlayer = async (entries: RegistrationData) => {
  // Both answers are awaited before the first assignment, so when one request fails the entries
  // stay as they were and the reading can be repeated.
  const [{ model: person }, { model: profile }] = await Promise.all([
    externalservicemanager.getPlayerPersonalInfo(),
    externalservicemanager.getPlayerProfile(),
  ]);
  // What the platform knows wins over what was entered; the entry stays where the platform has no
  // value.
  entries.email = person.get('emails')?.PERSONAL?.address ?? entries.email;
  entries.securityPrompt1 = person.get('passwordHints')?.[0]?.securityQuestion?.question ?? entries.securityPrompt1;
  // Here nothing entered is kept: without a name in the profile the username becomes `undefined`.
  entries.username = profile.get('userName') ?? undefined;
};

/** The older pages, which end in a registration or in an upgrade. */
const classicSteps = (atOnce: Ending, confirmed: Ending): Flow['steps'] => [
  { name: 'login', Page: LoginInfoView, asks: ['email', 'password'] },
  { ...personal, Page: PersonalInfoView },
  { ...address, Page: AddressInfoView },
  { name: 'account', Page: AccountInfoView, asks: ['username'], ending: atOnce },
  { name: 'confirm', Page: RegisterConfirmView, ending: confirmed },
];
/**
 * Both older flows refer to this same object, so a change to it reaches the registration and the
 * upgrade alike.
 */
const classicPresets: RegistrationData = { billingAddress: 'yes', residentStatus: 'resident', loyalty: '444' };

/** By the last part of their addresses. */
export const flows = {
  register: {
    route: '#player/register',
    title: common.registration,
    presets: classicPresets,
    steps: classicSteps(classicRegistration, confirmedRegistration),
  },
  upgrade: {
    route: '#player/upgrade',
    title: common.upgrade,
    presets: classicPresets,
    steps: classicSteps(classicUpgrade, confirmedUpgrade),
  },
  newRegistration: {
    route: '#player/newRegistration',
    title: common.registration,
    presets: { language: 'en_US' },
    policy: endPoints.fullPrivacyPolicy,
    steps: [
      { name: 'login', Page: GdprLoginInfoView, asks: ['email', 'password'], ending: registered },
      personal,
      address,
      { name: 'settings', Page: GdprSettingsView, ending: registeredAndSignedIn },
    ],
  },
  newUpgrade: {
    route: '#player/newUpgrade',
    title: common.upgrade,
    backUrl: '#myAccount/myInfo',
    isUpgrade: true,
    presets: { language: 'en' },
    prepare: readPlayer,
    policy: endPoints.upgradePrivacyPolicy,
    steps: [personal, address, { name: 'settings', Page: GdprSettingsView, ending: upgraded }],
  },
  newVoucherUpgrade: {
    route: '#player/newVoucherUpgrade',
    title: common.registration,
    presets: { language: 'en_US', residentStatus: 'resident' },
    policy: endPoints.fullPrivacyPolicy,
    // Says where to send somebody who does not belong in this flow; `undefined` lets them stay. A
    // signed-in voucher guest stays, a player with a light account goes to '#player/newUpgrade',
    // and everybody else goes home.
    elsewhere() {
      // Both conditions are needed: a signed-in player without a voucher has nothing to upgrade
      // from here.
      if (session.isAuthenticated() && session.anonymousVoucherLogin) return undefined;
      return session.hasRegistrationLevelName(mobileconfig.registrationLevels.LIGHT) ? '#player/newUpgrade' : '#';
    },
    steps: [
      { name: 'login', Page: GdprLoginInfoVoucherUpgradeView, asks: ['username', 'email', 'password'] },
      personal,
      address,
      { name: 'settings', Page: GdprSettingsView, ending: upgradedFromVoucher },
    ],
  },
} satisfies Record<string, Flow>;

/**
 * The union of the five keys. It stays that narrow because `flows` is checked with `satisfies`; an
 * annotation as a record of strings would widen it to `string`.
 */
export type FlowName = keyof typeof flows;
