/*
 * Takes groups from creation to paid shares on the offline platform, judged by the players'
 * balances, then checks unclear replies and encoded addresses against a fake server. Several steps
 * rely on shared state: the wager must be in wagermanager before a group is created, the
 * invitation must be stored before it is sent by group id, and the balance read is that of whoever
 * is signed in at that moment.
 */
import { credit } from 'site/externalServices/qb/js/mock/buying';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { GroupPlayInviteManager } from 'site/packages/player/groupPlay/js/GroupPlayInviteManager';
import { fakeServer } from 'tests/fakeServer';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';
import { GroupPlayServiceManager as service } from './GroupPlayServiceManager';

/**
 * In cents, and of the current player: after another signInAs it speaks of another account.
 */
const money = () => signedIn().account.balances.default.balance;

/**
 * The price is given, not worked out from the rows. It is the 600 by which a balance falls for
 * each share.
 */
const wagerOfTwoPlays = () => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: true, stake: 200, price: 600 });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  wager.addRow([7, 8, 9, 10, 11], [12]);
  return wager;
};

it('each member of a group pays one share, the captain with the group itself', async () => {
  startOffline();
  await signInAs('Demo');
  // One day ahead in milliseconds, cut to the date in UTC. The deadline checked below is the last
  // second of that same UTC day.
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  const form = new GroupModel({
    id: null,
    name: 'Sunday six',
    type: 'Private',
    startDate: tomorrow,
    maxMembers: 10,
    avatarId: 'avatars/owl.svg/jcr:content',
  });
  // createGroupPlay takes the captain's share from here, not from the form.
  wagermanager.putWagerModel(wagerOfTwoPlays());
  GroupPlayInviteManager.storeInvitedFriends(form, 'Join us!', ['low.balance@example.com']);
  const { model: created } = await service.createGroupPlay(form);
  const id = created.get('id') ?? '';
  await externalservicemanager.sendGroupPlayInvitation(id);
  // Creating the group has taken the captain's 600 already, without a separate buyWager.
  expect(money()).toBe(20_832 - 600);

  const { model: group } = await service.getGroupDetails(id);
  expect(group.getMembers().map(({ name, status }) => [name, status])).toEqual([
    ['Demo', 'ACCEPTED'],
    [undefined, 'INVITED'],
  ]);
  // The /jcr:content ending that was sent is not part of what comes back.
  expect(group.get('avatarId')).toBe('avatars/owl.svg');
  expect(new Date(group.get('deadlineToJoin')).toISOString()).toBe(`${tomorrow}T23:59:59.000Z`);
  const { model: led } = await service.getLeaderGroups();
  expect([group.isCaptain(led), group.isPublic(), group.isClosed()]).toEqual([true, false, false]);

  await signInAs('LowBalanceUser');
  // Offline, the user name of the invited player serves as the invitation's token. Accepting makes
  // the player a member, so both a second acceptance and a join are refused.
  await service.acceptInvitation('LowBalanceUser');
  await expect(service.acceptInvitation('LowBalanceUser')).rejects.toThrow('already validated');
  await expect(service.joinGroup(id)).rejects.toThrow('already a member');
  const share = group.getWagerModel();
  // Fails for lack of money; the same share goes through after the credit.
  await expect(service.buyWager(share)).rejects.toThrow();
  credit({ amount: 2000, type: 'VALUE LOAD', comment: 'Top-up' });
  await service.buyWager(share);
  // The 1400 left would cover another 600, so this refusal is about a share that is already
  // bought, not about money.
  await expect(service.buyWager(share)).rejects.toThrow();
  // 0 + 2000 - 600: neither of the refused purchases has taken anything.
  expect(money()).toBe(1400);

  const { model: mine } = await service.getMyGroups();
  // Two rows from each of the two members who have paid.
  expect(mine.get(id)?.getRows()).toHaveLength(4);
  expect(mine.get(id)?.getJoinedMembersLength()).toBe(2);
});

it('public groups are found by price and game, by visitors too; who joins one no longer finds it there', async () => {
  startOffline();
  // Null leaves isMember out of the query, as a visitor is no one's member.
  const { model: found } = await service.discoverGroups({ isMember: null, minPrice: 500, activity: 'pwrb' });
  expect(found.getDistinctGameNames()).toEqual(['pwrb']);
  expect(found.models.every((group) => Number(group.getCostToJoin()) >= 500)).toBe(true);

  await signInAs('Demo');
  const id = String(found.at(0)?.id);
  await service.joinGroup(id);
  const { model: open } = await service.discoverGroups({ minPrice: 500, activity: 'pwrb' });
  // Here isMember stays at its default of false, so the joined group drops out and the list is one
  // shorter than the visitor's.
  expect([open.length, open.get(id)]).toEqual([found.length - 1, undefined]);
  expect((await service.getMyGroups()).model.get(id)).toBeDefined();
});

it('a reply without the new group, or without a share, leaves open whether it is bought', async () => {
  const { replies } = fakeServer({ 'POST /groups/': { body: 'null' } });
  wagermanager.putWagerModel(wagerOfTwoPlays());
  // Unknown is neither bought nor refused, so a caller must not tell the player that nothing was
  // paid.
  const isOpen = (error: unknown) => outcomeOf(error).end === 'unknown';
  // An id does not settle it when the status beside it is FAILED.
  for (const body of ['', { status: 'UNKNOWN' }, { id: '9', status: 'FAILED' }]) {
    replies['POST /wager'] = { body };
    await expect(service.buyWager(wagerOfTwoPlays())).rejects.toSatisfy(isOpen);
  }
  await expect(service.createGroupPlay(new GroupModel({ id: null }))).rejects.toSatisfy(isOpen);
});

it('what players type is encoded, and what they leave empty is not asked for', async () => {
  const { requests } = fakeServer({ 'GET /page': { body: { groups: [] } }, 'DELETE /a%2Fb': { status: 204 } });
  // The null and the empty maxPrice are both missing from the expected address, while the blanks
  // and the ampersand in the name arrive as %20 and %26.
  await service.discoverGroups({ isMember: null, leaderName: 'Ann & Bo', maxPrice: '' });
  await service.removeFriendInvite('7#1', 'a/b');
  expect(requests).toMatchObject([
    {
      url: expect.stringContaining(
        '/page?availability=true&maxMembers=100&page=0&type=PUBLIC&leaderName=Ann%20%26%20Bo&size=10',
      ),
    },
    {
      url: expect.stringContaining('/groups/7%231/member/a%2Fb'),
      body: { groupId: '7#1', invitationMessage: '', emailAddresses: [] },
    },
  ]);
});
