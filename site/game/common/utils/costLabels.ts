import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

/** "$1,234.50"; nothing for an amount that is missing. */
export const dollars = (cents: number | null | undefined) =>
  commonutils.withSign(commonutils.currencyCentsToDollarsFormatted(cents));

/** "$2.00" or, where it is paid in points, "200 Points": one for a cent. */
export const amountText = (cents: number, inPoints: boolean) =>
  inPoints ? `${cents} ${common.pointSymbol}` : dollars(cents);

const dollarBetTypes = ['1-Off', 'Straight/Box'];

/** For how many cents a play of a pick game may be had: most bet types for half a dollar or a whole one. */
export const pricesOfPlay = (betType = ''): readonly number[] => (dollarBetTypes.includes(betType) ? [100] : [50, 100]);

/** Pick games are always priced in dollars. */
export const costPerPlayText = (
  { isPickGame, isLotto, basePrice = 0 }: Pick<GameConfig, 'isPickGame' | 'isLotto' | 'basePrice'>,
  inPoints: boolean,
  betType?: string,
) => {
  if (isPickGame) return `${common.costPerPlay} ${pricesOfPlay(betType).map(dollars).join(' / ')}`;
  return `${isLotto ? common.costPerTwoPlay : common.costPerPlay} ${amountText(basePrice, inPoints)}`;
};
