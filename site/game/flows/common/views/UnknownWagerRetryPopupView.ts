import $ from 'jquery';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { WagersCollection } from 'site/externalServices/qb/js/models/WagersCollection';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { type UnknownWager, UnknownWagerRetryPopupTmpl } from '../templates/UnknownWagerRetryPopupTmpl';

export interface UnknownWagerRetryOptions extends PopupOptions<{ wagersCollection: WagersCollection }> {}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    unknownWagerRetry: UnknownWagerRetryOptions;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Asks for a wager to be sent again. */
    'drawGame:retryWagerFromHistory': { wager: WagerModel; gameConfig: GameConfig };
  }
}

/** Lists the wagers of which nobody knows whether they were bought. It stays until an outcome takes its place. */
export class UnknownWagerRetryPopupView extends BasePopupView<UnknownWagerRetryOptions> {
  #wagers: UnknownWager[] = [];

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': this.toggleBoards,
      'click [data-qb-selector="retry-wager"]': this.retry,
    };
  }

  override getTemplate() {
    const wagers = this.options.createElTemplateParams?.wagersCollection.models ?? [];
    this.#wagers = wagers.flatMap((wager) => {
      const game = gameconfigmanager.getGameConfiguration(wager.get('gameName') ?? '');
      return game ? [{ wager, game }] : [];
    });
    return UnknownWagerRetryPopupTmpl(this.#wagers);
  }

  toggleBoards({ currentTarget }: JQuery.TriggeredEvent) {
    const trigger = $(currentTarget as Element).toggleClass('is-open');
    const isOpen = trigger.hasClass('is-open');
    trigger.attr('aria-expanded', String(isOpen));
    trigger
      .closest('li')
      .find('[data-qb-selector="wager-details"]')
      .toggleClass('is-open', isOpen)
      .prop('hidden', !isOpen);
  }

  retry({ currentTarget }: JQuery.TriggeredEvent) {
    const chosen = this.#wagers[Number((currentTarget as HTMLElement).dataset.targetIndex)];
    if (!chosen) return;
    messagebus.publish(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, { wager: chosen.wager, gameConfig: chosen.game });
  }
}
