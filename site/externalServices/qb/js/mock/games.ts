/** The platform's games by the names of its requests: the product number of their transactions, and their titles. */
const games = {
  pwrb: { product: 12, title: 'Powerball' },
  mega: { product: 20, title: 'Mega Millions' },
  loto: { product: 8, title: 'Lotto' },
  c4l: { product: 18, title: 'Cash4Life' },
  life: { product: 21, title: 'Lucky for Life' },
  csh5: { product: 23, title: 'Corvix Cash' },
  pck3: { product: 9, title: 'Pick 3' },
  pck4: { product: 14, title: 'Pick 4' },
  keno: { product: 22, title: 'Keno' },
  'ALL OR NOTHING': { product: 11, title: 'All or Nothing' },
  'Euro Jackpot': { product: 31, title: 'EuroJackpot' },
  'Euro Millions': { product: 29, title: 'EuroMillions' },
};

export type GameName = keyof typeof games;

const isGame = (name: string): name is GameName => Object.hasOwn(games, name);

/** A game that the platform does not know has no product. */
export const gameOf = (name?: string | null) =>
  name && isGame(name) ? games[name] : { product: 0, title: name ?? '' };

/** The name for the platform's requests; some tickets call a game by its title. */
export const gameNamed = (name?: string | null) =>
  Object.keys(games).find((one) => name === one || name === gameOf(one).title);

export const gameNameOf = (product: number) =>
  Object.keys(games).find((name) => gameOf(name).product === product) ?? '';
