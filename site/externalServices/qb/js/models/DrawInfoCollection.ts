import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { readRecords } from 'site/js/utils/common/records';
import { type DrawInfo, DrawInfoModel } from './DrawInfoModel';

/** A list that the platform gives page by page. */
export interface DrawPage {
  draws?: DrawInfo[];
  nextPageUrl?: string | null;
  previousPageUrl?: string | null;
  nextItems?: number | null;
  previousItems?: number | null;
}

/** A group that plays a run of draws together. */
interface DrawGroup {
  getGameName(): string | null | undefined;
  getDuration(): number | undefined;
  get(key: 'deadlineToJoin'): number | undefined;
}

const lastMiddayHour = 14;

/** The platform's own names of pick-game draws differ from place to place: the hour tells. */
const named = (draw: DrawInfo): DrawInfo => {
  if ((draw.gameName !== 'pck3' && draw.gameName !== 'pck4') || !Number(draw.closeTime)) return draw;
  const hour = Number(commonutils.formatDate(Number(draw.closeTime), 'H'));
  return { ...draw, name: hour <= lastMiddayHour ? 'MIDDAY' : 'EVENING' };
};

/** A game may go by another of its names in a draw. */
const apiNameOf = (name: string) => gameconfigmanager.getGameConfiguration(name)?.apiName ?? name;

const closeTimeOf = (draw: DrawInfoModel) => Number(draw.get('closeTime')) || 0;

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
    this.nextPageUrl = reply.nextPageUrl?.replace(/^\//, '') ?? '';
    this.previousPageUrl = reply.previousPageUrl?.replace(/^\//, '') ?? '';
    this.nextItems = reply.nextItems ?? 0;
    this.previousItems = reply.previousItems ?? 0;
    return readRecords<DrawInfo>(reply.draws, 'gameName').map(named);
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
    return (gameName ? this.findByGameName(gameName) : this.models)
      .filter((draw) => draw.get('status') !== 'OPEN')
      .reduce<DrawInfoModel | undefined>(
        (last, draw) => (last && closeTimeOf(last) >= closeTimeOf(draw) ? last : draw),
        undefined,
      );
  }

  /** The earliest in which it takes part that is still to come. */
  getNextDrawForGroup(group: DrawGroup) {
    return this.#drawsOfGroup(group)
      .filter((draw) => Number(draw.get('drawTime')) > Date.now())
      .sort((one, other) => Number(one.get('drawTime')) - Number(other.get('drawTime')))[0];
  }

  getRemainingDrawsForGroup(group: DrawGroup) {
    const played = this.#drawsOfGroup(group).filter((draw) => draw.get('status') !== 'OPEN');
    return Math.max(0, (group.getDuration() ?? 0) - played.length);
  }

  #drawsOfGroup(group: DrawGroup) {
    const deadline = group.get('deadlineToJoin') ?? 0;
    return this.findByGameName(group.getGameName() ?? '').filter((draw) => Number(draw.get('drawTime')) > deadline);
  }
}
