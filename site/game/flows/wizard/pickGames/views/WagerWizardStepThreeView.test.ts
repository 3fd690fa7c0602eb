/*
 * Checks which plays a pick wager still has when it reaches the page of plays, and what happens
 * when it has none. `open` adds the given plays to a wager for both daily draws, sets the route
 * and opens the page as the dispatcher would: to edit when there are plays, to create otherwise.
 * Quick picks come from a fake server, so the digits of a new play are known beforehand.
 */
import Backbone from 'backbone';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, expect, it } from 'vitest';
import { WagerWizardStepThreeView } from './WagerWizardStepThreeView';

const open = async (betType: string, pickMethod: string, plays: number[][] = []) => {
  const wager = new WagerModel({ gameName: 'pck3', rows: [], betType, drawNames: ['BOTH'] });
  for (const digits of plays) wager.addRow(digits);
  wagermanager.putWagerModel(wager);
  Backbone.history.navigate(`game/pick3/wizard/3/${pickMethod}/create`);
  const view = new WagerWizardStepThreeView();
  view.classname = 'pick3';
  await view.handlePageChange(pickMethod, plays.length ? 'edit' : 'create');
  const text = (name: string) => view.$(`[data-qb-selector="${name}"]`).text().trim();
  return {
    text,
    // The first digit in a ticket's text isn't part of the play and is dropped: the digits 1, 4,
    // 4, 5 give 445.
    plays: () =>
      view
        .$('[data-qb-selector="wager-ticket"]')
        .toArray()
        .map((play) => play.textContent?.match(/\d/g)?.slice(1).join('')),
  };
};

beforeEach(() => {
  startGames();
  fakeServer(quickPicks);
  Backbone.history.start({ silent: true });
});

// Box keeps 445 but loses 777, whose digits are all the same, and 70, which is too short. Back
// Pair takes two digits, so 445 goes and a quick pick of 12 takes its place. One play is left each
// time: 50 cents × 2 draws = $1.00.
it.each([
  ['Straight', [], ['123'], '$1.00'],
  ['Front Pair', [], ['12'], '$1.00'],
  [
    'Box',
    [
      [4, 4, 5],
      [7, 7, 7],
      [7, 0],
    ],
    ['445'],
    '$1.00',
  ],
  ['Back Pair', [[4, 4, 5]], ['12'], '$1.00'],
])('a wager of type %s that brings %j goes on with %j', async (betType, brought, shown, total) => {
  const { plays, text } = await open(betType, 'quickpick', brought);
  expect(plays()).toEqual(shown);
  expect(text('total')).toBe(total);
});

it('stays when the number picker is closed without a play', async () => {
  const popups = askedPopups();
  const { text } = await open('Combo', 'handpicked');
  expect(popups).toMatchObject([{ popupClass: 'lottoBetSlip', boardNumber: null }]);
  messagebus.publish(EVENTS.DRAW_GAME_ABORT_WIZARD);
  // Closing the picker neither leaves the step nor touches the play type.
  expect(location.hash).toBe('#game/pick3/wizard/3/handpicked/create');
  expect(text('wager-ticket-info-empty')).toBe('You have to select at least one board to continue.');
  expect(wagermanager.getWagerModel().get('betType')).toBe('Combo');
});
