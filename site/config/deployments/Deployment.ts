import type { CmsEndpoint } from 'site/config/contentEndpoints';
import type { Contacts } from './Contacts';

/** What differs from one deployment to the next. The build chooses one of the files beside this one (`DEPLOYMENT=name`). */
export interface Deployment {
  /** Whom players can reach; stands in many texts. */
  contacts: Contacts;
  /** Name in the time-zone database; every date is shown in it. */
  timeZone: string;
  /** The lottery's number, which stands in sign-ins, playslips and tickets. */
  siteId: string;
  /** Where it sells: the two letters of the state. */
  state: string;
  /** What the platform expects in place of a risk profile from a device that makes none. */
  deviceWithoutProfile: string;
  /** Shortest and longest user name that the sign-in takes, where they are not 6 and 200 characters. */
  userNameLength?: { min?: number; max?: number };
  /** Whether the platform built into the app answers; with a real one, `false`. */
  externalServiceManagerMockEnabled: boolean;
  /** Laid over the app's settings. */
  settings?: Partial<typeof import('site/config/MobileConfig').mobileconfig>;
  /** Where the platform answers. */
  hosts: Hosts;
  /** Of a venue: where its instant games find account and sign-in ("host/api/v1/oauth"), and the bare name of their host. */
  venue: { accountHost: string; signInEndpoint: string; serviceBase: string };
  /** Pages of partners that the app opens. */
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
  /** Where the editors' documents and pictures are. */
  content: {
    /** The content service, before "/qvs-cms-content/". */
    baseUrl: string;
    /** Before the paths of the groups' pictures. */
    portalBaseUrl: string;
    /** Where instant games have their catalogue document, pictures and texts, if not at `revealHostExact`. */
    einstants?: string;
    /**
     * Documents that only this deployment has, by their names in `contentEndpoints.ts`. Those that come with the app are
     * samples: what they promise to players is the lottery's to say.
     */
    endPoints?: Record<string, CmsEndpoint>;
  };
  accounts: {
    /** By which the platform knows the app at a sign-in. */
    clientId: string;
    /** The same at a sign-in for instant games. */
    clientIdV4: string;
    /** With which the app registers players: 32 hexadecimal characters. */
    registrationKey: string;
    /** Every voucher account has it: 16 letters and digits, agreed with the platform. */
    voucherLoginPassword: string;
    /** By which the cashier's page knows the platform; it is left out when empty. */
    cashierSystemId: string;
    /** Where visits are counted, in a browser and on a phone. */
    webAnalytics: string;
    nativeAnalytics: string;
    /** By which Apple Pay knows the lottery. */
    applePayMerchant: string;
  };
}

/**
 * Addresses over https, which end as is said here, and else without a "/". Several may be the same host. All of them get the
 * player's token, as do `baseUrl` and `portalBaseUrl` of the content. Where the app's page has another origin, they must
 * allow it, and let it read "X-CARTID-CHECKSUM", "X-System-Date", "X-System-GMT-Offset", "x-unattempted-wager-count" and
 * "x-unfinished-wager-count".
 */
interface Hosts {
  /** Groups, messages, and the ids under which wagers are bought; requests add "/api/…". */
  serviceHostExact: string;
  /** The same with "/api/" at its end: sign-in, carts and checkout. */
  serviceHost: string;
  /** The player's person, limits, gifts, orders and payment sources; requests add "/players/…" or "/api/v1/…". */
  playersServiceHost: string;
  /** With "/api/v2" at its end: draws, wagers, subscriptions and tickets. */
  drawGamesServiceHost: string;
  /** With "/api/v1" at its end: draws the numbers of quick picks. */
  randomServiceHost: string;
  /** The lottery's portal: scratch tickets, a single draw of keno, and whether a ticket has won. */
  portalBaseUrl: string;
  /** With "/api/" at its end: the shops. */
  retailerLocatorHost: string;
  /**
   * Instant games, below "/content/dam/einstants/reveals/". This one and `rgsEinstanceHostExact` serve their scripts, which
   * run with the player's session: whoever serves scripts from there acts as the player.
   */
  revealHostExact: string;
  /** Sells instant games, and has a sign-in of its own. */
  einstanceHostExact: string;
  /** The same with "/api/" at its end. */
  einstanceHost: string;
  /** The partner's server that runs some of the instant games. */
  rgsEinstanceHostExact: string;
  /** The players club; the balance in the header comes from there. */
  vovServiceHost: string;
}

export interface Pages {
  /** Where players pay in and out. */
  cashierURL: string;
  /** The only place to which a payment by phone is handed on. */
  cashierRedirectorBase: string;
  /** The lottery's pages to which the texts on second chance lead. */
  secondChanceHowItWorkURL: string;
  /** Ends the visit to the players club. */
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
