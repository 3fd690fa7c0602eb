/*
 * Drives both playslip pages through their views against a fake server, then checks the page, the
 * route and what `wagermanager` holds. Each test starts with two wagers in the playslip list,
 * Powerball first and Pick 3 second, and some tests rely on that order.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { DigitalPlayslipView } from './views/DigitalPlayslipView';
import { PlayslipBarcodeView } from './views/PlayslipBarcodeView';

const picked = (...numbers: number[]) => numbers.map((number) => ({ number, quickPick: false }));
const powerball = { gameName: 'pwrb', duration: 2, multiplier: true };
const pick3 = { gameName: 'pck3', duration: 1, betType: 'Back Pair', drawNames: ['BOTH'], stake: 100 };

/**
 * Three o'clock UTC on 7 January is still the evening of the 6th in American time zones, which is
 * why the list is expected to show 01/06/2026.
 */
const closeTime = Date.UTC(2026, 0, 7, 3);
const draws = { draws: [{ id: '1', gameName: 'pwrb', status: 'OPEN', closeTime }] };

const wordsOf = (selector: string) => $(selector).text().replace(/\s+/g, ' ').trim();
const tap = (selector: string) => $(selector).first().trigger('click');
const allCodes = '[data-qb-selector="generateMultipleQRCodes"]';
const total = () => wordsOf('[data-qb-selector="playTotal"]');

let wagers: WagerModel[];

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
  fakeServer({ 'GET /draws': { body: draws } });
  wagers = [
    new WagerModel({ ...powerball, rows: [{ primary: picked(1, 12, 23, 34, 45), secondary: picked(6) }] }),
    new WagerModel({ ...pick3, rows: [{ primary: picked(7, 0), secondary: [] }] }),
  ];
  wagermanager.putPlayslipWagers(wagers);
});

it('lists the wagers with their next draws, and makes codes of those that are left', async () => {
  await new DigitalPlayslipView().handlePageChange('cart');
  expect(wordsOf('.facts')).toContain('Estimated Draw Date:01/06/2026');
  // Both wagers together; since $2.00 is left once the first is gone, Powerball accounts for
  // $6.00.
  expect(total()).toBe('$8.00');
  expect(wordsOf(allCodes)).toBe('Generate QR code for 2 products');

  tap('[data-trigger="deleteWager"]');
  // The total changes only after the removed card has folded up, so it has to be waited for.
  await vi.waitFor(() => expect(total()).toBe('$2.00'));
  // One wager is left, and the button for all codes needs at least two.
  expect($(allCodes)).toHaveLength(0);
  tap('[data-qb-selector="generateQRCode"]');
  expect(navutils.getCurrentRoute()).toBe(`#playslip/barcode/qrcode/${wagers[1]?.cid}`);
  // The removal reaches the shared list only now that the page has led on.
  expect(wagermanager.getPlayslipWagers()).toEqual([wagers[1]]);
});

it('opens the wager that is to be edited, whatever was being built', async () => {
  // A wager of another game is being built, to show that editing puts the chosen one in its place.
  wagermanager.putWagerModel(new WagerModel({ gameName: 'mega', rows: [] }));
  await new DigitalPlayslipView().handlePageChange('receipt');
  $('[data-trigger="editWager"]').last().trigger('click');
  expect(navutils.getCurrentRoute()).toBe('#game/pick3/pickGameSummary/editPlayslipWager');
  expect(wagermanager.getWagerModel()).toBe(wagers[1]);
});

it('leads home when the draws cannot be read', async () => {
  const popups = askedPopups();
  // Replaces the answer set up before each test, so that loading the draws fails.
  fakeServer({ 'GET /draws': { status: 500 } });
  await new DigitalPlayslipView().handlePageChange('cart');
  expect(popups).toMatchObject([{ popupClass: 'alert' }]);
  // Stands for closing the alert, which is what leads home.
  popups[0]?.cancelCallback?.();
  expect(navutils.getCurrentRoute()).toBe('#');
});

it('offers games where there are no playslips', async () => {
  const popups = askedPopups();
  // Takes away the wagers put in before the test, so both pages are drawn empty.
  wagermanager.clear();
  await new DigitalPlayslipView().handlePageChange('cart');
  await new PlayslipBarcodeView().handlePageChange('qrcode', 'c1');
  tap('[data-qb-selector="showAllGamesPopup"]');
  expect(popups).toMatchObject([{ popupClass: 'allGames' }]);
});

it('shows one code for each wager on a screen that is bright until the page is left', async () => {
  const levels: number[] = [];
  // Stands in for the phone: it reports a level of 0.4 and notes each level that is set.
  native.brightness = {
    getBrightness: (done) => done(0.4),
    setBrightness: (level, done) => {
      levels.push(level);
      done();
    },
  };
  const view = new PlayslipBarcodeView();
  await view.handlePageChange('qrcode', wagers.map(({ cid }) => cid).join(','));
  expect($('.qr__code')).toHaveLength(2);
  // Splitting at the instruction gives one piece more than it occurs, so three pieces mean two
  // codes.
  expect(wordsOf('#pageContent').split(common.playslipScanQR)).toHaveLength(3);
  await vi.waitFor(() => expect(levels).toEqual([1]));
  view.onViewRemove();
  // Leaving brings back the level read at first, 0.4, and sets nothing else.
  await vi.waitFor(() => expect(levels).toEqual([1, 0.4]));
});
