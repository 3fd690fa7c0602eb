/*
 * Lists two wagers of different games and retries the second, to see that the message carries the
 * right wager together with its own game.
 */
import { WagersCollection } from 'site/externalServices/qb/js/models/WagersCollection';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, it } from 'vitest';
import { UnknownWagerRetryPopupView } from './UnknownWagerRetryPopupView';

it('asks to send the chosen wager again, with its own game', () => {
  // Both games must be registered before the popup is built, because it looks up the game of each
  // wager.
  for (const apiName of ['pwrb', 'loto']) {
    gameconfigmanager.registerLocalGameConfig(
      { classname: apiName, apiName, displayName: apiName } as GamePackageConfig,
      { title: apiName },
    );
  }
  const boards = [{ primarySelections: [1, 2], quickpick: true }, { primarySelections: [3, 4] }];
  const wagersCollection = new WagersCollection([
    { gameName: 'pwrb', price: 400, boards },
    { gameName: 'loto', price: 200, boards },
  ]);
  const retried: unknown[] = [];
  messagebus.subscribe(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, retried, ({ wager, gameConfig }) =>
    retried.push(wager, gameConfig.apiName),
  );
  const popup = new UnknownWagerRetryPopupView({ createElTemplateParams: { wagersCollection } });
  popup.createEl();
  popup.open();
  // Each wager has one quick pick board and one chosen by hand, so two wagers give two marks.
  expect(popup.$('.qp')).toHaveLength(2);
  popup.$('[data-qb-selector="retry-wager"]').last().trigger('click');
  expect(retried).toEqual([wagersCollection.at(1), 'loto']);
  // Asking for a retry must not close the popup, so the test closes it itself.
  expect(popup.isOpen).toBe(true);
  popup.close();
});
