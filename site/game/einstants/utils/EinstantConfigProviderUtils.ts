import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { native } from 'site/js/native/native';
import { t } from 'site/js/utils/common/html';
import { PageSessionTimer } from 'site/js/utils/session/PageSessionTimer';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import type { KitParameters } from '../LaunchObject';

export type KitTicket = Partial<EinstantWager>;

/** The rendered width of an inch. */
const getPPI = () => {
  const inch = document.createElement('div');
  inch.style.cssText = 'width: 1in; padding: 0';
  document.body.append(inch);
  const pixels = inch.offsetWidth;
  inch.remove();
  return pixels;
};

const deviceCapabilities = () => ({
  devicePixelRatio: window.devicePixelRatio,
  model: native.device?.model ?? 'browser',
  platform: native.device?.platform ?? 'browser',
  version: native.device?.version ?? '1.0',
  screenWidthPixels: window.innerWidth,
  screenHeightPixels: window.innerHeight,
  pixelsPerInch: getPPI(),
});

/** The question before a purchase. The game page writes the game's own amount into its "price". */
export const buyConfirmation = ({ name, price }: EinstantGame) => ({
  content: String(t(common.eInstantBuyConfirmMessage, name, dollars(price ?? 0))),
});

export const minutesToPlay = () =>
  PageSessionTimer.minutesLeft('einstants') || config.initializationParameters.sessionTimeOutInMinutes;

/** Without a sign-in there is no way on from trying to playing for money. */
export const triesBeforeMoney = () =>
  Number(mobileconfig.pindlePhase) === 2 && !session.isAuthenticated()
    ? -1
    : config.initializationParameters.demosB4Move2MoneyButton;

/** With a ticket that is bought already the game begins at once. */
export const gameType = ({ externalTransactionId: ticketId }: KitTicket): KitParameters => ({
  gameType: ticketId ? 'ticketReady' : 'normal',
  gameTypeInfo: ticketId ? { ticketId } : undefined,
});

/** What the game asks the platform for; wagers and results may be another host's than the account. */
export const services = (host: string, accountHost = host): KitParameters => {
  const { urlKTSWagerSuffix, urlKTSRevealSuffix, urlKTSAccountSuffix } = config.initializationParameters;
  return {
    urlKTSWagerBuy: `${host}${urlKTSWagerSuffix}buy`,
    urlKTSWagerTry: `${host}${urlKTSWagerSuffix}try`,
    urlKTSReveal: `${host}${urlKTSRevealSuffix}`,
    urlKTSAccount: `${accountHost}${urlKTSAccountSuffix}`,
  };
};

/** What every launch begins with: a fresh copy, which no later one finds changed. */
export const launchDefaults = (): KitParameters => ({
  ...structuredClone(config.initializationParameters),
  pindlePhase: mobileconfig.pindlePhase,
  balanceDisplayInGame: session.isAuthenticated(),
  deviceCapabilities: deviceCapabilities(),
  siteId: mobileconfig.siteId,
  wagerType: RevealManager.getIsTryMode() ? 'TRY' : 'BUY',
  orientationSetBySite: 'ORIENTATION_PORTRAIT_ONLY',
});

/** The phase in which a ticket is played: one of a game that is no longer sold was bought before it opens. */
export const phaseOf = (isSuspended: boolean) => (isSuspended ? 1 : mobileconfig.pindlePhase);

/** Where the platform's own games and their kit lie. */
export const revealsFolder = () => `${mobileconfig.revealHostExact}/content/dam/einstants/reveals/`;
