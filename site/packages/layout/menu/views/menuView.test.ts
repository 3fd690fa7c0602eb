import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { signIn } from '../../../../../tests/player';
import { KenoCountdown } from './KenoCountdown';
import { MenuView } from './menuView';
import { SubMenuView } from './subMenuView';

const entries = (list: string) =>
  $(`${list} > li:visible`)
    .toArray()
    .map((entry) => $(entry).children().first().text().replace(/\s+/g, ' ').trim());
const tap = (name: string) =>
  $('#pageContent')
    .find('a, button')
    .filter((_, entry) => entry.textContent?.trim() === name)
    .trigger('click');

beforeEach(() => {
  Backbone.history.start({ silent: true });
  Backbone.history.navigate('menu');
});
afterEach(() => navmanager.reset());

it('follows the sign-in while it is open', async () => {
  await new MenuView().changePage();
  expect(entries('#quick-menu')[1]).toBe('Rewards');
  expect(entries('.menu-list')).toEqual([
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
  expect(entries('#quick-menu')[1]).toBe('My Rewards');
  expect(entries('.menu-list')).toContain('Log Out');
});

it('forgets the places to return to, but the winning numbers lead back to the menu', async () => {
  await new MenuView().changePage();
  navmanager.paymentOptionsUrl = '#cart';
  tap('Winning Numbers');
  expect([navutils.getCurrentRoute(), navmanager.backButtonUrl]).toEqual(['#winningnumbers', '#menu']);
  tap('Scratchers');
  expect([navutils.getCurrentRoute(), navmanager.backButtonUrl]).toEqual(['#game/instantTicket/home', undefined]);
  expect(navmanager.paymentOptionsUrl).toBeUndefined();
});

it('opens and closes the list about the app', async () => {
  await new MenuView().changePage();
  tap('About Us');
  expect(entries('[data-qb-selector="menuAccordion"]')).toContain('Contact Us');
  tap('About Us');
  expect(entries('[data-qb-selector="menuAccordion"]')).toEqual([]);
});

it('signs out only when the player confirms', async () => {
  signIn();
  await new MenuView().changePage();
  let sure = () => {};
  messagebus.subscribe(EVENTS.OPEN_POPUP, {}, (request) => {
    if (request.popupClass === 'confirm') sure = () => request.confirmCallback?.();
  });
  tap('Log Out');
  expect([navutils.getCurrentRoute(), session.isAuthenticated()]).toEqual(['#menu', true]);
  sure();
  expect(navutils.getCurrentRoute()).toBe('#logout');
});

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

it('shows the sub-menus that there are, and the menu in place of any other', async () => {
  const view = new SubMenuView();
  await view.handlePageChange('PlayerZoneTmpl');
  expect(entries('.menu-list')).toContain('Winners Gallery');
  expect(entries('.menu-list').includes('Second Chance')).toBe(!mobileconfig.convenience);
  expect(navmanager.backButtonUrl).toBe('#menu');
  Backbone.history.navigate('menu/submenu/constructor');
  await view.handlePageChange('constructor');
  expect(navutils.getCurrentRoute()).toBe('#menu');
});
