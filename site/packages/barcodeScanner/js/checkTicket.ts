import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { type Markup, t } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { common } from 'site/nls/i18n';
import { submitForSecondChance } from './submitForSecondChance';
import { drawTicketResult, scratcherResult } from './ticketResult';

export interface TicketCode {
  code: string;
  kind: 'draw' | 'instant';
  /** Empty for a code that the camera has read. */
  mode: '' | 'manual' | 'manual_new' | 'manual_old';
}

interface Answer {
  /** Nothing when the code is no ticket's. */
  text?: Markup;
  /** What the platform was asked about. */
  asked?: string;
}

/** Scratchers up to this game bear no code that says all. */
const lastGameWithoutCode = 89;

const isOurSite = (digits: string) => Number(digits) === Number(mobileconfig.siteId);

const formatOf = ({ code }: TicketCode) => mobileconfig.barcodes.find(({ length }) => length === code.length);

const reasonToRefuse = (ticket: TicketCode) => {
  if (ticket.mode) return undefined;
  if (!formatOf(ticket)) return common.scannerCouldNotVerifyTicket;
  const isKnownByCode = ticket.kind === 'draw' || Number(ticket.code.slice(0, 3)) > lastGameWithoutCode;
  return isKnownByCode ? undefined : common.oldScratchersOnlyManualEntry;
};

/** The players club, too, wants to know which ticket it was. */
const accept = (ticket: TicketCode) => {
  const refusal = reasonToRefuse(ticket);
  if (refusal) {
    globalmessagenotifier.showAlert(refusal, common.failureCallbackGenericTitle);
    return false;
  }
  mobileapp.playerClub = { code: ticket.code, type: ticket.kind === 'draw' ? 'online' : 'instant' };
  return true;
};

const reportScan = ({ mode }: TicketCode, game: string) => {
  if (!mode) SiteAnalyticsManager.execute('scan_barcode', { game });
};

const checkDrawBasedGameTicket = async (ticket: TicketCode): Promise<Answer> => {
  const { code } = ticket;
  if (!isOurSite(code.slice(17, 19))) return {};
  reportScan(ticket, common.sam.drawGameTicketScan);
  const serial = formatOf(ticket)?.formatter?.(code) ?? code;
  const { model } = await externalservicemanager.searchWagerTicket(serial);
  return { text: drawTicketResult(model.attributes), asked: serial };
};

const checkInstantTicket = async (ticket: TicketCode, pin?: string): Promise<Answer> => {
  const { code } = ticket;
  if (!isOurSite(code.slice(2, 4)) && code.length < 25) return {};
  reportScan(ticket, common.sam.scratchersTicketScan);
  const { model } = await externalservicemanager.searchInstantTicket(code, pin);
  return { text: scratcherResult(model.attributes), asked: code };
};

const openWagerWinPopup = ({ kind, mode }: TicketCode, { text, asked }: Answer) => {
  const invalid = mode ? common.scannerCouldNotManuallyVerifyTicket : common.scannerCouldNotVerifyTicket;
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'wagerWin',
    createElTemplateParams: { show2CD: false },
    textData: text ?? t(invalid),
    isManualCheck: mode !== '',
    scanType: asked && kind === 'draw' ? 'secondScanDraw' : undefined,
    secondChanceSubmit: asked ? () => submitForSecondChance(asked) : undefined,
  });
};

/**
 * Asks the platform whether a ticket has won, and tells the player. It stands apart from the popups that ask for it:
 * they have closed when the answer comes.
 */
export const checkTicket = async (ticket: TicketCode) => {
  if (!accept(ticket)) return;
  const needsPin = ticket.mode === 'manual_old';
  const pin = needsPin ? await ask('instantTicketPin', {}) : undefined;
  if (needsPin && !pin) return;
  try {
    const check = ticket.kind === 'draw' ? checkDrawBasedGameTicket : checkInstantTicket;
    openWagerWinPopup(ticket, await check(ticket, pin));
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

/** Leads to the page where a ticket is entered into the players club. */
export const enterPlayersClub = (ticket: TicketCode) => {
  if (!accept(ticket)) return;
  whenSignedIn(() => {
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    navutils.redirect('#player/playerClubLink');
  });
};
