import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { CurrencyManager } from 'site/js/utils/managers/CurrencyManager';
import { common } from 'site/nls/i18n';

export const dollars = (cents: number) =>
  `${common.currencySymbol}${commonutils.currencyCentsToDollarsFormatted(cents)}`;

/** In the currency in which the player is buying: "$2.00" or "200 Points". */
export const amountText = (cents: number) =>
  CurrencyManager.is('POINTS') ? `${CurrencyManager.recalculate(cents, 'USD')} ${common.pointSymbol}` : dollars(cents);

const onePriceBetTypes = ['1-Off', 'Straight/Box'];

/** Pick games are always priced in dollars, most bet types at half a dollar or a whole one. */
export const costPerPlayText = (
  { isPickGame, isLotto, basePrice = 0 }: Pick<GameConfig, 'isPickGame' | 'isLotto' | 'basePrice'>,
  betType = '',
) => {
  if (isPickGame) {
    const prices = onePriceBetTypes.includes(betType) ? [100] : [50, 100];
    return `${common.costPerPlay} ${prices.map(dollars).join(' / ')}`;
  }
  return `${isLotto ? common.costPerTwoPlay : common.costPerPlay} ${amountText(basePrice)}`;
};
