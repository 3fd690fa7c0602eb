/*
 * Starts the application's router with three packages and watches the address of the frame they
 * show. Signing out has to open the logout address, send a single request and end on the home
 * page, even if the server answers with an error. Visitors have to get the coupon and ticket pages
 * without being signed in.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { AppRouter } from 'site/js/bootstrap/router';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { initialize as couponsPrizes } from 'site/packages/player/CouponsPrizes/main';
import { initialize as ticketHistory } from 'site/packages/TicketHistory/main';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { tokens } from 'tests/player';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { initialize } from './main';

const options = { panels: [] };
const frameAddress = () => document.querySelector('iframe')?.getAttribute('src');
/**
 * With trigger the handler of the route runs too; without it only the address would change.
 */
const open = (route: string) => Backbone.history.navigate(route, { trigger: true });

beforeEach(() => {
  popupviewmanager.registerEvents();
  new AppRouter(options).setDefaultRoute();
  for (const start of [initialize, couponsPrizes, ticketHistory]) start(options);
  Backbone.history.start();
});
// Popup and session live outside the single test, so both are ended here before the next one
// starts.
afterEach(async () => {
  mobileapp.currentPopup?.close();
  await session.logout(true);
});

it.each([
  ['#logout', 200, 'says so'],
  ['#logout', 500, 'says so'],
  ['#logout/expire', 200, 'says nothing'],
])('%s signs out, answered with %d, and leads home, which %s', async (route, status, notice) => {
  let answer: (reply: FakeReply) => void = () => undefined;
  // The reply is held open until answer is called, so the frame can be checked while the request
  // is still running.
  const reply = new Promise<FakeReply>((resolve) => {
    answer = resolve;
  });
  const server = fakeServer({ 'DELETE token.do': () => reply });
  session._handleLogin(tokens(), true);
  open(route);
  await vi.waitFor(() => expect(frameAddress()).toBe(mobileconfig.logoutURL));
  answer({ status });
  await vi.waitFor(() => expect(document.querySelector('#widgetContainer')).not.toBeNull());
  expect(location.hash).toBe('');
  // An answer of 500 must not lead to a second request either.
  expect(server.sent.filter((request) => request === 'DELETE token.do')).toHaveLength(1);
  expect(session.isAuthenticated()).toBe(false);
  // Without a popup this is false, which is what "#logout/expire" expects.
  const isTold = mobileapp.currentPopup?.el.textContent?.includes(common.logoutSuccessful) ?? false;
  expect(isTold).toBe(notice === 'says so');
});

it('cannot be signed out of again with the back button', async () => {
  open('#ticketHistoryView');
  open('#logout');
  await vi.waitFor(() => expect(location.hash).toBe(''));
  // One step back has to reach the ticket history. If "#logout" had kept an entry of its own, this
  // step would sign out again.
  history.back();
  await vi.waitFor(() => expect(location.hash).toBe('#ticketHistoryView'));
});

// The first two rows differ in how the token is joined: with "&" after an existing query, with "?"
// otherwise. The ticket address carries login=false and a date in digits instead of a token.
it.each([
  ['#player/couponsPrizesView', 'https://club.example/coupons?from=app', /\?from=app&token=\S{40,}$/],
  ['#player/couponsPrizesView', 'https://club.example/coupons', /\/coupons\?token=\S{40,}$/],
  ['#ticketHistoryView', 'https://club.example/tickets', /\/tickets\?login=false&date=\d+$/],
])('%s shows a visitor the page of nobody in particular', async (route, url, address) => {
  mobileconfig.vovUrlCouponsPrizes = url;
  mobileconfig.vovUrlTicketHistory = url;
  open(route);
  await vi.waitFor(() => expect(frameAddress()).toMatch(address));
});
