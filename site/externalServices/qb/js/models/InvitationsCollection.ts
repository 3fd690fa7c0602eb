import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';

/** A campaign in which players invite their friends; `type` is its id. */
export interface InvitationCampaign {
  type: string;
  name: string;
  status: string;
}

/** A friend who is invited to one. */
export interface FriendInvitation {
  type: string;
  name: string;
  email: string;
}

export interface SentInvitation extends FriendInvitation {
  status: string;
  invitationDate: number;
  /** When the friend registered. */
  completionDate?: number;
}

export class InvitationsCollection extends BaseCollection {
  override url() {
    return `${mobileconfig.serviceHost}v1/players/self/invitations`;
  }

  /** Campaigns come as a list, what the player has sent as a part of a record. */
  override parse(reply: InvitationCampaign[] | { invitations?: SentInvitation[] }) {
    return readRecords(Array.isArray(reply) ? reply : reply.invitations);
  }
}
