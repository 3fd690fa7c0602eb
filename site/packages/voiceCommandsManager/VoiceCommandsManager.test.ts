import { mobileconfig } from 'site/config/MobileConfig';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quickBuyManager } from 'site/packages/layout/home/widgets/drawBasedGames/quickBuyManager';
import { startGames } from 'tests/games';
import { expect, it, vi } from 'vitest';
import { VoiceCommandsManager } from './VoiceCommandsManager';

const activate = (url?: string) => {
  const shortcuts = [url && { userInfo: { url } }];
  native.voiceShortcuts = {
    present: () => undefined,
    getActivatedShortcut: (done) => done(shortcuts.shift() || undefined),
  };
};

it.each([
  ['#game/powerball/winningNumbers', '#game/powerball/winningNumbers'],
  ['https://a.example/?mode=favorites&game=lotto', '#game/lotto/wizard/1/favorites'],
  ['https://a.example/?mode=replayLast&game=megamillions', '#game/megamillions/wizard/1/recentPlay'],
  ['https://a.example/?mode=quickbuy&game=powerball', '#game/powerball/wizard/1'],
])('opens %s', async (url, route) => {
  startGames();
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue(undefined as never);
  const redirect = vi.spyOn(navutils, 'redirect').mockReturnValue();
  activate(url);
  await VoiceCommandsManager.getActivatedShortcut();
  await VoiceCommandsManager.getActivatedShortcut();
  expect(redirect).toHaveBeenCalledExactlyOnceWith(route);
});

it('buys one quick pick where wagers are sold', async () => {
  startGames();
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue(undefined as never);
  mobileconfig.allowWagering = true;
  const buy = vi.spyOn(quickBuyManager, 'handleQuickPickQuickBuy').mockResolvedValue();
  activate('https://a.example/?mode=quickbuy&game=lotto');
  await VoiceCommandsManager.getActivatedShortcut();
  expect(buy).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ classname: 'lotto' }),
    1,
    1,
    true,
    expect.any(Function),
  );
});
