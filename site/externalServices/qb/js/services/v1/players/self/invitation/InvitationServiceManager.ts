/*
 * Sends invitations to friends, and reads the running campaigns and the invitations sent so far.
 * Each call makes its own collection, so no result is kept here. Both reading methods return a
 * copy of the reply with a cleaned `response`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import {
  type FriendInvitation,
  type InvitationCampaign,
  InvitationsCollection,
  type SentInvitation,
} from 'site/externalServices/qb/js/models/InvitationsCollection';
import { read } from 'site/externalServices/qb/js/utils/request';
import { withoutNulls } from 'site/js/utils/common/records';

const invite = 'ERROR.KTS.INVITE';

/** The platform numbers its own campaigns; others have names. */
const typeId = (type: string) => (/^[1-9]\d*$/.test(type) ? Number(type) : type);

export const InvitationServiceManager = {
  // Types written as whole numbers from 1 up become numbers: '12' goes out as 12, while '0' and
  // '012' stay strings. The entries are copied, so the caller's invitations keep their types.
  sendInvitation: (invitations: readonly FriendInvitation[]) =>
    read(new InvitationsCollection(), invite, {
      type: 'POST',
      parse: false,
      data: JSON.stringify(invitations.map((one) => ({ ...one, type: typeId(one.type) }))),
      contentType: 'application/json; charset=utf-8',
    }),

  /** `response` holds the campaigns that run. */
  async getActiveInvitation() {
    const reply = await read<InvitationsCollection, InvitationCampaign[]>(new InvitationsCollection(), invite, {
      url: `${mobileconfig.serviceHost}v1/invitations`,
    });
    // Nulls go first, because taking `status` from a null entry would throw. `model` is not
    // filtered.
    return { ...reply, response: withoutNulls(reply.response).filter(({ status }) => status === 'ACTIVE') };
  },

  /** `response.invitations` are those that the player has sent. */
  async getInvitationHistory() {
    const history = new InvitationsCollection();
    const reply = await read<InvitationsCollection, { invitations?: SentInvitation[] }>(history, invite);
    return { ...reply, response: withoutNulls(reply.response) };
  },
};
