/*
 * Builds the catalog of instant games from one fixed list of records. The summaries and the
 * content entries are made once, when the module loads, while einstantGame works out a single
 * game's prizes on request. Prizes come from the record or, where it has none, from fixed shares
 * of the top prize, and the winning tickets left are then spread over them. A new record therefore
 * appears in the summaries, the content and the details alike.
 */
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';

interface Game {
  id: number;
  /**
   * einstantGame finds a game by this number, not by `id`, so it has to be unique in the list.
   */
  versionId: number;
  name: string;
  /** Names its documents on the content service. */
  slug: string;
  price: number;
  /** Cents. */
  topPrize: number;
  /** As the game's own table names it, where that differs. */
  topInTable?: { name?: string; prize?: number };
  /** All prizes, and those that stand in the game's own table; made from the top prize when absent. */
  prizes?: { all: readonly number[]; table: readonly number[] };
  grid: number | null;
  theme: string;
  /**
   * Must not be lower than `winners`, because the difference is given as the number of tickets
   * left that win nothing.
   */
  unsold: number;
  winners: number;
  release: number;
  size: readonly [width: number, height: number];
  /**
   * Just `price` when absent. The order is passed on as it stands, and `price` remains the default
   * wherever it is listed: first in [300, 50], last in [50, 200, 100].
   */
  prices?: number[];
  /**
   * Also gives the game a number of spots to play; a game without it is listed under eGames.
   */
  group?: 'Keno';
  isNew?: boolean;
  build?: string;
}

const games: readonly Game[] = [
  {
    id: 480,
    versionId: 498,
    name: 'Quartz Harbor',
    slug: 'quartz-harbor',
    price: 100,
    prices: [50, 200, 100],
    topPrize: 50_000,
    grid: null,
    theme: 'Bingo',
    unsold: 2_894_915,
    winners: 120_857,
    release: 1_527_071_855_386,
    size: [678, 678],
  },
  {
    id: 124,
    versionId: 142,
    name: 'Velvet Canyon',
    slug: 'velvet-canyon',
    price: 500,
    topPrize: 5_000_000,
    grid: 23,
    theme: 'Whimsical',
    unsold: 9,
    winners: 1,
    release: 1_499_082_016_994,
    size: [800, 600],
    build: 'KNM06v001',
    prizes: {
      all: [
        5_000_000, 305_500, 250_000, 125_000, 100_000, 50_000, 25_000, 20_000, 17_000, 15_000, 14_000, 12_000, 11_000,
        10_000, 8000, 7500, 7000, 6500, 6000, 5500, 5000, 4500, 4000, 3000, 2500, 2000, 1500, 1000, 500,
      ],
      table: [5_000_000, 250_000, 25_000, 10_000, 5000, 2000, 1000, 500],
    },
  },
  {
    id: 309,
    versionId: 327,
    name: 'Ember Drift',
    slug: 'ember-drift1',
    price: 300,
    topPrize: 1_000_000,
    grid: 12,
    theme: 'Whimsical',
    unsold: 43,
    winners: 22,
    release: 1_498_729_743_780,
    size: [800, 600],
    build: 'KNM06v001',
  },
  {
    id: 456,
    versionId: 474,
    name: 'Nimbus Grid',
    slug: 'nimbus-grid',
    price: 50,
    prices: [50, 100],
    topPrize: 350,
    topInTable: { name: '1' },
    grid: null,
    theme: 'Arcade',
    unsold: 46,
    winners: 12,
    release: 1_505_211_180_402,
    size: [960, 600],
    group: 'Keno',
    isNew: true,
  },
  {
    id: 445,
    versionId: 462,
    name: 'Orchid Lane',
    slug: 'orchid-lane',
    price: 100,
    topPrize: 250_000,
    topInTable: { name: '15 Words' },
    grid: 119,
    theme: 'Arcade',
    unsold: 1552,
    winners: 777,
    release: 1_503_036_855_450,
    size: [900, 600],
  },
  {
    id: 409,
    versionId: 427,
    name: 'Cobalt Bells',
    slug: 'cobalt-bells1',
    price: 300,
    prices: [300, 50],
    topPrize: 6_000_000,
    topInTable: { prize: 1_500_000 },
    grid: null,
    theme: 'Arcade',
    unsold: 609,
    winners: 364,
    release: 1_500_023_802_591,
    size: [960, 600],
  },
  {
    id: 437,
    versionId: 455,
    name: 'Orchid Lane Deluxe',
    slug: 'orchid-lane1',
    price: 300,
    topPrize: 5_000_000,
    topInTable: { name: '15 Words' },
    grid: 114,
    theme: 'Arcade',
    unsold: 2712,
    winners: 1629,
    release: 1_502_361_214_224,
    size: [960, 600],
  },
];

/**
 * The counts stay null in the summaries and prize tables; einstantGame writes numbers over two of
 * them for the prize structure.
 */
const division = (number: number, prize: number, description = String(number)) => ({
  division: number,
  description,
  prize,
  numberOfUnsoldWagers: null,
  numberOfRemainingWinners: null,
  numberOfInitialWagers: null,
});

/**
 * Name and prize fall back separately. A top prize of 6,000,000 with a table prize of 1,500,000
 * gives a row named A with the lower amount, while a record with just a name keeps its top prize.
 */
const topInTable = ({ topPrize, topInTable: { name = 'A', prize = topPrize } = {} }: Game) => division(1, prize, name);

/**
 * The prize lists are null here because the catalog goes without them; einstantGame spreads this
 * summary and fills them in.
 */
const summaryOf = (game: Game): EinstantGame => {
  const { group, prices = [game.price] } = game;
  const [width, height] = game.size;
  return {
    id: game.id,
    externalId: null,
    versionId: game.versionId,
    name: game.name,
    version: game.build ?? 'DEFAULT',
    description: `Win up to $${(game.topPrize / 100).toLocaleString('en-US')}!`,
    organizationName: 'Riverlight Studio',
    productId: 19,
    lotteryGridNumber: game.grid,
    price: game.price,
    topPrizeStructure: division(1, game.topPrize),
    topPrizeTable: topInTable(game),
    releaseDate: game.release,
    numberOfUnsoldWagers: game.unsold,
    numberOfRemainingWinners: game.winners,
    currentLogo: game.isNew ? 'NEW' : 'STANDARD',
    gameGroups: [group ?? 'eGames'],
    progressiveJackpot: false,
    height,
    width,
    contentType: 'HTML5',
    themes: [game.theme],
    locales: ['en_US'],
    prizeStructure: null,
    prizeTable: null,
    availablePrices: prices,
    defaultPrice: game.price,
    availableNumberOfSpots: group ? [1] : null,
    defaultNumberOfSpots: group ? 1 : null,
    prizeDetails: null,
    revealData: null,
    gameSystem: 'DRN',
  };
};

export const einstantGames = games.map(summaryOf);

/** What the content service says of each game. */
export const einstantContent = games.map(({ id, versionId, slug }) => {
  const documents = `/eInstants/en-us/einstantgames/${slug}/jcr:content/einstantscatalog-body`;
  return {
    id: String(id),
    versionId: String(versionId),
    active: 'true',
    linkText: 'Find out more',
    requiresVersion: '1.0.0.1',
    contentType: 'Text',
    contentId: `${id}-${versionId}-details`,
    linkAction: `${documents}/instantgame.details.json`,
    kenoLinkAction: `${documents}/einstantkeno.details.json`,
    imageLargeURL_v2: `/content/dam/einstants/reveals/${id}-${versionId}/en_us/game-image.png`,
  };
});

/** Shares of the top prize that the lower divisions win. */
const shares = [1, 0.1, 0.02, 0.005, 0.001, 0.0005];

const usualPrizes = ({ topPrize }: Game) => {
  // Prizes are rounded to steps of 50 and are never below 50, and the set removes the duplicates
  // that this creates. A top prize of 1,000,000 gives 1,000,000, 100,000, 20,000, 5000, 1000 and
  // 500, but one of 350 gives just 350 and 50. The number of divisions therefore differs from game
  // to game.
  const all = [...new Set(shares.map((share) => Math.max(50, Math.round((topPrize * share) / 50) * 50)))];
  return { all, table: all };
};

/** How many winning tickets are left of each prize: ten times as many with every step down, and one at least of the highest. */
const spread = (winners: number, divisions: number) => {
  // With 22 winners and six divisions, the first would get none and is raised to 1, the next three
  // get 0 and the fifth gets 2.
  const higher = Array.from({ length: divisions - 1 }, (_, index) =>
    Math.max(Number(index === 0), Math.floor(winners / 10 ** (divisions - 1 - index))),
  );
  // The lowest winning division takes what remains, here 22 - 1 - 2 = 19, so the counts add up to
  // `winners`.
  return [...higher, higher.reduce((left, count) => left - count, winners)];
};

/** All about one game: its prizes for each price, with what is left of them. The last division wins nothing. */
export const einstantGame = (versionId: number) => {
  const game = games.find((one) => one.versionId === versionId);
  // An unknown version gives undefined instead of a refusal, so the caller has to deal with it.
  if (!game) return undefined;
  const { unsold, winners, prices = [game.price], prizes = usualPrizes(game) } = game;
  // The tickets without a prize come last, in line with the 0 that is appended to the prizes
  // below. With 43 unsold tickets and 22 winners, that division has 21.
  const left = [...spread(winners, prizes.all.length), unsold - winners];
  const prizeStructure = [...prizes.all, 0].map((prize, index) => ({
    ...division(index + 1, prize),
    numberOfUnsoldWagers: unsold,
    numberOfRemainingWinners: left[index] ?? 0,
  }));
  // The top row is made by topInTable, so these start at division 2 and letter B. The letters last
  // for seven rows, which the longest table here uses up; a further row would be described by its
  // number.
  const lowerInTable = prizes.table.slice(1).map((prize, index) => division(index + 2, prize, 'BCDEFGH'[index]));
  const prizeTable = [topInTable(game), ...lowerInTable];
  // The same two lists stand under each price, so a change made to one of them would show under
  // the others, too.
  const prizeDetails = prices.map((price) => ({ price, spots: null, prizeStructure, prizeTable }));
  return { ...summaryOf(game), topPrizeStructure: prizeStructure[0], prizeStructure, prizeTable, prizeDetails };
};
