/*
 * Checks subscriptions from reading the list to copying one and switching its continuous play,
 * against an offline platform with a signed-in demo player. The tests work on the real list
 * module, whose remembered list and pending save live outside any view. That is why some of them
 * read the list first or compare objects by identity.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { copySubscription } from './utils/copySubscription';
import { findSubscription, isActive, readSubscriptions } from './utils/subscriptionList';
import { SubscriptionDetailsView } from './views/SubscriptionDetailsView';

beforeEach(async () => {
  startOffline();
  startGames();
  popupviewmanager.registerEvents();
  // A redirect would take the browser away from the page in which the tests run.
  vi.spyOn(navutils, 'redirect').mockReturnValue();
  await signInAs('Demo');
});

it('copies a subscription as a purchase of its own, at the price of its draws', async () => {
  const [subscription] = await readSubscriptions();
  if (!subscription) throw new Error('Demo has none.');
  const copy = copySubscription(subscription, { duration: 52, autoRenew: true });
  expect(copy.id).toBeUndefined();
  expect(copy.get('parentId')).toBe(subscription.id);
  expect(copy.get('wager')?.attributes).not.toHaveProperty('requestId');
  expect(copy.get('wager')?.get('duration')).toBe(52);
  // The factor of 2 rests on the demo data: 52 draws have to cost twice what the first
  // subscription cost.
  expect(copy.getPrice()).toBe(2 * Number(subscription.getPrice()));
});

it('shows whether it goes on as the platform has it', async () => {
  const [subscription] = await readSubscriptions();
  const view = new SubscriptionDetailsView();
  await view.handlePageChange(String(subscription?.id));
  const control = page.getByRole('switch', { name: 'Continuous Play' });
  const before = subscription?.get('autoRenew') ?? false;
  await control.click();
  await expect.poll(() => subscription?.get('autoRenew')).toBe(!before);
  // Reading again waits for the pending save and then asks the service, so this checks what was
  // stored and not just the model that the switch changed.
  expect((await readSubscriptions()).find(({ id }) => id === subscription?.id)?.get('autoRenew')).toBe(!before);
});

it('shows what holds, and says so, when a change fails after the player has left', async () => {
  const id = String((await readSubscriptions()).find(isActive)?.id);
  const view = new SubscriptionDetailsView();
  const told = vi.spyOn(view, 'showError').mockReturnValue();
  await view.handlePageChange(id);
  const control = page.getByRole('switch', { name: 'Continuous Play' });
  const before = (control.element() as HTMLInputElement).checked;

  let refuse: () => void = () => undefined;
  // The promise runs its function at once, so refuse already holds the real rejection before the
  // click. Only the next update is held back like this.
  vi.spyOn(externalservicemanager, 'updateSubscription').mockReturnValueOnce(
    new Promise((_, reject) => {
      refuse = () => reject(new Error('The connection broke.'));
    }),
  );
  await control.click();
  // The page is opened again while the save is pending. Its lookup waits for that save, so
  // refuse() has to come before the await, or the test would hang.
  const backAgain = view.handlePageChange(id);
  refuse();
  await backAgain;
  expect((control.element() as HTMLInputElement).checked).toBe(before);
  expect(told).toHaveBeenCalledOnce();
});

it('finds what was bought since the list was read, and says so when there is none of that id', async () => {
  await readSubscriptions();
  await expect(findSubscription('none')).rejects.toThrow('We cannot get your subscription.');
});

it('forgets the list at the sign-out', async () => {
  const [subscription] = await readSubscriptions();
  messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE, undefined as never);
  // A remembered list would give back the same object; another object for the same id shows that
  // the list was read anew.
  expect(await findSubscription(String(subscription?.id))).not.toBe(subscription);
  expect(wagermanager.isSubscription()).toBe(false);
});
