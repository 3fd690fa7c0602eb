/*
 * Checks the popup with all games against a faked transaction history: which recent games it
 * offers a signed-in player, where a tapped game leads, and that a visitor causes no request.
 * `history` serves the plays listed in `played`, `open` builds and opens the popup, and `recentIn`
 * reads back the names shown.
 */
import Backbone from 'backbone';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { AllGamesPopupView } from './AllGamesPopupView';

/**
 * Six plays of five games: the repeated one must show once, and the fifth game falls to the limit
 * of four.
 */
const played = ['powerball', 'lotto', 'powerball', 'pick3', 'pick4', 'megamillions'];

const open = () => {
  const popup = new AllGamesPopupView();
  popup.createEl();
  popup.open();
  return popup;
};

const recentIn = (popup: AllGamesPopupView) =>
  popup
    .$('[data-qb-selector="recentGames"] button')
    .toArray()
    .map((game) => game.textContent.trim());

const history = () => {
  const products = played.map((name) => gameconfigmanager.gameNamed(name).productId);
  // The first is of a game that is not on sale here.
  const transactions = ['9999', ...products].map((product, id) => ({ id, product: Number(product) }));
  return fakeServer({ 'GET /players/self/transactions': { body: { transactions } } });
};

beforeEach(() => {
  Backbone.history.start({ silent: true });
  startGames();
});

it('offers the games played last, each once and four at most', async () => {
  signIn();
  history();
  const popup = open();
  // The recent games are filled in after the popup has opened, so the test has to wait for them.
  await vi.waitFor(() => expect(recentIn(popup)).toEqual(['Powerball', 'Lotto', 'Pick 3', 'Pick 4']));
  popup.$('[data-game-name="pick3"]').last().trigger('click');
  expect([popup.isOpen, navutils.getCurrentRoute()]).toEqual([false, '#game/pick3/wizard/0']);
});

it('asks for no history while nobody is signed in', () => {
  const { requests } = history();
  expect(open().$('[data-qb-selector="launchGame"]')).toHaveLength(gameconfigmanager.getAllGames().length);
  expect(requests).toEqual([]);
});
