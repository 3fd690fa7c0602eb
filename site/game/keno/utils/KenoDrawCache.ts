import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';

/** One draw as the platform tells of it; `id` is its number, as text. */
export type KenoDrawRecord = DrawInfo & { id: string };

const second = 1000;

/** How much later than its close a draw may have its results. */
const ktsLatency = 15 * second;

/** Where the keno day stands: the draw on sale, the last one with results, and the platform's clock. */
export const KenoDrawCache = {
  openKenoDraw: undefined as KenoDrawRecord | undefined,
  previousDraw: undefined as KenoDrawRecord | undefined,
  /** By the phone's clock. */
  nextDrawTime: undefined as number | undefined,
  ktsSystemTimeAtDrawCache: null as string | null,
  ktsSystemTimeOffset: null as string | null,
  /** By the phone's clock. */
  timeAtDrawCache: 0,

  /** What is held, or what the platform says when less than 15 seconds are left; rejects with the error to be shown. */
  async getPreviousAndOpenDraw() {
    const cache = KenoDrawCache;
    const isFresh = cache.openKenoDraw && cache.previousDraw && Number(cache.nextDrawTime) >= Date.now() + ktsLatency;
    if (!isFresh) {
      const { response, options } = await externalservicemanager.getKenoCurrentDrawResult();
      for (const draw of response as KenoDrawRecord[]) {
        cache[draw.status === 'PAYABLE' ? 'previousDraw' : 'openKenoDraw'] = draw;
      }
      if (options.xhr) {
        cache.ktsSystemTimeAtDrawCache = options.xhr.getResponseHeader('X-System-Date');
        cache.ktsSystemTimeOffset = options.xhr.getResponseHeader('X-System-GMT-Offset');
        cache.timeAtDrawCache = Date.now();
      }
      cache.setNextDrawTime();
    }
    return { openDraw: cache.openKenoDraw, previousDraw: cache.previousDraw };
  },

  /** Takes the close over from the platform's clock to the phone's: it does not matter how wrong that one is. */
  setNextDrawTime() {
    const { openKenoDraw, ktsSystemTimeAtDrawCache } = KenoDrawCache;
    if (!openKenoDraw) return;
    const untilClose = Number(openKenoDraw.closeTime) - Date.parse(ktsSystemTimeAtDrawCache ?? '');
    const countdown = (untilClose || 0) + ktsLatency;
    KenoDrawCache.nextDrawTime = Date.now() + countdown - (countdown % second) - ktsLatency / 2;
  },

  /** Milliseconds in whole seconds, negative once the countdown has ended; 0 while no draw is known. */
  getTimeToNextDraw() {
    const now = Date.now();
    return Math.round(((KenoDrawCache.nextDrawTime ?? now) - now) / second) * second;
  },

  getNextDrawTime: () => KenoDrawCache.nextDrawTime,

  /** As the last reply told it; it does not run on. */
  getKTSSytemTime: () => KenoDrawCache.ktsSystemTimeAtDrawCache,

  /** The platform's clock as it is now, in milliseconds; NaN while it is unknown. */
  getPlatformTime: () =>
    Date.parse(KenoDrawCache.ktsSystemTimeAtDrawCache ?? '') + Date.now() - KenoDrawCache.timeAtDrawCache,

  /** Milliseconds by which the platform's zone is ahead of UTC, as text: "-18000000". */
  getKTSSystemTimeOffset: () => KenoDrawCache.ktsSystemTimeOffset,

  /** The next question goes to the platform. The countdown runs on. */
  clearCache() {
    KenoDrawCache.openKenoDraw = undefined;
    KenoDrawCache.previousDraw = undefined;
    return KenoDrawCache;
  },
};
