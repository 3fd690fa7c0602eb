import type { CartEinstantWager } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import type { LaunchObject } from './LaunchObject';

/** What the game page and the kit in it post to the app. A message may also be its name alone. */
export type MessageToApp =
  /** The page has loaded, and asks for the launch object. */
  | { message?: undefined; pindle2Init: true }
  | {
      message:
        | 'close'
        /** The kit has drawn: from now on the game itself ends the game. */
        | 'gameDrawn'
        /** From trying to playing for money. */
        | 'checkRegistrationLevel'
        | 'eInstanceCheckBalance'
        | 'buyConfirmationSuccess'
        | 'allowCartPurge'
        | 'declineCartPurge'
        | 'generic_app_error';
    }
  | { message: 'error' | 'warning'; data?: KitFailure; errorCode?: string | number }
  | { message: 'placeWager'; wager: CartEinstantWager };

export interface KitFailure {
  code?: string | number;
  errorCode?: string | number;
  /** A text, a record, or a record written as JSON. */
  textMsg?: unknown;
}

/** What the app posts to the game page. */
export type MessageToPage =
  | LaunchObject
  /** The player's cart holds something: may it be emptied? */
  | { message: 'confirmCartPurge' }
  /** For the kit. */
  | { message: 'placeWagerResponse'; wager: Partial<EinstantWager> };
