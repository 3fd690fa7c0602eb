import type { CartEinstantWager } from 'site/externalServices/qb/js/models/EinstantsWagerModel';

/** How instant games are tried, bought and started. What is to be played stands in `RevealManager`. */
export interface EinstantsPurchaseManager {
  /** Each resolves when the player has been led on: to the game, to a question, or to the reason why not. */
  buyWager(): Promise<void>;
  tryWager(): Promise<void>;
  /** Starts the game and the ticket that are set, without buying anything. */
  launchUnfinishedGame(): Promise<void>;
  /** Rejects when the player does not grant what a purchase needs of the phone. */
  hasPermission(): Promise<unknown>;
  initializeProtocol(): Promise<unknown>;

  /** For games that leave buying to the app. Each resolves when the game has its ticket, or the player knows why not. */
  placeTryWager?(wager: CartEinstantWager): Promise<void>;
  prepareShoppingCartAndDoBuyWagerPurchase?(wager: CartEinstantWager): Promise<void>;
  refreshCartCount?(): void;
  /** The question whether the cart may be emptied. */
  cartDeleteDefer?: { resolve(): void; reject(): void };
}
