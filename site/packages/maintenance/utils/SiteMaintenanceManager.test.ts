/*
 * Checks how the shared maintenance manager moves between its two states, driven by bus messages
 * and by what a fake server answers to the draw request. The first test goes through a whole
 * maintenance period with fake timers, from sign-out to the way home. The second covers refusals
 * that concern just the sign-in, where the draw request decides whether the mode starts.
 */
import Backbone from 'backbone';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { SiteMaintenanceManager } from './SiteMaintenanceManager';

/**
 * The code in the body is what makes this 503 count as maintenance. A 5xx without it, like the 500
 * below, says nothing either way and leaves the mode as it is.
 */
const maintenance = { status: 503, body: { code: 'MAINTENANCE_MODE' } };

it('signs the player out, waits on its page and leads home when the platform is back', async () => {
  vi.useFakeTimers();
  Backbone.history.start({ silent: true });
  // Handed out by request count: the first gets maintenance, the second the 500, the third the 200
  // that ends the mode.
  const replies = [maintenance, { status: 500 }, { status: 200, body: [] }];
  const { requests } = fakeServer({ 'GET previous-draws=4': () => replies[requests.length - 1] ?? {} });
  signIn();

  messagebus.publish(EVENTS.NETWORK_MAINTENANCE_MODE_ON);
  expect([navutils.getCurrentRoute(), session.isAuthenticated()]).toEqual(['#maintenance', false]);
  expect(mobileapp.suppressAlertNotifications).toBe(true);

  // As often as the page is drawn, there is one chain of questions.
  void SiteMaintenanceManager.poll();
  void SiteMaintenanceManager.poll();
  await vi.advanceTimersByTimeAsync(19_000);
  expect(requests).toHaveLength(2);
  expect(SiteMaintenanceManager.isMaintenanceMode).toBe(true);

  await vi.advanceTimersByTimeAsync(21_000);
  expect([navutils.getCurrentRoute(), SiteMaintenanceManager.isMaintenanceMode]).toEqual(['#', false]);
  expect(mobileapp.suppressAlertNotifications).toBe(false);
  // No timer may outlive the mode, so another minute adds no request.
  const asked = requests.length;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(requests).toHaveLength(asked);
});

it('signs nobody out while only the sign-in is refused', async () => {
  Backbone.history.start({ silent: true });
  const signInIsDown = { 'POST loginOneTime': maintenance, 'PUT token.do': maintenance };
  const server = fakeServer({ 'GET previous-draws=4': { body: [] }, ...signInIsDown });
  signIn({ refreshToken: 'refresh-1' });
  await expect(externalservicemanager.loginOneTime()).rejects.toThrow(/unavailable for maintenance/);
  await expect(session.refreshSessionTimeout()).rejects.toThrow();
  // Two refused sign-in calls plus one draw request for each of them. The draws answer, so the
  // mode stays off and the session is kept.
  await vi.waitFor(() => expect(server.requests).toHaveLength(4));
  expect([navutils.getCurrentRoute(), session.isAuthenticated()]).toEqual(['#', true]);

  // Now the draw request is refused as well, and the same failed sign-in leads to the maintenance
  // page.
  server.replies = { 'GET previous-draws=4': maintenance, ...signInIsDown };
  await expect(externalservicemanager.loginOneTime()).rejects.toThrow();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#maintenance'));
});
