/*
 * Tests the menu, its sub-menus and the keno tile in a browser page. The views are drawn by direct
 * calls, entries are tapped by their visible text, and the results are read from the route, the
 * navigation manager or the popups asked for. Route and navigation manager are shared, so the
 * first is set to the menu before each test and the second is reset after it.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';
import { LandingPageView } from 'site/packages/layout/home/views/LandingPageView';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { KenoCountdown } from './KenoCountdown';
import { MenuView } from './menuView';
import { SubMenuView } from './subMenuView';

/**
 * Reads the first child of each visible line, with runs of white space made one. An open inner
 * list has the class list too, so its lines would then count for '.list' as well.
 */
const entries = (list: string) =>
  $(`${list} > li:visible`)
    .toArray()
    .map((entry) => $(entry).children().first().text().replace(/\s+/g, ' ').trim());
/**
 * Compares the whole trimmed text. A name that is not on the page clicks nothing and raises no
 * error, so the check that follows has to prove the effect.
 */
const tap = (name: string) =>
  $('#pageContent')
    .find('a, button')
    .filter((_, entry) => entry.textContent?.trim() === name)
    .trigger('click');

// A silent start runs no route, and navigate without a trigger only changes the address; the tests
// call the views themselves.
beforeEach(() => {
  Backbone.history.start({ silent: true });
  Backbone.history.navigate('menu');
});
afterEach(() => navmanager.reset());

// The exact list also proves that the lines for signed-in players are absent at first. The redraw
// follows a message, hence the wait after signIn.
it('follows the sign-in while it is open', async () => {
  await new MenuView().changePage();
  expect(entries('#quick-menu')[1]).toBe('Rewards');
  expect(entries('.list')).toEqual([
    'Home',
    'Scratchers',
    'Draw Games',
    'Winning Numbers',
    'Players Club',
    'Winners Map',
    'Retailer Locator',
    'About Us',
  ]);
  signIn();
  await vi.waitFor(() => expect(entries('#quick-menu')[1]).toBe('My Rewards'));
  expect(entries('.list')).toContain('Log Out');
});

// The marked line stores the current route, #menu, as the way back. The next tap has no such mark,
// so the reset clears that and the payment address alike.
it('forgets the places to return to, but the winning numbers lead back to the menu', async () => {
  await new MenuView().changePage();
  navmanager.paymentOptionsUrl = '#cart';
  tap('Winning Numbers');
  expect([navutils.getCurrentRoute(), navmanager.backButtonUrl]).toEqual(['#winningnumbers', '#menu']);
  tap('Scratchers');
  expect([navutils.getCurrentRoute(), navmanager.backButtonUrl]).toEqual(['#game/instantTicket/home', undefined]);
  expect(navmanager.paymentOptionsUrl).toBeUndefined();
});

// The cancel button leads to menuCloseURL, which is noted only when the previous page is not a
// menu route. In the second half the menu follows a sub-menu, so the #cart noted by the sub-menu
// has to survive.
it('closes back to the page from which it was opened, by way of a sub-menu too', async () => {
  const options = { panels: [new HeaderView()] };
  const [page, menu, subMenu] = [new LandingPageView(options), new MenuView(options), new SubMenuView(options)];
  Backbone.history.navigate('cart');
  await page.changePage();
  $('#slideNavButton').trigger('click');
  await menu.changePage();
  $('#headerCancelButton').trigger('click');
  // From there the way back leads on, and not to the same page.
  expect([navutils.getCurrentRoute(), navmanager.backButtonUrl]).toEqual(['#cart', undefined]);

  await page.changePage();
  Backbone.history.navigate('menu/submenu/PlayerClubTmpl');
  await subMenu.handlePageChange('PlayerClubTmpl');
  Backbone.history.navigate('menu');
  await menu.changePage();
  $('#headerCancelButton').trigger('click');
  expect(navutils.getCurrentRoute()).toBe('#cart');
});

it('opens and closes the list about the app', async () => {
  await new MenuView().changePage();
  tap('About Us');
  expect(entries('[data-qb-selector="menuAccordion"]')).toContain('Contact Us');
  tap('About Us');
  expect(entries('[data-qb-selector="menuAccordion"]')).toEqual([]);
});

// The route is read after CANCEL and a second tap, which shows that neither a refusal nor an open
// question signs out. Only OK changes the route.
it('signs out only when the player confirms', async () => {
  signIn();
  await new MenuView().changePage();
  popupviewmanager.registerEvents();
  tap('Log Out');
  await page.getByRole('button', { name: 'CANCEL' }).click();
  tap('Log Out');
  expect([navutils.getCurrentRoute(), session.isAuthenticated()]).toEqual(['#menu', true]);
  await page.getByRole('button', { name: 'OK' }).click();
  expect(navutils.getCurrentRoute()).toBe('#logout');
});

it('gives a player with a voucher the code for the portal, or says why there is none', async () => {
  signIn();
  session.anonymousVoucherLogin = true;
  // The session is shared, so the voucher login is undone even when the test fails.
  onTestFinished(() => session.registeredLogin());
  const popups = askedPopups();
  await new MenuView().changePage();
  tap('Upgrade Token');
  await vi.waitFor(() => expect(popups).toMatchObject([{ popupClass: 'alert', data: { header: 'Error' } }]));
  expect(navutils.getCurrentRoute()).toBe('#menu');

  // The second voucher, used later though closed, is the one expected: '1-2-123456key' puts key
  // into the header, and the server answers 'for key'.
  store.set(`${mobileconfig.appName}-storedVouchers`, [
    { rawcode: '1-2-123456other', dateUsed: 1, status: 'active' },
    { rawcode: '1-2-123456key', dateUsed: 2, status: 'closed' },
  ]);
  fakeServer({ 'GET /PLAYER_UPGRADE': ({ headers }) => ({ body: { token: `for ${headers['X-SECRET-KEY']}` } }) });
  tap('Upgrade Token');
  await vi.waitFor(() => expect(popups[1]).toMatchObject({ createElTemplateParams: { playerToken: 'for key' } }));
});

it('asks for the sign-in before it opens the gift vouchers', async () => {
  // Set before the view is drawn, since the template reads it then and leaves the line out
  // otherwise.
  mobileconfig.allowGavrels = true;
  const asked = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, asked, asked);
  await new SubMenuView().handlePageChange('PlayerZoneTmpl');
  tap('Gavrels');
  expect(navutils.getCurrentRoute()).toBe('#menu');
  expect(asked).toHaveBeenCalledExactlyOnceWith({ loginSuccessfulUrl: '#gavrels' });
  signIn();
  tap('Gavrels');
  expect(navutils.getCurrentRoute()).toBe('#gavrels');
});

// Only the last call counts: whatever happens on the way, the bar must end up hidden.
it("fills the screen without the phone's status bar", async () => {
  const seen: string[] = [];
  const note = (what: string) => () => void seen.push(what);
  native.statusBar = { hide: note('hidden'), show: note('shown'), styleDefault() {}, styleLightContent() {} };
  await new MenuView().changePage();
  expect(seen.at(-1)).toBe('hidden');
});

// The fake clock starts after the page is drawn, so that drawing runs in real time. Of 20,000 ms,
// 5,000 pass and 00:15 is left. The new tile makes six, but the last is hidden and five stay
// visible; at the end My Account is back and no timer remains.
it('counts down to a keno draw in place of the last tile', async () => {
  await new MenuView().changePage();
  vi.useFakeTimers();
  const countdown = new KenoCountdown(() => document.querySelector('#quick-menu'));
  countdown.start(20_000);
  vi.advanceTimersByTime(5000);
  expect(entries('#quick-menu')).toHaveLength(5);
  expect(entries('#quick-menu')[0]).toBe('Keno 00:15');
  vi.advanceTimersByTime(15_000);
  expect(entries('#quick-menu').at(-1)).toBe('My Account');
  expect(vi.getTimerCount()).toBe(0);
});

// Plain objects inherit a member called constructor, so this name shows that only the table's own
// keys are accepted.
it('shows the sub-menus that there are, and the menu in place of any other', async () => {
  const view = new SubMenuView();
  await view.handlePageChange('PlayerZoneTmpl');
  expect(entries('.list')).toContain('Winners Gallery');
  expect(entries('.list').includes('Second Chance')).toBe(!mobileconfig.convenience);
  expect(navmanager.backButtonUrl).toBe('#menu');
  Backbone.history.navigate('menu/submenu/constructor');
  await view.handlePageChange('constructor');
  expect(navutils.getCurrentRoute()).toBe('#menu');
});
