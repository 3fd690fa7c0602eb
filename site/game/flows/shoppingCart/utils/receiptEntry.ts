import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { boughtIn } from 'site/game/common/utils/buying/orders';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

/** What a receipt lists; a discount is told of in a sentence. */
export const receiptTypes: readonly string[] = ['WAGER', 'SUBSCRIPTION', 'FREE_WAGER', 'EINSTANT_WAGER'];

/** An item of an order as the receipt shows it. */
export interface ReceiptEntry {
  id: string;
  type: string;
  /** It was not bought after all, and nothing was paid. */
  isFailed: boolean;
  name: string;
  wager?: WagerModel;
  /** Nothing for instant games, and for games that are not on sale here. */
  game?: GameConfig;
  autoRenew?: boolean;
  /** Cents or, `inPoints`, points. */
  price: number;
  inPoints: boolean;
}

export const receiptEntry = (item: OrderItemModel): ReceiptEntry => {
  const { type = '', status = '', payment } = item.attributes;
  const { wager: inner, autoRenew = false, ...outer } = boughtIn(item) ?? {};
  const played = inner ?? outer;
  const wager = played.boards ? new WagerModel(played).populateRowsFromBoards() : undefined;
  // An add-on counts as played when every play has it.
  wager?.set(
    'multiplier',
    played.boards?.every(({ multiplier }) => multiplier),
  );
  const game = wager && gameconfigmanager.getGameConfiguration(played.gameName);
  return {
    id: String(item.id),
    type,
    isFailed: status === 'FAILED' || status === 'REFUNDED',
    name: game?.displayName ?? outer.revealName ?? played.gameName ?? '',
    wager,
    game,
    autoRenew: type === 'SUBSCRIPTION' ? autoRenew : undefined,
    price: Math.abs((type === 'DISCOUNT' ? payment?.get('amount') : (played.price ?? played.amount)) ?? 0),
    inPoints: played.paymentType === 'POINTS',
  };
};
