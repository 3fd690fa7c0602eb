/*
 * Shows the offers that were prepared before the popup was opened and buys the one that is tapped.
 * A tap finds its offer by the index on the button; its wager goes to `wagermanager`, and
 * `quickBuyManager` then does the purchase. The other way out closes the popup and leads to the
 * game's wizard.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import type { PreparedOffer } from './handleTargetModal';
import { playNowOverlayContent } from './playNowOverlayContent';
import { quickBuyManager } from './quickBuyManager';

type PlayNowOptions = PopupOptionsWith<{ game: GameConfig; offers: readonly PreparedOffer[] }>;

/**
 * Adds `playNow` to the known popup classes, so that the compiler checks its options.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    playNow: PlayNowOptions;
  }
}

/** Taps that follow the one that buys so soon are part of it. */
const burst = 2000;

/** Ready-made wagers of a game, each bought with one tap. */
export class PlayNowPopupView extends BasePopupView<PlayNowOptions> {
  override popupType = 'all-games';
  /**
   * The first tap is infinitely later than this, so it passes the check of the burst.
   */
  #lastPurchase = Number.NEGATIVE_INFINITY;

  override events() {
    return {
      'click [data-qb-selector="quickPick"]': this.buyTicket,
      'click [data-qb-selector="createTicket"]': this.createTicket,
    };
  }

  override getTemplate() {
    return playNowOverlayContent(this.options.createElTemplateParams);
  }

  /** One purchase at a time, whichever offer is tapped. */
  buyTicket = commonutils.dclick(async ({ currentTarget }: ViewEvent) => {
    const { game, offers } = this.options.createElTemplateParams;
    // A button without an index gives `NaN`, which finds no offer, and the tap is ignored.
    const offer = offers[Number(currentTarget.dataset.qbIndex)];
    if (!offer || Date.now() - this.#lastPurchase < burst) return;
    // Noted before the purchase is awaited, so taps during it are measured as well. After a tap at
    // 0 ms, one at 1999 ms is dropped and one at 2000 ms passes this check.
    this.#lastPurchase = Date.now();
    // Must come before the purchase, whose call names only the game, rows and draws.
    wagermanager.putWagerModel(offer.wagerModel);
    await quickBuyManager.handleQuickPickQuickBuy(game, offer.rows, offer.draws, true);
  });

  createTicket() {
    this.close();
    this.redirect(wizardRoute(this.options.createElTemplateParams.game, 'home'));
  }
}
