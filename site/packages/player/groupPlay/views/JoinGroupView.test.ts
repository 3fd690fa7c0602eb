/*
 * Runs the whole purchase of a group share against the mock services, from opening the page to the
 * popup at the end. Helpers open the page, pick numbers and submit, and the tests then compare the
 * player's balance with the group's member and wager counts. The switches from startSelling make
 * single requests fail. Set-up ends with LowBalanceUser signed in, who has not yet joined the
 * group.
 */
import $ from 'jquery';
import { credit } from 'site/externalServices/qb/js/mock/buying';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { shows, startSelling } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { JoinGroupView } from './JoinGroupView';
import './GroupPlaySuccessPopupView';

/** Two Powerball plays for $4.00; Demo leads it. */
const group = '50-1';

/**
 * In cents: the group's $4.00 lowers it by 400.
 */
const money = () => signedIn().account.balances.default.balance;
/**
 * Balls without a number are filtered out, so the length tells how many are picked: 6 for one
 * whole play, 12 for two.
 */
const numbers = () =>
  $('#pageContent [data-ball]')
    .toArray()
    .map((ball) => ball.textContent?.trim())
    .filter(Boolean);
/**
 * Players who joined, then wagers in the group. The two differ when somebody was let in but the
 * purchase failed, as in [3, 2].
 */
const members = async () => {
  const { model } = await externalservicemanager.getGroupDetails(group);
  return [model.getJoinedMembersLength(), model.get('drawSyndicate')?.groupWagers.length];
};

const open = async (isInvited = false) => {
  await new JoinGroupView().handlePageChange(group, isInvited);
  $('[name="confirmation"]').prop('checked', true).trigger('change');
};
/**
 * The numbers arrive later, so the helper waits for the total count of filled balls on the page,
 * not for those of the one play.
 */
const pick = async (index: number, count: number) => {
  $('[data-qb-selector="quickPickBtn"]').eq(index).trigger('click');
  await vi.waitFor(() => expect(numbers()).toHaveLength(count));
};
const fill = async () => {
  // The second play goes first: 6 balls are filled after it, and 12 after the other.
  await pick(1, 6);
  await pick(0, 12);
};
const buy = async () => {
  const form = $('#pageContent form');
  // Two quick taps.
  form.trigger('submit').trigger('submit');
  // The loading mark goes when the attempt is over, whether it sold something or not. Checking the
  // money earlier could miss a late charge.
  await vi.waitFor(() => expect(form.find('[type="submit"]').hasClass('is-loading')).toBe(false));
};

let switches: ReturnType<typeof startSelling>;

beforeEach(async () => {
  switches = startSelling();
  ValidatorInit.initialize();
  await session.login('Demo', 'sunshine');
  // Demo's groups are made when they are first asked for.
  await externalservicemanager.getMyGroups();
  await session.logout(true);
  await session.login('LowBalanceUser', 'sunshine');
});

const topUp = async (amount = 2000) => {
  credit({ amount, type: 'VALUE LOAD', comment: 'Top-up' });
  // The credit goes to the mock account, and the session has to load it before the page can count
  // on it.
  await session.loadPlayerAccount();
};

it('fills the play whose quick pick is tapped, and sells one share when all have numbers', async () => {
  await topUp();
  const before = money();
  // As after a reload, when no page has asked for the game's rules.
  Object.assign(gameconfigmanager.gameNamed('powerball'), {
    isGameMatrixLoaded: false,
    primarySelectionsHighNumber: undefined,
  });
  await open();
  // True while the button looks disabled.
  const button = () => $('[data-qb-selector="submitBtn"]').hasClass('btn--disabled');
  await pick(1, 6);
  const second = numbers();
  expect(button()).toBe(true);
  await buy();
  // Only the second play has numbers, so nothing is paid and the six balls of the first are
  // marked.
  expect([money(), $('.ball.is-empty').length]).toEqual([before, 6]);

  await pick(0, 12);
  // The first play's balls come first on the page, so the second play's numbers now start at index
  // 6. They must be the same as before the other quick pick.
  expect([numbers().slice(6), button()]).toEqual([second, false]);
  await buy();
  await shows('You are now part of the');
  expect([money(), await members()]).toEqual([before - 400, [3, 3]]);
});

it('keeps the numbers when the purchase fails, and sells the share of a player who was let in already', async () => {
  await topUp();
  const before = money();
  await open();
  await fill();
  const chosen = numbers();
  switches['POST /draw-games/syndicates'] = true;
  await buy();
  await shows(common.paymentUnconfirmed);
  // The player has joined, which makes 3, but there is no wager of theirs and no money is gone.
  expect([numbers(), money(), await members()]).toEqual([chosen, before, [3, 2]]);

  switches['POST /draw-games/syndicates'] = false;
  await buy();
  await shows('You are now part of the');
  // Still 3 members after the retry: the purchase is made up for without joining a second time.
  expect([money(), await members()]).toEqual([before - 400, [3, 3]]);
});

it('sells no second share after a lost reply, neither on the page nor on another visit', async () => {
  // For one share, and nothing is left.
  await topUp(400);
  await open();
  await fill();
  switches.noResponseOnWagerSubmission = true;
  await buy();
  switches.noResponseOnWagerSubmission = false;
  // The sale went through although its reply was lost, so the balance falls from 400 to 0 once the
  // session has caught up.
  await vi.waitFor(() => expect(session.getPlayerData()?.balance).toBe(0));
  // Each pass buys on the page at hand and then opens the next one. The first purchase is thus a
  // retry on the same page, the second comes from a new visit.
  for (const isInvited of [false, true]) {
    await buy();
    await shows('You are already a member of this group');
    await open(isInvited);
    await fill();
  }
  expect([money(), await members()]).toEqual([0, [3, 3]]);
});

it('asks for what is missing in the wallet, and sells nothing to who is self-excluded', async () => {
  await open();
  await fill();
  await buy();
  await shows(common.goToPaymentSourceText);
  $('#goToPayment').trigger('click');
  // The route carries the missing amount in cents, here the price of the whole share.
  expect(navutils.getCurrentRoute()).toBe('#player/depositAmount/400');

  await topUp();
  const refused = vi.fn();
  messagebus.subscribe(EVENTS.SELF_EXCLUDED_PLAYER, refused, refused);
  session.isSelfExcluded = true;
  await buy();
  // Two quick taps publish the refusal once, and the group keeps the two members and two wagers it
  // had.
  expect([refused.mock.calls.length, await members()]).toEqual([1, [2, 2]]);
});
