/*
 * Answers requests for draw statistics with ten daily entries for keno. They are made up once, in
 * `initialize`, so repeated requests see the same numbers.
 */
import { generateNumbers } from 'site/externalServices/qb/js/mock/generateNumbers';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

const day = 86_400_000;
const gameName = 'keno';

/** Ten numbers that came most often, and ten others that came least, on each of the last ten days. */
const lastDays = () => {
  // Rounds down to midnight UTC, so the entries start today and go back one day at a time.
  const today = Math.floor(Date.now() / day) * day;
  return Array.from({ length: 10 }, (_, index) => {
    const most = generateNumbers([], 10, 1, 80);
    const least = generateNumbers(most, 20, 1, 80);
    const twoDigits = (numbers: number[]) => numbers.map((number) => String(number).padStart(2, '0'));
    return {
      gameName,
      period: 'DAY',
      periodStartTime: today - index * day,
      mostDrawnResults: twoDigits(most),
      leastDrawnResults: twoDigits(least),
    };
  });
};

/**
 * `game-names` is compared as a whole: 'keno' gets the entries, while any other value, even
 * 'keno,loto', gets an empty list.
 */
export const initialize = () => {
  const drawnResults = lastDays();
  const reply = ({ query }: InterceptedRequest) => ({
    body: { drawStatistics: [{ drawnResults: query.get('game-names') === gameName ? drawnResults : [] }] },
  });
  answer({ verb: 'GET', path: '/draw-games/statistics', reply });
};
