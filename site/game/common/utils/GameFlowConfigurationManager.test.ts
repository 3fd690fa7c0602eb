import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { expect, it } from 'vitest';
import { fakeServer } from '../../../../tests/fakeServer';
import { gameconfigmanager } from './GameConfigurationManager';
import { gameflowconfigmanager } from './GameFlowConfigurationManager';

const names = () => gameconfigmanager.getAllGames().map(({ classname }) => classname);

it('registers the games in the order of the list, whatever else the list names', async () => {
  fakeServer();
  const data = [{ active: true, renderOrder: ['LottoRouter', 'PlinzoRouter', 'PowerballRouter'] }];
  store.set(mobileconfig.cms.endPoints.gameCarouselOrder.url, { data, cachedDate: Date.now() });
  gameflowconfigmanager.initialize({ panels: [] });
  await gameflowconfigmanager.isLoaded();
  expect(names().indexOf('lotto')).toBeLessThan(names().indexOf('powerball'));
});
