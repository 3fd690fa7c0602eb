/*
 * Decides which widgets the home page shows and in which order. A map ties the names used by the
 * content service to widget objects, most of them wrapped in a LazyWidget that is told how to load
 * the real one. getWidgets has the order read against this map and then leaves out the widgets
 * that are not to be shown. The map is built once, so the same objects serve every visit.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { session } from 'site/js/utils/session/Session';
import { readOrder } from 'site/packages/cms/js/readOrder';
import type { BaseWidget } from '../widgets/BaseWidget';
import { drawBasedGamesWidget } from '../widgets/drawBasedGames/drawBasedGamesWidget';
import { LazyWidget } from '../widgets/LazyWidget';
import { areWinnersExpected } from './areWinnersExpected';

/** Stored tickets belong to a player; a phone may be one by its push id alone, which the app may still be waiting for. */
const hasTickets = () =>
  session.isAuthenticated() || session.convenienceLogin || (mobileconfig.convenience && !mobileconfig.allowLogin);

/**
 * Returns a function rather than an answer, so the mode is looked up whenever the widget is asked
 * and not once while the map is built.
 */
const outsideConvenience = (name: string) => () => {
  if (mobileconfig.convenience) console.log(`[WidgetManager] app mode is convenience, excluding ${name}`);
  return !mobileconfig.convenience;
};

const isLuckAllowed = () => {
  if (!mobileconfig.allowFeelingLucky) console.log('[WidgetManager] FeelingLuckyWidget disabled in config');
  return mobileconfig.allowFeelingLucky;
};

/** By the names with which the content service orders them. Only the jackpots are there from the start. */
const widgets = new Map<string, BaseWidget>([
  [
    'WinnerWidget',
    new LazyWidget({
      wrapperClass: 'winner-widget',
      // The import stands inside the function, so the module is fetched and run only when this is
      // called; a static import would load it along with the home page.
      load: async () => (await import('../widgets/winner/winnerWidget')).winnerWidget,
      keepsPlace: areWinnersExpected,
    }),
  ],
  ['DbgWidget', drawBasedGamesWidget],
  [
    'InstantTicketsWidget',
    new LazyWidget({
      wrapperClass: 'carousel-widget carousel-widget--instants',
      load: async () => (await import('../widgets/instantTickets/instantTicketsWidget')).instantTicketsWidget,
    }),
  ],
  [
    'UserLinksWidget',
    new LazyWidget({
      wrapperClass: 'user-links-widget',
      load: async () => (await import('../widgets/userLinks/userLinksWidget')).userLinksWidget,
    }),
  ],
  [
    'MyAdWidget',
    new LazyWidget({
      wrapperClass: 'ad-container',
      load: async () => (await import('../widgets/myAd/myAdWidget')).myAdWidget,
      // A fixed no, whereas the winners' widget has areWinnersExpected decide.
      keepsPlace: () => false,
    }),
  ],
  [
    'FirstLaunchWidget',
    new LazyWidget({
      wrapperClass: '',
      load: async () => (await import('../widgets/firstLaunch/firstLaunchWidget')).firstLaunchWidget,
      keepsPlace: () => false,
    }),
  ],
  [
    'eInstantsWidget',
    new LazyWidget({
      wrapperClass: 'carousel-widget carousel-widget--einstants',
      load: async () => (await import('../widgets/eInstants/eInstantsWidget')).eInstantsWidget,
      isShown: outsideConvenience('eInstantsWidget'),
    }),
  ],
  [
    'MyTicketsWidget',
    new LazyWidget({
      wrapperClass: 'carousel-widget carousel-widget--my-tickets',
      // The module hears of sign-ins and sign-outs from its import on, so messages sent before its
      // first load do not reach it.
      load: async () => (await import('../widgets/myTickets/myTicketsWidget')).myTicketsWidget,
      isShown: hasTickets,
    }),
  ],
  [
    'FeelingLuckyWidget',
    new LazyWidget({
      wrapperClass: 'feeling-lucky-widget',
      load: async () => (await import('../widgets/feelingLucky/feelingLuckyWidget')).feelingLuckyWidget,
      isShown: isLuckAllowed,
    }),
  ],
  [
    'SecondChanceWidget',
    new LazyWidget({
      wrapperClass: 'carousel-widget carousel-widget--second-chance',
      load: async () => (await import('../widgets/secondChance/secondChanceWidget')).secondChanceWidget,
      isShown: outsideConvenience('SecondChanceWidget'),
    }),
  ],
]);

/** When the order cannot be read. */
const usualOrder = [
  'WinnerWidget',
  'DbgWidget',
  'InstantTicketsWidget',
  'UserLinksWidget',
  'MyAdWidget',
  'FirstLaunchWidget',
];

export const WidgetManager = {
  /** The widgets of the home page, from top to bottom. */
  async getWidgets() {
    // The map is handed over along with the order to fall back on, which names no widget that has
    // a condition of its own in isShown here.
    const ordered = await readOrder(mobileconfig.cms.endPoints.landingPageWidgets, widgets, usualOrder);
    // Asked only after the order has arrived, so a sign-in during the wait still counts. Filtering
    // keeps the order: if Winner, MyTickets and Dbg are ordered, a visitor without tickets gets
    // Winner and Dbg, at the indexes 0 and 1.
    return ordered.filter((widget) => widget.isShown());
  },
};
