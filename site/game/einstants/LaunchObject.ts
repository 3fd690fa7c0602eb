import type { config } from './config';

interface DeviceCapabilities {
  devicePixelRatio: number;
  model: string;
  platform: string;
  version: string;
  screenWidthPixels: number;
  screenHeightPixels: number;
  pixelsPerInch: number;
}

/** What the game kit is started with. */
export interface KitParameters extends Partial<typeof config.initializationParameters> {
  /** With 1 the app has bought the ticket before; else the game buys. */
  pindlePhase?: number | string;
  /** The player still has to upgrade the account before playing for money. */
  lightRegistration?: boolean;
  /** What the player's access list says of instant games. */
  aclEinstants?: boolean;
  wagerType?: 'TRY' | 'BUY';
  /** A ticket that is bought already. */
  gameTypeInfo?: { ticketId?: string | number };
  deviceCapabilities?: DeviceCapabilities;
  siteId?: string | number;
  orientationSetBySite?: string;
  urlKTSWagerBuy?: string;
  urlKTSWagerTry?: string;
  urlKTSReveal?: string;
  urlKTSAccount?: string;
  urlOAuthLogin?: string;
  ktsRequestHeaders?: Record<string, string | number>;
}

/** What the game page is told to load and to start. It is posted to that page, so it holds plain data only. */
export interface LaunchObject {
  /** Addresses of the kit's files, in the order in which they run. */
  assetsToEmbed: string[];
  configObject: KitParameters;
  /** For the kit's client-services library, where the game needs that. */
  configWMB?: Record<string, unknown>;
  /** The text of the question before a purchase, as markup; without it the page does not ask. */
  confirmationPopup?: { content: string };
}
