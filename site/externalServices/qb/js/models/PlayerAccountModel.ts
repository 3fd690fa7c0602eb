/*
 * Reads the player's dashboard and works out amounts from its pockets. Each sum looks a pocket up
 * by its type and counts an absent one as 0, so the methods also answer before there is a reply.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { PlayerAccount } from 'site/js/utils/session/PlayerData';

/** The player's balances and points. */
export class PlayerAccountModel extends BaseModel<PlayerAccount> {
  override defaults(): PlayerAccount {
    return { NewMessages: 'N/A', PointsBalance: 'N/A', ExpiringPoints: 'N/A', PFDBalance: 'N/A' };
  }

  override urlRoot() {
    return `${mobileconfig.vovServiceHost}/api/player/1/getqvplayerdashboard.json`;
  }

  getBalanceByType(type: string) {
    return Object.values(this.get('balances') ?? {}).find((pocket) => pocket?.type === type);
  }

  /** In cents. */
  getBalance() {
    // With pockets in use, 500 for gaming and 200 for winnings give 700, of which the 200 can be
    // withdrawn.
    const pockets = mobileconfig.usePocket ? ['gamingPocket', 'bonusPocket', 'winningPocket'] : ['wallet'];
    return pockets.reduce((sum, type) => sum + this.#balanceOf(type), 0);
  }

  getAmoutAvailableForWithdraw() {
    return this.#balanceOf(mobileconfig.usePocket ? 'winningPocket' : 'wallet');
  }

  #balanceOf(type: string) {
    return this.getBalanceByType(type)?.balance ?? 0;
  }
}
