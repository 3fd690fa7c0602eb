import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';

dayjs.extend(utc);
dayjs.extend(timezone);

const minute = 60_000;
const day = 24 * 60 * minute;

/** Days of the week, Monday is 0, and the times of the lottery at which a game is drawn on each. */
interface Week {
  days: readonly number[];
  clocks: readonly string[];
  names?: readonly string[];
}

const daily = [0, 1, 2, 3, 4, 5, 6];
const midday = { days: daily, clocks: ['12:40', '21:22'], names: ['MIDDAY', 'EVENING'] };
const evening = (...days: number[]): Week => ({ days, clocks: ['21:59'] });

const weeks: Record<string, Week | undefined> = {
  pwrb: evening(2, 5),
  mega: evening(1, 4),
  loto: evening(0, 3),
  c4l: evening(1, 5),
  life: evening(0, 3),
  csh5: evening(2, 6),
  pck3: midday,
  pck4: midday,
  'ALL OR NOTHING': { days: daily, clocks: ['10:00', '14:00', '18:00', '21:00'] },
};

const kenoPace = 4 * minute;
/** Keeps the numbers of keno's draws at six digits. */
const firstKenoDraw = 7_000_000;

/** The Monday from which draws are counted. */
const firstDay = -3;

const knownTimes = new Map<string, number>();

/** When a clock in the lottery's zone shows this date and time. */
const timeOf = (local: string) => {
  const time = knownTimes.get(local) ?? dayjs.tz(local, deployment.timeZone).valueOf();
  knownTimes.set(local, time);
  return time;
};

/** Draws are numbered without gaps, and each is drawn at the same time whenever it is asked for. */
export interface DrawSlot {
  number: number;
  time: number;
  name?: string;
}

const weekOf = (game: string): Week => weeks[game] ?? evening(1, 4);

export const slotOf = (game: string, number: number): DrawSlot => {
  if (game === 'keno') return { number, time: (number + firstKenoDraw) * kenoPace };
  const { days, clocks, names } = weekOf(game);
  const perWeek = days.length * clocks.length;
  const inWeek = number % perWeek;
  const weekday = days[Math.floor(inWeek / clocks.length)] as number;
  const date = (firstDay + 7 * Math.floor(number / perWeek) + weekday) * day;
  const clock = inWeek % clocks.length;
  const local = `${new Date(date).toISOString().slice(0, 10)} ${clocks[clock]}`;
  return { number, time: timeOf(local), ...(names && { name: names[clock] }) };
};

/** The draw that wagers are taken for at that time. */
export const nextDraw = (game: string, at = Date.now()): DrawSlot => {
  if (game === 'keno') return slotOf(game, Math.floor(at / kenoPace) - firstKenoDraw + 1);
  const { days, clocks } = weekOf(game);
  const perWeek = days.length * clocks.length;
  let slot = slotOf(game, Math.floor((at / day - firstDay) / 7 - 1) * perWeek);
  while (slot.time <= at) slot = slotOf(game, slot.number + 1);
  return slot;
};

/** The draws that a wager bought at that time takes part in; of one name only, or twice as many with "BOTH". */
export const drawsOfWager = (game: string, duration: number, at = Date.now(), names: readonly string[] = []) => {
  const count = names.includes('BOTH') ? 2 * duration : duration;
  const draws: DrawSlot[] = [];
  for (let slot = nextDraw(game, at); draws.length < count; slot = slotOf(game, slot.number + 1)) {
    if (!slot.name || !names.length || names.includes('BOTH') || names.includes(slot.name)) draws.push(slot);
  }
  return draws;
};
