/** The rules of one game as the platform sends them; money in cents. */
export interface RuleSet {
  gameId: string;
  /**
   * The price of one board; the generator's sums are this times the number of boards.
   */
  basePrice: number;
  maxPrice: number;
  basePointsPrice: number;
  multiplierPrice?: number;
  /**
   * Follows from `multiplierPrice`: true for pwrb with 100, false for loto, which gives none.
   */
  multiplierAvailable: boolean;
  quickPickAvailable: boolean;
  minBoards: number;
  maxBoards: number;
  /**
   * Equal to the maximum except in keno, where a player may pick from 1 to 10 numbers.
   */
  minPrimarySelections: number;
  maxPrimarySelections: number;
  primarySelectionsLowNumber: number;
  primarySelectionsHighNumber: number;
  /**
   * The four secondary fields come together, or not at all for a game with a single pool.
   */
  minSecondarySelections?: number;
  maxSecondarySelections?: number;
  secondarySelectionsLowNumber?: number;
  secondarySelectionsHighNumber?: number;
  /** Numbers of draws that one wager may cover. */
  durations: number[];
  /**
   * Durations count draws, not weeks: 13, 26 and 52 weeks at the usual two draws a week are 26, 52
   * and 104, and at the 14 of a pick game 182, 364 and 728.
   */
  subscriptionRules: { durations: number[]; durationUnit: 'DRAWS'; maxAdvancedDraw: number };
  stakes?: number[];
  drawNames?: string[];
  grids?: { id: string; stake: number }[];
  betTypes: BetType[];
}

interface BetType {
  id: string;
  groupId?: string;
  primarySelectionsRules: { numberOfSelections: number };
  secondarySelectionsRules?: { numberOfSelections: number };
  /**
   * 1 when the order is fixed; 6 and 24 are the orders of three and of four different digits.
   */
  combinations: number;
}

/**
 * `count` is how many numbers are picked, and `high` is the largest of them; the smallest is 1
 * unless a game says otherwise.
 */
interface Pool {
  count: number;
  high: number;
}

/**
 * Builds the full rules from the few values in which games differ. `rules` is spread last, so what
 * a game passes wins over the value worked out here, even an explicit undefined. `secondary` and
 * `drawsPerWeek` are split off first, as they are input only and must not end up in the reply.
 */
const ruleSet = (
  gameId: string,
  basePrice: number,
  primary: Pool,
  { secondary, drawsPerWeek = 2, ...rules }: Partial<RuleSet> & { secondary?: Pool; drawsPerWeek?: number } = {},
): RuleSet => {
  // Settled before the object is built because `maxPrice` needs both: pwrb gets 2 × 200 × 10 × 12
  // = 48,000 and keno 2 × 100 × 1 × 20 = 4,000.
  const maxBoards = rules.maxBoards ?? 10;
  const durations = rules.durations ?? [1, 2, 3, 4, 5, 8, 10, 12];
  return {
    gameId,
    basePrice,
    maxPrice: 2 * basePrice * maxBoards * Math.max(...durations),
    basePointsPrice: basePrice,
    multiplierAvailable: Boolean(rules.multiplierPrice),
    quickPickAvailable: true,
    minBoards: 1,
    maxBoards,
    minPrimarySelections: primary.count,
    maxPrimarySelections: primary.count,
    primarySelectionsLowNumber: 1,
    primarySelectionsHighNumber: primary.high,
    ...(secondary && {
      minSecondarySelections: secondary.count,
      maxSecondarySelections: secondary.count,
      secondarySelectionsLowNumber: 1,
      secondarySelectionsHighNumber: secondary.high,
    }),
    durations,
    subscriptionRules: {
      durations: [13, 26, 52].map((weeks) => weeks * drawsPerWeek),
      durationUnit: 'DRAWS',
      maxAdvancedDraw: 1,
    },
    betTypes: [
      {
        id: 'Regular',
        primarySelectionsRules: { numberOfSelections: primary.count },
        ...(secondary && { secondarySelectionsRules: { numberOfSelections: secondary.count } }),
        combinations: 1,
      },
    ],
    ...rules,
  };
};

const betType = (id: string, groupId: string, numberOfSelections: number, combinations = 1): BetType => ({
  id,
  groupId,
  primarySelectionsRules: { numberOfSelections },
  combinations,
});

/**
 * Digits run from 0 to 9, so the low number replaces the usual 1. Two named draws on seven days
 * make the 14 a week. The given bet types take the place of 'Regular', which these games do not
 * have.
 */
const pickGame = (gameId: string, digits: number, betTypes: BetType[], grids: RuleSet['grids']) =>
  ruleSet(
    gameId,
    50,
    { count: digits, high: 9 },
    {
      drawsPerWeek: 14,
      primarySelectionsLowNumber: 0,
      durations: [1, 2, 3, 4, 5, 6, 7, 14],
      stakes: [1, 2],
      drawNames: ['EVENING', 'MIDDAY'],
      grids,
      betTypes,
    },
  );

const grid = (id: string, stake: number) => ({ id, stake });

/**
 * Ids have to be unique, since a lookup takes the first match, and they are compared with case.
 * The game generator treats pwrb, mega and c4l as equal in base price and board limit and fills up
 * with csh5 or pck3, so a change to one of these prices or limits can upset its sums.
 */
export const gameRuleSets: RuleSet[] = [
  ruleSet('pwrb', 200, { count: 5, high: 69 }, { secondary: { count: 1, high: 26 }, multiplierPrice: 100 }),
  ruleSet('mega', 200, { count: 5, high: 70 }, { secondary: { count: 1, high: 25 }, multiplierPrice: 100 }),
  ruleSet('loto', 200, { count: 6, high: 44 }),
  ruleSet('c4l', 200, { count: 5, high: 60 }, { secondary: { count: 1, high: 4 } }),
  ruleSet('life', 200, { count: 5, high: 48 }, { secondary: { count: 1, high: 18 } }),
  ruleSet('csh5', 100, { count: 5, high: 39 }),
  pickGame(
    'pck3',
    3,
    [
      betType('Str', 'STRAIGHT', 3),
      betType('Box6', 'BOX', 3, 6),
      betType('Frn2', 'FRONT', 2),
      betType('Bck2', 'BACK', 2),
      betType('S/B6', 'STR/BOX', 3, 6),
      betType('Cmb6', 'COMBO', 3, 6),
      betType('1-OFF', '1-OFF', 3),
    ],
    [grid('1', 100), grid('2', 200)],
  ),
  pickGame(
    'pck4',
    4,
    [
      betType('Str', 'STRAIGHT', 4),
      betType('Box24', 'BOX', 4, 24),
      betType('S/B24', 'STR/BOX', 4, 24),
      betType('Cb24', 'COMBO', 4, 24),
      betType('Frn2', 'FRONT', 2),
      betType('Mid2', 'MIDDLE', 2),
      betType('Bck2', 'BACK', 2),
      betType('Frn3', 'FRONT', 3),
      betType('Bck3', 'BACK', 3),
      betType('1-off', '1-OFF', 4),
    ],
    [grid('1', 100), grid('2', 200), grid('3', 300), grid('125', 400), grid('136', 500)],
  ),
  ruleSet(
    'keno',
    100,
    { count: 10, high: 80 },
    {
      minPrimarySelections: 1,
      multiplierPrice: 100,
      durations: [1, 2, 3, 4, 5, 10, 20],
      stakes: [1, 2, 3, 4, 5, 10, 20, 25],
      maxBoards: 1,
    },
  ),
  ruleSet('ALL OR NOTHING', 200, { count: 12, high: 24 }, { drawsPerWeek: 28 }),
  ruleSet('Euro Jackpot', 200, { count: 5, high: 50 }, { secondary: { count: 2, high: 12 } }),
  ruleSet('Euro Millions', 250, { count: 5, high: 50 }, { secondary: { count: 2, high: 12 } }),
];

/**
 * Gives undefined for a missing or unknown game; `rulesOf` throws instead.
 */
export const rulesNamed = (game?: string) => gameRuleSets.find(({ gameId }) => gameId === game);

/** Where there have to be some. */
export const rulesOf = (game: string) => {
  const rules = rulesNamed(game);
  if (!rules) throw new Error(`there are no rules for ${game}`);
  return rules;
};
