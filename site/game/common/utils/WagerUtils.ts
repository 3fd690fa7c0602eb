import { mobileconfig } from 'site/config/MobileConfig';
import type { NumberEntry, WagerAttributes, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { toWords } from 'site/js/utils/common/numberToWord';
import { gameconfigmanager, vexaMatchPrice } from './GameConfigurationManager';

/** All that the rules read of a wager; money in cents. */
export interface Wager {
  readonly attributes: Partial<WagerAttributes>;
}
type Row = Partial<WagerRow>;

const einstants = 19;
const drawCodes: Record<string, number> = { MIDDAY: 1, EVENING: 2, BOTH: 3 };

const { gameNamed } = gameconfigmanager;

const numbersOf = (entries: readonly NumberEntry[] = []) => entries.map(({ number }) => number);
const quickPicksOf = (entries: readonly NumberEntry[] = []) => entries.filter(({ quickPick }) => quickPick).length;
const sorted = (entries: readonly NumberEntry[] = []) =>
  [...entries].sort((a, b) => Number(a.number) - Number(b.number));

const labelOf = ({ i18n: { betTypeLabels = {} } }: GameConfig, betType = ''): string | undefined =>
  betTypeLabels[betType] ?? Object.values(betTypeLabels).find((label) => label.toUpperCase() === betType.toUpperCase());

/** The amount as a terminal reads it: as so many times the game's price. */
const timesPrice = (amount: number, { basePrice = 0 }: GameConfig) => {
  const times = amount / basePrice;
  if (!Number.isFinite(times)) throw new Error('What a play costs is not known.');
  return times;
};

/** How many of the orders that a combo play pays for are the same, because digits repeat. */
const sameOrders = (digits: number, { primary }: WagerRow) => {
  const drawn = numbersOf(primary).map(Number);
  if (drawn.length !== digits || drawn.some((digit) => !(digit >= 0 && digit <= 9))) return 1;
  const counts = drawn.map((digit) => drawn.filter((other) => other === digit).length);
  const different = new Set(drawn).size;
  if (different === digits) return 1;
  if (digits === 3 || different === 3) return 2;
  return Math.max(...counts) > 2 ? 6 : 4;
};

/** The rules of the draw games: plays, prices, ranges, and the text that a retailer's terminal reads. */
export const wagerutils = {
  getPrimaryNumbers: (row?: Row) => numbersOf(row?.primary),
  getSecondaryNumbers: (row?: Row) => numbersOf(row?.secondary),
  flattenRow: (row?: Row) => [...numbersOf(row?.primary), ...numbersOf(row?.secondary)],

  getQuickPickCount: (row?: Row) => ({
    primaryQPCount: quickPicksOf(row?.primary),
    secondaryQPCount: quickPicksOf(row?.secondary),
  }),

  isQPRowNumbers: (entries: readonly NumberEntry[] = []) =>
    entries.length > 0 && quickPicksOf(entries) === entries.length,

  isQPRow: (row: Row) => wagerutils.isQPRowNumbers(row.primary) || row.primarySelectionsQuickpicked === true,

  /** Sorts the row itself. */
  sortRow: (row: WagerRow) => Object.assign(row, { primary: sorted(row.primary), secondary: sorted(row.secondary) }),

  /** Every number lies within the game's ranges. */
  validateBoards({ attributes: { rows = [] } }: Wager, game: GameConfig) {
    const within = (entries: NumberEntry[] = [], low = -Infinity, high = Infinity) =>
      numbersOf(entries).every((number) => Number(number) >= low && Number(number) <= high);
    return rows.every(
      ({ primary, secondary }) =>
        within(primary, game.primarySelectionsLowNumber, game.primarySelectionsHighNumber) &&
        within(secondary, game.secondarySelectionsLowNumber, game.secondarySelectionsHighNumber),
    );
  },

  /** Bet types that allow a digit more than once. */
  getDuplicateBetType: ({ attributes: { gameName } }: Wager) => gameNamed(gameName).duplicateBetType ?? [],

  /** The bet type as players read it, from the platform's id or from the label itself. */
  getBetTypeLabel: ({ attributes: { gameName } }: Wager, betType?: string) => labelOf(gameNamed(gameName), betType),

  supportsReveRadaz: ({ grids }: Pick<GameConfig, 'grids'>) => Boolean(grids?.[0]?.id && grids[0].stake),

  /** For each row by how much its combo play is cheaper than one of different digits. */
  getDuplicateCost({ attributes: { gameName, rows = [] } }: Wager, betType?: string) {
    const game = gameNamed(gameName);
    if (!rows.length) return [1];
    return rows.map((row) => (labelOf(game, betType) === 'Combo' ? sameOrders(game.isPick3 ? 3 : 4, row) : 1));
  },

  /** For each row how many times its stake it costs; once where the game has no price for the bet type. */
  getBetTypeCost(wager: Wager, betType?: string) {
    const game = gameNamed(wager.attributes.gameName);
    const cost = game.betTypeCostMappings?.[labelOf(game, betType) ?? ''] ?? 1;
    return wagerutils.getDuplicateCost(wager, betType).map((divisor) => cost / divisor);
  },

  /** What one play is bought for. */
  calculateStake({ attributes }: Wager): number {
    const { gameName, stake, amountPerDraw, price, duration } = attributes;
    const { isKeno, hasStake, stakes, basePrice = 0 } = gameNamed(gameName);
    if (isKeno && amountPerDraw) return amountPerDraw;
    if (isKeno && price && duration) return price / duration;
    return stake || (hasStake ? (stakes?.[0] ?? 1) * basePrice : basePrice);
  },

  calculateAmountPerDraw(wager: Wager): number {
    const { gameName, stake, multiplier } = wager.attributes;
    if (!gameNamed(gameName).isKeno || !stake) return wagerutils.calculateStake(wager);
    return multiplier ? stake / 2 : stake;
  },

  calculateWagerPrice(wager: Wager): number {
    const { gameName, productId, amount = 0, rows = [], drawNames, betType, ...attributes } = wager.attributes;
    if (productId === einstants || gameName === 'einstants') return amount;

    const game = gameNamed(gameName);
    const { multiplier, doubleplay, trevix, doubleTrevix } = attributes;
    const draws = attributes.duration || 1;
    if (game.isKeno) {
      return (attributes.stake ?? 0) * draws * (multiplier ? 2 : 1) * (trevix ? 2 : 1) * (doubleTrevix ? 3 : 1);
    }

    // Of Lotto two rows are one play.
    const plays = game.isLotto ? Math.trunc(rows.length / 2) : rows.length;
    if (!plays) return 0;
    const stake = wagerutils.calculateStake(wager);
    const vexaMatch = multiplier && game.isReveRadaz ? vexaMatchPrice * plays : 0;
    if (game.isPickGame) {
      const drawsPerDay = drawNames?.[0] === 'BOTH' ? 2 : 1;
      const staked = wagerutils.getBetTypeCost(wager, betType).reduce((sum, cost) => sum + cost * stake, 0);
      return drawsPerDay * (staked * draws + vexaMatch);
    }
    const addOns = [multiplier && !game.isReveRadaz, doubleplay].filter(Boolean).length;
    return plays * (stake + addOns * (game.multiplierPrice ?? 0)) * draws + vexaMatch;
  },

  /** What a retailer's terminal reads from the playslip's code. */
  getQRCodeDataString({ attributes }: Wager, gameName: string) {
    const game = gameNamed(gameName);
    const { isPickGame, isKeno, isPowerball, isReveRadaz, basePrice = 0, i18n } = game;
    const { duration, rows = [], stake, multiplier, doubleplay, trevix, doubleTrevix, drawNames } = attributes;
    const yesNo = (flag?: boolean) => (flag ? 'Y' : 'N');
    const betType = labelOf(game, attributes.betType) ?? '';
    const numbers = rows
      .flatMap(wagerutils.flattenRow)
      .map((number) => String(number).padStart(isPickGame ? 1 : 2, '0'));
    const text = [
      `LOT${mobileconfig.siteId}:W${game.qrCode}D${duration || 1}`,
      isReveRadaz ? `E${multiplier ? 1 : 0}` : i18n.megaplier && `M${yesNo(multiplier)}`,
      isPowerball && `H${yesNo(doubleplay)}`,
      !isPickGame && !isKeno && 'K0',
      isPickGame && `A${stake ? timesPrice(stake, game) : basePrice / 100}`,
      isPickGame && game.betTypeQRCodeMappings?.[betType],
      isKeno && `A${timesPrice(stake ?? 0, game)}G${trevix ? 1 : doubleTrevix ? 2 : 0}N${rows[0]?.primary.length ?? 0}`,
      'S',
      ...numbers,
      isPickGame && `T${drawCodes[drawNames?.[0] ?? ''] ?? 0}`,
      isKeno && 'T0',
    ]
      .filter(Boolean)
      .join('');
    console.log('data =', text);
    return text;
  },

  /** "2  Weeks Subscription", where the draws are whole weeks of the game. */
  createSubscriptionText(draws: number, gameName: string) {
    const { drawsPerWeek } = gameNamed(gameName);
    const weeks = drawsPerWeek ? draws / drawsPerWeek : 0;
    if (!weeks || !Number.isInteger(weeks)) return '';
    return weeks === 1 ? '1 Week Subscription' : `${weeks}  Weeks Subscription`;
  },

  /** Style classes of a row with so many balls: "results six-balls". */
  determineBoardClass: (balls: number) => `results ${toWords(balls)}balls`,
};
