import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { jackpotText } from 'site/game/common/utils/gameDraws';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { native } from 'site/js/native/native';
import type { Shortcut } from 'site/js/native/shell';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { quickBuyManager } from 'site/packages/layout/home/widgets/drawBasedGames/quickBuyManager';

/** What a phrase can be attached to. */
export interface VoiceCommand {
  id: string;
  title: string;
  suggestedInvocationPhrase: string;
  /** A route, or an address whose words say what to do. */
  url: string;
}

const gameIn = (url: string) => {
  const name = new URLSearchParams(url.split('?')[1]).get('game');
  return gameconfigmanager.getGameConfiguration(name);
};

export const VoiceCommandsManager = {
  /** Has the phone ask for the phrase. */
  addCommand: ({ id, title, suggestedInvocationPhrase, url }: VoiceCommand) =>
    new Promise<void>((resolve, reject) => {
      if (!native.voiceShortcuts) throw new UserError(common.thisFeatureIsNotSupported);
      const shortcut = { persistentIdentifier: id, title, suggestedInvocationPhrase, userInfo: { url } };
      native.voiceShortcuts.present(shortcut, resolve, reject);
    }),

  /** Does what the shortcut says that has opened the app, if one has. */
  async getActivatedShortcut() {
    const plugin = native.voiceShortcuts;
    if (!plugin) return;
    const shortcut = await new Promise<Pick<Shortcut, 'userInfo'> | undefined>((resolve) =>
      plugin.getActivatedShortcut({}, resolve),
    );
    const url = shortcut?.userInfo?.url;
    if (!url) return;
    // The shortcut may have started the app.
    await gameflowconfigmanager.isLoaded();
    if (url.includes('quickbuy')) await VoiceCommandsManager.quickBuy(url);
    else if (url.includes('favorites')) VoiceCommandsManager.favorites(url);
    else if (url.includes('replayLast')) VoiceCommandsManager.replayLastWager(url);
    else if (url.includes('jackpot')) await VoiceCommandsManager.jackpots();
    else navutils.redirect(url);
  },

  /** One play of quick picks for the next draw; where nothing is sold, the way to a playslip. */
  async quickBuy(url: string) {
    const game = gameIn(url);
    if (!game) return;
    if (!mobileconfig.allowWagering) return navutils.redirect(wizardRoute(game, 'start'));
    const rows = game.isLotto ? 2 : 1;
    const buy = () => {
      // What the player has chosen for the wager that is being built was not asked for, and may cost more.
      if (session.isAuthenticated()) wagermanager.deleteWagerModel();
      return quickBuyManager.handleQuickPickQuickBuy(game, rows, 1, true, buy);
    };
    await buy();
  },

  favorites(url: string) {
    const game = gameIn(url);
    if (game) navutils.redirect(`#game/${game.classname}/wizard/1/favorites`);
  },

  replayLastWager(url: string) {
    const game = gameIn(url);
    if (game) navutils.redirect(`#game/${game.classname}/wizard/1/recentPlay`);
  },

  async jackpots() {
    try {
      const { model: draws } = await externalservicemanager.getDrawInfo();
      const lines = gameconfigmanager.getAllGames().flatMap((game) => {
        const draw = draws.getOpenDrawByGameName(game.apiName);
        return draw ? [html`${game.displayName}: ${jackpotText(game, draw)}<br>`] : [];
      });
      globalmessagenotifier.showAlert(html`${lines}`, 'Jackpots');
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
  },
};
