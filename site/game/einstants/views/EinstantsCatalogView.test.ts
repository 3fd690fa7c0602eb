/*
 * Runs the catalogue through its filters, orders and a tap on a tile, and then through the banner
 * for an unfinished game across several sign-ins. Each test opens the page anew. The list is drawn
 * some time after a tap, so the names are waited for and not read at once.
 */
import $ from 'jquery';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { EinstantsCatalogView } from './EinstantsCatalogView';

const shown = () => Array.from(document.querySelectorAll('.instant-tile__name'), (name) => name.textContent);
/**
 * Compares only as many names from the top as are given, and tries again until they fit.
 */
const shows = (...names: string[]) => vi.waitFor(() => expect(shown().slice(0, names.length)).toEqual(names));
/**
 * Finds a control by its exact text. A text that is not there taps nothing, and the next
 * expectation fails instead.
 */
const tap = (text: string) => {
  const controls = document.querySelectorAll<HTMLElement>('.catalog-filter :is(button, label)');
  Array.from(controls)
    .find((control) => control.textContent.trim() === text)
    ?.click();
};
const clear = () => $('[data-qb="clear"]');
const banner = () => $('#einstantsCatalogContentBanner').text();

beforeEach(async () => {
  startSelling();
  await new EinstantsCatalogView().handlePageChange();
});

it('filters by theme and price, keeps the order, and opens the game that is tapped', async () => {
  expect(shown()).toHaveLength(7);
  expect(clear().prop('hidden')).toBe(true);
  tap('Price-Low to High');
  await shows('Nimbus Grid', 'Quartz Harbor');
  tap('$0.50');
  await vi.waitFor(() => expect(shown()).toEqual(['Nimbus Grid', 'Quartz Harbor', 'Cobalt Bells']));
  tap('$0.50');
  tap('$5');
  tap('Whimsical');
  await vi.waitFor(() => expect(shown()).toEqual(['Velvet Canyon']));
  clear().trigger('click');
  await vi.waitFor(() => expect(shown()).toHaveLength(7));
  // Clearing takes the filters away but keeps the order, and an order alone does not bring the
  // button back.
  await shows('Nimbus Grid', 'Quartz Harbor');
  expect(clear().prop('hidden')).toBe(true);

  // One order is exactly the other turned round, equal dates included.
  tap('Oldest First');
  await shows('Ember Drift');
  const oldest = shown();
  tap('Newest First');
  await vi.waitFor(() => expect(shown()).toEqual([...oldest].reverse()));
  $('[data-qb-selector="game"]').eq(1).trigger('click');
  // The list is `oldest` turned round, so the second tile is the last but one there: index 5 of 7.
  expect(RevealManager.getReveal()?.get('name')).toBe(oldest.at(-2));
});

it('offers what was left open to who signs in here, unless that is to buy a game', async () => {
  // The flag keeps the banner empty at the first sign-in. Signing out takes it back, so the second
  // sign-in brings the offer.
  RevealManager.setBuyProcessInProgressStatus(true);
  await session.login('LowBalanceUser', password);
  await session.logout();
  expect(banner()).toBe('');
  await session.login('LowBalanceUser', password);
  await vi.waitFor(() => expect(banner()).toContain(common.eInstantUnfishedGamePopupMessage));
  await session.logout();
  expect(banner()).toBe('');
});
