import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import type { WagerBoard } from 'site/externalServices/qb/js/models/WagerModel';
import kenoChances from 'site/packages/cms/mock/en/1.0.0/qvs-cms-content/chancestowin/keno.json';
import { type Draw, drawOf, payTimeOf } from './api/v1/draw-games/draws/drawList';
import type { Result } from './api/v1/draw-games/draws/results';
import { slotOf } from './api/v1/draw-games/draws/schedule';
import { rulesNamed, rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { gameNamed } from './games';
import { pickPlayOf } from './pickPlays';

/** What one play has won in one draw. */
export interface Prize {
  /** "3/5" */
  division: string;
  /** Cents; nothing for a free ticket. */
  amount: number;
}

type Tiers = NonNullable<Draw['prizeTiers']>;

const countIn = (numbers: WagerBoard['primarySelections'] = [], drawn: readonly string[] = []) =>
  numbers.filter((number) => drawn.includes(String(Number(number)))).length;

/** Tiers are called "3/5", and "3/5+PB" with the bonus number. */
const prizeOfNumbers = (board: WagerBoard, { primary, secondary = [], prizeTierId }: Result, tiers: Tiers): Prize[] => {
  const hits = `${countIn(board.primarySelections, primary)}/${primary.length}`;
  const hasBonus = secondary.length > 0 && countIn(board.secondarySelections, secondary) === secondary.length;
  const tier = tiers
    .filter(({ drawType }) => drawType === prizeTierId)
    .filter(({ name = '' }) => name.startsWith(hits) && name.includes('+') === hasBonus)
    // A jackpot is not multiplied.
    .filter(({ multiplier, shareAmount }) => !multiplier || (board.multiplier && shareAmount))
    .at(-1);
  if (!tier) return [];
  const name = tier.name?.trim() ?? hits;
  return [{ division: prizeTierId === 'Regular' ? name : `${name} ${prizeTierId}`, amount: tier.shareAmount ?? 0 }];
};

const payTables = kenoChances[0]?.content.odds ?? [];

/** The pay tables tell whole dollars for each dollar played. */
const prizeOfSpots = (board: WagerBoard, { primary, multiplier }: Result, stake: number): Prize[] => {
  const spots = board.primarySelections?.length;
  const hits = countIn(board.primarySelections, primary);
  const table = payTables.find((row) => row.spots === String(spots));
  const dollars = table?.winningValues[table.matches.indexOf(String(hits))];
  if (!dollars) return [];
  const times = board.multiplier ? Number(multiplier) : 1;
  return [{ division: `${hits}/${spots}`, amount: Number(dollars.replace(/\D/g, '')) * stake * times }];
};

const sorted = (digits: string) => [...digits].sort().join('');

/** In how many orders the digits can be drawn, by how often each of them is played. */
const waysOf: Record<string, number | undefined> = { 111: 6, 12: 3, 1111: 24, 112: 12, 22: 6, 13: 4 };

const boxOf = (digits: string) => {
  const counts = [...new Set(digits)].map((digit) => digits.split(digit).length - 1);
  return `Box ${waysOf[sorted(counts.join(''))]}-Way`;
};

/** How many digits are one beside those drawn; 0 follows 9. Nothing when one is further off. */
const digitsOff = (digits: string, drawn: string) => {
  const distances = [...digits].map((digit, index) => (Number(digit) - Number(drawn[index]) + 10) % 10);
  return distances.every((distance) => [0, 1, 9].includes(distance)) ? distances.filter(Boolean).length : 0;
};

/** The names of the tiers that a pick game's play has won. */
const tiersWon = (betType: string, digits: string, drawn: string) => {
  const straight = [...digits].every((digit, index) => digit === 'X' || digit === drawn[index]);
  const isAnyOrder = sorted(digits) === sorted(drawn);
  const off = digitsOff(digits, drawn);
  const wins: Record<string, (string | false)[] | undefined> = {
    Box: [isAnyOrder && boxOf(digits)],
    Combo: [isAnyOrder && 'Straight'],
    'Straight/Box': [straight && 'Straight', isAnyOrder && boxOf(digits)],
    '1-Off': [off > 0 && `1-Off ${off} Digit${off > 1 ? 's' : ''}`],
  };
  return (wins[betType] ?? [straight && betType]).filter((name) => name !== false);
};

/** The tiers are those of the smallest stake; half of one for "Straight/Box" goes to each of the two. */
const prizesOfDigits = (
  play: NonNullable<ReturnType<typeof pickPlayOf>>,
  drawn: string,
  tiers: Tiers,
  stakes: number,
) =>
  tiersWon(play.name, play.digits, drawn).flatMap((division): Prize[] => {
    const tier = tiers.find(({ name }) => name?.trim() === division);
    const share = play.name === 'Straight/Box' ? 0.5 : 1;
    return tier?.shareAmount ? [{ division, amount: tier.shareAmount * stakes * share }] : [];
  });

type Played = Partial<Pick<StoredWager, 'gameName' | 'boards' | 'stake' | 'doubleplay' | 'drawId' | 'drawIds'>>;

/** What a wager has won by a draw's results and prizes; an add-on that neither tells of wins nothing. */
export const prizesFor = (
  { boards = [], stake, doubleplay }: Played,
  { gameName, results, prizeTiers = [] }: Pick<Draw, 'gameName' | 'results' | 'prizeTiers'>,
): Prize[] => {
  const { basePrice } = rulesOf(gameName);
  const played = results.filter(({ prizeTierId }) => prizeTierId === 'Regular' || doubleplay);
  return played.flatMap((result) =>
    boards.flatMap((board) => {
      if (gameName === 'keno') return prizeOfSpots(board, result, stake ?? basePrice);
      const play = pickPlayOf(gameName, board);
      if (!play) return prizeOfNumbers(board, result, prizeTiers);
      return prizesOfDigits(play, String(result.primary[0]), prizeTiers, (stake ?? basePrice) / basePrice);
    }),
  );
};

/** What it has won in the draw with that number; nothing before the prizes are out. */
export const prizesIn = (wager: Played, number: number) => {
  const rules = rulesNamed(gameNamed(wager.gameName));
  return rules ? prizesFor(wager, drawOf(rules, slotOf(rules.gameId, number))) : [];
};

/** What each play has won in each of its draws whose prizes are out. */
export const prizesSoFar = (wager: Played) => {
  const { gameName, boards = [], drawId, drawIds = drawId ? [drawId] : [] } = wager;
  const isOut = (id: string) => payTimeOf(gameNamed(gameName) ?? '', Number(id)) <= Date.now();
  return drawIds.filter(isOut).flatMap((id) =>
    boards.map((board) => {
      const prizes = prizesIn({ ...wager, boards: [board] }, Number(id));
      return { drawId: id, amount: prizes.reduce((sum, { amount }) => sum + amount, 0) };
    }),
  );
};
