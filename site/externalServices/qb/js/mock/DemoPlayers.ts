import { mobileconfig } from 'site/config/MobileConfig';
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { Refusal } from 'site/js/mock/Interception';
import { store } from 'site/js/utils/common/store';
import type { Email, PlayerData, Pocket } from 'site/js/utils/session/PlayerData';
import demoPerson from './api/v2/players/self/personal-info/default.json';
import demoProfile from './api/v2/players/self/profile/default.json';
import demo from './demo.json';
import type { KeptPassword } from './passwords';

/** Found again by the e-mail address. */
export interface DemoPerson extends PersonalInfo {
  emails: { PERSONAL: Email };
}

/** Money in cents. */
interface Pockets {
  default: Pocket;
  winningPocket: Pocket;
  points: Pocket;
  draw_points: Pocket;
  [name: string]: Pocket;
}

/** All that the built-in platform knows of one player. */
export interface DemoPlayer {
  /** Stays when the player takes another name; what others keep of the player is marked with it. */
  id: string;
  profile: { userName: string; registrationLevel?: number; [field: string]: unknown };
  personalInfo: DemoPerson;
  account: { type: string; balances: Pockets; [field: string]: unknown };
  /** Where it differs from what every player may do. */
  access: Partial<Record<'draw_games' | 'favorites' | 'self_excluded', boolean>>;
  /** Set by the player: see `passwords`. */
  password?: KeptPassword;
  /** What features keep of the player, each under its name: see `PlayerPart`. */
  parts: Record<string, unknown>;
  /** When the record was made. */
  since: number;
  /** When the player signed in last. */
  signedInAt?: number;
}

declare module 'site/js/bootstrap/namespace' {
  interface AppMock {
    regUser: DemoPlayer | null;
  }
  interface MobileApp {
    /** Only while the built-in platform is switched on. */
    mock?: AppMock;
  }
}

/** Without regard to case. Who plays with a voucher has no address: what is empty is nobody's. */
export const sameName = (one?: string, other?: string) => Boolean(one) && one?.toUpperCase() === other?.toUpperCase();

const pocket = (type: string, balance: number, currency: string | null): Pocket => ({
  type,
  balance,
  frozenBalance: null,
  currency,
});

export const accountWith = (money: number, points = 0, drawPoints = 0): DemoPlayer['account'] => ({
  id: null,
  status: null,
  balances: {
    default: pocket('wallet', money, 'USD'),
    bonusPocket: pocket('bonusPocket', 0, 'USD'),
    gamingPocket: pocket('gamingPocket', 0, 'USD'),
    winningPocket: pocket('winningPocket', money, 'USD'),
    points: pocket('points', points, null),
    draw_points: pocket('points', drawPoints, null),
  },
  lastTransactionTime: null,
  lockEndTime: null,
  type: 'FINANCIAL',
});

type Name = 'Demo' | 'LowBalanceUser' | 'LightUser' | 'ExcludedUser';

const particulars: Record<Name, Partial<Pick<DemoPlayer, 'account' | 'access'>> & { email: string; level?: number }> = {
  Demo: { email: 'demo.player@example.com', account: accountWith(20_832, 300, 1300) },
  LowBalanceUser: { email: 'low.balance@example.com', account: accountWith(0, 250) },
  LightUser: {
    email: 'light.user@example.com',
    level: mobileconfig.lightRegistrationLevel,
    access: { draw_games: false, favorites: false },
  },
  ExcludedUser: { email: 'excluded@example.com', account: accountWith(5000), access: { self_excluded: true } },
};

/** As a demonstration begins. */
const demoPlayer = (userName: Name): DemoPlayer => {
  const {
    email,
    level = mobileconfig.fullRegistrationLevel,
    account = accountWith(0),
    access = {},
  } = particulars[userName];
  const now = Date.now();
  return structuredClone({
    id: userName,
    profile: { ...demoProfile, userName, registrationLevel: level, registrationDate: now, termsAndConditionsId: now },
    personalInfo: {
      ...demoPerson,
      firstName: userName,
      emails: { PERSONAL: { type: 'PERSONAL', address: email, verified: true } },
    },
    account,
    access,
    parts: {},
    since: now,
  });
};

/** Of a voucher with which somebody can sign in, by the last digit of its code; cents. */
export const voucherValue = (code: string) => ({ 1: 75, 2: 30 })[code.at(-1) ?? ''] ?? 2000;

/** Somebody who plays with a voucher of a retailer: the voucher's number is the name. */
export const isVoucherPlayer = ({ profile }: DemoPlayer) => /^\d+$/.test(profile.userName);

const voucherPlayer = (userName: string): DemoPlayer => ({
  id: userName,
  // Nobody has registered.
  profile: { ...demoProfile, userName, registrationLevel: 0 },
  personalInfo: { emails: { PERSONAL: { type: 'PERSONAL', address: '', verified: false } } },
  account: accountWith(voucherValue(userName)),
  access: {},
  parts: {},
  since: Date.now(),
});

const isOfToday = ({ since }: DemoPlayer) => new Date(since).toDateString() === new Date().toDateString();

/** A damaged record can't be signed in with, and would stop the search for the others. */
const isWhole = (kept: Partial<DemoPlayer> | null): kept is DemoPlayer =>
  Boolean(
    kept?.profile?.userName &&
      kept.personalInfo?.emails?.PERSONAL &&
      kept.account?.balances &&
      kept.access &&
      kept.parts,
  );

/** Who can sign in on this device: the demo players, and all who registered here. */
class Players {
  /** Each takes over, when a demo player begins anew, what others have of the one before. */
  readonly handovers: ((before: DemoPlayer, after: DemoPlayer) => void)[] = [];
  #all: DemoPlayer[] = [];

  get key() {
    return `${mobileconfig.appName}players`;
  }

  /** Begins anew with the device's store. */
  get all() {
    if (this.#all.length && store.has(this.key)) return this.#all;
    const kept = store.get(this.key);
    this.#all = Array.isArray(kept) ? kept.filter(isWhole) : [];
    if (!this.#all.length) {
      this.#all = demo.players.map((name) => demoPlayer(name as Name));
      this.save();
    }
    return this.#all;
  }

  find(userName?: string) {
    return this.all.find(({ profile }) => sameName(profile.userName, userName));
  }

  findByEmail(email?: string) {
    return this.all.find(({ personalInfo }) => sameName(personalInfo.emails.PERSONAL.address, email));
  }

  /** In place of one with the same name. */
  put(player: DemoPlayer) {
    this.#all = [...this.all.filter(({ profile }) => !sameName(profile.userName, player.profile.userName)), player];
    this.save();
    return player;
  }

  save() {
    if (this.#all.length) store.set(this.key, this.#all);
  }

  /** Who signs in with this name or address. The record of a demo player is made anew each day, so that its dates stay near today. */
  enter(userName?: string) {
    const known = this.find(userName) ?? this.findByEmail(userName);
    const name = demo.players.find((one) => sameName(one, known?.profile.userName ?? userName)) as Name | undefined;
    if (name && !(known && isOfToday(known))) return this.#begin(name, known);
    return known ?? (userName && /^\d+$/.test(userName) ? this.put(voucherPlayer(userName)) : undefined);
  }

  #begin(name: Name, before?: DemoPlayer) {
    const player = this.put(demoPlayer(name));
    if (before) for (const takeOver of this.handovers) takeOver(before, player);
    return player;
  }
}

export const players = new Players();

/** Who is signed in. */
export const mockstate = () => {
  mobileapp.mock ??= { regUser: null };
  return mobileapp.mock;
};

export const signedIn = (): DemoPlayer => {
  const player = mockstate().regUser;
  if (!player) throw new Refusal('TOKEN_NOT_VALID', 401);
  return player;
};

/** After a reload the player is the one whose data the session has kept. */
export const restorePlayer = () => {
  const kept = store.get<PlayerData>(`${mobileconfig.appName}-playerData`);
  mockstate().regUser ??= players.find(kept?.fullUserName) ?? null;
};

/** A list or record that each player has of a feature's own; made when it is first asked for. */
export class PlayerPart<T> {
  constructor(
    readonly name: string,
    readonly make: (player: DemoPlayer) => T,
  ) {}

  /** What is changed in it is kept when the request has been answered. */
  of(player = signedIn()): T {
    if (!(this.name in player.parts)) {
      player.parts[this.name] = this.make(player);
      players.save();
    }
    return player.parts[this.name] as T;
  }

  put(value: T, player = signedIn()) {
    player.parts[this.name] = value;
    return value;
  }
}
