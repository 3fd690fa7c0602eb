import { mobileconfig } from 'site/config/MobileConfig';
import { ConvenienceDrawGameSummaryView } from 'site/game/common/views/ConvenienceDrawGameSummaryView';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';

/** The base of the steps that finish a wager; it decides where the wager goes, once for the whole run. */
export const DrawGamesSummaryFactory: typeof DrawGameSummaryView = mobileconfig.convenience
  ? ConvenienceDrawGameSummaryView
  : DrawGameSummaryView;
