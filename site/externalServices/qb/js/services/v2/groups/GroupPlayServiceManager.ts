import { mobileconfig } from 'site/config/MobileConfig';
import { GroupModel } from 'site/externalServices/qb/js/models/GroupModel';
import { type GroupFilter, GroupsCollection } from 'site/externalServices/qb/js/models/GroupsCollection';
import { InvitationModel } from 'site/externalServices/qb/js/models/InvitationModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { read, serviceError, write, writePurchase } from 'site/externalServices/qb/js/utils/request';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { BaseModel } from 'site/js/models/BaseModel';

/** Lists and invitations have no texts of their own. */
const generalKey = 'ERROR.KTS.SYSTEM_ERROR';

const readGroups = (filter: GroupFilter) => read(new GroupsCollection().setRequestParams(filter), generalKey);

const players = () => mobileconfig.playersServiceHost;

export const GroupPlayServiceManager = {
  getMemberGroups: () => readGroups({ isMember: true }),

  getMyGroups: (filter: GroupFilter = {}) => readGroups({ isMember: true, ...filter }),

  /** Those that the player leads. */
  getLeaderGroups: (availability = true) => readGroups({ isMember: true, whereLeader: true, availability }),

  /** Those that can be joined. A visitor leaves `isMember` out, with null. */
  discoverGroups: (filter: GroupFilter = {}) => readGroups({ isMember: false, type: 'PUBLIC', ...filter }),

  getGroupDetails: (id: string) => read(new GroupModel({ id }), 'ERROR.KTS.GroupPlay.GetGroup'),

  /** Creates the group and buys its captain's share, the wager that is being built. The reply has the group's id. */
  async createGroupPlay(form: GroupModel) {
    const [wager] = wagermanager.getWagerModel().toJSON();
    const reply = await write(new GroupModel().setData(form.attributes, wager), 'ERROR.KTS.GroupPlay');
    if (!reply.model.id) throw serviceError('ERROR.KTS.GroupPlay', reply);
    return reply;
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
