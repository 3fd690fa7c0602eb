import type { CartItemModel, Cost } from 'site/externalServices/qb/js/models/CartItemModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { common } from 'site/nls/i18n';

/** An item of the platform's cart as its page shows it. */
export interface CartEntry extends Cost {
  item: CartItemModel;
  wager?: WagerModel;
  /** Nothing for instant games, and for games that are not on sale here. */
  game?: GameConfig;
  /** A draw game's wager that is renewed, or not. Nothing for one that is bought once. */
  autoRenew?: boolean;
  name: string;
}

export const cartEntry = (item: CartItemModel): CartEntry => {
  const { subscription, description, type } = item.attributes;
  const wager = subscription?.get('wager') ?? item.get('wager');
  const gameName = wager?.get('gameName');
  const game = type === 'EINSTANT_WAGER' ? undefined : gameconfigmanager.getGameConfiguration(gameName);
  return {
    item,
    wager,
    game,
    autoRenew: subscription && Boolean(subscription.get('autoRenew')),
    name: game?.displayName ?? description ?? gameName ?? '',
    ...item.getCost(),
  };
};

export const costText = ({ price, inPoints }: Cost) => (inPoints ? `${price} ${common.rewards.pts}` : dollars(price));
