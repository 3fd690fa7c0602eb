/*
 * Pairs each wager with its game, lists the pairs and lets the player unfold the boards or ask for
 * another try. A retry is only published on the message bus; sending the wager is left to whoever
 * subscribes.
 */
import $ from 'jquery';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { WagersCollection } from 'site/externalServices/qb/js/models/WagersCollection';
import type { GameConfig } from 'site/game/common/GameConfig';
import { withGames } from 'site/game/common/utils/gameWagers';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { UnknownWagerRetryPopupTmpl } from '../templates/UnknownWagerRetryPopupTmpl';

type UnknownWagerRetryOptions = PopupOptionsWith<{ wagersCollection: WagersCollection }>;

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
  /**
   * Fixed at construction and shared by the template and `retry`, so the index on a button keeps
   * pointing at the same pair.
   */
  readonly #wagers = withGames(this.options.createElTemplateParams.wagersCollection.models);

  override events() {
    return {
      'click [data-qb-selector="wager-details-trigger"]': this.toggleBoards,
      'click [data-qb-selector="retry-wager"]': this.retry,
    };
  }

  override getTemplate() {
    return UnknownWagerRetryPopupTmpl(this.#wagers);
  }

  toggleBoards({ currentTarget }: ViewEvent) {
    // Starts from the clicked button's own list item, so the other wagers' details stay as they
    // are.
    const details = $(currentTarget).closest('li').find('[data-qb-selector="wager-details"]');
    // Hidden details are about to open, so `opens` is the new state: it is negated for `hidden`
    // and written as it is to `aria-expanded`.
    const opens = details.prop('hidden') === true;
    details.prop('hidden', !opens);
    currentTarget.setAttribute('aria-expanded', String(opens));
  }

  retry({ currentTarget }: ViewEvent) {
    // A missing or unknown index finds nothing, as `Number(undefined)` is NaN, and then no message
    // goes out.
    const chosen = this.#wagers[Number(currentTarget.dataset.targetIndex)];
    if (!chosen) return;
    messagebus.publish(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, { wager: chosen.wager, gameConfig: chosen.game });
  }
}
