/*
 * Drives the start page of the instant games, and the page of purchased games, through sign-in,
 * failing requests and late replies. `switches` comes from `startSelling` before each test:
 * setting a route to true makes its request fail, and deleting the entry lets it succeed again.
 * Other tests replace single service methods to decide which wagers come back and when. What is
 * checked is mostly the text of the page, and for a started game the state of `RevealManager`.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { EinstantWagersCollection } from 'site/externalServices/qb/js/models/EinstantWagersCollection';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { EinstantGamesHomeView } from './EinstantGamesHomeView';
import { EinstantsPurchasedGamesView } from './EinstantsPurchasedGamesView';

const text = () => $('#pageContent').text();
const shows = (part: string) => vi.waitFor(() => expect(text()).toContain(part));
/**
 * Takes the last match, as several elements can carry the same selector.
 */
const press = (selector: string) => $(`[data-qb-selector="${selector}"]`).last().trigger('click');
const replyWith = (...wagers: EinstantWagerModel[]) => {
  const model = new EinstantWagersCollection(wagers);
  return { model, response: {}, options: {} };
};
/**
 * The name doubles as transaction id, so two wagers for the same game still differ.
 */
const wager = (revealId: number, revealVersionId: number, revealName: string) =>
  new EinstantWagerModel({
    revealId,
    revealVersionId,
    revealName,
    wagerType: 'BUY',
    externalTransactionId: revealName,
  });

let switches: ReturnType<typeof startSelling>;
beforeEach(() => {
  switches = startSelling();
});

it('features six games, and finds the winner’s among all', async () => {
  // The prize is in cents: 1,248,000 shows as $12,480.00. The reply names the game only by its id,
  // 437, so its name has to come from the catalogue.
  vi.spyOn(EinstantGamesServiceManager, 'getRecentWinnersList').mockResolvedValue({
    model: { attributes: { wagerDTO: { revealId: 437, prizeValue: 1_248_000 }, playerDTO: { nickName: 'Ann' } } },
  } as never);
  await new EinstantGamesHomeView().handlePageChange();
  expect($('.swiper-slide')).toHaveLength(6);
  expect(text()).toContain('$12,480.00');
  // The last game on the page is the winner's, which need not be among the six slides.
  press('game');
  expect(RevealManager.getReveal()?.get('name')).toBe('Orchid Lane Deluxe');
});

it('shows what could be read, says what is missing, and reads it again', async () => {
  switches['GET /einstant-games/catalog'] = true;
  await new EinstantGamesHomeView().handlePageChange();
  expect(text()).toContain('Error getting available games');
  // The winners are read apart from the catalogue and remain when that fails.
  expect(text()).toContain(common.recentWinners);
  delete switches['GET /einstant-games/catalog'];
  press('tryAgain');
  await shows('Quartz Harbor');
});

it('shows nobody the games of the player before', async () => {
  await session.login('LowBalanceUser', password);
  const page = new EinstantGamesHomeView();
  await page.handlePageChange();
  expect(text()).toContain(common.youHaveUnfinishedGame);
  expect(text()).not.toContain(common.recentWinners);

  // Keeps the resolver outside the promise, so that the reply can be held back until the player
  // has signed out.
  let answer = (_reply: ReturnType<typeof replyWith>) => {};
  const slow = new Promise<ReturnType<typeof replyWith>>((resolve) => {
    answer = resolve;
  });
  vi.spyOn(EinstantGamesServiceManager, 'getEinstanceUnfinishedWagers').mockReturnValue(slow as never);
  messagebus.publish(EVENTS.CHECK_UNFINISHED_GAMES);
  await session.logout();
  // Checked without waiting: the games must be gone as soon as the logout is done, not when the
  // next reading arrives.
  expect(text()).not.toContain(common.youHaveUnfinishedGame);
  await shows(common.recentWinners);
  answer(replyWith(wager(309, 327, 'Ember Drift')));
  // Lets the callbacks of the late reply run first. Without this pause the check below would pass
  // before the reply had any effect.
  await new Promise((resolve) => setTimeout(resolve));
  expect(text()).not.toContain(common.youHaveUnfinishedGame);
});

it('starts a purchased game from either page, also one that is no longer sold', async () => {
  mobileconfig.multipleEinstantsCheckout = true;
  await session.login('Demo', password);
  // The game with the ids 1 and 2 is not in the catalogue. The other two wagers share one game,
  // and all three must be listed.
  const bought = replyWith(wager(309, 327, 'First'), wager(1, 2, 'Gone'), wager(309, 327, 'Second'));
  vi.spyOn(EinstantGamesServiceManager, 'getEinstanceUnattemptedWagers').mockResolvedValue(bought as never);
  for (const Page of [EinstantGamesHomeView, EinstantsPurchasedGamesView]) {
    // Otherwise the second page would find "Gone" still set by the first and pass without starting
    // anything.
    RevealManager.resetManager();
    await new Page().handlePageChange();
    expect($('[data-qb-selector="unattempted-game"]')).toHaveLength(3);
    $('[data-qb-selector="unattempted-game"]').eq(1).trigger('click');
    const started = () => [RevealManager.getReveal()?.get('name'), RevealManager.getSuspendedWO()];
    // The name can only come from the wager itself, and `true` marks a game that the catalogue
    // lacks.
    await vi.waitFor(() => expect(started()).toEqual(['Gone', true]));
  }
});

it('says when the purchased games cannot be read, and not that there are none', async () => {
  await session.login('Demo', password);
  switches['GET /wager/wager-history'] = true;
  await new EinstantsPurchasedGamesView().handlePageChange();
  // An empty list and a failed reading must not look the same to the player.
  expect(text()).not.toContain('You do not have any');
  delete switches['GET /wager/wager-history'];
  press('tryAgain');
  await shows('You do not have any');
});
