import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { BaseModel } from 'site/js/models/BaseModel';
import { BallTmpl } from 'site/js/templates/BallRowTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { readRecord, withoutNulls } from 'site/js/utils/common/records';
import type { GameRuleSet } from './ExtendedPlayConfigModel';

export interface DrawResult {
  /** "Regular", which is meant without one, or "Double Play". */
  prizeTierId?: string;
  drawType?: string;
  primary?: string[];
  secondary?: string[];
  multiplier?: string | number;
  primaryRevealOrder?: string[];
}

/** Money in cents. */
export interface PrizeTier {
  id?: string;
  name?: string;
  prizeType?: string;
  /** What is paid with the game's multiplier is a tier of its own, or stands in the two last fields of another. */
  multiplier?: boolean | number | string;
  drawType?: string;
  shareCount?: number;
  shareAmount?: number;
  multiplierShareCount?: number;
  multiplierShareAmount?: number;
}

/** Times in milliseconds of the platform's clock. */
export interface DrawInfo {
  /** The game's `apiName`. */
  gameName: string;
  /** Number of the draw within its game. */
  id?: string;
  /** For pick games "MIDDAY" or "EVENING". */
  name?: string;
  /** "OPEN", "CLOSED", "PAYABLE" and others. */
  status?: string;
  openTime?: number;
  closeTime: number | 'N/A';
  drawTime: number | 'N/A';
  wagerCloseTime?: number;
  wagerAvailable?: boolean;
  subscriptionAvailable?: boolean;
  /** Whole dollars. */
  estimatedJackpot: number | '';
  gameRuleSet?: GameRuleSet;
  results: DrawResult[];
  prizeTiers?: PrizeTier[];
  /** Clock headers of the reply, where one draw was asked for. */
  ktsSystemDate?: string | null;
  ktsGmtOffset?: string | null;
}

type Ranges = Pick<GameConfig, 'minPrimarySelections' | 'primarySelectionsHighNumber'> & { isKeno?: boolean };

const kenoNumbers = 20;

const lastMiddayHour = 14;

/** The platform's own names of pick-game draws differ from place to place: the hour tells. */
const named = (draw: DrawInfo): DrawInfo => {
  if (!gameconfigmanager.getGameConfiguration(draw.gameName)?.isPickGame || !Number(draw.closeTime)) return draw;
  const hour = Number(commonutils.formatDate(Number(draw.closeTime), 'H'));
  return { ...draw, name: hour <= lastMiddayHour ? 'MIDDAY' : 'EVENING' };
};

export class DrawInfoModel extends BaseModel<DrawInfo> {
  /** Draws of two games may have the same `id`; they are two records all the same. */
  override get idAttribute() {
    return '_id';
  }

  override defaults(): Partial<DrawInfo> {
    return { estimatedJackpot: '', gameName: '', closeTime: 'N/A', drawTime: 'N/A', results: [] };
  }

  /** Games without a bonus ball may have `null` for their bonus numbers. */
  override parse(reply: DrawInfo) {
    return named(withoutNulls(readRecord(reply)));
  }

  /** By the clock that its times follow. A draw that is closed for sales is still to come until its time. */
  isDrawn(now = Date.now()) {
    return this.get('status') !== 'OPEN' && !(Number(this.get('drawTime')) > now);
  }

  getCloseTime() {
    const time = this.get('closeTime');
    return time === 'N/A' ? '' : time;
  }

  getDrawTime() {
    const time = this.get('drawTime');
    return time === 'N/A' ? '' : time;
  }

  getFormattedEstimatedJackpot(): string {
    const jackpot = this.get('estimatedJackpot');
    return jackpot ? commonutils.currencyDollarsFormatted(jackpot) : 'N/A';
  }

  getMultiplier() {
    return this.hasWinningNumbers() ? this.#first?.multiplier : undefined;
  }

  getTrevix() {
    return this.#first?.secondary?.[0];
  }

  getDoubleTrevix() {
    return this.#first?.secondary?.[1];
  }

  getPrimaryNumbers() {
    return this.#primaryOf('Regular');
  }

  getSecondaryNumbers() {
    return this.#secondaryOf(this.#resultOf('Regular'));
  }

  getDoublePlayPrimaryNumbers() {
    return this.hasDoublePlayWinningNumbers() ? this.#primaryOf('Double Play') : null;
  }

  getDoublePlaySecondaryNumbers() {
    return this.hasDoublePlayWinningNumbers() ? this.#secondaryOf(this.#resultOf('Double Play')) : null;
  }

  hasDoublePlayWinningNumbers() {
    return this.#results.length > 1;
  }

  hasWinningNumbers() {
    return Boolean(this.#first?.primary?.length);
  }

  getFormattedWinningPrimaryNumbers(padWidth: number, gameConfig: Ranges) {
    const count = gameConfig.isKeno ? kenoNumbers : Number(gameConfig.minPrimarySelections);
    return this.getSpecialBallWinningPrimaryNumbers(this.#first?.primary ?? [], padWidth, gameConfig, undefined, count);
  }

  /** Only of games that have some: what keno's draws carry there are no balls of their own. */
  getFormattedWinningSecondaryNumbers(padWidth: number, cssClass?: string) {
    const game = gameconfigmanager.getGameConfiguration(this.get('gameName'));
    const numbers = (game?.minSecondarySelections && this.#secondaryOf(this.#first)) || [];
    return html`${numbers.map((number) => BallTmpl(this.pad(number, padWidth), cssClass))}`;
  }

  getSpecialBallWinningPrimaryNumbers(
    numbers: readonly string[],
    padWidth: number,
    { minPrimarySelections, primarySelectionsHighNumber }: Ranges,
    cssClass?: string,
    count = Number(minPrimarySelections),
  ) {
    const isDigits = Number(primarySelectionsHighNumber) < 10 && numbers.length === 1;
    const balls = isDigits ? [...String(numbers[0])] : numbers;
    return html`${balls.slice(0, count).map((number) => BallTmpl(this.pad(number, padWidth), cssClass))}`;
  }

  pad<T>(value: T, width: number): T {
    return typeof value === 'string' ? (value.padStart(width, '0') as T) : value;
  }

  get #results() {
    return this.get('results') ?? [];
  }

  get #first() {
    return this.#results[0];
  }

  #resultOf(prizeTier: string) {
    return this.#results.find(({ prizeTierId = 'Regular' }) => prizeTierId === prizeTier);
  }

  /** Some draws carry them at the end of the primary numbers, as "text-number". */
  #secondaryOf({ primary = [], secondary = [] }: DrawResult = {}) {
    if (secondary.length) return secondary;
    const game = gameconfigmanager.getGameConfiguration(this.get('gameName'));
    const count = Number(game?.minSecondarySelections ?? 0);
    if (!count || primary.length <= Number(game?.minPrimarySelections)) return null;
    return primary.slice(-count).map((entry) => String(entry).split('-').at(-1) ?? '');
  }

  #primaryOf(prizeTier: string) {
    const game = gameconfigmanager.getGameConfiguration(this.get('gameName'));
    const count = game?.isKeno ? kenoNumbers : Number(game?.minPrimarySelections ?? Infinity);
    return this.#resultOf(prizeTier)?.primary?.slice(0, count) ?? null;
  }
}
