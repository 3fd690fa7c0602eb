/*
 * Buys a group through the invite page against demo data, and reads the outcome from the popups,
 * the route, the groups led and the balance. Before each test Demo signs in, a group is planned
 * and the page is opened. `switches` makes chosen requests fail or lose their replies. One
 * purchase costs $6.00, so the balance falls from 20_832 to 20_232, and a second charge would
 * show.
 */
import $ from 'jquery';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { popup, shows, startSelling, tap, tick } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { CreateGroupInviteMembersView } from './CreateGroupInviteMembersView';
import './GroupPlayReviewPopupView';
import './GroupPlaySuccessPopupView';

const texts = common.groupPlay;
/**
 * In cents, and looked up at each call for whoever is signed in by then.
 */
const money = () => signedIn().account.balances.default.balance;

/**
 * Fills both shared models, since the page redirects when the group has no name or the wager has
 * no rows.
 */
const plan = () => {
  GroupPlayUtils.getGroupPlayModel().set({
    name: 'Sunday six',
    type: 'Public',
    activity: 'powerball',
    maxMembers: 10,
    startDate: new Date(Date.now() + 86_400_000).toISOString().slice(0, 10),
  });
  // Two rows with the multiplier on come to the $6.00 that `buy` waits for.
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: true, stake: 200, duration: 1, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  wager.addRow([7, 8, 9, 10, 11], [12]);
  wagermanager.putWagerModel(wager);
};

/**
 * Expects a closed panel: the first tap toggles it, so an open one would be closed instead.
 */
const invite = (...addresses: string[]) => {
  tap('inviteMore');
  for (const [index, address] of addresses.entries()) {
    // The first address has its field already. Two addresses therefore need one more field, and
    // one tap here.
    if (index) tap('addFriend');
    $(`#inviteEmail-${index}`).val(address);
  }
  $('[name="invitationMessage"]').val('Come and play!');
  $('[name="confirmGroupTC"]').prop('checked', true);
};

const buy = async () => {
  tap('GroupPlayReview');
  await shows('$6.00');
  tick('confirmCheckbox');
  // Tapped twice on purpose: an impatient player must still get one group and one charge.
  tap('purchaseConfirm');
  tap('purchaseConfirm');
};

/**
 * Asks the service and not the page, so that a second group of the same name would be found.
 */
const created = async () => {
  const { model } = await externalservicemanager.getLeaderGroups();
  return model.models.filter((group) => group.get('name') === 'Sunday six');
};

let switches: ReturnType<typeof startSelling>;

// The plan has to stand before the page is opened, or `handlePageChange` would redirect.
beforeEach(async () => {
  switches = startSelling();
  ValidatorInit.initialize();
  await session.login('Demo', 'sunshine');
  plan();
  await new CreateGroupInviteMembersView().handlePageChange();
});

it('makes one group for two taps, invites who is listed, and forgets what it was made from', async () => {
  // An open panel has to be filled in.
  tap('inviteMore');
  // With the panel open and empty, three errors show and no review opens.
  tap('GroupPlayReview');
  expect([$('.input-error:visible').length, popup()]).toEqual([3, null]);
  // Closes the panel, as `invite` opens it again itself.
  tap('inviteMore');
  invite('ann@example.com', 'bob@example.com');
  // The review takes what was entered along.
  tap('GroupPlayReview');
  await shows('$6.00');
  // Closing the review is neither "buy" nor "cancel", so the page stays and keeps its list.
  $('.popup [data-qb-selector="popupClose"]').trigger('click');
  // The entries' texts run together without a separator.
  expect($('[data-qb-selector="sendInviteList"] .list__main').text()).toBe('ann@example.combob@example.com');
  tap('removeInvited');

  await buy();
  await shows(texts.invititationSentMessage);
  const [group, another] = await created();
  expect([group?.getMembersLength(), another, money()]).toEqual([2, undefined, 20_232]);
  // Both models are emptied: coming back to this page could not buy the same group again.
  expect([GroupPlayUtils.getGroupPlayModel().get('name'), wagermanager.getWagerModel().get('rows')]).toEqual([
    undefined,
    [],
  ]);
  $('.popup [data-qb-selector="popupClose"]').trigger('click');
  expect(navutils.getCurrentRoute()).toBe(`#player/groupPlay/${group?.id}/true`);
});

it('forgets with the sign-out who was to be invited', async () => {
  invite('ann@example.com');
  tap('GroupPlayReview');
  // By now the review has stored the address, so there is something for the sign-out to forget.
  await shows('$6.00');
  await session.logout();
  await session.login('LowBalanceUser', 'sunshine');
  // The second player needs a plan too. Without one the page would redirect, and the missing
  // address would prove nothing.
  plan();
  await new CreateGroupInviteMembersView().handlePageChange();
  expect($('#pageContent').text()).not.toContain('ann@example.com');
});

it('speaks of invitations only when there were some, and pays once where the reply is lost', async () => {
  // The group is made but its reply is lost. The page must still arrive at the thanks, with one
  // group and one charge.
  switches.noResponseOnWagerSubmission = true;
  await buy();
  await shows(texts.successMessageTop);
  expect(popup()?.textContent).not.toContain(texts.invititationSentMessage);
  expect([(await created()).length, money()]).toEqual([1, 20_232]);
});

it('pays once also when the group whose reply was lost stands behind many others', async () => {
  // With the list of groups failing as well, the page cannot find out whether the purchase went
  // through.
  Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /v2/groups': true });
  await buy();
  await shows(common.cannotConfirmWagerError);
  const groups = signedIn().parts.groups as { id: string }[];
  // Puts 120 copies with ids of their own in front, so that the group bought lies far down the
  // list.
  groups.unshift(...Array.from({ length: 120 }, (_, index) => ({ ...structuredClone(groups[1]), id: `${index}-9` })));
  Object.assign(switches, { noResponseOnWagerSubmission: false, 'GET /v2/groups': false, 'GET page=1': true });
  // In the first round `page=1` still fails, so the purchase remains unconfirmed. In the second it
  // can be read and the group is found. The balance stays at 20_232 in both: neither round pays
  // again.
  for (const outcome of [common.cannotConfirmWagerError, texts.successMessageTop]) {
    $('.popup:not([aria-hidden]) [data-qb-selector="popupClose"]').trigger('click');
    await buy();
    await shows(outcome);
    expect(money()).toBe(20_232);
    switches['GET page=1'] = false;
  }
});

it('announces nothing to the next player, and leaves alone what that one has begun', async () => {
  const { createGroupPlay } = externalservicemanager;
  const create = vi.spyOn(externalservicemanager, 'createGroupPlay').mockImplementation(async (group) => {
    const reply = await createGroupPlay(group);
    // The player changes after the group is made but before the page gets the reply. The new
    // player's plan has the same name, so it would be missed if the page cleared it.
    await session.logout(true);
    await session.login('LowBalanceUser', 'sunshine');
    plan();
    return reply;
  });
  await buy();
  // An absent popup proves something only once the call has resolved and the loader has gone.
  await vi.waitFor(() => expect(create).toHaveResolved());
  await vi.waitFor(() => expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull());
  expect([popup(), GroupPlayUtils.getGroupPlayModel().get('name')]).toEqual([null, 'Sunday six']);
});

it('says that the group stands when the invitations fail, and leads there', async () => {
  invite('ann@example.com');
  // Only the invitations fail; the purchase before them succeeds.
  switches['POST /groups/invitation'] = true;
  tap('GroupPlayReview');
  // This tap served to store the invitation. Its review is dropped, as `buy` opens another.
  $('.popup').remove();
  await buy();
  await shows(texts.invitationsNotSent.slice(0, 30));
  $('.popup:not([aria-hidden]) [data-qb-selector="popupClose"]').trigger('click');
  const [group] = await created();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe(`#player/groupPlay/${group?.id}/true`));
  // The plan is forgotten although the invitations failed, because the group exists and is paid
  // for.
  expect(GroupPlayUtils.getGroupPlayModel().get('name')).toBeUndefined();
});

it('keeps everything when nothing was bought, to be tried again', async () => {
  // The purchase itself is refused, so the balance stays at 20_832. The second `buy` works without
  // a new `plan()`, which shows that the entries were kept.
  switches['POST /v2/groups'] = 'SPENDING_LIMIT_EXCEEDED';
  await buy();
  await vi.waitFor(() => expect(popup()?.textContent).toContain(common.failureCallbackGenericTitle));
  expect([(await created()).length, money()]).toEqual([0, 20_832]);
  $('.popup:not([aria-hidden]) [data-qb-selector="popupClose"]').trigger('click');
  switches['POST /v2/groups'] = false;
  await buy();
  await shows(texts.successMessageTop);
  expect([(await created()).length, money()]).toEqual([1, 20_232]);
});
