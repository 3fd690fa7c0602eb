import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { interception } from 'site/js/mock/Interception';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { session } from 'site/js/utils/session/Session';
import 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { initialize as couponsPrizes } from 'site/packages/player/CouponsPrizes/main';
import { initialize as ticketHistory } from 'site/packages/TicketHistory/main';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { platform, signInAnswers, tokens } from '../../../tests/platform';
import { initialize } from './main';

const options = { panels: [] };
const frameAddress = () => document.querySelector('iframe')?.getAttribute('src');

beforeEach(() => {
  for (const start of [initialize, couponsPrizes, ticketHistory]) start(options);
  Backbone.history.start();
});
afterEach(async () => {
  interception.removeAll();
  globalmessagenotifier.clearQueueMessages();
  await session.logout(true);
});

it.each([
  ['#logout', 'a confirmed sign-out', {}, [common.logoutSuccessful]],
  ['#logout', 'an unconfirmed sign-out', () => ({ status: 500 }), [common.logoutSuccessful]],
  ['#logout/expire', 'a sign-out that the player knows of', {}, []],
])('%s leads home after %s', async (route, _, reply, notices) => {
  const { sent } = platform({ ...signInAnswers, 'DELETE token.do': reply });
  session._handleLogin(tokens(), true);
  Backbone.history.navigate(route, { trigger: true });
  await vi.waitFor(() => expect(frameAddress()).toBe(mobileconfig.logoutURL));
  await vi.waitFor(() => expect(location.hash).toBe(''));
  expect(sent).toEqual(['DELETE token.do']);
  expect(session.isAuthenticated()).toBe(false);
  expect(globalmessagenotifier.getQueueMessages().map(({ message }) => message)).toEqual(notices);
});

it.each([
  ['#player/couponsPrizesView', 'https://club.example/coupons?from=app', /\?from=app&token=\S{40,}$/],
  ['#ticketHistoryView', 'https://club.example/tickets', /\/tickets\?login=false&date=\d+$/],
])('%s shows a visitor the page of nobody in particular', async (route, url, address) => {
  mobileconfig.vovUrlCouponsPrizes = url;
  mobileconfig.vovUrlTicketHistory = url;
  Backbone.history.navigate(route, { trigger: true });
  await vi.waitFor(() => expect(frameAddress()).toMatch(address));
});
