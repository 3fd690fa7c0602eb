/*
 * Ties the routes of second chance to their pages and to the permission each one needs. The table
 * `pages` is the single source: the router derives both its routes and its permissions from it, so
 * the two have the same keys and a new page needs one entry. A page's code is imported only when
 * its `load` runs.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * A page is told the route it was opened by, which lets one class serve several routes.
 */
type PageClass = new (options: StartOptions) => { handlePageChange(route: string): unknown };

/**
 * Shared by the routes that differ only in their text; the view tells them apart by the route
 * passed to `handlePageChange`.
 */
const documentPage = async () => (await import('./views/SecondChanceDocumentView')).SecondChanceDocumentView;

/** Visitors may look round; what belongs to a player asks for the permission "Edit". */
const pages: Record<string, { permission: 'View' | 'Edit'; load: () => Promise<PageClass> }> = {
  secondChance: {
    permission: 'View',
    load: async () => (await import('./views/SecondChanceLandingView')).SecondChanceLandingView,
  },
  'secondChance/drawsAndPrizes': {
    permission: 'Edit',
    load: async () => (await import('./views/SecondChanceDrawsAndPrizesView')).SecondChanceDrawsAndPrizesView,
  },
  'secondChance/resultsAndWinners': {
    permission: 'Edit',
    load: async () => (await import('./views/SecondChanceResultsAndWinners')).SecondChanceResultsAndWinners,
  },
  'secondChance/myEntries': {
    permission: 'Edit',
    load: async () => (await import('./views/SecondChanceMyEntriesView')).SecondChanceMyEntriesView,
  },
  'secondChance/manualEntry': {
    permission: 'Edit',
    load: async () => (await import('./views/SecondChanceManualEntryView')).SecondChanceManualEntryView,
  },
  'secondChance/autoEntry': {
    permission: 'Edit',
    load: async () => (await import('./views/SecondChanceAutoEntryView')).SecondChanceAutoEntryView,
  },
  'secondChance/howItWorks': {
    permission: 'View',
    load: async () => (await import('./views/SecondChanceHowItWorksView')).SecondChanceHowItWorksView,
  },
  'secondChance/howToPlay': { permission: 'View', load: documentPage },
  'secondChance/howToClaim': { permission: 'View', load: documentPage },
  'secondChance/faq': { permission: 'View', load: documentPage },
  'secondChance/rules': { permission: 'View', load: documentPage },
};

/**
 * Keeps the keys of `pages` and swaps each value for what `of` returns. With the permission
 * picked, the entry 'secondChance/faq' becomes `{ 'secondChance/faq': 'View' }`.
 */
const ofEachPage = <T>(of: (page: (typeof pages)[string], route: string) => T) =>
  Object.fromEntries(Object.entries(pages).map(([route, page]) => [route, of(page, route)]));

/** Draws in which tickets that have not won take part. */
class SecondChanceLandingRouter extends PermissionRouter {
  override routes() {
    return ofEachPage(({ load }, route) => {
      // Made once for each route while the table is built, not at each visit, so the handler below
      // reuses the same `open`. Routes that share `documentPage` still get one each.
      const open = lazyView(load, (View) => new View(this.options));
      return () => open((view) => view.handlePageChange(route));
    });
  }

  override permissions() {
    return ofEachPage(({ permission }) => permission);
  }
}

export const initialize = (options: StartOptions) => new SecondChanceLandingRouter(options);
