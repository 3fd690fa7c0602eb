/*
 * Opens keno's page of draw options against a fake server and checks what the player sees, what
 * the wager holds and which popups were asked for. A test hands the attributes of a wager to one
 * helper, and handlePageChange then decides whether numbers are drawn, asked for or already there.
 * The later tests follow the price, which is draws times amount per draw, doubled or tripled by
 * add-ons and held against a limit.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, expect, it } from 'vitest';
import { beginWager } from '../utils/beginWager';
import { WagerWizardStepTwoView } from './WagerWizardStepTwoView';

const numbers = { primary: [7, 33, 80].map((number) => ({ number, quickPick: false })), secondary: [] };

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

/**
 * The wager has to exist before handlePageChange, which reads its amount and its rows. The page
 * opens for a quick pick by default, so a wager without rows needs a reply from the fake server.
 */
const open = async (attributes: Partial<WagerAttributes>, pickMethod = 'quickpick', editMode?: string) => {
  const popups = askedPopups();
  const wager = beginWager(attributes);
  const view = new WagerWizardStepTwoView();
  view.classname = 'keno';
  await view.handlePageChange(pickMethod, editMode);
  return {
    view,
    wager,
    popups,
    text: (name: string) => view.$(`[data-qb-selector="${name}"]`).text().replace(/\s+/g, ' ').trim(),
    // A click on a disabled input changes nothing and a missing input is passed over, so a choice
    // that did not work shows in the expectations after it.
    choose: (name: string, value: string | number) => view.$(`[name="${name}"][value="${value}"]`)[0]?.click(),
    chosen: () =>
      view
        .$('input:checked')
        .toArray()
        .map((input) => (input as HTMLInputElement).value),
    // Reads the cart button; updateButtonStatus gives the buy button the same class.
    canSave: () => !view.$('#addToCart').hasClass('btn--disabled'),
  };
};

it('has as many numbers drawn as the player has chosen spots', async () => {
  fakeServer(quickPicks);
  const { wager, text, canSave } = await open({ spot: 4 });
  expect(text('numbers')).toBe('1 2 3 4');
  expect(wager.get('rows')?.[0]?.primary).toHaveLength(4);
  expect(canSave()).toBe(true);
});

it('leaves the numbers to the player when none can be drawn', async () => {
  fakeServer({ 'POST /random/quickpicks': { status: 500 } });
  const { view, popups, canSave } = await open({ spot: 4 });
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { body: common.generalError } }]);
  // Four places for four spots stay on the page, empty.
  expect(view.$('[data-ball]:empty')).toHaveLength(4);
  expect(canSave()).toBe(false);
  view.$('[data-qb-selector="editSelection"]').trigger('click');
  // The alert was the first popup, so the picker is the second.
  expect(popups[1]).toMatchObject({ popupClass: 'lottoBetSlip', boardNumber: null });
});

it.each([
  { venuo: false, ends: ['buyWager', 'cancelWizard', 'addToCart'] },
  { venuo: true, ends: ['buyWager', 'cancelWizard'] },
])('offers the cart only where that sells keno (venue: $venuo)', async ({ venuo, ends }) => {
  Object.assign(mobileconfig, { venuo, convenience: false, allowWagering: true });
  // The wager brings its own row, so nothing is drawn and no fake server is needed.
  const { view } = await open({ rows: [numbers] });
  const buttons = view.$('.bottom-bar button').toArray();
  expect(buttons.map(({ dataset }) => dataset.qbSelector)).toEqual(ends);
});

it('asks for numbers only where the wager has none', async () => {
  expect((await open({ spot: 3 }, 'handpicked')).popups).toMatchObject([{ popupClass: 'lottoBetSlip' }]);
  // Rows that are there already end handlePageChange before it looks at the pick method.
  const { popups, text } = await open({ rows: [numbers] }, 'handpicked', 'edit');
  expect(popups).toEqual([]);
  expect(text('numbers')).toBe('7 33 80');
});

// 10 draws at 2000 cents make 20000, more than the 10000 allowed without add-ons. 5 draws make
// exactly 10000, which still passes. Trevix doubles that to 20000, just what a ticket with an
// add-on may cost. Double Trevix triples it to 30000 and is refused.
it.each([
  [10, 2000, {}, '$200.00', common.keno.maxWager100],
  [5, 2000, {}, '$100.00'],
  [5, 2000, { trevix: true }, '$200.00'],
  [5, 2000, { doubleTrevix: true }, '$300.00', common.keno.maxWager200],
])('%i draws at %i cents with %j cost %s', async (duration, amountPerDraw, addOns, price, refusal?: string) => {
  const { popups, text, canSave } = await open({ rows: [numbers], duration, amountPerDraw, ...addOns });
  expect(text('total')).toBe(price);
  expect(canSave()).toBe(!refusal);
  expect(popups).toMatchObject(refusal ? [{ popupClass: 'alert', data: { body: refusal } }] : []);
});

it('shows the wager as it came, and follows each choice', async () => {
  // The platform's tickets count the Multiplier into their stake.
  const ticket = { rows: [numbers], duration: 2, amountPerDraw: undefined, stake: 5000, multiplier: true };
  // Without an amountPerDraw the page works it out from the stake: 5000 cents, halved for the
  // Multiplier, are 2500 a draw. Two draws of 2500, doubled by the Multiplier, make the $100.00
  // below.
  const { view, wager, text, choose, chosen } = await open(ticket);
  expect(chosen()).toEqual(['2', '2500', 'true', 'false', 'false']);
  expect(text('amounts')).toBe('$1 $2 $3 $4 $5 $10 $25');
  expect(text('total')).toBe('$100.00');
  // The prices per dollar are 1, 1 and 2, each times 2500 cents.
  expect(view.$('small').text()).toBe('(Extra $25.00 per Play)(Extra $25.00 per Play)(Extra $50.00 per Play)');
  expect(view.$('#trevix').is(':disabled')).toBe(true);

  // The Multiplier has to go first: while it is on, Trevix is disabled and would not take the
  // click.
  choose('multiplier', 'false');
  choose('trevix', 'true');
  choose('amount', 300);
  choose('kenoConsecutive', 5);
  expect(wager.attributes).toMatchObject({
    duration: 5,
    amountPerDraw: 300,
    stake: 300,
    multiplier: false,
    trevix: true,
  });
  // 5 draws of 300 cents, doubled by Trevix, are 3000 cents.
  expect(text('total')).toBe('$30.00');
  expect(view.$('small').text()).toBe('(Extra $3.00 per Play)(Extra $3.00 per Play)(Extra $6.00 per Play)');
});
