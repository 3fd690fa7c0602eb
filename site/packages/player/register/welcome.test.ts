/*
 * Checks two things that follow a registration or an upgrade: where the buttons of the greeting
 * lead and which callbacks they run, and how long the program goes on asking for a new player's
 * points.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import upgraded from 'site/packages/cms/mock/en/1.0.0/upgradeWelcomePopup.json';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { watchPoints } from './js/watchPoints';
import { AccountUpgradedPopupView } from './views/newUpgrade/AccountUpgradedPopupView';

it.each([
  ['SET LIMITS', '#player/managelimits', 0],
  ['Thanks, I want to play now!', '', 0],
  ['Close popup dialog', '#menu', 1],
])('"%s" leads to "%s", and closes the greeting once', async (button, hash, cancelled) => {
  Backbone.history.start({ silent: true });
  Backbone.history.navigate('#menu');
  const [cancelCallback, onClose] = [vi.fn(), vi.fn()];
  const [contentModel] = upgraded;
  const followed: string[] = [];
  const popup = new AccountUpgradedPopupView({
    createElTemplateParams: { contentModel },
    cancelCallback,
    onClose,
    // Keeps the hash as it is at the moment of the callback. The expected list [''] therefore also
    // proves that the route has already changed by then; an earlier call would record "#menu".
    onSubButtonCallback: () => followed.push(location.hash),
  });
  popup.createEl();
  popup.open();
  await page.getByRole('button', { name: button }).click();
  expect(location.hash).toBe(hash);
  expect([cancelCallback.mock.calls.length, onClose.mock.calls.length]).toEqual([cancelled, 1]);
  expect(mobileapp.currentPopup).toBeUndefined();
  expect(followed).toEqual(hash === '' ? [''] : []);
});

it.each([
  ['until they come', 3, 3, 1],
  ['seven times at most', Number.POSITIVE_INFINITY, 7, 0],
])("looks for a new player's points %s", async (_, comeWith, looks, told) => {
  signIn();
  vi.useFakeTimers();
  let asked = 0;
  fakeServer({
    'GET getqvplayerdashboard.json': () => {
      // The counter goes up before it is compared. With comeWith 3 the first two answers hold 0
      // points and the third holds 100: three requests and one refresh. With infinity the points
      // stay 0, so seven requests pass without a refresh.
      asked += 1;
      return { body: { balances: { points: { type: 'points', balance: asked < comeWith ? 0 : 100 } } } };
    },
  });
  const refresh = vi.fn();
  messagebus.subscribe(EVENTS.DRAW_GAME_REFRESH_PAGE, refresh, refresh);
  watchPoints();
  // Half a minute of fake time also leaves room for requests too many, which would raise the
  // count.
  await vi.advanceTimersByTimeAsync(30_000);
  expect([asked, refresh.mock.calls.length]).toEqual([looks, told]);
  session.playerData = null;
});
