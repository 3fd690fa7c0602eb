/*
 * Checks that starting the app registers games, with and without a stored list. The registry is
 * emptied before each test, and since initialize returns before the games are there, the tests
 * poll for their names.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, vi } from 'vitest';
import { gameconfigmanager } from './GameConfigurationManager';
import { gameflowconfigmanager } from './GameFlowConfigurationManager';

const names = () => gameconfigmanager.getAllGames().map(({ classname }) => classname);

beforeEach(() => {
  fakeServer();
  gameconfigmanager.configs = {};
});

it('registers the games of the list in its order, whatever else it names', async () => {
  // PlinzoRouter has no starter, so it is passed over and the other two keep their order.
  const data = [{ active: true, renderOrder: ['LottoRouter', 'PlinzoRouter', 'PowerballRouter'] }];
  store.set(mobileconfig.cms.endPoints.gameCarouselOrder.url, { data, cachedDate: Date.now() });
  gameflowconfigmanager.initialize({ panels: [] });
  await vi.waitFor(() => expect(names()).toEqual(['lotto', 'powerball']));
  expect(gameflowconfigmanager.isReady).toBe(true);
});

it('sells games also when there is no list', async () => {
  gameflowconfigmanager.initialize({ panels: [] });
  // Waits for a name, because isReady may still be true from the test before.
  await vi.waitFor(() => expect(names()).toContain('powerball'));
});
