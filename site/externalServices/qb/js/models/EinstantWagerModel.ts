/*
 * Describes one play of an instant game and builds it from a catalog game. `of` copies the game's
 * identity, works out the amount through `priceOf` and marks the play as tried or bought; whatever
 * it leaves out comes from the defaults.
 */
import { BaseModel } from 'site/js/models/BaseModel';
import type { EinstantGame } from './EinstantRevealSummary';

/** A play of an instant game. Money in cents. */
export interface EinstantWager {
  revealId: number | '';
  revealVersionId: number | '';
  organizationName: string;
  productId: number | '' | null;
  revealName: string;
  amount: number | '';
  /** For nothing, or bought. */
  wagerType: 'TRY' | 'BUY';
  channel: string;
  subChannel: string;
  currency: string;
  clientWagerId: string;
  lotteryGridNumber?: number | null;
  spots?: number;
  externalId?: string | null;
  locale?: string;
  /** What the platform adds. */
  externalRevealId?: string | null;
  playedDate?: number;
  externalTransactionId?: string;
  revealStatus?: string | null;
  playResult?: string | null;
  prizeValue?: number | null;
  prizeDivision?: number | null;
  scenario?: string | null;
  gameSystem?: string | null;
  status?: string;
  error?: { code?: string } | null;
}

const usualSpots = 4;

/**
 * A price of null or 0 falls through to the entry for 4 spots: with 4 spots at 200, the amount is
 * 200. Without such an entry it stays empty.
 */
const priceOf = ({ price, prizeDetails }: EinstantGame) =>
  price || (prizeDetails?.find(({ spots }) => spots === usualSpots)?.price ?? '');

export class EinstantWagerModel extends BaseModel<EinstantWager> {
  override defaults(): EinstantWager {
    return {
      revealId: '',
      revealVersionId: '',
      organizationName: '',
      productId: '',
      revealName: '',
      amount: '',
      wagerType: 'TRY',
      channel: 'Mobile',
      subChannel: 'handheld terminal',
      currency: 'USD',
      clientWagerId: '',
    };
  }

  /**
   * Ids may arrive as text, so "17" becomes 17. Lottery grid number, spots and external id are
   * left out when null, empty or 0, and `locale` goes only with an external id.
   */
  static of(game: EinstantGame, isTry: boolean) {
    const { id, versionId, organizationName, productId, name, lotteryGridNumber, spots, externalId } = game;
    return new EinstantWagerModel({
      revealId: Math.trunc(Number(id)),
      revealVersionId: Math.trunc(Number(versionId)),
      organizationName,
      productId,
      revealName: name,
      amount: priceOf(game),
      wagerType: isTry ? 'TRY' : 'BUY',
      ...(lotteryGridNumber && { lotteryGridNumber }),
      ...(spots && { spots: Math.trunc(Number(spots)) }),
      ...(externalId && { externalId, locale: 'en_us' }),
    });
  }

  /**
   * Also true of a wager made without a type, since the default is TRY.
   */
  isTryType() {
    return this.get('wagerType') === 'TRY';
  }
}
