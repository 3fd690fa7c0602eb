/*
 * Opens the details popup of one made-up game and checks its texts, its odds, its buttons and its
 * cart picker. Documents come from a fake server and the prize details from a service laid over
 * the real one, so each can be there or missing by itself. `open` does the whole set-up and
 * returns the popup with its three callbacks as spies. Prices and prizes are in cents throughout.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { expect, it, onTestFinished, vi } from 'vitest';
import { EinstantGameDetailsPopupView } from './EinstantGameDetailsPopupView';

const division = (number: number, prize: number, numberOfRemainingWinners: number, numberOfUnsoldWagers: number) => ({
  division: number,
  prize,
  numberOfRemainingWinners,
  numberOfUnsoldWagers,
});
/**
 * The odds come from two of these numbers: 46 unsold wagers for 12 winners left make 46 / 12,
 * shown as "1 in 3.83".
 */
const game = {
  id: '480',
  versionId: '498',
  name: 'One <1>',
  linkAction: '/one.json',
  kenoLinkAction: '/keno.json',
  numberOfUnsoldWagers: 46,
  numberOfRemainingWinners: 12,
  defaultPrice: 100,
  availablePrices: [500, 100, 1000],
};
/**
 * A prize of 5,000,000 cents shows as $50,000.00, and a division without winners left as "Sold
 * Out". The second price has no divisions and adds no rows.
 */
const prizeDetails = [
  { price: 100, spots: 4, prizeStructure: [division(1, 5_000_000, 1, 9), division(2, 500, 0, 0)] },
  { price: 200, spots: null, prizeStructure: [] },
];

const open = (replies: FakeReplies = {}, changes = {}) => {
  fakeServer(replies);
  const model = new EinstantRevealSummary({ ...game, prizeDetails } as never);
  const reply = { model, response: model.attributes, options: {} };
  onTestFinished(layOverServices(() => ({ getEinstantResource: async () => reply })));
  // Must come before the popup is constructed, as the popup takes its game from `RevealManager` in
  // a field initialiser.
  RevealManager.choose(new EinstantRevealSummary({ ...game, ...changes } as never));
  const callbacks = { playCallback: vi.fn(), tryCallback: vi.fn(), addToCartCallback: vi.fn(async () => undefined) };
  const reveal = RevealManager.getReveal() as EinstantRevealSummary;
  const popup = new EinstantGameDetailsPopupView({ createElTemplateParams: { reveal }, ...callbacks });
  popup.createEl();
  popup.open();
  return { popup, ...callbacks, shows: (text: string) => vi.waitFor(() => expect(popup.$el.text()).toContain(text)) };
};
/**
 * Setting `checked` from code fires no event, so `change` is triggered by hand to update the
 * total.
 */
const pick = (popup: EinstantGameDetailsPopupView, name: string, value: number) =>
  popup.$(`[name="${name}"][value="${value}"]`).prop('checked', true).trigger('change');

it.each([
  ['/one.json', {}],
  ['/keno.json', { gameGroups: ['Keno'] }],
])('tells from %s what the game is about', async (path, changes) => {
  // The markup arrives escaped. The text expected below has no tags, so they must have become
  // elements by then.
  const gameOverview = '&lt;b&gt;Match&lt;/b&gt; three';
  const { shows } = open({ [`GET ${path}`]: { body: [{ ...game, active: 'true', gameOverview }] } }, changes);
  await shows('Match three');
});

it('tells chances and prizes, also when there are no texts', async () => {
  // No reply is given for the texts, so the first tab reports that, while the odds tab still
  // works.
  const { popup, shows } = open();
  await shows('Unable to load content');
  popup.$('[role="tab"]').last().trigger('click');
  await shows('1 in 3.83');
  await shows('Pick 4');
  const rows = popup.$('tbody tr').toArray();
  expect(rows.map((row) => Array.from(row.children, (cell) => cell.textContent))).toEqual([
    ['1', '$50,000.00', '1 / 9'],
    ['2', '$5.00', 'Sold Out'],
  ]);
});

it('starts one game, however many buttons are tapped', async () => {
  const { popup, playCallback, tryCallback } = open();
  let fail = () => {};
  // Stays pending until `fail` is called, so the two taps that follow meet a game that is still
  // starting.
  tryCallback.mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error('Later')))));
  for (const button of ['#btnTry', '#btnPlay', '#btnTry']) popup.$(button).trigger('click');
  expect([tryCallback.mock.calls.length, playCallback.mock.calls.length]).toEqual([1, 0]);
  fail();
  // The buttons work again only once the rejection has been handled, hence a tap in each attempt.
  await vi.waitFor(() => {
    popup.$('#btnPlay').trigger('click');
    expect(playCallback).toHaveBeenCalled();
  });
});

it('adds as many as the cart has room for, at the chosen price', async () => {
  mobileconfig.multipleEinstantsCheckout = true;
  // With 48 in the cart only the counts 1 and 2 stay enabled, so the limit is 50 here.
  vi.spyOn(shoppingcartmanager, 'count').mockResolvedValue(48);
  const { popup, addToCartCallback } = open();
  popup.$('#btnAddToCart').trigger('click');
  // The picker appears only after the cart has been counted. It starts with one game at the
  // default price of 100 cents.
  await vi.waitFor(() => expect(popup.$('output').text()).toBe('$1.00'));
  const values = (selector: string) =>
    popup
      .$(selector)
      .toArray()
      .map((input) => (input as HTMLInputElement).value);
  // Sorted as numbers: as texts, 1000 would come before 500.
  expect(values('[name="price"]')).toEqual(['100', '500', '1000']);
  expect(values('[name="count"]:enabled')).toEqual(['1', '2']);
  pick(popup, 'price', 500);
  pick(popup, 'count', 2);
  // Two at 500 cents are 1000 cents.
  expect(popup.$('output').text()).toBe('$10.00');
  popup.$('form').trigger('submit');
  expect(addToCartCallback).toHaveBeenCalledWith(500, 2);
});
