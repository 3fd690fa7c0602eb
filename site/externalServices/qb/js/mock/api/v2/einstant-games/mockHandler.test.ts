/*
 * Runs the instant-game mock the way the site does, through its services, with `send` for the
 * requests that are made by hand. `startOffline` runs before each test, so the tests don't depend
 * on each other's purchases. Two tests sign a player in first, then compare lists of reveal ids
 * and the balance before and after buying. The other two check the game details against the
 * catalogue, and the tokens of the login.
 */
import { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it } from 'vitest';

const host = 'https://mock/api';
const money = async () => (await services.getPlayerAccount('token')).model.getBalance();
const gamesIn = (reply: { model: { models: EinstantWagerModel[] } }) =>
  reply.model.models.map((wager) => wager.get('revealId'));
const waiting = async () => gamesIn(await services.getEinstanceUnfinishedWagers());
/**
 * Throws with the name when the catalogue lacks it; otherwise a renamed game would fail later as a
 * puzzling read of undefined.
 */
const gameNamed = async (name: string) => {
  const game = (await services.getEinstants()).model.models.find((one) => one.get('name') === name);
  if (!game) throw new Error(`${name} is not in the catalogue`);
  return game.attributes;
};

beforeEach(startOffline);

it('a bought game waits to be played, whichever way it was bought; what was played is another list', async () => {
  await signInAs('Demo');
  expect(gamesIn(await EinstantGamesServiceManager.getInstantRecentPlayedGames())).toEqual([480, 445]);
  expect(await waiting()).toEqual([]);

  const { model: bought } = await services.placeEinstanceWager(await gameNamed('Ember Drift'), false);
  // Sent with `true`, this game turns up neither in the waiting list nor in the balance below.
  await services.placeEinstanceWager(await gameNamed('Velvet Canyon'), true);
  const { id } = (await services.createShoppingCart()).model;
  // `price` comes after the spread, so the 50 replaces the catalogue's price and is what the
  // balance check counts on.
  const sent = EinstantWagerModel.of({ ...(await gameNamed('Quartz Harbor')), price: 50 }, false).toJSON() as object;
  await send('POST', `${host}/v2/carts/${id}/einstant-games/wagers`, sent);
  await services.getShoppingCartItems(String(id));
  await services.checkoutCart(new OrderModel({ cartId: String(id) }));

  // Newest first: the game from the cart, bought last, stands before the one that was bought
  // directly.
  expect(await waiting()).toEqual([480, 309]);
  const ids = (await services.getEinstanceUnfinishedWagers()).model.models.map((play) =>
    play.get('externalTransactionId'),
  );
  expect(ids).toEqual([expect.stringMatching(/^I6-498-/), bought.get('externalTransactionId')]);
  // 300 for the direct purchase and 50 for the cart leave 20,482.
  expect(await money()).toBe(20_832 - 300 - 50);
});

it('who cannot pay is told so by the game server, and still has the game that was begun', async () => {
  await signInAs('LowBalanceUser');
  // The ledger's `NOT_ENOUGH_FUNDS` must arrive here under the game server's own code, which the
  // mock's `purchase` puts in its place.
  await expect(services.placeEinstanceWager(await gameNamed('Quartz Harbor'), false)).rejects.toMatchObject({
    request: { responseText: expect.stringContaining('INSUFFICIENT_BALANCE') },
  });
  // 309 is there from the start; the refused game must not join it.
  expect(await waiting()).toEqual([309]);
});

it('each game has prizes of its own, and every ticket that is left stands in one division', async () => {
  for (const { attributes: game } of (await services.getEinstants()).model.models) {
    const { response: whole } = await services.getEinstantResource(game.versionId, game.lotteryGridNumber);
    const prizes = whole.prizeDetails?.[0]?.prizeStructure ?? [];
    // A missing count becomes NaN, which spoils both the minimum and the sum, so the test fails; a
    // zero would hide the gap.
    const left = prizes.map(({ numberOfRemainingWinners }) => numberOfRemainingWinners ?? Number.NaN);
    expect(prizes[0]?.prize).toBe(game.topPrize);
    expect(left[0]).toBeGreaterThan(0);
    expect(Math.min(...left)).toBeGreaterThanOrEqual(0);
    // Divisions with 1, 9 and 90 tickets left, for example, need exactly 100 unsold wagers.
    expect(left.reduce((sum, count) => sum + count, 0)).toBe(whole.numberOfUnsoldWagers);
  }
});

it('the game kit gets tokens that tell a visitor from a player, also when they are refreshed', async () => {
  const body = (token: string) => ({ clientId: 'Einstants', resourceOwnerCredentials: { siteId: '02', token } });
  for (const [token, owner] of [
    ['anonymous', /^visitor-/],
    ['one-time', /^player-/],
  ] as const) {
    const { body: given } = await send('POST', `${host}/v1/oauth/login`, body(token));
    // The second entry of the login's answer is the refresh token, and that is the one to send
    // here.
    const { body: refreshed } = await send('PUT', `${host}/v1/oauth/self/tokens`, { token: given[1].token });
    for (const tokens of [given, refreshed]) {
      expect(tokens).toMatchObject([
        { tokenType: 'OAuth', token: expect.stringMatching(owner), tokenParams: { expiresIn: '900' } },
        { tokenType: 'REFRESH' },
      ]);
    }
    // A refresh has to issue a new token, while the loop above checks that its owner is still of
    // the same kind.
    expect(refreshed[0].token).not.toBe(given[0].token);
  }
});
