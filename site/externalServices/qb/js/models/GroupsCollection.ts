/*
 * Loads one page of groups at a time under a stored filter and sums up the loaded ones by game.
 * The filter is state of the collection: setRequestParams() and nextPage() only change it, and
 * url() reads it when an address is next built, so they must run before the fetch they are meant
 * for. The summaries look at the models in memory and know nothing of groups on other pages.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type GroupAttributes, GroupModel } from './GroupModel';

/** In the order in which they stand in the address. */
const parameters = [
  'isMember',
  'availability',
  'maxMembers',
  'page',
  'type',
  'whereLeader',
  'activity',
  'leaderName',
  'memberName',
  'minPrice',
  'maxPrice',
  'size',
] as const;

/** Prices in cents. What is null or empty is not asked for. */
export type GroupFilter = Partial<Record<(typeof parameters)[number], string | number | boolean | null>>;

const timeToJoin = (group: GroupModel) => group.get('deadlineToJoin');
const durationOf = (group: GroupModel) => group.getDuration() ?? 0;
/**
 * Sorts a copy, so the collection's own order stays as it was. With equal deadlines the group that
 * stood first wins, and an empty list gives undefined.
 */
const earliest = (groups: readonly GroupModel[]) => [...groups].sort((a, b) => timeToJoin(a) - timeToJoin(b))[0];

export class GroupsCollection extends BaseCollection<GroupModel> {
  #filter: GroupFilter = { availability: true, maxMembers: 100, size: 10, page: 0 };

  override get model() {
    return GroupModel;
  }

  override url() {
    const asked = parameters.flatMap((name) => {
      // Null and undefined become '' and drop out, while 0 and false stay. The initial filter thus
      // asks for availability=true, maxMembers=100, page=0 and size=10, in the order of
      // `parameters` and not of the filter.
      const value = this.#filter[name] ?? '';
      return value === '' ? [] : [[name, encodeURIComponent(value)]];
    });
    const base = `${mobileconfig.serviceHostExact}/api/v2/groups/page`;
    return ExternalServiceUrlBuilder.buildUrl(base, Object.fromEntries(asked));
  }

  override parse(reply: { groups?: GroupAttributes[] }) {
    return readRecords<GroupAttributes>(reply.groups, 'id');
  }

  setRequestParams(filter: GroupFilter) {
    // Merges: names that are not given keep their earlier values, so a parameter is removed only
    // by passing it as null or ''.
    Object.assign(this.#filter, filter);
    return this;
  }

  nextPage() {
    return this.setRequestParams({ page: Number(this.#filter.page) + 1 });
  }

  getEarliestStartingGroupByGameName(gameName: string) {
    return earliest(this.#ofGame(gameName));
  }

  getLongestdurationByGameName(gameName: string) {
    // The leading 0 is the answer when no group matches; Math.max without arguments would give
    // -Infinity.
    return Math.max(0, ...this.#ofGame(gameName).map(durationOf));
  }

  /** A time. */
  getEarliestStartingGroup() {
    return earliest(this.models)?.get('deadlineToJoin');
  }

  getLongestduration() {
    return Math.max(0, ...this.models.map(durationOf));
  }

  getDistinctGameNames() {
    // A group without a game name adds nothing, because flatMap flattens the empty array away. The
    // Set keeps names in the order of their first appearance.
    return [...new Set(this.models.flatMap((group) => group.getGameName() ?? []))];
  }

  getGroupGamesDrawInfo() {
    return this.getDistinctGameNames().map((gameName) => ({
      gameName,
      earliestStartTime: this.getEarliestStartingGroupByGameName(gameName),
      longestDuration: this.getLongestdurationByGameName(gameName),
    }));
  }

  #ofGame(gameName: string) {
    return this.models.filter((group) => group.getGameName() === gameName);
  }
}
