import type { PlayerService } from 'site/externalServices/qb/js/models/ServiceModel';
export interface Address {
  type?: string;
  address1?: string | null;
  address2?: string | null;
  address3?: string | null;
  street?: string | null;
  postalCode?: string | null;
  city?: string | null;
  county?: string | null;
  state?: string | null;
  region?: string | null;
  country?: string | null;
  isoCountryCode?: string | null;
}

export interface Email {
  type?: string;
  address?: string;
  verified?: boolean;
}

export interface Pocket {
  type: string;
  balance: number;
  frozenBalance?: number | null;
  currency?: string | null;
}

/** Balances by pocket and points. What the platform has not told reads "N/A". */
export interface PlayerAccount {
  balances?: Record<string, Pocket>;
  type?: string;
  PointsBalance?: number | string | null;
  PFDBalance?: number | string | null;
  ExpiringPoints?: number | string | null;
  NewMessages?: number | string | null;
}

/** The signed-in player, as the phone keeps it: plain values. Times are epoch milliseconds. */
export interface PlayerData {
  oAuthToken?: string;
  refreshToken?: string;
  /** How long the access token lives, in milliseconds. */
  sessionTTL?: number;
  /** When the access token ends, by the server's clock. */
  tokenExpiry?: number;
  /** The user name when the player gave no first name; empty for a guest. */
  firstName?: string;
  lastName?: string;
  /** Only with the older sign-in: what the portal knows of the player. */
  playerServiceDTO?: PlayerService;
  /** Shortened for the screen, as the first name is; empty for a guest. */
  userName?: string;
  /** As the platform knows the player. A guest's is the voucher's code, which nobody may see. */
  fullUserName?: string;
  gender?: string;
  addresses?: Record<string, Address>;
  /** Of the mailing address. */
  postalCode?: string;
  registrationLevelName?: string | null;
  acceptedTermsAndConditionsDate?: number;
  acceptTermsAndConditions?: boolean;
  acceptsPromotionalEmail?: boolean;
  acceptsPromotionalSms?: boolean;
  acceptsEmail?: boolean;
  acceptsSms?: boolean;
  accountModel?: PlayerAccount;
  /** What can be paid out, in cents. */
  winningAmount?: number;
  /** Cents; the last that the platform told. */
  balance?: number;
}

/** What the player may use. */
export interface AccessList {
  player_portal?: boolean;
  player_portal_active?: boolean;
  first_login?: boolean;
  money_transfer?: boolean;
  draw_games?: boolean;
  subscriptions?: boolean;
  loyalty?: boolean;
  submissions?: boolean;
  favorites?: boolean;
  self_excluded?: boolean;
  eInstants?: boolean;
}

/** One token of a sign-in: "OAuth" opens the platform, "REFRESH" gets the next one. */
export interface Token {
  token: string;
  tokenType: string;
  /** Decimal texts: seconds, and epoch milliseconds of the server's clock. */
  tokenParams: { expiresIn: string; issueTime: string };
}
