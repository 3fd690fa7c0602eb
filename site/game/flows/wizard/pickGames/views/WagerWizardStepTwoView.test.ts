/*
 * Drives the page for play type and draw time by its real inputs and follows what each choice does
 * to the wager. `open` builds a wager from the given attributes and plays, stores it and opens the
 * page; the returned functions click inputs or read the page and the wager. The tests cover the
 * defaults, an edited wager, the stake, and the digits of plays that pass from one play type to
 * another.
 */
import Backbone from 'backbone';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { WagerWizardStepTwoView } from './WagerWizardStepTwoView';

const open = async (attributes: Partial<WagerModel['attributes']> = {}, plays: number[][] = []) => {
  const wager = new WagerModel({ gameName: 'pck3', rows: [], ...attributes });
  for (const digits of plays) wager.addRow(digits);
  wagermanager.putWagerModel(wager);
  Backbone.history.navigate('game/pick3/wizard/2/handpicked');
  const view = new WagerWizardStepTwoView();
  view.classname = 'pick3';
  await view.handlePageChange('handpicked');
  return {
    wager,
    // A real click, so that the change event reaches the view's own handler.
    choose: (value: string) => view.$(`input[value="${value}"]`)[0]?.click(),
    chosen: () =>
      view
        .$('input:checked')
        .toArray()
        .map((input) => (input as HTMLInputElement).value),
    offered: () =>
      view
        .$('[name="betType"]')
        .toArray()
        .map((input) => (input as HTMLInputElement).value),
    next: () => view.$('[data-qb-selector="next"]')[0]?.click(),
    digits: () => wager.get('rows')?.map((row) => wagerutils.getPrimaryNumbers(row).join('')),
  };
};

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

it('goes on with the first play type and the midday draw when nothing is chosen', async () => {
  const { wager, chosen, offered, next } = await open();
  expect(offered()).toEqual(['Straight', 'Box', 'Front Pair', 'Back Pair', 'Straight/Box', 'Combo', '1-Off']);
  // The wager came without a play type or draws, so the page filled in both; `next` then finds
  // them in the wager without a tap on either.
  expect(chosen()).toEqual(['Straight', 'MIDDAY']);
  next();
  expect(location.hash).toBe('#game/pick3/wizard/3/handpicked/create');
  expect(wager.attributes).toMatchObject({ betType: 'Straight', drawNames: ['MIDDAY'], stake: 50, duration: 1 });
});

it('finds an edited wager as it was; another draw time is for one draw', async () => {
  const saved = { betType: 'Combo', drawNames: ['BOTH'], duration: 5, multiplier: true, stake: 100 };
  const { wager, chosen, choose } = await open(saved, [[1, 2, 3]]);
  expect(chosen()).toEqual(['Combo', 'BOTH']);
  expect(wager.attributes).toMatchObject(saved);
  // Only the draw time and the duration change, from 5 back to 1; the play type, multiplier and
  // stake stay as saved.
  choose('EVENING');
  expect(wager.attributes).toMatchObject({ ...saved, drawNames: ['EVENING'], duration: 1 });
});

// Each wager starts as Straight, the first play type, and the listed ones are then chosen in turn,
// so only the stake after the last choice is compared. Straight/Box has no price of 50 cents,
// which is why the second row ends at 100.
it.each([
  [50, ['1-Off', 'Box'], 50],
  [50, ['1-Off', 'Straight/Box'], 100],
  [100, ['Box', 'Combo'], 100],
])('a play for %i cents costs after %j %i cents', async (stake, betTypes, expected) => {
  const { wager, choose } = await open({ stake });
  for (const betType of betTypes) choose(betType);
  expect(wager.get('stake')).toBe(expected);
});

it('cuts every play to the digits of the play type, and gives them back', async () => {
  const popups = askedPopups();
  const { choose, digits } = await open({ betType: 'Straight' }, [
    [1, 2, 3],
    [4, 5, 6],
  ]);
  // The last two digits stay, so 123 becomes 23. Box then asks for three digits and gets 123
  // again, because the cut starts from the plays as they were brought along.
  choose('Back Pair');
  expect(digits()).toEqual(['23', '56']);
  choose('Box');
  expect(digits()).toEqual(['123', '456']);
  expect(popups).toEqual([]);
});

// 70 has two digits where Straight asks for three, so the text names the length. 111 is long
// enough but can't be boxed, and gets the general text.
it.each([
  ['Front Pair', [7, 0], 'Straight', 'Straight should have 3 numbers'],
  ['Straight', [1, 1, 1], 'Box', 'Invalid Number Selection for Play Type.'],
])('tells when a play of %s, %j, does not do for %s', async (betType, play, other, text) => {
  const popups = askedPopups();
  const { choose } = await open({ betType }, [play]);
  choose(other);
  // A popup of another kind would come out as false and a second one as another entry, so this
  // also proves that there is one alert and nothing else.
  expect(popups.map((popup) => popup.popupClass === 'alert' && String(popup.data?.body))).toEqual([text]);
});
