import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

/** A wager as it was when the player saved it. */
export type PlayslipRecord = Partial<WagerAttributes> & { playslipId: number };

const key = 'playslipHolder';

const read = () => store.get<PlayslipRecord[]>(key) ?? [];

const write = (records: PlayslipRecord[]) => {
  store.set(key, records);
  messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
};

/** The time of saving, or the next number when several are saved in one millisecond. */
const nextId = (records: readonly PlayslipRecord[]) =>
  Math.max(Date.now(), ...records.map(({ playslipId }) => playslipId + 1));

/** Keeps the player's playslips on the phone, oldest first, also over restarts and sign-outs. */
export const PlayslipHolderManager = {
  getCartItems: read,
  getCount: () => read().length,

  /** Saves a finished wager and ends its building. Throws the text for the player when there is no more room. */
  addToCart(game: GameConfig, wager: WagerModel) {
    wager.set({
      gameName: game.apiName,
      price: wagerutils.calculateWagerPrice(wager),
      stake: wagerutils.calculateStake(wager),
      type: 'NORMAL',
    });
    PlayslipHolderManager.addWagersToCart([wager]);
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
  },

  /** All of them or, when there is no room for all, none. */
  addWagersToCart(wagers: readonly WagerModel[]) {
    const records = read();
    if (records.length + wagers.length > mobileconfig.maximumShoppingCartItems) {
      throw new Error(common.MAXIMUM_PAYSLIP_ITEMS_REACHED);
    }
    for (const wager of wagers) {
      const playslipId = nextId(records);
      wager.set('playslipId', playslipId);
      records.push({ ...wager.attributes, playslipId });
    }
    write(records);
  },

  /** The edited playslip takes the place of the saved one, at the end of the list. */
  updateWager(wager: WagerModel) {
    const records = read().filter(({ playslipId }) => playslipId !== wager.get('playslipId'));
    const playslipId = nextId(read());
    wager.set('playslipId', playslipId);
    write([...records, { ...wager.attributes, playslipId }]);
  },

  removeWagerFromCart(id: number | undefined) {
    write(read().filter(({ playslipId }) => playslipId !== id));
  },
};
