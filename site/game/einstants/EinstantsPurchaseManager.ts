import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';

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

  /** For games that leave buying to the app. */
  placeTryWager?(wager: EinstantWager): void;
  prepareShoppingCartAndDoBuyWagerPurchase?(wager: EinstantWager): void;
  refreshCartCount?(): void;
  /** The question whether the cart may be emptied, while it is open. */
  cartDeleteDefer?: { resolve(): void; reject(): void };
}
