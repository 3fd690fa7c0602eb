import type { DrawResult } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { shuffle } from 'site/js/utils/common/shuffle';
import { config } from '../config';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import { KenoDrawCache, type KenoDrawRecord } from './KenoDrawCache';

const resultOf = (draw?: KenoDrawRecord): DrawResult => draw?.results?.[0] ?? {};

/** The draw that has just taken place, with its numbers in the order of the platform. */
export const liveData = (openDraw: KenoDrawRecord, drawn: KenoDrawRecord): PlinzoAnimationData => {
  const { primary, primaryRevealOrder, secondary, multiplier } = resultOf(drawn);
  const left = KenoDrawCache.getTimeToNextDraw();
  return {
    ...nextDrawData(openDraw),
    curPlinkDrawNumbers: primary,
    curPlinkDrawNumber: drawn.id,
    curPlinkDrawMultiplierAmount: multiplier,
    curPlinkQXNumbers: secondary,
    nextDrawTime: left,
    curPlinkDrawTime: left,
    currentDrawNumbers: primaryRevealOrder,
    currentDrawNumber: drawn.id,
    currentDrawMultiplierAmount: multiplier,
    currentDrawTrevix: null,
    ...(left > config.maxTimeToNextDraw && { isLastDraw: true }),
  };
};

/** Nothing was drawn since the last record. */
export const nextDrawData = ({ id }: KenoDrawRecord) => ({
  nextDrawNumber: id,
  nextDrawCountdown: KenoDrawCache.getTimeToNextDraw(),
});

/** What a replay says of the draws around it. */
export type Surroundings = Pick<PlinzoAnimationData, 'upComingDrawNumber' | 'latestDraw' | 'playDraw'>;

/** An earlier draw, with its numbers in an order of its own. */
export const replayData = (
  { upComingDrawNumber, latestDraw = false, playDraw = false }: Surroundings,
  pastDraw?: KenoDrawRecord,
): PlinzoAnimationData => {
  const { primary, secondary, multiplier } = resultOf(pastDraw);
  const left = KenoDrawCache.getTimeToNextDraw();
  return {
    nextDrawNumber: upComingDrawNumber,
    upComingDrawNumber,
    curPlinkDrawNumbers: primary ? shuffle(primary) : '',
    curPlinkDrawNumber: pastDraw?.id,
    curPlinkDrawMultiplierAmount: multiplier,
    curPlinkQXNumbers: secondary,
    nextDrawTime: left,
    nextDrawCountdown: left,
    curPlinkDrawTime: left,
    latestDraw,
    playDraw,
    mockEnabled: false,
    state: 'ANIMATE',
  };
};
