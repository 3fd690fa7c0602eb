import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A wager as it was when the player saved it. */
type PlayslipRecord = Partial<WagerAttributes> & { playslipId: number };

const key = 'playslipHolder';

const read = () => store.get<PlayslipRecord[]>(key) ?? [];

const write = (records: readonly PlayslipRecord[]) => {
  store.set(key, records);
  messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
};

/** Under the time of saving, or the next number when several are saved in one millisecond. */
const recordOf = (wager: WagerModel, others: readonly PlayslipRecord[]): PlayslipRecord => {
  const playslipId = Math.max(Date.now(), ...others.map((other) => other.playslipId + 1));
  wager.set('playslipId', playslipId);
  return { ...wager.attributes, playslipId };
};

const finish = (wager: WagerModel, save: () => void) => {
  wager.set({
    price: wagerutils.calculateWagerPrice(wager),
    stake: wagerutils.calculateStake(wager),
    type: 'NORMAL',
  });
  save();
  wagermanager.deleteWagerModel();
  wagermanager.deleteSubscriptionModel();
};

/** Keeps the player's playslips on the phone, oldest first, also over restarts and sign-outs. */
export const PlayslipHolderManager = {
  getCartItems: read,
  getCount: () => read().length,

  /** Saves a finished wager and ends its building. */
  addToCart(wager: WagerModel) {
    finish(wager, () => PlayslipHolderManager.addWagersToCart([wager]));
  },

  /** As `addToCart`; the edited playslip leaves its place and goes to the end of the list. */
  updateWager(wager: WagerModel) {
    const records = read();
    const others = records.filter(({ playslipId }) => playslipId !== wager.get('playslipId'));
    finish(wager, () => write([...others, recordOf(wager, records)]));
  },

  /** All of them or, when there is no room for all, none. */
  addWagersToCart(wagers: readonly WagerModel[]) {
    const records = read();
    if (records.length + wagers.length > mobileconfig.maximumShoppingCartItems) {
      throw new UserError(common.MAXIMUM_PAYSLIP_ITEMS_REACHED);
    }
    for (const wager of wagers) records.push(recordOf(wager, records));
    write(records);
  },

  removeWagerFromCart(id: number | undefined) {
    write(read().filter(({ playslipId }) => playslipId !== id));
  },

  /** Removes what is saved of these games. */
  removeGames(gameNames: readonly string[]) {
    write(read().filter(({ gameName }) => !gameNames.includes(gameName ?? '')));
  },
};
