/*
 * Checks what a guest is told when the money does not suffice, and what a purchase does to the
 * guest's voucher. The balance limit is 50 cents: 49 is too little to play on, 50 is enough. The
 * voucher is closed only when the balance is below that and nothing can win any more; where this
 * cannot be found out, it stays open. Server answers and service calls are faked, so each row
 * decides what settleGuestPurchase() gets to see.
 */
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { EinstantWagersCollection } from 'site/externalServices/qb/js/models/EinstantWagersCollection';
import { AnonymousVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import { settleGuestPurchase, tellGuestOfShortfall } from './guestPurchases';

const day = 86_400_000;
/**
 * The code under test reads only the model; the other two fields complete the shape of a reply.
 */
const reply = (wagers: EinstantWager[]) => ({
  model: new EinstantWagersCollection(wagers),
  response: undefined,
  options: {},
});

it.each([
  ['a guest with 49 cents', true, 49, true, { popupClass: 'gameOver', isWithoutFunds: true }],
  ['a guest with 50 cents', true, 50, true, { popupClass: 'alert', data: { body: common.notEnoughFunds } }],
  ['a player with 49 cents', false, 49, false, undefined],
])('tells %s what is missing', (_, isGuest, balance, isTold, popup) => {
  signIn({ balance });
  session.anonymousVoucherLogin = isGuest;
  const popups = askedPopups();
  expect(tellGuestOfShortfall()).toBe(isTold);
  // An empty array matches only an empty one, so the player's row proves that no popup was asked
  // for.
  expect(popups).toMatchObject(popup ? [popup] : []);
});

// In the row with a draw a day off, no ticket or game is open, so settleVoucher() does ask for the
// voucher to be closed; the noted draw date is expected to keep it active. In the last row nobody
// is a guest, so even 0 cents changes nothing.
it.each([
  { balance: 49, draw: 0, isOver: true, own: { status: 'closed' } },
  // An instant game that waits may still win.
  { balance: 49, draw: 0, waiting: [{ revealId: 480 } as EinstantWager], isOver: true, own: { status: 'active' } },
  // So may a ticket whose draw is over, but not evaluated.
  { balance: 49, draw: -1, tickets: [{ wager: { drawId: '7', boards: [] } }], isOver: true, own: { status: 'active' } },
  { balance: 49, draw: day, isOver: true, own: { status: 'active', upcomingDrawDate: expect.any(Number) } },
  { balance: 50, draw: 0, isOver: false, own: { status: 'active' } },
  { balance: 0, draw: 0, isGuest: false, isOver: false, own: { status: 'active' } },
])('after a purchase that leaves $balance cents only the own voucher is touched', async (row) => {
  const { balance, draw, isOver, own, isGuest = true, waiting = [], tickets = [] } = row;
  StoredVouchers.addStoredVoucher({ code: 'other', rawcode: '' });
  StoredVouchers.addStoredVoucher({ code: 'own', rawcode: '' });
  // The newest voucher counts as the guest's own, so the later date picks this one over 'other'.
  StoredVouchers.updateStoredVoucher('own', { dateUsed: Date.now() + 1 });
  // Begins with plenty, while the faked dashboard holds the row's balance: the result is right
  // only if the account is loaded again before the limit is checked.
  signIn({ balance: 2000 });
  session.anonymousVoucherLogin = isGuest;
  fakeServer({
    'GET getqvplayerdashboard.json': { body: { balances: { default: { type: 'wallet', balance } } } },
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets } },
  });
  vi.spyOn(EinstantGamesServiceManager, 'getEinstanceUnfinishedWagers').mockResolvedValue(reply([]));
  vi.spyOn(EinstantGamesServiceManager, 'getEinstanceUnattemptedWagers').mockResolvedValue(reply(waiting));
  // A draw of 0 stays 0, which means none is pending; other values become a time relative to now,
  // so -1 is a moment ago.
  vi.spyOn(AnonymousVoucherServiceManager, 'getMaxPendingDraws').mockResolvedValue(draw && Date.now() + draw);
  expect(await settleGuestPurchase()).toBe(isOver);
  expect(StoredVouchers.getStoredVoucher('own')).toMatchObject(own);
  expect(StoredVouchers.getStoredVoucher('other')).toMatchObject({ status: 'active' });
});

it('leaves the voucher open when the draws to come cannot be read', async () => {
  StoredVouchers.addStoredVoucher({ code: 'own', rawcode: '' });
  signIn({ balance: 10 });
  session.anonymousVoucherLogin = true;
  const popups = askedPopups();
  // No answers are given, so reading fails. The error is caught and shown as the one popup,
  // closing is never reached, and the result is still true because 10 cents is below the limit.
  fakeServer();
  expect(await settleGuestPurchase()).toBe(true);
  expect([StoredVouchers.getStoredVoucher('own')?.status, popups.length]).toEqual(['active', 1]);
});
