/*
 * Keeps draws of the games and tells which is open, which closed last and which a group still has
 * ahead. `parse` takes a page apart into its draws and the links to its neighbours. Lookups for a
 * game compare API names on both sides, so either name finds the same draws. Questions about a
 * group first narrow these to the draws after its deadline, then split them by the platform's
 * time.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseCollection } from 'site/js/models/BaseCollection';
import type { NextPage } from 'site/js/utils/common/pages';
import { readRecords } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { type DrawInfo, DrawInfoModel } from './DrawInfoModel';

/** A list that the platform gives page by page. */
export interface DrawPage extends NextPage {
  draws?: DrawInfo[];
  previousPageUrl?: string | null;
  previousItems?: number | null;
}

/** A group that plays a run of draws together. */
interface DrawGroup {
  getGameName(): string | null | undefined;
  getDuration(): number | undefined;
  get(key: 'deadlineToJoin'): number | undefined;
}

/** A game may go by another of its names in a draw. */
export const apiNameOf = (name: string) => gameconfigmanager.getGameConfiguration(name)?.apiName ?? name;

/**
 * A draw without a closing time counts as 0, so it comes first among the open ones and last in the
 * search for the latest closed.
 */
const closeTimeOf = (draw: DrawInfoModel) => Number(draw.get('closeTime')) || 0;

/** What the platform's clock shows, which the draws follow. */
const platformTime = () => Date.now() - (store.get<number>('drawGameTimeDifferenceBetweenHost') ?? 0);

export class DrawInfoCollection extends BaseCollection<DrawInfoModel> {
  /** Without the leading slash. */
  nextPageUrl = '';
  previousPageUrl = '';
  nextItems = 0;
  previousItems = 0;

  override get model() {
    return DrawInfoModel;
  }

  override url() {
    const games = gameconfigmanager.getPlayableGameNames();
    return `${mobileconfig.drawGamesServiceHost}/draw-games/draws?next-draws=1&previous-draws=1&game-names=${games}`;
  }

  override parse(reply: DrawPage) {
    // "/a/b" is kept as "a/b". A missing link becomes '' and a missing count 0, so nothing remains
    // from the page read before.
    this.nextPageUrl = reply.nextPageUrl?.replace(/^\//, '') ?? '';
    this.previousPageUrl = reply.previousPageUrl?.replace(/^\//, '') ?? '';
    this.nextItems = reply.nextItems ?? 0;
    this.previousItems = reply.previousItems ?? 0;
    return readRecords<DrawInfo>(reply.draws, 'gameName');
  }

  findByGameName(gameName: string) {
    const apiName = apiNameOf(gameName);
    return this.models.filter((draw) => apiNameOf(draw.get('gameName')) === apiName);
  }

  /** The one that closes first. */
  getOpenDrawByGameName(gameName: string) {
    return this.findByGameName(gameName)
      .filter((draw) => draw.get('status') === 'OPEN')
      .reduce<DrawInfoModel | undefined>(
        (first, draw) => (first && closeTimeOf(first) <= closeTimeOf(draw) ? first : draw),
        undefined,
      );
  }

  getLatestClosedDraw(gameName?: string) {
    // Any status but "OPEN" counts as closed. Without a name, the draws of all games are searched.
    return (gameName ? this.findByGameName(gameName) : this.models)
      .filter((draw) => draw.get('status') !== 'OPEN')
      .reduce<DrawInfoModel | undefined>(
        (last, draw) => (last && closeTimeOf(last) >= closeTimeOf(draw) ? last : draw),
        undefined,
      );
  }

  /** The earliest in which it takes part that is still to come. */
  getNextDrawForGroup(group: DrawGroup) {
    // With a stored difference of 5,000, the platform's time is five seconds behind the device's.
    const now = platformTime();
    return this.#drawsOfGroup(group)
      .filter((draw) => !draw.isDrawn(now))
      .sort((one, other) => Number(one.get('drawTime')) - Number(other.get('drawTime')))[0];
  }

  getRemainingDrawsForGroup(group: DrawGroup) {
    const now = platformTime();
    const played = this.#drawsOfGroup(group).filter((draw) => draw.isDrawn(now));
    // Ten draws with three drawn leave seven. Only draws held in this collection are counted, and
    // the result never falls below 0.
    return Math.max(0, (group.getDuration() ?? 0) - played.length);
  }

  #drawsOfGroup(group: DrawGroup) {
    const deadline = group.get('deadlineToJoin') ?? 0;
    // A draw exactly at the deadline does not count. Without a deadline, every draw of the game
    // with a time above 0 does.
    return this.findByGameName(group.getGameName() ?? '').filter((draw) => Number(draw.get('drawTime')) > deadline);
  }
}
