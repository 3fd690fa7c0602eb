import { mobileconfig } from 'site/config/MobileConfig';
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { type GroupFilter, GroupsCollection } from 'site/externalServices/qb/js/models/GroupsCollection';
import { InvitationModel } from 'site/externalServices/qb/js/models/InvitationModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { read, readFilled, write, writePurchase } from 'site/externalServices/qb/js/utils/request';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { quietly } from 'site/js/utils/loader/Loader';

/** Lists and invitations have no texts of their own. */
const generalKey = 'ERROR.KTS.SYSTEM_ERROR';

/** Those that the player is in, all of them. In long pages: nothing of the list is shown before the last one is there. */
const readMemberGroups = (filter: GroupFilter = {}) =>
  quietly(() =>
    readAllPages(
      new GroupsCollection().setRequestParams({ isMember: true, size: 100, ...filter }),
      'groups',
      generalKey,
    ),
  );

const players = () => mobileconfig.playersServiceHost;

export const GroupPlayServiceManager = {
  getMemberGroups: () => readMemberGroups(),

  getMyGroups: readMemberGroups,

  /** Those that the player leads. */
  getLeaderGroups: (availability = true) => readMemberGroups({ whereLeader: true, availability }),

  /** The first of those that can be joined; a filter finds the others. A visitor leaves `isMember` out, with null. */
  discoverGroups: (filter: GroupFilter = {}) =>
    read(new GroupsCollection().setRequestParams({ isMember: false, type: 'PUBLIC', ...filter }), generalKey),

  getGroupDetails: (id: string) => readFilled(new GroupModel({ id }), 'ERROR.KTS.GroupPlay.GetGroup'),

  /** Creates the group and buys its captain's share, the wager that is being built. The reply has the group's id. */
  createGroupPlay(form: GroupModel) {
    const [wager] = wagermanager.getWagerModel().toJSON();
    return writePurchase(new GroupModel().setData(form.attributes, wager), 'ERROR.KTS.GroupPlay');
  },

  /** Lets the player in; a share is bought after that. */
  joinGroup(id: string) {
    const group = new GroupModel({ id });
    return write(group, 'ERROR.KTS.GroupPlay.JoinGroup', { type: 'POST', url: group.memberUrl(), attrs: { id } });
  },

  buyWager(wager: WagerModel) {
    for (const name of ['discountAmount', 'error', 'requestId'] as const) wager.unset(name);
    const [attrs] = wager.toJSON();
    return writePurchase(wager, 'ERROR.KTS.GroupPlay.BuyWager', { type: 'POST', url: wager.getGroupUrl(), attrs });
  },

  inviteFriends: (group: GroupModel, messageText: string, emailAddresses: string[]) =>
    write(InvitationModel.to(group, messageText, emailAddresses), generalKey),

  acceptInvitation: (token: string) =>
    write(new BaseModel(), 'ERROR.KTS.GroupPlay.ResponseToInvitation', {
      type: 'PUT',
      url: `${players()}/groups/invitation/${encodeURIComponent(token)}/ACCEPTED`,
      data: '',
    }),

  removeFriendInvite: (groupId: string, memberId: string) =>
    write(new InvitationModel({ groupId }), 'ERROR.KTS.GroupPlay.removeInvitation', {
      type: 'DELETE',
      url: `${players()}/players/self/groups/${encodeURIComponent(groupId)}/member/${encodeURIComponent(memberId)}`,
    }),

  saveGroupChanges: (group: GroupModel) => write(group, 'ERROR.KTS.GroupPlay.UpdateError', { url: group.urlRoot() }),
};
