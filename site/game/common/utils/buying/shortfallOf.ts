import type { CartTotals } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { session } from 'site/js/utils/session/Session';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { pointsOfPlayer } from './pointsOfPlayer';

/**
 * By how many cents and points the player falls short of the price. Money may have been paid in elsewhere, or spent:
 * the balance is read anew before anybody is turned away, and after a refusal. Where it is not known nothing is short,
 * and the platform decides. Gives nothing when the player has left meanwhile: what is missing is nobody else's matter.
 */
export const shortfallOf = async (
  { money = 0, points = 0 }: Partial<CartTotals>,
  wasRefused = false,
): Promise<CartTotals | undefined> => {
  const player = session.playerMark();
  const missing = () => (money ? UserBalanceManager.checkPlayerBalance(money) : 0);
  if (money && (wasRefused || missing() > 0)) await refreshBalance();
  const owned = points ? await pointsOfPlayer() : undefined;
  if (session.playerMark() !== player) return undefined;
  return { money: missing(), points: points - (owned ?? points) };
};
