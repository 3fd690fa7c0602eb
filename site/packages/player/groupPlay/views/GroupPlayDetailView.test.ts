/*
 * Tests the page of one group through the document: they open it for a player, tap its buttons and
 * compare the texts that appear. The object returned by startSelling holds switches by request;
 * true makes that request fail and false lets it work again. Replies arrive later, so checks that
 * follow a request wait with vi.waitFor.
 */
import $ from 'jquery';
import { DrawInfoCollection } from 'site/externalServices/qb/js/models/DrawInfoCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { shows, startSelling, tap } from 'tests/purchase';
import { expect, it, vi } from 'vitest';
import { GroupPlayDetailView } from './GroupPlayDetailView';

/**
 * Runs of white space shrink to one blank, so line breaks in the markup do not matter to the
 * comparisons.
 */
const words = (selector: string) =>
  $(selector)
    .toArray()
    .map((element) => (element.textContent ?? '').replace(/\s+/g, ' ').trim());
const openTab = (index: number) => $('[role="tab"]').eq(index).trigger('click');
/**
 * In the order of the page, and an empty array while the member list is not drawn.
 */
const states = () => words('[data-qb-selector="members"] .group-member__state');

/** Demo leads the first of these and is a member of the second, whose deadline is over. */
const [led, joined] = ['50-1', '51-1'];

it('shows a captain everybody, who can be invited and uninvited', async () => {
  const switches = startSelling();
  ValidatorInit.initialize();
  await session.login('Demo', 'sunshine');
  await new GroupPlayDetailView().handlePageChange(led, true);
  // The 2 agrees with the two accepted entries in the member list further down, which also has a
  // rejected and an invited one.
  expect(words('.group-places__count > [aria-hidden]')).toEqual(['2/10']);
  openTab(1);
  expect($('[data-qb-selector="currentPlays"] li').length).toBe(4);
  openTab(2);
  expect(states()).toEqual(['accepted', 'accepted', 'rejected', 'invited']);

  // The first removal has to fail and leave its button usable, because the second tap goes through
  // the same list.
  switches['DELETE /players/self/groups'] = true;
  tap('deleteInvite');
  await vi.waitFor(() => expect($('.popup').text()).toContain('We cannot remove the invitation.'));
  switches['DELETE /players/self/groups'] = false;
  tap('deleteInvite');
  await vi.waitFor(() => expect(states()).toEqual(['accepted', 'accepted', 'rejected']));

  tap('inviteMore');
  // Row 0 is wrong and row 1, added below, is right, so exactly one error is expected after the
  // first submit.
  $('#inviteEmail-0').val('not an address');
  $('[name="invitationMessage"]').val('Come and play!');
  $('[name="confirmGroupTC"]').prop('checked', true);
  tap('addFriend');
  $('#inviteEmail-1').val('ann@example.com');
  $('#pageContent form').trigger('submit');
  expect(words('#pageContent .input-error')).toEqual(['Please enter a valid Email address.']);
  // One row is left after this. The list then gains a single invited entry, which shows that one
  // invitation went out.
  tap('removeInvite');
  $('#inviteEmail-0').val('bob@example.com');
  $('#pageContent form').trigger('submit');
  await vi.waitFor(() => expect(states()).toEqual(['accepted', 'accepted', 'rejected', 'invited']));
});

it('shows a member who has joined, and no way in that is closed', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  await new GroupPlayDetailView().handlePageChange(joined, true);
  // The s flag lets the dot match line breaks between the price and the draws.
  expect($('#pageContent').text()).toMatch(/\$12\.00.*Draws Left:\s*2/s);
  openTab(2);
  // Both buttons are looked for at once; a length of 0 means that a member who is not the captain
  // gets neither.
  expect([states(), $('[data-qb-selector="inviteMore"], [data-qb-selector="editGroup"]').length]).toEqual([
    ['accepted', 'accepted', 'accepted'],
    0,
  ]);
});

it('asks a visitor to sign in before it names anybody', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  await new GroupPlayDetailView().handlePageChange(led, true);
  await session.logout(true);
  const asked = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, asked, asked);
  await new GroupPlayDetailView().handlePageChange(led, false);
  openTab(2);
  // No member is drawn, the first tab is selected again and the sign-in was asked for once.
  expect([states(), $('[role="tab"]').eq(0).attr('aria-selected'), asked.mock.calls.length]).toEqual([[], 'true', 1]);
});

it('says in its own place what is wrong, with another try, and leads away from a group without draws', async () => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  await new GroupPlayDetailView().handlePageChange('1-1', true);
  expect($('#pageContent').text()).toContain('We cannot get the group details.');
  // The page is opened while the request fails, and the switch is turned back before the tap, so
  // the heading can come from the second reading alone.
  switches['GET /v2/groups'] = true;
  const view = new GroupPlayDetailView();
  await view.handlePageChange(led, true);
  switches['GET /v2/groups'] = false;
  tap('tryAgain');
  await vi.waitFor(() => expect($('#pageContent h1').text()).toBe('Sunday Brunch'));
  // An empty collection stands for a group without draws. The cast is needed because the reply has
  // no more than its model.
  vi.spyOn(externalservicemanager, 'getDrawInfo').mockResolvedValue({ model: new DrawInfoCollection() } as never);
  await view.handlePageChange(led, true);
  await shows('Cannot get draws for this group');
});
