import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';

interface Game {
  id: number;
  versionId: number;
  name: string;
  price: number;
  /** Cents; in the games' own tables the prize may read lower. */
  topPrize: number;
  grid: number | null;
  theme: string;
  unsold: number;
  winners: number;
  release: number;
  size: readonly [width: number, height: number];
  prices?: number[];
  group?: 'Keno';
  isNew?: boolean;
}

const games: readonly Game[] = [
  {
    id: 480,
    versionId: 498,
    name: 'Quartz Harbor',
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
    price: 500,
    topPrize: 5_000_000,
    grid: 23,
    theme: 'Whimsical',
    unsold: 8,
    winners: 1,
    release: 1_499_082_016_994,
    size: [800, 600],
  },
  {
    id: 309,
    versionId: 327,
    name: 'Ember Drift',
    price: 300,
    topPrize: 1_000_000,
    grid: 12,
    theme: 'Whimsical',
    unsold: 43,
    winners: 22,
    release: 1_498_729_743_780,
    size: [800, 600],
  },
  {
    id: 456,
    versionId: 474,
    name: 'Nimbus Grid',
    price: 50,
    prices: [50, 100],
    topPrize: 350,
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
    price: 100,
    topPrize: 250_000,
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
    price: 300,
    prices: [300, 50],
    topPrize: 6_000_000,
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
    price: 300,
    topPrize: 5_000_000,
    grid: 114,
    theme: 'Arcade',
    unsold: 2712,
    winners: 1629,
    release: 1_502_361_214_224,
    size: [960, 600],
  },
];

const division = (number: number, prize: number, unsold: number | null = null, winners: number | null = null) => ({
  division: number,
  description: String(number),
  prize,
  numberOfUnsoldWagers: unsold,
  numberOfRemainingWinners: winners,
  numberOfInitialWagers: null,
});

const summaryOf = (game: Game): EinstantGame => {
  const { group, prices = [game.price] } = game;
  const [width, height] = game.size;
  return {
    id: game.id,
    externalId: null,
    versionId: game.versionId,
    name: game.name,
    version: 'DEFAULT',
    description: `Win up to $${(game.topPrize / 100).toLocaleString('en-US')}!`,
    organizationName: 'Riverlight Studio',
    productId: 19,
    lotteryGridNumber: game.grid,
    price: game.price,
    topPrizeStructure: division(1, game.topPrize),
    topPrizeTable: division(1, game.topPrize),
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

/** Shares of the top prize that the lower divisions win. */
const shares = [1, 0.1, 0.02, 0.005, 0.001, 0.0005];

/** All about one game: its prizes for each price, with what is left of them. */
export const einstantGame = (versionId: number) => {
  const game = games.find((one) => one.versionId === versionId);
  if (!game) return undefined;
  const { topPrize, unsold, winners, prices = [game.price] } = game;
  const prizes = shares.map((share, index) => {
    const left = index === shares.length - 1 ? winners - 1 : Number(!index);
    return division(index + 1, Math.max(50, Math.round((topPrize * share) / 50) * 50), unsold, left);
  });
  const prizeDetails = prices.map((price) => ({ price, spots: null, prizeStructure: prizes, prizeTable: prizes }));
  return { ...summaryOf(game), prizeStructure: prizes, prizeTable: prizes, prizeDetails };
};
