/*
 * Drives the playslip page in a real DOM. Before each test the store gets two playslips, the page
 * is shown, and controls are then tapped by their selectors. The results are read from the page,
 * the route, the wagermanager, the store and the popups that were asked for. Helpers find entries
 * by their place on the page, which follows the order in the store.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { PlayslipHolderManager } from '../utils/PlayslipHolderManager';
import { PlayslipHolderView } from './PlayslipHolderView';

const picked = (numbers: number[], quickPick: boolean) => numbers.map((number) => ({ number, quickPick }));
const play = (quickPick: boolean) => ({
  primary: picked([1, 2, 3, 4, 5], quickPick),
  secondary: picked([6], quickPick),
});

/**
 * The price is in cents, so 1200 shows as $12.00. One row is quick picked and one is not, which is
 * enough to open the wizard as handpicked.
 */
const powerball = {
  playslipId: 1,
  gameName: 'pwrb',
  price: 1200,
  duration: 2,
  multiplier: true,
  rows: [play(true), play(false)],
};
/**
 * A price of 123456 cents also tries the thousands separator. The sole row is quick picked, and
 * the origin 'sub' makes buildOn treat the playslip as a subscription.
 */
const mega = { playslipId: 2, gameName: 'mega', price: 123_456, duration: 1, originSource: 'sub', rows: [play(true)] };

/**
 * The document is asked anew on each call, so that counts follow a render.
 */
const entries = () => $('[data-qb-selector="wagerItem"]').toArray();
const wordsOf = (element: Element | undefined) => (element?.textContent ?? '').replace(/\s+/g, ' ').trim();
/**
 * Without an entry at that place the search covers the whole body, and the click goes to each
 * match there.
 */
const tap = (selector: string, entry = 0) =>
  $(entries()[entry] ?? document.body)
    .find(selector)
    .trigger('click');

let popups: PopupRequest[];

// The store is filled before the page is shown, because the view reads the playslips while it
// renders. History starts silently, so that no route runs by itself.
beforeEach(async () => {
  popups = askedPopups();
  startGames();
  signIn();
  Backbone.history.start({ silent: true });
  store.set('playslipHolder', [powerball, mega]);
  await new PlayslipHolderView().handlePageChange();
});

it('shows each playslip at the price at which it was saved, with its details on demand', () => {
  expect(entries().map((entry) => wordsOf($(entry).find('[data-qb-selector="wager-item-cost"]')[0]))).toEqual([
    '$12.00',
    '$1,234.56',
  ]);
  // 1200 and 123456 cents make 124656.
  expect(wordsOf($('[data-qb-selector="playTotal"]')[0])).toBe('$1,246.56');

  tap('[data-qb-selector="wager-details-trigger"]');
  tap('[data-qb-selector="wager-details-trigger"]', 1);
  const details = $('[data-qb-selector="wager-details"]').toArray();
  expect(details.every((one) => $(one).is(':visible'))).toBe(true);
  // Of the two rows of the first playslip just one was quick picked, so one mark is expected.
  expect($(details[0] as Element).find('.qp')).toHaveLength(1);
  const facts = $(details[0] as Element).find('.facts > div');
  expect(facts.toArray().map(wordsOf)).toEqual(['Number of Draws:2', 'Power Play:Yes', 'Double Play:No']);
  // The same trigger closes the details that it opened.
  tap('[data-qb-selector="wager-details-trigger"]');
  expect($(details[0] as Element).is(':visible')).toBe(false);
});

it('shows the codes of one playslip or of all', () => {
  tap('[data-qb-selector="showPlayslipPopupForWager"]', 1);
  $('[data-qb-selector="showPlayslipPopupForCart"]').trigger('click');
  // Client ids differ from run to run, so they are turned back into game names. That lookup works
  // only if the view has handed its wagers to the wagermanager.
  const shown = popups.map((popup) => {
    const { cids = [] } = (popup.createElTemplateParams ?? {}) as { cids?: string[] };
    return [popup.popupClass, cids.map((cid) => wagermanager.getPlayslipWagerByCID(cid)?.get('gameName'))];
  });
  expect(shown).toEqual([
    ['qCode', ['mega']],
    ['qCodeCarousel', ['pwrb', 'mega']],
  ]);
});

it.each([
  [0, '#game/powerball/wizard/2/handpicked/edit', 1, false],
  [1, '#game/megamillions/wizard/2/quickpick/edit', 2, true],
])('opens playslip %i in the wizard of its game', (entry, route, playslipId, isSubscription) => {
  // The wizard starts out with a subscription, so that the expected false for the first playslip
  // proves that buildOn replaced the earlier subscription model.
  wagermanager.getSubscriptionModel().set('wager', wagermanager.getWagerModel());
  tap('[data-qb-selector="editTicket"]', entry);
  expect(navutils.getCurrentRoute()).toBe(route);
  expect(wagermanager.getWagerModel().get('playslipId')).toBe(playslipId);
  expect(wagermanager.isSubscription()).toBe(isSubscription);
});

it('shows the playslip that was just saved, once', async () => {
  // Ten playslips make the page long, so that being within the window below depends on scrolling.
  const many = Array.from({ length: 10 }, (_, index) => ({ ...powerball, playslipId: index + 1 }));
  store.set('playslipHolder', many);
  // Playslip 3 is among the stored ones already. After it is saved again it is expected as the
  // last entry, and as the only one marked new.
  PlayslipHolderManager.addWagersToCart([new WagerModel({ ...powerball, playslipId: 3 })]);
  const view = new PlayslipHolderView();
  await view.handlePageChange();
  const [added, ...others] = $('.is-new').toArray();
  expect([added, others]).toEqual([entries().at(-1), []]);
  const { top, bottom } = (added as Element).getBoundingClientRect();
  expect(top >= 0 && bottom <= window.innerHeight).toBe(true);
  // The mark is used up by the first showing, so a second one finds none.
  await view.handlePageChange();
  expect($('.is-new')).toHaveLength(0);
});

it('deletes a playslip when the player is sure, and offers to add one when none is left', async () => {
  // The first entry is deleted twice: two playslips become one, then none. The count must stay at
  // left + 1 until the question is answered.
  for (const left of [1, 0]) {
    tap('[data-trigger="deleteWager"]');
    expect(entries()).toHaveLength(left + 1);
    const question = popups.at(-1);
    if (question?.popupClass === 'confirm') question.onAnswer?.(true);
    // The entry goes only after the answer has been awaited and it has collapsed, hence the
    // waiting.
    await vi.waitFor(() => expect(entries()).toHaveLength(left));
  }
  expect(store.get('playslipHolder')).toEqual([]);
  $('[data-qb-selector="showAllGamesPopup"]').trigger('click');
  expect(navutils.getCurrentRoute()).toBe('#menu/submenu/GamesPanelTmpl');
});
