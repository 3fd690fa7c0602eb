import { config } from '../config';
import { KenoDrawCache } from './KenoDrawCache';
import { KenoTimeUtils } from './KenoTimeUtils';

type Pause = readonly [start: string, end: string];

const { kenoDrawEndTime, esteEndTime, esteStartTime } = config;

/** From the last draw of a day to the end of its sales. */
export const lastSales: Pause = [kenoDrawEndTime, esteEndTime];
/** From there until sales open again. */
export const closedHours: Pause = [esteEndTime, esteStartTime];

const platformClock = () =>
  KenoTimeUtils.getKTSTime24(KenoDrawCache.getPlatformTime(), KenoDrawCache.getKTSSystemTimeOffset());

const pauseNow = (pauses: readonly Pause[], time: string) =>
  pauses.find(([start, end]) => KenoTimeUtils.isTimeInRange(start, end, time));

export const isPause = (...pauses: Pause[]) => pauseNow(pauses, platformClock()) !== undefined;

/** Milliseconds until the end of that of the pauses which there is now; at other times until the next draw. */
export const timeToNextEvent = (...pauses: Pause[]) => {
  const { timeToNumber } = KenoTimeUtils;
  const time = platformClock();
  const pause = pauseNow(pauses, time);
  return pause ? timeToNumber(pause[1]) - timeToNumber(time) : KenoDrawCache.getTimeToNextDraw();
};
