import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { withoutNullEntries } from 'site/js/utils/common/records';
import type { GroupsCollection } from './GroupsCollection';
import { type WagerAttributes, WagerModel } from './WagerModel';

export interface GroupMember {
  id: string;
  /** Not known before an invitation is answered. */
  name?: string;
  hasAccepted: boolean;
  hasDeclined: boolean;
  invited: boolean;
  acceptedTermsAndConditionsDate?: number;
}

/** What a group plays together; money in cents. */
interface DrawSyndicate {
  id?: string;
  type: string | null;
  /** Every member buys one like it, with numbers of their own. */
  wager: Partial<WagerAttributes>;
  groupWagers: (Partial<WagerAttributes> & { groupMemberId?: string })[];
  totalWins: number | null;
  totalWinningAmount: number | null;
}

export interface GroupAttributes {
  id: string | null;
  name: string;
  leaderId: string | null;
  /** The game's `apiName`. */
  activity: string;
  type: string;
  /** It still takes members. */
  available: boolean | null;
  drawSyndicate?: DrawSyndicate;
  creationDate: number | null;
  deadlineToJoin: number;
  minMembers: number;
  maxMembers: number;
  members: GroupMember[];
  location: { zipCode?: string } | null;
  /** Paths of pictures. */
  avatarId: string;
  coverPhotoId: string;
  /** While it is being created: its captain, and the day on which joining ends, "2026-05-31". */
  leader?: string;
  startDate?: string;
}

const memberStatuses = { ACCEPTED: 'ACCEPTED', REJECTED: 'REJECTED', INVITED: 'INVITED' } as const;

const statusOf = ({ hasAccepted, hasDeclined, invited }: GroupMember) => {
  if (hasDeclined) return memberStatuses.REJECTED;
  if (hasAccepted) return memberStatuses.ACCEPTED;
  return invited ? memberStatuses.INVITED : undefined;
};

const wagerFrom = (wager?: Partial<WagerAttributes>) => new WagerModel(wager, { parse: true }).populateRowsFromBoards();

/** From the start of a day to its last second. */
const untilDayEnds = 86_399_000;

/** Until when a group that starts on that day, "2026-05-31", takes members. */
export const deadlineOf = (startDate = '') => Date.parse(startDate) + untilDayEnds;

/** Players who play one wager together, each with a share of their own. */
export class GroupModel extends BaseModel<GroupAttributes> {
  override urlRoot() {
    return `${mobileconfig.serviceHostExact}/api/v2/groups/`;
  }

  override parse(reply: GroupAttributes) {
    return withoutNullEntries(reply);
  }

  memberUrl() {
    return `${this.url()}/member`;
  }

  getDuration() {
    return this.#wager?.duration;
  }

  getCostToJoin() {
    return this.#wager?.price;
  }

  getGameName() {
    return this.#wager?.gameName;
  }

  getNumberOfTickets() {
    return this.#wager?.boards?.length ?? 0;
  }

  isPowerplay() {
    return this.#wager?.boards?.[0]?.multiplier ?? false;
  }

  getTotalWins() {
    return this.get('drawSyndicate')?.totalWins;
  }

  isClosed() {
    return !(this.get('deadlineToJoin') > Date.now());
  }

  isPublic() {
    return this.get('type') === 'PUBLIC';
  }

  getMembers() {
    return (this.get('members') ?? []).map((member) => ({ ...member, status: statusOf(member) }));
  }

  getMembersLength() {
    return this.getMembers().length;
  }

  getJoinedMembersLength() {
    return this.getMembers().filter(({ hasAccepted }) => hasAccepted).length;
  }

  getLeader() {
    return this.getMembers().find(({ id }) => String(id) === String(this.get('leaderId')));
  }

  /** `groups` are those that the player leads. */
  isCaptain(groups: GroupsCollection) {
    return groups.models.some(({ id }) => String(id) === String(this.id));
  }

  getImageUrl(field: 'avatarId' | 'coverPhotoId') {
    return `${mobileconfig.cms.portalBaseUrl}/${this.get(field)}`;
  }

  /** The plays of all members. */
  getRows() {
    const wagers = this.get('drawSyndicate')?.groupWagers ?? [];
    return wagers.flatMap((wager) => wagerFrom(wager).get('rows') ?? []);
  }

  getWagerModel() {
    return wagerFrom(this.#wager);
  }

  getGroupGameClass() {
    return gameconfigmanager.getGameConfiguration(this.getGameName())?.classname;
  }

  /** Makes the record by which the platform creates a group, from what its captain has chosen. */
  setData(form: Partial<GroupAttributes>, wager: Partial<WagerAttributes>) {
    const { type, duration, gameName, price, stake, boards, digest } = wager;
    return this.set({
      id: null,
      name: form.name,
      leaderId: null,
      activity: gameName ?? '',
      type: form.type?.toUpperCase(),
      available: null,
      drawSyndicate: {
        type: null,
        wager: { type, duration, gameName, price, stake, boards, delay: 0, digest },
        groupWagers: [],
        totalWins: null,
        totalWinningAmount: null,
      },
      creationDate: null,
      deadlineToJoin: deadlineOf(form.startDate),
      minMembers: 1,
      maxMembers: form.maxMembers,
      members: [],
      location: null,
      avatarId: form.avatarId?.split('/jcr:')[0] ?? '',
      coverPhotoId: '',
    });
  }

  get #wager() {
    return this.get('drawSyndicate')?.wager;
  }
}
