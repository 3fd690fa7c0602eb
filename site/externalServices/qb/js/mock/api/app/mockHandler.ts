import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { currentAccount } from 'site/externalServices/qb/js/mock/api/v2/players/self/account/mockHandler';
import { personalInfo } from 'site/externalServices/qb/js/mock/api/v2/players/self/personal-info/mockHandler';
import { profile } from 'site/externalServices/qb/js/mock/api/v2/players/self/profile/mockHandler';
import { answer } from 'site/js/mock/MockHandler';

const dashboard = () => ({
  body: { ...currentAccount(), PointsBalance: 300, PFDBalance: 1300, ExpiringPoints: 0, NewMessages: 0 },
});

/** What the app asks under addresses of their own, outside the platform's resource paths. */
export const initialize = () => {
  answer({ verb: 'GET', url: /\/api\/v1\/userinfo\.do$/, reply: personalInfo.read });
  answer({ verb: 'PUT', url: /\/api\/v1\/userinfo\.do$/, reply: personalInfo.update });
  answer({ verb: 'GET', url: /\/api\/v1\/userprofile\.do$/, reply: profile.read });
  answer({ verb: 'PUT', url: /\/api\/v1\/userprofile\.do$/, reply: profile.update });
  answer({ verb: 'GET', url: /\/getqvplayerdashboard\.json$/, reply: dashboard });
  // Nothing is bought offline, so nobody has recent plays.
  answer({ verb: 'GET', url: /\/draw-games\/wagers\?/, reply: () => ({ body: { wagers: [] } }) });
  answer({ verb: 'GET', url: /\/draw-games\/rules$/, reply: () => ({ body: { gameRuleSets } }) });
};
