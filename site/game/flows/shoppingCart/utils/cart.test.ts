/*
 * Sends wagers through `cart.put` and checks what is saved, what the player is told and where the
 * route ends. A put checks its wagers before it saves, then leads to the holder, at once or when a
 * notice is closed. `saved` reads the stored list back, which shows that a refusal leaves it as it
 * was.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { store } from 'site/js/utils/common/store';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { startGames } from 'tests/games';
import { savedPlayslip } from 'tests/playslips';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { cart } from './cart';

const wagerOf = (primary: (number | string)[], changes: Partial<WagerModel['attributes']> = {}) => {
  const wager = new WagerModel({ gameName: 'pwrb', rows: [], ...changes });
  wager.addRow(primary, [6]);
  return wager;
};
class Page extends BaseView {}

const numbers = [1, 2, 3, 4, 5];
const saved = () => PlayslipHolderManager.getCartItems();

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

it('makes playslips of wagers and subscriptions, priced, and shows them', async () => {
  const subscription = new SubscriptionModel({ wager: wagerOf(numbers, { duration: 26 }) });
  await cart.put([wagerOf(numbers, { multiplier: true }), subscription]);
  // The stake is 200 for the one board. The multiplier brings the price to 300, and the
  // subscription's duration of 26 makes it 200 × 26 = 5200.
  expect(saved()).toMatchObject([
    { price: 300, stake: 200, originSource: 'wager' },
    { price: 5200, duration: 26, originSource: 'sub' },
  ]);
  expect(new Set(saved().map(({ playslipId }) => playslipId)).size).toBe(2);
  expect(location.hash).toBe('#playslipHolder');
});

it('leads on from the page when the notice is closed', async () => {
  await new Page().changePage();
  const asked = askedPopups();
  await cart.put([wagerOf(numbers)], { message: 'Good luck!', title: 'Feeling Lucky' });
  // The playslip is already saved while the notice is open; only the redirect waits for the close
  // callback.
  expect([saved().length, location.hash]).toEqual([1, '']);
  const [notice] = asked;
  if (notice?.popupClass === 'alert') notice.closeCallback?.();
  expect(location.hash).toBe('#playslipHolder');
});

it('replaces a playslip that was edited, also in a full list', async () => {
  await cart.put([wagerOf(numbers), wagerOf(numbers)]);
  const [first, second] = saved();
  mobileconfig.maximumShoppingCartItems = 2;
  // The list is full at two, but naming the first one's `playslipId` frees its place. The result
  // goes to the end under a new id, which is why `second` now comes first.
  await cart.put([wagerOf(numbers, { playslipId: first?.playslipId, multiplier: true })]);
  expect(saved()).toMatchObject([second, { price: 300 }]);
  expect(saved()[1]?.playslipId).not.toBe(first?.playslipId);
});

// The first row puts a good wager before an empty one, so nothing may be saved until both are
// checked. It also exceeds the limit of 1 and still gets the board message: plays are judged
// before the count. The string '4' has to match the number 4.
it.each([
  ['without a play', () => [wagerOf(numbers), new WagerModel({ gameName: 'pwrb' })], common.selectOneBoardMsg],
  ['with a number missing', () => [wagerOf([1, 2, 3, 4])], common.invalidNumberSelection],
  ['with a number twice', () => [wagerOf([1, 2, 3, 4, '4'])], common.invalidNumberSelection],
  ['with a number out of range', () => [wagerOf([1, 2, 3, 4, 70])], common.invalidNumberSelection],
  ['too many', () => [wagerOf(numbers), wagerOf(numbers)], common.MAXIMUM_PAYSLIP_ITEMS_REACHED],
])('puts none when there is a wager %s', async (_name, wagers, reason) => {
  mobileconfig.maximumShoppingCartItems = 1;
  await expect(cart.put(wagers())).rejects.toThrow(reason);
  expect([saved(), location.hash]).toEqual([[], '']);
});

it('says so when the phone has no room, and leaves what is there', async () => {
  await cart.put([wagerOf(numbers)]);
  // Set only after the first put, which needs working storage.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  await expect(cart.put([wagerOf(numbers)])).rejects.toThrow(common.noRoomForPlayslip);
  expect(saved()).toHaveLength(1);
});

it('leaves damaged playslips out and saves beside them', async () => {
  const whole = savedPlayslip(1);
  const damaged = [null, 'x', { ...whole, playslipId: undefined }, { ...whole, rows: [{}] }, { ...whole, rows: [] }];
  store.set('playslipHolder', [...damaged, whole]);
  expect(saved()).toEqual([whole]);
  await cart.put([wagerOf(numbers)]);
  // Two are left, the whole playslip and the new one; the five damaged entries do not come back
  // with the save.
  expect(saved().map(({ playslipId }) => Number.isFinite(playslipId))).toEqual([true, true]);
});
