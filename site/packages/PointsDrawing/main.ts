/*
 * Sets up the two players club pages about points, the drawing and the history.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { clubPages } from 'site/packages/playersClub/clubPages';

export const initialize = clubPages({
  // A function, so the address is read when the page is asked for and not on import.
  pointsDrawingView: () => ({ url: mobileconfig.vovUrlDrawingPoints, title: 'Dozudi vuv Urudidiv', showNav: true }),
  pointsHistoryView: () => ({ url: mobileconfig.vovUrlPointsHistory, title: 'Points History' }),
});
