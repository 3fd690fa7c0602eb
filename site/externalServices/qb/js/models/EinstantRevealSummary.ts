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

/** An instant game that is played on the phone. Prices in cents, dates in milliseconds. */
export interface EinstantGame {
  id: number;
  externalId: string | null;
  versionId: number;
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
