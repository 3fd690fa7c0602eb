/*
 * Opens the result popup over the message bus and checks three things: which texts count as a win,
 * where the player is led after closing it, and when second chance is offered. The last import
 * brings in the players club popup, which the closing step opens for a signed-in player after a
 * scan. Helpers read the current popup anew on each call, as one popup takes the place of another
 * during a test.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { t } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupClasses } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import './wagerWinPopupView';
import 'site/packages/player/register/views/newRegistration/PlayerClupPopupView';

beforeEach(() => {
  popupviewmanager.registerEvents();
  Backbone.history.start({ silent: true });
  // Gives each test a known address, so an unchanged #menu later proves that nothing redirected.
  Backbone.history.navigate('menu');
});

const popup = () => mobileapp.currentPopup?.$el;
const shows = (text: string) => vi.waitFor(() => expect(popup()?.text() ?? '').toContain(text));
/**
 * The selector matches part of a label and minds upper and lower case, so Close also finds "No
 * thanks, Close".
 */
const tap = (text: string) => popup()?.find(`button:contains("${text}")`).trigger('click');

const open = async (text: string, options: Partial<PopupClasses['wagerWin']> = {}) => {
  // The options come last, so a test can override the default that offers no second chance.
  const result = { createElTemplateParams: { show2CD: false }, textData: t(text, '$5'), ...options };
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'wagerWin', ...result });
  await shows('Is your ticket a winner?');
};

// A win needs the word winner in any case and neither "not" nor "front" in the text. NOT_A_WINNER
// contains the word but fails on NOT, and the fourth text fails on "front".
it.each([
  [common.winnerFullText, true],
  ['Small winner', true],
  ['NOT_A_WINNER', false],
  ['Winner: see the number on the front', false],
  [common.scannerCouldNotVerifyTicket, false],
])('tells by "%s" whether it is a win', async (text, isWin) => {
  await open(text);
  expect(popup()?.text().includes('All tickets are eligible for Prizolan entry.')).toBe(isWin);
});

// Yes leads straight to the link page when the code is known; with secondScanDraw it leads home
// and opens the scanner for a second scan. No leads home without a scan.
it.each([
  ['YES', 'instant', '#player/playerClubLink', undefined],
  ['YES', 'secondScanDraw', '#', { doScan: true, scanType: 'secondScanDraw' }],
  ['NO', 'secondScanDraw', '#', undefined],
] as const)('"%s" to the players club after a scan "%s" leads to "%s"', async (answer, scanType, route, scan) => {
  signIn({ firstName: 'Alex' });
  const redirect = vi.spyOn(navutils, 'redirect');
  const scans: object[] = [];
  messagebus.subscribe(EVENTS.OPEN_SCANNER, scans, (options) => scans.push(options ?? {}));
  await open('NOT_A_WINNER', { scanType });
  tap('Close');
  await shows('Welcome Alex');
  tap(answer);
  // The scan may lead on at once.
  await vi.waitFor(() => expect(redirect.mock.calls.flat().find(Boolean)).toBe(route));
  expect(scans).toEqual(scan ? [scan] : []);
});

// Either reason is enough by itself: the first row has a player but typed numbers, the second a
// scan but no player.
it.each([
  ['typed numbers', true, true],
  ['a scan without a player', false, false],
])('does not ask about the players club after %s', async (_, isManualCheck, isSignedIn) => {
  if (isSignedIn) signIn();
  const asked = vi.fn();
  await open('NOT_A_WINNER', { isManualCheck });
  // Subscribed after the result popup is open, so its own opening is not counted.
  messagebus.subscribe(EVENTS.OPEN_POPUP, asked, asked);
  tap('Close');
  await Promise.resolve();
  expect([mobileapp.currentPopup, asked.mock.calls.length, location.hash]).toEqual([undefined, 0, '#menu']);
});

it('offers second chance where its opener does', async () => {
  const secondChanceSubmit = vi.fn();
  await open('NOT_A_WINNER', { createElTemplateParams: { show2CD: true }, secondChanceSubmit });
  tap('Submit for a Second Chance');
  expect(secondChanceSubmit).toHaveBeenCalledOnce();
  // The popup is still there after the tap: the handler only calls secondChanceSubmit and leaves
  // closing to the opener.
  expect(popup()?.text()).toContain('No thanks, Close');
});
