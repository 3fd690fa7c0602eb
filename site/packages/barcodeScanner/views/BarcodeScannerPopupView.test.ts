/*
 * Runs the scanner popup with a spy in place of the camera and checks which bar code types are
 * asked for and where the result goes. One test takes a failed scan and then a good one, the other
 * a scan that starts by itself on opening. The import of wagerWinPopupView is there for its
 * effect, as the result of a check is shown in that popup.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ErrorCodes } from '../sdk/ErrorCodes';
import { ScanError } from '../sdk/ScanError';
import { BarcodeScannerPlugin } from '../utils/BarcodeScannerPlugin';
import './BarcodeScannerPopupView';
import './wagerWinPopupView';

const camera = () => vi.spyOn(BarcodeScannerPlugin, 'scan');
const tap = (name: string) => page.getByRole('dialog').getByRole('button', { name }).click();
const shown = (text: string) => expect.element(page.getByText(text)).toBeVisible();

beforeEach(() => {
  document.documentElement.dataset.platform = 'Android';
  // With this flag on, a sample code would replace whatever the spy returns.
  mobileconfig.externalServiceManagerMockEnabled = false;
  popupviewmanager.registerEvents();
  Backbone.history.start({ silent: true });
  signIn();
  // Vitest runs the returned function after each test, so the platform does not leak into other
  // tests.
  return () => {
    delete document.documentElement.dataset.platform;
  };
});

it('checks a ticket after a scan for the players club that was given up', async () => {
  openTicketScanner();
  await tap('Draw Games');
  // Set only after the popup is open, and for one call; the second scan gets an answer of its own.
  camera().mockRejectedValueOnce(new ScanError(ErrorCodes.CANCELLED));
  await tap('Enter into Players Club');
  await shown('Your attempt to scan was cancelled or interrupted. Please try scanning again.');

  openTicketScanner({ isDrawGames: true });
  fakeServer({ 'POST /draw-games/tickets/inquire': { body: [{ status: 'ACCEPTED' }] } });
  const scan = camera().mockResolvedValueOnce({ data: '96970170188811185020', type: '' });
  await tap('Check My Ticket');
  await shown('Better luck next time!');
  // The spy still holds the call of the first scan, so the last one is what counts.
  expect(scan).toHaveBeenLastCalledWith({ barcodeTypes: ['I25'] });
});

it('scans at once for the players club, and leads there when the popup has closed', async () => {
  const redirect = vi
    .spyOn(navutils, 'redirect')
    .mockImplementation(() => expect(mobileapp.currentPopup).toBeUndefined());
  const scan = camera().mockResolvedValueOnce({ data: '1'.repeat(25), type: '' });
  openTicketScanner({ doScan: true, scanType: 'secondScanDraw' });
  await vi.waitFor(() => expect(redirect).toHaveBeenCalledWith('#player/playerClubLink'));
  // The type secondScanDraw asks for PDF417, although the ticket is a draw ticket; only the type
  // draw asks for I25.
  expect(scan).toHaveBeenCalledWith({ barcodeTypes: ['PDF417'] });
  expect(mobileapp.playerClub).toEqual({ code: '1'.repeat(25), type: 'online' });
});
