/*
 * Describes instant tickets as a game outside the carousel and winning numbers.
 */
import type { CommonGameConfig } from 'site/game/common/GameConfig';

export const config: CommonGameConfig = {
  classname: 'instantTicket',
  apiName: 'instantTicket',
  showInCarouselWidget: false,
  showInWinningNumbersPage: false,
};
