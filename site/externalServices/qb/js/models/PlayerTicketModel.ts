import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { withoutNullEntries } from 'site/js/utils/common/records';
import { common } from 'site/nls/i18n';
import type { DrawInfoCollection } from './DrawInfoCollection';
import type { DrawInfoModel } from './DrawInfoModel';
import { isTakenBack, type WagerAttributes } from './WagerModel';

/** A wager as the ticket store keeps it. Money in cents. */
export interface StoredWager extends Omit<WagerAttributes, 'rows'> {
  /** One for each draw that was evaluated. */
  prizes?: { drawId: string; amount: number }[];
  freeTicketRequest?: boolean;
  /** Enters the ticket into second chance. */
  webCode?: string;
  /** The number that the player reads on the ticket. */
  correlationId?: string;
}

export interface PlayerTicket {
  /** That of the wager, where the ticket is asked for by it. */
  id?: string;
  /** "DIGITAL" or "PAPER". */
  ticketType: string;
  /** True once the ticket was sent there. */
  sentToSecondChance?: boolean;
  wager: StoredWager;
  /** Set by the screens, as the rest: the game's class name. */
  gameClassName?: string;
  /** Those of its draws that are known: the platform lists the latest ones and the next. */
  draws?: DrawInfoModel[];
  /** The numbers of all that are still to come, known or not, the next one first. */
  drawsToCome?: string[];
  /** The one that is shown. */
  draw?: DrawInfoModel;
}

/** A ticket that the player keeps. Where a draw may be given, the one that is shown is meant without it. */
export class PlayerTicketModel extends BaseModel<PlayerTicket> {
  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/ticket-store/draw-games/wagers`;
  }

  override parse(reply: PlayerTicket) {
    return withoutNullEntries(reply);
  }

  /** With draw times of the phone's clock. */
  setDraws(draws: DrawInfoCollection) {
    const ids = this.#drawIds;
    const listed = draws.findByGameName(this.#wager?.gameName ?? '');
    // Of the draws to come the platform lists only the next one; they are numbered as they come.
    const drawn = listed.filter((draw) => draw.isDrawn()).map((draw) => Number(draw.get('id')));
    return this.set({
      draws: listed.filter((draw) => ids.includes(String(draw.get('id')))),
      drawsToCome: ids.filter((id) => !drawn.some((latest) => latest >= Number(id)) && !this.#prizesIn(id).length),
    });
  }

  /** Each stands there once. */
  addDraws(draws: readonly DrawInfoModel[]) {
    return this.set('draws', [...new Set([...(this.get('draws') ?? []), ...draws])]);
  }

  getDrawModel(id: string) {
    return this.get('draws')?.find((draw) => String(draw.get('id')) === id);
  }

  isCancelled() {
    return isTakenBack(this.#wager?.status);
  }

  /** Nothing more can come of it: it is known how it ended in each of its draws. */
  isOver() {
    return this.isCancelled() || this.#drawIds.every((id) => this.#prizesIn(id).length > 0);
  }

  isSubscription() {
    return this.#wager?.type === 'SUBSCRIPTION';
  }

  isWinner(draw = this.get('draw')) {
    return this.getWinningPlays(draw) > 0;
  }

  getWinningPlays(draw = this.get('draw')) {
    return this.#prizesOf(draw).filter(({ amount }) => amount > 0).length;
  }

  getPrize(draw = this.get('draw')) {
    return this.#prizesOf(draw).reduce((sum, { amount = 0 }) => sum + amount, 0);
  }

  /** What it has won in its other draws. */
  getPrizeBeside(draw: DrawInfoModel) {
    const prizes = this.#wager?.prizes ?? [];
    return prizes.reduce((sum, { amount = 0 }) => sum + amount, 0) - this.getPrize(draw);
  }

  /** The draws in which it has won money. */
  getWonDrawIds() {
    const won = this.#wager?.prizes?.filter(({ amount }) => amount > 0) ?? [];
    return [...new Set(won.map(({ drawId }) => String(drawId)))];
  }

  /** The draws that are evaluated, and in which it has won no money. */
  getUnpaidDrawIds() {
    const won = this.getWonDrawIds();
    const evaluated = this.#wager?.prizes?.map(({ drawId }) => String(drawId)) ?? [];
    return [...new Set(evaluated)].filter((id) => !won.includes(id));
  }

  /** Whether it is known how the ticket ended in the draw. */
  isEvaluated(draw = this.get('draw')) {
    return this.#prizesOf(draw).length > 0;
  }

  isSecondChanceAvailable() {
    return this.get('sentToSecondChance') !== true;
  }

  isAON() {
    return this.get('gameClassName') === 'aon';
  }

  getMultiplierName() {
    return this.get('gameClassName') === 'powerball' ? common.powerplay : common.multiplier;
  }

  hasMultiplier() {
    return this.#firstBoard?.multiplier ?? false;
  }

  hasDrawName(name: string) {
    return this.get('draw')?.get('name')?.toUpperCase() === name.toUpperCase();
  }

  /** The group of the bet type that was played: "STRAIGHT". */
  getBetType(draw = this.get('draw')) {
    const played = this.#firstBoard?.betType;
    // What is bought in the app has the label in the place of the id.
    const { betTypeLabels = {} } = gameconfigmanager.getGameConfiguration(this.#wager?.gameName)?.i18n ?? {};
    const betTypes = draw?.get('gameRuleSet')?.betTypes;
    return betTypes?.find(({ id }) => id === played || (played && betTypeLabels[id] === played))?.groupId;
  }

  hasReveRadaz() {
    return this.#wager?.addonPlayed;
  }

  /** Of a pick game's ticket `duration` may count days, with two draws each. */
  getDrawCount() {
    return Math.max(this.#wager?.duration ?? 0, this.#drawIds.length);
  }

  /** Which of the ticket's draws it is, from 1; 0 when it is none of them. */
  getDrawNumber(drawId: string) {
    return this.#drawIds.indexOf(drawId) + 1;
  }

  get #wager(): StoredWager | undefined {
    return this.get('wager');
  }

  get #firstBoard() {
    return this.#wager?.boards?.[0];
  }

  get #drawIds() {
    const { drawId, drawIds } = this.#wager ?? {};
    return (drawId == null ? (drawIds ?? []) : [drawId]).map(String);
  }

  #prizesOf(draw?: DrawInfoModel) {
    return this.#prizesIn(String(draw?.get('id')));
  }

  #prizesIn(id: string) {
    return this.#wager?.prizes?.filter(({ drawId }) => String(drawId) === id) ?? [];
  }
}
