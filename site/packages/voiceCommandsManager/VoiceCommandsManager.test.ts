import { mobileconfig } from 'site/config/MobileConfig';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { quickBuyManager } from 'site/packages/layout/home/widgets/drawBasedGames/quickBuyManager';
import { startGames } from 'tests/games';
import { expect, it, vi } from 'vitest';
import { VoiceCommandsManager } from './VoiceCommandsManager';

const activate = (url?: string) => {
  // A queue of one: the first question takes the shortcut out, and later ones get undefined.
  const shortcuts = [url && { userInfo: { url } }];
  native.voiceShortcuts = {
    present: () => undefined,
    getActivatedShortcut: (options, done) => typeof options === 'object' && done(shortcuts.shift() || undefined),
  };
};

// A plain route is passed on unchanged; the other addresses are turned into a route from their
// mode and game. Quick buy ends at the wizard because wagering is not switched on in this test.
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
  // The second call finds no shortcut, so the single redirect expected below comes from the first.
  await VoiceCommandsManager.getActivatedShortcut();
  expect(redirect).toHaveBeenCalledExactlyOnceWith(route);
});

// Lotto counts as two rows for one play, Powerball as one.
it.each([
  ['powerball', 1],
  ['lotto', 2],
])('buys one play of %s, of so many rows: %i, where wagers are sold', async (game, rows) => {
  startGames();
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue(undefined as never);
  mobileconfig.allowWagering = true;
  const buy = vi.spyOn(quickBuyManager, 'handleQuickPickQuickBuy').mockResolvedValue();
  activate(`https://a.example/?mode=quickbuy&game=${game}`);
  await VoiceCommandsManager.getActivatedShortcut();
  expect(buy).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ classname: game }),
    rows,
    1,
    true,
    expect.any(Function),
  );
});

it('buys nothing that was chosen for the wager under way', async () => {
  startGames();
  vi.spyOn(session, 'isAuthenticated').mockReturnValue(true);
  mobileconfig.allowWagering = true;
  vi.spyOn(quickBuyManager, 'handleQuickPickQuickBuy').mockResolvedValue();
  // Stands for a choice the player made earlier. Being signed in, quickBuy drops that wager model,
  // so the one read afterwards has the multiplier off again.
  wagermanager.getWagerModel().set({ multiplier: true });
  await VoiceCommandsManager.quickBuy('?mode=quickbuy&game=powerball');
  expect(wagermanager.getWagerModel().get('multiplier')).toBe(false);
});
