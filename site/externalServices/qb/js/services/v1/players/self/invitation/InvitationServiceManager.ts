import { mobileconfig } from 'site/config/MobileConfig';
import {
  type FriendInvitation,
  type InvitationCampaign,
  InvitationsCollection,
} from 'site/externalServices/qb/js/models/InvitationsCollection';
import { read } from 'site/externalServices/qb/js/utils/request';

const invite = 'ERROR.KTS.INVITE';

export const InvitationServiceManager = {
  sendInvitation: (invitations: readonly FriendInvitation[]) =>
    read(new InvitationsCollection(), invite, {
      type: 'POST',
      data: JSON.stringify(invitations),
      contentType: 'application/json; charset=utf-8',
    }),

  /** `response` holds the campaigns that run. */
  async getActiveInvitation() {
    const reply = await read<InvitationsCollection, InvitationCampaign[]>(new InvitationsCollection(), invite, {
      url: `${mobileconfig.serviceHost}v1/invitations`,
    });
    return { ...reply, response: reply.response.filter(({ status }) => status === 'ACTIVE') };
  },

  /** `response.invitations` are those that the player has sent. */
  getInvitationHistory: () =>
    read<InvitationsCollection, { invitations?: object[] }>(new InvitationsCollection(), invite),
};
