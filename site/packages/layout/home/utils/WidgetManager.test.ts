/*
 * Checks which sections the home page gets for visitors and for signed-in players, and what
 * becomes of them while they load, fail or are shown again. Content is put into the store before
 * each test, so the order of the widgets is known. A test adds a page with showHome, which takes
 * the widgets from WidgetManager and has them drawn, and then compares what sectionsOf reads from
 * it. The widgets, the session and the store are shared by the tests, which is why some tests sign
 * out at their end.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealCatalogCollection } from 'site/externalServices/qb/js/models/EinstantRevealCatalogCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { EinstantsCatalogUtils } from 'site/game/einstants/utils/EinstantsCatalogUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { instantTicketsWidget } from '../widgets/instantTickets/instantTicketsWidget';
import { WidgetManager } from './WidgetManager';
// It hears of sign-ins from its import on: inside a test that would end with it.
import '../widgets/myTickets/myTicketsWidget';
import 'site/skin/site.css';
import 'site/skin/home.css';

const { landingPageWidgets, recentWinnersPrefix, secondChanceContent } = mobileconfig.cms.endPoints;
/**
 * Writes to the store under the address of the content, dated now. The item is spread last, so it
 * could also override the active flag.
 */
const publish = (url: string, item: object) =>
  store.set(url, { data: [{ active: true, ...item }], cachedDate: Date.now() });

/** Adds a home page and resolves when all of its widgets have come to their end. */
const showHome = async () => {
  const container = $('<div>').appendTo('#pageContent')[0] as HTMLElement;
  const widgets = await WidgetManager.getWidgets();
  // The promise stands inside an object because an async function that returned it bare would wait
  // for it, and no test could look at sections that are still loading.
  return { container, ended: Promise.all(widgets.map((widget, index) => widget.renderContent(index, container))) };
};

/** By what a player reads first in them. */
const sectionsOf = (container: HTMLElement) =>
  [...container.children].map(
    (section) => section.querySelector('h2, .user-links__label, button, img')?.textContent?.trim() || section.className,
  );

beforeEach(() => {
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue();
  // The widget is one object for the whole run and keeps its tickets from visit to visit, so those
  // of an earlier test would otherwise turn up here.
  instantTicketsWidget.forget();
  startOffline();
  startGames();
  publish(`${recentWinnersPrefix.url}globalrecentwinners.json`, {
    content: [{ gameClassname: 'lotto', recentWinnerName: 'Ann', recentWinnerImg: 'images/ann.svg' }],
  });
  publish(secondChanceContent.url, { games: [{ name: 'Concerts', image: 'concerts.svg', url: '' }] });
  const order = [
    'Winner',
    'Dbg',
    'FeelingLucky',
    'MyTickets',
    'eInstants',
    'InstantTickets',
    'SecondChance',
    'UserLinks',
  ];
  // WidgetManager knows no OldWidget, so the lists expected below also show that an unknown name
  // adds no section.
  publish(landingPageWidgets.url, { renderOrder: [...order.map((name) => `${name}Widget`), 'OldWidget'] });
});

/** The code of a widget is loaded when it is first shown; a busy machine takes its time. */
const patience = { timeout: 10_000 };

/**
 * Four of the eight known widgets that were published. The first entry is a class name, because
 * sectionsOf falls back to it where it finds no text.
 */
const forVisitors = ['base-widget winner-widget', 'Draw Games', 'Scratchers', 'Players Club'];

it('has a section for each widget that this player can use', async () => {
  const visitor = await showHome();
  await visitor.ended;
  expect(sectionsOf(visitor.container)).toEqual(forVisitors);

  // Each call of getWidgets asks the widgets anew whether they are shown, so these switches take
  // effect with the next showHome.
  mobileconfig.convenience = false;
  mobileconfig.allowFeelingLucky = true;
  const games = new EinstantRevealCatalogCollection();
  games.reset([{ id: 1, versionId: 2, name: 'Gold', topPrizeStructure: { prize: 100_000_000 } }] as never);
  vi.spyOn(EinstantsCatalogUtils, 'getCatalogItems').mockResolvedValue(games);
  vi.spyOn(externalservicemanager, 'getEinstantsOAuthToken').mockResolvedValue({} as never);
  await session.login('Demo', 'sunshine');
  const player = await showHome();
  await player.ended;
  expect(sectionsOf(player.container)).toEqual([
    'base-widget winner-widget',
    'Draw Games',
    "I'm Feeling Lucky!",
    'My Tickets',
    'Instant Win',
    'Scratchers',
    'Second Chance',
    'Players Club',
  ]);
  // The prize is given in cents: 100,000,000 becomes $1,000,000.00.
  expect(player.container.textContent).toContain('$1,000,000.00');
  await session.logout(true);
});

it('fills the room of a section that is still loading', async () => {
  const { container, ended } = await showHome();
  container.className = 'home';
  const section = container.querySelector('.carousel-widget');
  // Measured before the end is awaited, since the placeholder may have given way to the content by
  // then.
  const heights = [section, section?.firstElementChild].map((element) => element?.clientHeight);
  expect(heights[0]).toBeGreaterThan(100);
  expect(heights[1]).toBe(heights[0]);
  // Waits so that no drawing runs on into the next test.
  await ended;
});

it('loses the section of a widget that cannot be filled, and no other', async () => {
  mobileconfig.dynamicMockLoader = { 'GET /instant-games/games': true };
  const { container, ended } = await showHome();
  // No section is gone yet: the one that fails leaves only when its widget has come to its end.
  expect(container.children).toHaveLength(forVisitors.length);
  // This must resolve, so a widget that cannot be filled may not reject, or Promise.all would
  // reject with it.
  await ended;
  expect(sectionsOf(container)).toEqual(forVisitors.filter((name) => name !== 'Scratchers'));
});

it('has at the next visit at once what it had, and fills only the page that is there', async () => {
  const first = await showHome();
  await first.ended;
  // This request never ends, so tickets seen from here on can only come from the first visit.
  const asked = vi.spyOn(externalservicemanager, 'getInstantTicket').mockReturnValue(new Promise(() => undefined));
  const left = await showHome();
  left.container.remove();
  const second = await showHome();
  await vi.waitFor(() => expect(sectionsOf(second.container)).toContain('Scratchers'), patience);
  // Two pages have been shown since the spy was set; a request for each would make two calls.
  expect(asked).toHaveBeenCalledOnce();
  expect(sectionsOf(left.container)).not.toContain('Scratchers');

  // Set up before the click so that the popup is recorded. The click shows that tiles drawn from
  // kept tickets still answer.
  const popups = askedPopups();
  $(second.container).find('#instantTicketsCarousel button').first().trigger('click');
  expect(popups).toMatchObject([{ popupClass: 'instantTicketDetails' }]);
});

it('forgets a player’s tickets when that player leaves', async () => {
  publish(landingPageWidgets.url, { renderOrder: ['MyTicketsWidget'] });
  await session.login('Demo', 'sunshine');
  const first = await showHome();
  await first.ended;
  expect(first.container.querySelectorAll('[data-qb-time]').length).toBeGreaterThan(0);
  // The answer stays out, so the tickets on the next page must be those kept from the first.
  vi.spyOn(externalservicemanager, 'getPlayerTickets').mockReturnValue(new Promise(() => undefined));
  const back = await showHome();
  await vi.waitFor(() => expect(back.container.querySelector('[data-qb-time]')).not.toBeNull(), patience);
  // Only the message is sent and the session itself goes on, so the widget is still shown on the
  // next page and can be checked for the old tickets.
  messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE);
  const other = await showHome();
  // Waits for the request of the third page, as a check made earlier could pass merely because the
  // widget had not started.
  await vi.waitFor(() => expect(externalservicemanager.getPlayerTickets).toHaveBeenCalledTimes(2), patience);
  expect(other.container.querySelector('[data-qb-time]')).toBeNull();
  await session.logout(true);
});

it('shows the tickets also when the app takes up the player’s session only meanwhile', async () => {
  publish(landingPageWidgets.url, { renderOrder: ['MyTicketsWidget'] });
  await session.login('Demo', 'sunshine');
  // Fetched before the method is replaced, because the replacement would otherwise call itself.
  const answer = await externalservicemanager.getPlayerTickets();
  vi.spyOn(externalservicemanager, 'getPlayerTickets').mockImplementation(async () => {
    // The message arrives while the request is under way. A widget that then dropped the answer
    // for good would end without tickets.
    messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
    return answer;
  });
  const { container, ended } = await showHome();
  await ended;
  expect(container.querySelector('[data-qb-time]')).not.toBeNull();
  await session.logout(true);
});
