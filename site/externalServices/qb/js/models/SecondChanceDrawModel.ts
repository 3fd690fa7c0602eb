/*
 * Describes a second-chance draw with its games, prizes and winners, and holds it as a model that
 * is known by its draw number.
 */
import { BaseModel } from 'site/js/models/BaseModel';

interface DrawPrize {
  divisionNumber: number;
  prizeDescription: string;
  prizeCount: number;
  /** Whole dollars. */
  totalPrizeValue: number;
  prizeType: number;
  drawPrizeWinners: { playerName: string; playerMunicipality: string }[];
}

/** A draw among losing tickets. Dates in milliseconds. */
export interface SecondChanceDraw {
  locale: string | null;
  openDate: number | null;
  drawType: string | null;
  claimByDate: number | null;
  drawDescription: string | null;
  drawName: string | null;
  drawNumber: number | null;
  entryDeadline: number | null;
  winnersPostedBy: number | null;
  drawDate: number | null;
  /** The player's own entries; in the list of winners all. */
  playerNumEntries?: number | null;
  numEntries?: number | null;
  totalPrizeValue: number | null;
  totalWinners: number | null;
  drawGames: { gameName: string; gameId: number }[];
  drawPrizes: DrawPrize[];
}

export class SecondChanceDrawModel extends BaseModel<SecondChanceDraw> {
  /**
   * A getter on the prototype is there while the base constructor runs; a class field would be set
   * only after the attributes had been read. A draw whose number is null counts as new.
   */
  override get idAttribute() {
    return 'drawNumber';
  }

  /**
   * Built anew for each model, so no two share a list. Backbone fills in only what is undefined: a
   * null given for `drawGames` replaces the empty list.
   */
  override defaults(): SecondChanceDraw {
    return {
      locale: null,
      openDate: null,
      drawType: null,
      claimByDate: null,
      drawDescription: null,
      drawName: null,
      drawNumber: null,
      entryDeadline: null,
      winnersPostedBy: null,
      drawDate: null,
      playerNumEntries: null,
      totalPrizeValue: null,
      totalWinners: null,
      drawGames: [],
      drawPrizes: [],
    };
  }
}
