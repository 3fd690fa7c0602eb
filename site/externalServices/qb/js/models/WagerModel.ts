import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { hashOf } from 'site/js/utils/common/hash';
import { common } from 'site/nls/i18n';
import type { QuickPickCollection } from './QuickPickCollection';

/** A number of a play; it may have come as text. */
export interface NumberEntry {
  number: number | string;
  quickPick: boolean;
}

/** One play, as the phone edits it. */
export interface WagerRow {
  primary: NumberEntry[];
  /** Empty in games without a second set of numbers. */
  secondary: NumberEntry[];
  primarySelectionsQuickpicked?: boolean;
}

/** One play, as the platform takes it. */
export interface WagerBoard {
  multiplier?: boolean;
  betType?: string;
  primarySelections?: (number | string)[];
  primarySelectionsQuickpicked?: boolean;
  quickPickCount?: number;
  secondarySelections?: (number | string)[];
  secondarySelectionsQuickpicked?: boolean;
  secondaryQuickPickCount?: number;
  quickpick?: boolean;
}

interface AddonWager {
  boards: { selections: (number | string)[]; stake: number }[];
}

/** Money in cents (or points, see `paymentType`), times in milliseconds. */
export interface WagerAttributes {
  id?: string;
  type: string;
  /** The game's `apiName`. */
  gameName: string | null;
  /** Number of consecutive draws. */
  duration: number;
  drawNames?: string[];
  /** For how many weeks ahead it was bought. */
  drawWeeks?: number;
  price: number | null;
  stake?: number;
  amountPerDraw?: number;
  boards: WagerBoard[];
  /** The plays; the boards are made of them whenever the wager is sent. */
  rows?: WagerRow[];
  /** The add-on that multiplies prizes, or Vexa Match in the games that have it. */
  multiplier?: boolean;
  doubleplay?: boolean;
  trevix?: boolean;
  doubleTrevix?: boolean;
  spots?: number;
  /** How many numbers the player has chosen to play in keno; `spots` is the platform's. */
  spot?: number;
  betType?: string;
  betTypeName?: string;
  addonWagers?: AddonWager[];
  addonPlayed?: boolean;
  delay: number;
  /** Tells the platform that two attempts are one purchase. */
  requestId?: string;
  channel?: string;
  paymentType?: string;
  paymentAmount?: number;
  status: string | null;
  error: { code?: string } | null;
  /** Seconds when below 10^10. */
  drawStartDate?: number;
  drawEndDate?: number;
  drawId?: string;
  drawIds?: string[];
  serialNumber?: string;
  signature?: string;
  ticketId?: string;
  /** Of the playslip that the wager stands in. */
  playslipId?: number;
  drawNumbers?: number[];
  transactionTime?: number;
  discountAmount?: number;
  subscriptionId?: string;
  promotion?: object;
  /** Templates of plays that the platform gives with the wager; sent back with their numbers. */
  freeTickets?: { gameName?: string | null; boards?: WagerBoard[] }[];
  voucherCode?: string;
  groupId?: string;
  originSource?: 'wager' | 'sub';
  drawDate?: number | string;
  isFavorite?: boolean;
  isSub?: boolean;
  cid?: string;
  digest?: string;
  productId?: number;
  amount?: number;
}

const keptOnThePhone = [
  'drawIds',
  'rows',
  'multiplier',
  'drawDate',
  'ticketId',
  'betType',
  'betTypeName',
  'channel',
  'id',
  'drawStartDate',
  'drawId',
  'originSource',
  'status',
  'serialNumber',
  'signature',
  'isFavorite',
  'cid',
  'isSub',
  'transactionTime',
  'amountPerDraw',
  'spot',
] as const satisfies (keyof WagerAttributes)[];

type WagerJSON = Omit<WagerAttributes, (typeof keptOnThePhone)[number]>;

const entries = (numbers: readonly (number | string)[] = [], quickPick = false): NumberEntry[] =>
  numbers.map((number) => ({ number, quickPick }));
const numbersOf = (list: readonly NumberEntry[]) => list.map(({ number }) => number);
const quickPicksOf = (list: readonly NumberEntry[]) => list.filter(({ quickPick }) => quickPick).length;
const isQuickPicked = (list: readonly NumberEntry[]) => list.length > 0 && quickPicksOf(list) === list.length;

const takenBack = ['REJECTED', 'CANCELLED', 'DELETED', 'CANCELED', 'TERMINATED'];

/** Of a wager or a subscription: the platform has refused it, or has taken it back. */
export const isTakenBack = (status?: string | null) => takenBack.includes(status ?? '');

/** Times below 10^10 are seconds. */
export const inMilliseconds = (time: number) => (time < 1e10 ? time * 1000 : time);

/** A draw-game wager, from the first number picked to the platform's answer. */
export class WagerModel extends BaseModel<WagerAttributes> {
  #cartId?: string;

  override defaults(): Partial<WagerAttributes> {
    return {
      type: 'NORMAL',
      gameName: null,
      duration: 1,
      price: null,
      boards: [],
      delay: 0,
      status: null,
      error: null,
    };
  }

  override urlRoot() {
    const host = mobileconfig.drawGamesServiceHost;
    return this.#cartId ? `${host}/carts/${this.#cartId}/draw-games/wagers` : `${host}/draw-games/wagers`;
  }

  setCartUrl(cartId: unknown) {
    if (typeof cartId === 'string') this.#cartId = cartId;
  }

  getGroupUrl() {
    return `${mobileconfig.serviceHostExact}/api/v2/draw-games/syndicates/${this.get('groupId')}/wager`;
  }

  /** The wager service answers with a list of one. What is no record says nothing. */
  override parse(reply: unknown): Partial<WagerAttributes> {
    const record = Array.isArray(reply) ? reply[0] : reply;
    return typeof record === 'object' ? (record ?? {}) : {};
  }

  addRow(primary: readonly (number | string)[], secondary: readonly (number | string)[] = [], quickPick = false) {
    const row = { primary: entries(primary, quickPick), secondary: entries(secondary, quickPick) };
    this.set('rows', [...this.#rows, row]);
    return row;
  }

  updateRow(
    index: number,
    primary: readonly (number | string)[],
    secondary: readonly (number | string)[] = [],
    quickPick = false,
  ) {
    const row = { primary: entries(primary, quickPick), secondary: entries(secondary, quickPick) };
    this.set('rows', Object.assign([...this.#rows], { [index]: row }));
    return row;
  }

  /** Takes the drawn numbers out of `picks`: for each play one entry, or two in games with secondary numbers. */
  addRowsFromQuickPicks(picks: QuickPickCollection, hasSecondary = false, replace = false) {
    if (replace) this.set('rows', []);
    while (picks.length) {
      const primary = picks.shift()?.get('boards')?.[0];
      const secondary = hasSecondary ? picks.shift()?.get('boards')?.[0] : [];
      this.addRow(primary ?? [], secondary ?? [], true);
    }
    return this;
  }

  removeRow(index: number) {
    const rows = this.#rows.filter((_, at) => at !== index);
    return rows.length < this.#rows.length ? this.set('rows', rows) : this;
  }

  populateRowsFromBoards() {
    const boards = this.get('boards') ?? [];
    const rows = boards.map(({ primarySelections, secondarySelections, quickpick }) => ({
      primary: entries(primarySelections?.map(Number), quickpick),
      secondary: entries(secondarySelections?.map(Number), quickpick),
    }));
    this.set({ boards, rows, multiplier: boards[0]?.multiplier, betType: boards[0]?.betType });
    return this;
  }

  getDrawDate() {
    return this.#formatted(this.get('drawStartDate'));
  }

  getDrawEndDate() {
    return this.#formatted(this.get('drawEndDate'));
  }

  getSpots() {
    return this.#rows[0]?.primary.length;
  }

  isPowerplay() {
    return this.get('multiplier') ?? false;
  }

  setReveRadazAddOnWager(addOn: AddonWager) {
    return this.set({ addonWagers: [...(this.get('addonWagers') ?? []), addOn], addonPlayed: true });
  }

  setSimpleReveRadazAddOnWager({ grids }: Pick<GameConfig, 'grids'>) {
    const grid = grids?.[0];
    return grid ? this.setReveRadazAddOnWager({ boards: [{ selections: [grid.id], stake: grid.stake }] }) : this;
  }

  unsetReveRadazAddOnWager() {
    this.unset('addonPlayed');
    return this.set('addonWagers', []);
  }

  /** Stands for the same wager in the page: the copy keeps the client id. */
  override clone(): this {
    return Object.assign(new WagerModel(structuredClone(this.attributes)), { cid: this.cid }) as this;
  }

  /** A list of one, as the wager service takes it; other bodies hold its single element. */
  override toJSON(): [WagerJSON] {
    const json: Partial<WagerAttributes> = {
      ...this.attributes,
      boards: this._createBoardDTO(),
      digest: this._calculateChecksum(),
    };
    for (const name of keptOnThePhone) delete json[name];
    return [json as WagerJSON];
  }

  _createBoardDTO(): WagerBoard[] {
    const { multiplier, betType } = this.attributes;
    return this.#rows.map(({ primary, secondary = [], primarySelectionsQuickpicked }) => {
      const picked = isQuickPicked(primary);
      const board: WagerBoard = {
        multiplier: multiplier ?? false,
        ...(betType && { betType }),
        primarySelections: numbersOf(primary),
        primarySelectionsQuickpicked: picked,
        quickPickCount: quickPicksOf(primary),
        quickpick: picked || primarySelectionsQuickpicked === true,
      };
      if (!secondary.length) return board;
      return {
        ...board,
        secondarySelections: numbersOf(secondary),
        secondarySelectionsQuickpicked: isQuickPicked(secondary),
        secondaryQuickPickCount: quickPicksOf(secondary),
        quickpick: picked && isQuickPicked(secondary),
      };
    });
  }

  /** By this the platform sees that a wager arrived as it was sent. */
  _calculateChecksum() {
    const { gameName, duration, drawNames = [], stake = 0, addonWagers, multiplier, betType } = this.attributes;
    const game = gameconfigmanager.getGameConfiguration(gameName);
    const staked = String(Math.trunc(stake) + (addonWagers?.[0]?.boards[0]?.stake ?? 0));
    const text = [
      gameName ?? '',
      duration,
      ...drawNames,
      this.#rows.length,
      game && !game.isPickGame ? staked : '',
      multiplier ? 'TRUE' : '',
      ...this.#rows.flatMap(({ primary, secondary = [] }) => [
        ...(game?.isPickGame ? [betType ?? '', staked] : []),
        ...numbersOf([...primary, ...secondary]),
      ]),
    ].join('');
    console.log('[InternetWager] calculating wager checksum for', text);
    return hashOf(text);
  }

  get #rows(): WagerRow[] {
    return this.get('rows') ?? [];
  }

  #formatted(time?: number) {
    return time ? commonutils.formatDate(inMilliseconds(time), common.dateFormats.wagerGetDrawDate) : '';
  }
}
