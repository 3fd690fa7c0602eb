/*
 * Checks when the connection manager takes the player to the no-network page and back. The tests
 * set the connection type that the native plugin would report and fire the window's online and
 * offline events, then read the route and the mode. The manager is one shared object, so the setup
 * and its cleanup bring it back to a known state around each test.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { beforeEach, expect, it, vi } from 'vitest';
import { NetworkConnectionManager } from './NetworkConnectionManager';

/** What the phone says about its network, as the web view tells it. */
const network = (type: 'none' | 'wifi') => {
  // The type is set before the event because the manager reads it while handling the event.
  native.connection = { type };
  window.dispatchEvent(new Event(type === 'none' ? 'offline' : 'online'));
};

const state = () => [navutils.getCurrentRoute(), NetworkConnectionManager.isNoNetworkConnectionModeInProgress()];

beforeEach(() => {
  mobileconfig.externalServiceManagerMockEnabled = false;
  // The leave to stay on a route lives in the shared manager and would otherwise carry over from
  // an earlier test.
  NetworkConnectionManager.redirectCurrentRouteOnOffline(true);
  Backbone.history.start({ silent: true });
  // Vitest runs the returned function after the test. Going online first lets the manager leave
  // its mode before the connection is cleared.
  return () => {
    network('wifi');
    native.connection = undefined;
  };
});

it('waits on its page while there is no network, and leads home after it', () => {
  vi.useFakeTimers();
  navutils.redirect('#cart');
  network('none');
  expect(state()).toEqual(['#networkConnection', true]);
  expect(document.getElementById('persistentAlert')?.hidden).toBe(false);
  expect(mobileapp.suppressAlertNotifications).toBe(true);

  NetworkConnectionManager.poll();
  // No event announces this change. The second look after the offline event or the timer set by
  // `poll`, whichever comes first, finds it. Switching off clears the poll timer, so no timer is
  // left at the end.
  native.connection = { type: 'cellular' };
  vi.advanceTimersByTime(20_000);
  expect(state()).toEqual(['#', false]);
  expect(mobileapp.suppressAlertNotifications).toBe(false);
  expect(vi.getTimerCount()).toBe(0);
});

it('leaves the player where the route works offline, as long as the network is gone', () => {
  navutils.redirect('#menu');
  NetworkConnectionManager.redirectCurrentRouteOnOffline(false);
  network('none');
  expect(state()).toEqual(['#menu', true]);
  network('wifi');
  navutils.redirect('#cart');
  // An online event outside the mode must not lead home, so the cart stays on screen.
  network('wifi');
  expect(state()).toEqual(['#cart', false]);
  // The leave to stay ended with the first offline period, so this time the player is moved.
  network('none');
  expect(state()).toEqual(['#networkConnection', true]);
});

it('heeds a plugin that knows of a change later than the web view', () => {
  vi.useFakeTimers();
  navutils.redirect('#cart');
  const changeLate = (event: string, type: string) => {
    // The event comes while the old type still stands, so the first look changes nothing. The
    // second look, 1000 ms later, sees the new type.
    window.dispatchEvent(new Event(event));
    native.connection = { type };
    vi.advanceTimersByTime(1000);
  };
  native.connection = { type: 'wifi' };
  changeLate('offline', 'none');
  expect(state()).toEqual(['#networkConnection', true]);
  changeLate('online', 'wifi');
  expect(state()).toEqual(['#', false]);
});

it('never takes the built-in platform for offline', () => {
  mobileconfig.externalServiceManagerMockEnabled = true;
  navutils.redirect('#cart');
  network('none');
  expect(state()).toEqual(['#cart', false]);
});
