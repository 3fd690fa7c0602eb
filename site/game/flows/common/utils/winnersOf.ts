import { readRecords } from 'site/js/utils/common/records';
import type { RecentWinner } from '../templates/RecentWinnersPopupTmpl';

/** The winners that a document lists. */
export const winnersOf = (content: unknown) =>
  readRecords<RecentWinner>(content, 'gameClassname', 'recentWinnerName', 'recentWinnerImg');
