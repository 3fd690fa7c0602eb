import { mobileconfig } from 'site/config/MobileConfig';
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { mockpersistence } from 'site/js/mock/MockPersistence';
import { store } from 'site/js/utils/common/store';
import type { Email, Pocket } from 'site/js/utils/session/PlayerData';
import demoPerson from './api/v2/players/self/personal-info/default.json';
import lightPerson from './api/v2/players/self/personal-info/lightUser.json';
import lowBalancePerson from './api/v2/players/self/personal-info/lowBalanceUser.json';
import { password } from './demo.json';
import { demoSubscriptions, emptyPockets, standardLimits, standardPreferences, wallet } from './demoAccounts';

/** Found again by the e-mail address. */
export interface DemoPerson extends PersonalInfo {
  emails: { PERSONAL: Email };
}

/** A player of the built-in platform. None has a password of its own: all sign in with the one of `demo.json`. */
export interface DemoPlayer {
  profile: { userName: string; registrationLevel?: number; [field: string]: unknown };
  personalInfo: DemoPerson;
  nonpublicPersonalInfo?: { dateOfBirth: number | null };
  balances1: { balances: Record<string, Pocket> };
  optIn: { mobilePhone: { mobileNumber: string; mobileCarrier: string }; status: string };
  wagerLimits: object[];
  paymentSources: object[];
  wagerHistory: object[];
  subscriptionHistory: object[];
  commPref: object;
}

/** What the platform's parts share: the player who is signed in, and later the cart and the last order. */
interface MockState {
  regUser: DemoPlayer | null;
}

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Only while the built-in platform is switched on. */
    mock?: MockState;
  }
}

export const sameName = (one?: string, other?: string) => one?.toUpperCase() === other?.toUpperCase();

export const isDemoPassword = (text: unknown) => text === password;

const demoPlayer = (userName: string, person: DemoPerson & { dateOfBirth: number }): DemoPlayer => ({
  profile: {
    userName,
    registrationLevel: mobileconfig.fullRegistrationLevel,
    acceptsEmail: true,
    acceptsPromotionalEmail: true,
    acceptedTermsAndConditionsDate: Date.now(),
    acceptTermsAndConditions: true,
  },
  personalInfo: structuredClone(person),
  nonpublicPersonalInfo: { dateOfBirth: person.dateOfBirth },
  balances1: { balances: emptyPockets() },
  optIn: { mobilePhone: { mobileNumber: '2025550119', mobileCarrier: 'AT_T' }, status: 'OPTED_IN' },
  wagerLimits: standardLimits(),
  paymentSources: [],
  wagerHistory: [],
  subscriptionHistory: demoSubscriptions(),
  commPref: standardPreferences(),
});

export const defaultPlayer = (): DemoPlayer => ({
  ...demoPlayer('Demo', demoPerson),
  balances1: { balances: wallet(100_000) },
});

export const lowBalancePlayer = () => demoPlayer('LowBalanceUser', lowBalancePerson);

export const lightPlayer = () => {
  const player = demoPlayer('LightUser', lightPerson);
  player.profile.registrationLevel = mobileconfig.lightRegistrationLevel;
  return player;
};

/** The players known on this device: the demo players of the last sign-in and all who registered since. */
export const deviceplayers = {
  get key() {
    return `${mobileconfig.appName}registration`;
  },
  all: () => store.get<DemoPlayer[]>(deviceplayers.key) ?? [],
  save: (players: DemoPlayer[]) => store.set(deviceplayers.key, players),
};

/** Everyone who can sign in. */
const allPlayers = () => [...(mockpersistence.get<DemoPlayer[]>('USERS', 'get') ?? []), ...deviceplayers.all()];

export const findPlayer = (userName?: string) =>
  allPlayers().find(({ profile }) => sameName(profile.userName, userName));

export const mockstate = (): MockState => {
  mobileapp.mock ??= { regUser: null };
  return mobileapp.mock;
};

/** After a reload the player is the one whose data the session has kept; it cuts long names, "river.foxingt...". */
export const restorePlayer = () => {
  const { userName = '' } = store.get<{ userName?: string }>(`${mobileconfig.appName}-playerData`) ?? {};
  const start = /^(.+)\.\.\.$/.exec(userName)?.[1];
  const kept = start ? allPlayers().find(({ profile }) => profile.userName.startsWith(start)) : findPlayer(userName);
  mockstate().regUser ??= kept ?? null;
};
