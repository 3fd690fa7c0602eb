import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** A wager that the platform proposes; its numbers are still to be drawn. */
export interface WagerTemplate {
  /** By any of the game's names. */
  gameName: string;
  /** The platform's name of it; may end with blanks. */
  betType?: string;
  /** In games with several draws a day. */
  drawName?: string;
  multiplier?: boolean;
  numberOfBoards: number;
  /** Vexa Match is played where there is one. */
  addonWagerTemplates?: { gameName?: string; multiplier?: boolean }[] | null;
}

interface GeneratedGames {
  /** Cents. */
  price: number;
  maxNumberOfWagers?: number;
  wagerTemplates?: WagerTemplate[];
}

/** Sent with an amount, read back with the wagers that it is spent on. */
export class GeneratedGamesModel extends BaseModel<GeneratedGames> {
  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/generator/games`;
  }
}
