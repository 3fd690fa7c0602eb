import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A wager as it was when the player saved it. */
type PlayslipRecord = Partial<WagerAttributes> & { playslipId: number };

const key = 'playslipHolder';

/** Saved since the list was last shown. */
const unseen = new Set<number>();

/** What lacks its id or its numbers can be neither shown nor played. */
const isWhole = (record?: Partial<PlayslipRecord>): record is PlayslipRecord =>
  Number.isFinite(record?.playslipId) &&
  Array.isArray(record?.rows) &&
  record.rows.length > 0 &&
  record.rows.every((row) => row?.primary?.length && Array.isArray(row.secondary));

const read = () => {
  const records = store.get<(PlayslipRecord | undefined)[]>(key);
  return Array.isArray(records) ? records.filter(isWhole) : [];
};

const write = (records: readonly PlayslipRecord[]) => {
  store.setOrThrow(key, records);
  messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
};

/** Under the time of saving, or the next number when several are saved in one millisecond. */
const recordOf = ({ attributes }: WagerModel, others: readonly PlayslipRecord[]): PlayslipRecord => {
  const staked = { ...attributes, stake: wagerutils.calculateStake({ attributes }), type: 'NORMAL' };
  const price = wagerutils.calculateWagerPrice({ attributes: staked });
  return { ...staked, price, playslipId: Math.max(Date.now(), ...others.map(({ playslipId }) => playslipId + 1)) };
};

/** Keeps the player's playslips on the phone, oldest first, also over restarts and sign-outs. */
export const PlayslipHolderManager = {
  getCartItems: read,
  getCount: () => read().length,

  /**
   * Saves finished wagers at the end of the list: all of them or, when there is no room for all, none. One with a
   * `playslipId` takes the place of that playslip.
   */
  addWagersToCart(wagers: readonly WagerModel[]) {
    const before = read();
    const edited = wagers.map((wager) => wager.get('playslipId'));
    const kept = before.filter(({ playslipId }) => !edited.includes(playslipId));
    if (kept.length + wagers.length > Math.max(before.length, mobileconfig.maximumShoppingCartItems)) {
      throw new UserError(common.MAXIMUM_PAYSLIP_ITEMS_REACHED);
    }
    const added: PlayslipRecord[] = [];
    for (const wager of wagers) added.push(recordOf(wager, [...before, ...added]));
    try {
      write([...kept, ...added]);
    } catch {
      throw new UserError(common.noRoomForPlayslip);
    }
    for (const { playslipId } of added) unseen.add(playslipId);
  },

  /** Gives the ids of the playslips that the player has not seen in the list yet, once. */
  takeUnseen() {
    const ids = [...unseen];
    unseen.clear();
    return ids;
  },

  removeWagerFromCart(id: number | undefined) {
    write(read().filter(({ playslipId }) => playslipId !== id));
  },

  /** Removes what is saved of these games. */
  removeGames(gameNames: readonly string[]) {
    write(read().filter(({ gameName }) => !gameNames.includes(gameName ?? '')));
  },
};
