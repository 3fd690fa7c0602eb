import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { common } from 'site/nls/i18n';

/** An item of the platform's cart as its page shows it. */
export interface CartEntry {
  item: CartItemModel;
  wager?: WagerModel;
  /** Nothing for instant games, and for games that are not on sale here. */
  game?: GameConfig;
  /** A draw game's wager that is renewed, or not. Nothing for one that is bought once. */
  autoRenew?: boolean;
  name: string;
  /** What the platform asks for it: cents or, `inPoints`, points. */
  price: number;
  inPoints: boolean;
}

export const cartEntry = (item: CartItemModel): CartEntry => {
  const { subscription, description, amount, type } = item.attributes;
  const wager = subscription?.get('wager') ?? item.get('wager');
  const { gameName, price = amount, paymentType, paymentAmount } = wager?.attributes ?? {};
  const game = type === 'EINSTANT_WAGER' ? undefined : gameconfigmanager.getGameConfiguration(gameName);
  // A subscription is always paid in money.
  const inPoints = paymentType === 'POINTS' && !subscription;
  return {
    item,
    wager,
    game,
    autoRenew: subscription && Boolean(subscription.get('autoRenew')),
    name: game?.displayName ?? description ?? gameName ?? '',
    price: (inPoints ? paymentAmount : price) ?? 0,
    inPoints,
  };
};

export const costText = ({ price, inPoints }: Pick<CartEntry, 'price' | 'inPoints'>) =>
  inPoints ? `${price} ${common.rewards.pts}` : dollars(price);

/** In cents and in points. */
export interface CartTotals {
  money: number;
  points: number;
}

export const totalsOf = (entries: readonly CartEntry[]): CartTotals => {
  const sum = (inPoints: boolean) =>
    entries.filter((entry) => entry.inPoints === inPoints).reduce((total, { price }) => total + price, 0);
  return { money: sum(false), points: sum(true) };
};
