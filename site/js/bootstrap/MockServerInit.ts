import { mobileconfig } from 'site/config/MobileConfig';
import * as app from 'site/externalServices/qb/js/mock/api/app/mockHandler';
import * as sessionCheck from 'site/externalServices/qb/js/mock/api/session-check/mockHandler';
import * as draws from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/mockHandler';
import * as statistics from 'site/externalServices/qb/js/mock/api/v1/draw-games/statistics/mockHandler';
import * as tickets from 'site/externalServices/qb/js/mock/api/v1/draw-games/tickets/mockHandler';
import * as oauth from 'site/externalServices/qb/js/mock/api/v1/oauth/mockHandler';
import * as tokens from 'site/externalServices/qb/js/mock/api/v1/oauth/self/tokens/mockHandler';
import * as firstLogin from 'site/externalServices/qb/js/mock/api/v1/players/self/login/first/mockHandler';
import * as quickPicks from 'site/externalServices/qb/js/mock/api/v1/random/quickpicks/mockHandler';
import * as account from 'site/externalServices/qb/js/mock/api/v2/players/self/account/mockHandler';
import * as personalInfo from 'site/externalServices/qb/js/mock/api/v2/players/self/personal-info/mockHandler';
import * as profile from 'site/externalServices/qb/js/mock/api/v2/players/self/profile/mockHandler';
import { restorePlayer } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { MockExternalServiceManager } from 'site/externalServices/qb/js/mock/MockExternalServiceManager';
import { layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { interception } from 'site/js/mock/Interception';

/** In this order, because the first handler whose address fits a request answers it. */
const handlers: { initialize(): void }[] = [
  sessionCheck,
  draws,
  tickets,
  statistics,
  oauth,
  tokens,
  firstLogin,
  quickPicks,
  account,
  personalInfo,
  profile,
  app,
];

/** The platform built into the app: it answers in place of the servers, from data files and its own memory. */
export const MockServerInit = {
  /** Builds the table of answers afresh, from the switches as they now are. */
  initialize() {
    interception.removeAll();
    for (const handler of handlers) handler.initialize();
    if (mobileconfig.externalServiceManagerMockEnabled) {
      restorePlayer();
      layOverServices(MockExternalServiceManager);
    }
  },
};
