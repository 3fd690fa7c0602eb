/*
 * Lists, on one tab for each kind of trigger, the games for which a player can set one and whether
 * it is active. Each tab carries what sets its kind apart: the trigger type, the introduction, the
 * content document and the test for a game. The view reads these from the active tab, loads
 * triggers and content together and draws the buttons. A click on one leads to the game's editor,
 * with this page as the way back.
 */
import type { TriggerType } from 'site/externalServices/qb/js/models/TriggerModel';
import { TriggersServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/triggers/TriggersServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gamesWithTrigger, type TriggerDocument } from 'site/game/flows/common/utils/triggerContent';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { Tab } from 'site/js/utils/tabs/Tab';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { TabsView } from 'site/js/views/TabsView';
import { common } from 'site/nls/i18n';
import { PurchaseTriggersTmpl, TriggerGamesTmpl, TriggerGamesWaitingTmpl } from '../templates/PurchaseTriggersTmpl';

const level = 'anonymous light full';

/** The triggers of one kind. */
class TriggersTab extends Tab {
  readonly type: TriggerType;
  readonly introduction: string;
  /** Without an entry there, a game's page could not open. */
  readonly document: TriggerDocument;
  /**
   * An undefined answer counts as no, so a game has to allow the kind expressly.
   */
  readonly isOffered: (game: GameConfig) => boolean | undefined;

  constructor(id: string, title: string, kind: Pick<TriggersTab, 'type' | 'introduction' | 'document' | 'isOffered'>) {
    super({ id, title, level });
    this.type = kind.type;
    this.introduction = kind.introduction;
    this.document = kind.document;
    this.isOffered = kind.isOffered;
  }
}

/** The games for which a standing order can be given, and whether the player has one. */
export class PurchaseTriggersView extends TabsView<TriggersTab> {
  /**
   * The tab ids also end the address of a game's editor, so renaming one here changes where the
   * buttons lead.
   */
  override get InitConfig() {
    const Tabs = [
      new TriggersTab('jackpotTriggers', 'JACKPOT TRIGGERS', {
        type: 'JACKPOT_WAGER_TRIGGER',
        introduction: common.jackpotTriggersTitle,
        document: 'triggerJackpotLevels',
        isOffered: (game) => game.allowJackpotPurchaseTrigger,
      }),
      new TriggersTab('winAgain', 'WIN AGAIN', {
        type: 'WIN_AGAIN_WAGER_TRIGGER',
        introduction: common.winAgainTitle,
        document: 'triggerPrizeLevels',
        isOffered: (game) => game.allowWinAgainTrigger,
      }),
    ];
    return { TabsPane: { Tabs }, Template: PurchaseTriggersTmpl };
  }

  override events() {
    return {
      'click [data-qb-selector="setTriggers"]': this.setTriggers,
      'click [data-qb-selector="tryAgain"]': this.renderItems,
    };
  }

  override render() {
    // Clears the way back that setTriggers leaves behind when it opens an editor.
    navmanager.backButtonUrl = undefined;
    this.renderPanels({ title: common.purchaseTriggers, showNav: true });
    return super.render();
  }

  /**
   * Draws the active tab, and does so again when the player presses the button to retry.
   */
  override async renderItems() {
    const tab = this.getActiveTab();
    if (!tab) return;
    const place = this.$('[data-qb="triggers"]');
    setHtml(place, TriggerGamesWaitingTmpl(tab.introduction));
    try {
      // Both requests run side by side, and if either fails the tab shows the failure instead of a
      // partial list.
      const [{ model }, names] = await this.during(
        Promise.all([
          quietly(() => TriggersServiceManager.getTriggers({ types: tab.type })),
          gamesWithTrigger(tab.document),
        ]),
      );
      // The player may have changed tabs during the wait; all tabs share one container, so a late
      // reply would overwrite the games of the new one.
      if (tab !== this.getActiveTab()) return;
      const games = gameconfigmanager
        .getAllGames()
        .filter((game) => tab.isOffered(game) && names.includes(game.classname));
      // Triggers are matched by apiName, buttons and content by classname. Only the first match
      // counts, and a game without a trigger is inactive.
      const isActive = ({ apiName }: GameConfig) => model.filterByGameName(apiName)[0]?.isEnabled() ?? false;
      setHtml(
        place,
        TriggerGamesTmpl(
          tab.introduction,
          games.map((game) => [game, isActive(game)]),
        ),
      );
    } catch (error) {
      // A failure of a tab that is no longer active is dropped for the same reason.
      if (tab === this.getActiveTab()) setHtml(place, FailedTmpl(UserError.textOf(error)));
    }
  }

  /** Opens the game's page for the kind of triggers on screen; it leads back here. */
  setTriggers({ currentTarget }: ViewEvent) {
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    // With lotto on the second tab this gives #game/lotto/winAgain.
    this.redirect(`#game/${currentTarget.dataset.gameName}/${this.getActiveTab()?.tabId}`);
  }
}
