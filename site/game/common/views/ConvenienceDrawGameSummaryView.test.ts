/*
 * Checks how finished wagers are kept as playslips: an edited one replaces its earlier self,
 * copies are added, a subscription is remembered, and wagers without plays or beyond the limit are
 * refused. `save` takes the way through `MultiTicketManager` that calls `processWager` for the
 * copies, and `saved` reads the result from `PlayslipHolderManager`.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { MultiTicketManager } from 'site/game/flows/shoppingCart/utils/MultiTicketManager';
import { startGames } from 'tests/games';
import { beforeEach, expect, it } from 'vitest';
import { ConvenienceDrawGameSummaryView } from './ConvenienceDrawGameSummaryView';

/**
 * The tested class is abstract; a page change that does nothing is enough to create one.
 */
class Step extends ConvenienceDrawGameSummaryView {
  override handlePageChange() {}
}

const step = new Step();
/**
 * `copies` counts all playslips wanted, while the manager is told only how many come on top of the
 * first.
 */
const save = (wager: WagerModel, subscription = new SubscriptionModel(), copies = 1) =>
  MultiTicketManager.processMultipleTickets(
    wager,
    subscription,
    (...models) => step.processWager(...models),
    copies - 1,
  );

const newWager = () => {
  const wager = new WagerModel({ gameName: 'pwrb', stake: 200, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};
const saved = () => PlayslipHolderManager.getCartItems().map(({ price, playslipId }) => ({ price, playslipId }));

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

it('replaces an edited playslip once and adds the further copies', async () => {
  await save(newWager());
  await save(newWager());
  const [first, second] = saved();
  // It carries the id of the first playslip, which makes it an edit; the multiplier raises its
  // price from 200 to 300, so it can be told from the other.
  const edited = newWager().set({ playslipId: first?.playslipId, multiplier: true });
  wagermanager.putWagerModel(edited);
  await save(edited, undefined, 3);
  // Two playslips were there; the edit replaces one and two copies are added, which makes four.
  // The untouched second one now stands first.
  expect(saved().map(({ price }) => price)).toEqual([200, 300, 300, 300]);
  expect(saved()[0]).toEqual(second);
  expect(wagermanager.getWagerModel()).not.toBe(edited);
});

it('remembers that a playslip is for a subscription', async () => {
  const wager = newWager();
  await save(wager, new SubscriptionModel({ wager }));
  expect(PlayslipHolderManager.getCartItems()).toMatchObject([{ originSource: 'sub' }]);
});

it('refuses a wager without plays, and one too many', async () => {
  const subscription = new SubscriptionModel();
  await expect(step.processWager(newWager().set('rows', []), subscription)).rejects.toThrow('at least one board');
  // With room for one, the first wager is kept and the next is refused, leaving the holder as it
  // was.
  mobileconfig.maximumShoppingCartItems = 1;
  await step.processWager(newWager(), subscription);
  await expect(step.processWager(newWager(), subscription)).rejects.toThrow('maximum number of playslips');
  expect(saved()).toHaveLength(1);
});
