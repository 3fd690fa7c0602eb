import type { CmsEndpoint } from 'site/config/contentEndpoints';
import type { Contacts } from './Contacts';

/** What differs from one deployment to the next. The build chooses one of the files beside this one (`DEPLOYMENT=name`). */
export interface Deployment {
  /** Whom players can reach; stands in many texts. */
  contacts: Contacts;
  /** Name in the time-zone database; every date is shown in it. */
  timeZone: string;
  siteId: string;
  /** Where it sells: the two letters of the state. */
  state: string;
  /** What the platform expects in place of a risk profile from a device that makes none. */
  deviceWithoutProfile: string;
  /** Shortest and longest user name that the sign-in takes, where they are not 6 and 200 characters. */
  userNameLength?: { min?: number; max?: number };
  externalServiceManagerMockEnabled: boolean;
  /** Laid over the app's settings. */
  settings?: Partial<typeof import('site/config/MobileConfig').mobileconfig>;
  hosts: Hosts;
  /** Of a venue: where its instant games find account and sign-in ("host/api/v1/oauth"), and the bare name of their host. */
  venue: { accountHost: string; signInEndpoint: string; serviceBase: string };
  pages: Pages;
  /** Of the retailer locator. */
  map: {
    /** Address of its tiles, with "{z}", "{x}" and "{y}". */
    tiles: string;
    /** Whose map it is. */
    attribution: { text: string; url: string };
    /** What it shows before a search. */
    centre: { latitude: number; longitude: number };
  };
  /** With which the players club reads the player's token: 32 and 16 ASCII characters, agreed with the club's site. */
  clubToken: { key: string; vector: string };
  /** By which the platform knows who asks about a ticket: a text of 14 characters, and the key that signs (32 of Base64). */
  ticketInquiries: { apiKey: string; signingKey: string };
  content: {
    baseUrl: string;
    portalBaseUrl: string;
    /** Documents that only this deployment has, by their names in `contentEndpoints.ts`. */
    endPoints?: Record<string, CmsEndpoint>;
  };
  accounts: {
    /** By which the platform knows the app at a sign-in, and at one for instant games. */
    clientId: string;
    clientIdV4: string;
    /** With which the app registers players: 32 hexadecimal characters. */
    registrationKey: string;
    /** Every voucher account has it: 16 letters and digits, agreed with the platform. */
    voucherLoginPassword: string;
    cashierSystemId: string;
    webAnalytics: string;
    nativeAnalytics: string;
    applePayMerchant: string;
  };
}

interface Hosts {
  serviceHostExact: string;
  serviceHost: string;
  playersServiceHost: string;
  drawGamesServiceHost: string;
  randomServiceHost: string;
  portalBaseUrl: string;
  retailerLocatorHost: string;
  /**
   * This one and `rgsEinstanceHostExact` serve the scripts of instant games, which run with the player's session: whoever
   * serves scripts from there acts as the player.
   */
  revealHostExact: string;
  einstanceHostExact: string;
  einstanceHost: string;
  rgsEinstanceHostExact: string;
  vovServiceHost: string;
}

/** Pages of partners that the app opens. */
export interface Pages {
  cashierURL: string;
  cashierRedirectorBase: string;
  secondChanceHowItWorkURL: string;
  logoutURL: string;
  /** Where the payment provider sends a player back to. */
  paymentReturn: string;
  /** Base of the players-club pages. */
  club: string;
  /** Shows documents that the phone has no viewer for; takes their address as `url`. */
  documentViewer: string;
  /** Beginning of the address at which the lottery's web site tells of a game; the game's name follows. */
  gameDetails: string;
  /** Shows the way from one place to another; takes them as `saddr` and `daddr`. */
  directions: string;
}
