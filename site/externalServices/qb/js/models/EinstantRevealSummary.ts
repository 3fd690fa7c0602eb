import { BaseModel } from 'site/js/models/BaseModel';

interface PrizeDivision {
  division: number;
  description: string;
  /** Cents. */
  prize: number;
  numberOfUnsoldWagers: number | null;
  numberOfRemainingWinners: number | null;
  numberOfInitialWagers: number | null;
}

/** What the content service adds to a game: where its documents and pictures are, and what those say. */
export interface EinstantContent {
  linkText: string;
  /** Address of the game's details below the content's base; of a game of the "Keno" group the second one. */
  linkAction: string;
  kenoLinkAction: string;
  imageLargeURL_v2: string;
  /** Of the details: markup, written with entities. */
  gameShortDescription: string;
  gameOverview: string;
  howToPlay: string;
}

/**
 * An instant game that is played on the phone. Prices in cents, dates in milliseconds.
 * The content service has texts for the two ids, which replace the platform's numbers: compare their numbers.
 */
export interface EinstantGame extends Partial<EinstantContent> {
  id: number | string;
  externalId: string | null;
  versionId: number | string;
  name: string;
  version: string;
  description: string | null;
  organizationName: string;
  productId: number | null;
  lotteryGridNumber: number | null;
  price: number | null;
  topPrizeStructure?: PrizeDivision | null;
  topPrizeTable?: PrizeDivision | null;
  releaseDate: number;
  numberOfUnsoldWagers: number | null;
  numberOfRemainingWinners: number | null;
  currentLogo: string | null;
  gameGroups: string[];
  progressiveJackpot: boolean;
  height: number;
  width: number;
  contentType: string;
  themes: string[];
  locales: string[];
  prizeStructure?: PrizeDivision[] | null;
  prizeTable?: PrizeDivision[] | null;
  availablePrices: number[] | null;
  defaultPrice: number | null;
  availableNumberOfSpots: number[] | null;
  defaultNumberOfSpots: number | null;
  prizeDetails?:
    | { price: number; spots: number | null; prizeStructure?: PrizeDivision[]; prizeTable?: PrizeDivision[] }[]
    | null;
  revealData: unknown;
  gameSystem: string | null;
  spots?: number | string;
  /** Added on the phone. */
  uniqueId?: string;
  topPrize?: number;
}

export class EinstantRevealSummary extends BaseModel<EinstantGame> {
  override get idAttribute() {
    return 'uniqueId';
  }

  override parse(reply: EinstantGame) {
    const { id, externalId, topPrizeStructure } = reply;
    return {
      ...reply,
      uniqueId: `${id}-${externalId}`,
      ...(topPrizeStructure && { topPrize: topPrizeStructure.prize }),
    };
  }
}
