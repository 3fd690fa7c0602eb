/*
 * Checks that buyShare, on a second try, reads the group again and refuses a player whose first
 * share was paid for although its answer never came.
 */
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it } from 'vitest';
import { buyShare } from './buyShare';

// The member's id comes as a number and as a string, while the wager names '41'; both have to
// match.
it.each([41, '41'])('sells no second share to the member %j, whose first one had no answer', async (id) => {
  signIn({ fullUserName: 'dana', balance: 1000 });
  const members = [{ id, name: 'dana', hasAccepted: true }];
  const group = { id: '7', members, drawSyndicate: { groupWagers: [{ groupMemberId: '41' }] } };
  const server = fakeServer({ 'GET /groups/7': { body: group } });
  const wager = new WagerModel({ groupId: '7', price: 200 });
  // This copy has no members, so the refusal can only come from the group that is read again.
  const share = { group: new GroupModel({ id: '7' }), wager, isInvited: false, isSecondTry: true };
  await expect(buyShare(share)).rejects.toThrow('already a member');
  // Nothing but the read was sent: no joining and no purchase.
  expect(server.sent).toEqual(['GET 7']);
});
