/*
 * Submits ticket codes to the platform and opens the popup that shows the outcome. A scanned code
 * takes the same way as a list of codes, as a list of one. Submitting and showing are separate
 * steps: the caller passes the collection it got on to showResults, together with its own way to
 * submit another ticket.
 */
import type { SubmissionsCollection } from 'site/externalServices/qb/js/models/SubmissionsCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';

/** Enters tickets into second chance, each once, and tells what has become of each. */
export const submitTickets = async (codes: readonly string[]) => {
  // A phone's keyboard may have put a blank behind one of two.
  const trimmed = codes.map((code) => code.trim());
  // A code stays only where its trimmed form occurs first: "12", "12 " and "34" leave "12" and
  // "34". Trimming serves the comparison alone; the code is sent as it was given.
  const tickets = codes.filter((_, place) => trimmed.indexOf(trimmed[place] ?? '') === place).map((code) => ({ code }));
  const { model } = await externalservicemanager.checkSecondChanceSubmissions(tickets);
  return model;
};

export const submitScannedTicket = async () => {
  const { data } = await BarcodeScannerPlugin.scan({ barcodeTypes: [Symbology.PDF417] });
  // A scan without data ends here with a text for the player, before anything is submitted.
  if (!data) throw new UserError(common.scannerTryagain);
  return submitTickets([data]);
};

export const showResults = (tickets: SubmissionsCollection, onSubmitAnotherTicket: () => void) =>
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'submissionResults',
    createElTemplateParams: { tickets },
    onShowMoreInfo: () => navutils.redirect('#secondChance/drawsAndPrizes'),
    onSubmitAnotherTicket,
  });
