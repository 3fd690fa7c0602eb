/*
 * Runs quickBuyManager against the simulated shop of startSelling, and judges it by the receipt
 * page, the wager that takeBought hands over and the balance that is left. Most of it concerns
 * what is sent: fresh quick picks, or the same wager again when the last one got no answer.
 */
import $ from 'jquery';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { initialize } from 'site/game/flows/shoppingCart/main';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { shows, startSelling, wealth } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { quickBuyManager } from './quickBuyManager';

const { handleQuickPickQuickBuy } = quickBuyManager;
const game = (name: string) => gameconfigmanager.gameNamed(name);
/**
 * Just the drawn primary numbers, to tell whether two wagers are the same pick; undefined when
 * there is no wager.
 */
const numbersOf = (wager?: unknown) =>
  wager instanceof WagerModel
    ? wager.get('rows')?.map(({ primary }) => primary.map(({ number }) => number))
    : undefined;

let switches: ReturnType<typeof startSelling>;

beforeEach(() => {
  switches = startSelling();
});

// Balances are in cents. Powerball takes 2 boards x 3 draws x 200 = 1,200 and leaves 19,632, so
// the player starts with 20,832; pick3 takes 2 x 50 = 100.
it.each([
  ['powerball', 2, 3, 19_632],
  ['pick3', 2, 1, 20_732],
])('buys quick picks of %s and shows their receipt', async (name, boards, duration, balance) => {
  await session.login('Demo', 'sunshine');
  await handleQuickPickQuickBuy(game(name), boards, duration, true);
  expect(location.hash).toBe('#game/games/receipt');
  expect(wagermanager.takeBought()?.attributes).toMatchObject({ gameName: game(name).apiName, duration });
  expect((await wealth())[0]).toBe(balance);
});

// The second purchase begins while the first receipt is showing, and the last page has to name the
// second game.
it('shows a receipt also where that of another purchase is on screen', async () => {
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  for (const { classname, displayName } of [game('powerball'), game('lotto')]) {
    await handleQuickPickQuickBuy(game(classname), 1, 1, true);
    await vi.waitFor(() => expect($('.page:last').text()).toContain(displayName));
  }
});

it('knows what a game costs also when it is the first thing that the app does', async () => {
  await session.login('Demo', 'sunshine');
  const lotto = game('lotto');
  // Takes the game back to the state before its rules are loaded. The stake comes from basePrice,
  // so the price is right only if the rules are loaded before the wager is made.
  Object.assign(lotto, { isGameMatrixLoaded: false, basePrice: undefined });
  await handleQuickPickQuickBuy(lotto, 2, 1, true);
  expect(wagermanager.takeBought()?.attributes).toMatchObject({ price: 200 });
});

// A refusal settles the matter, so the next tap draws anew. Silence does not: the third tap must
// send the same numbers, and 20,632 shows that a single play of 200 was charged.
it('buys once what was sent without an answer, and other numbers after a refusal', async () => {
  await session.login('Demo', 'sunshine');
  const tap = () => handleQuickPickQuickBuy(game('powerball'), 1, 1, true);
  switches['POST /draw-games/wagers'] = 'SPENDING_LIMIT_EXCEEDED';
  await tap();
  const refused = numbersOf(wagermanager.getWagerModel());
  switches['POST /draw-games/wagers'] = false;

  switches.noResponseOnWagerSubmission = true;
  const sent = tap();
  await shows(common.retryWagerTitle);
  // The purchase stays pending while the retry popup waits, so it is closed before sent is
  // awaited.
  popupviewmanager.getCurrentPopup()?.close(true);
  await sent;
  const unanswered = numbersOf(wagermanager.getWagerModel());
  expect(unanswered).toHaveLength(1);
  expect(unanswered).not.toEqual(refused);

  switches.noResponseOnWagerSubmission = false;
  await tap();
  expect([numbersOf(wagermanager.takeBought()), (await wealth())[0]]).toEqual([unanswered, 20_632]);
});

it('asks a visitor to sign in, and buys nothing then', async () => {
  const asked: unknown[] = [];
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, asked, (popup) => asked.push(popup));
  await handleQuickPickQuickBuy(game('powerball'), 1, 1, true);
  expect([asked.length, wagermanager.takeBought()]).toEqual([1, undefined]);
});
