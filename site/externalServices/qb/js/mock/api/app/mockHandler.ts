import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { currentAccount } from 'site/externalServices/qb/js/mock/api/v2/players/self/account/mockHandler';
import { personalInfo } from 'site/externalServices/qb/js/mock/api/v2/players/self/personal-info/mockHandler';
import { profile } from 'site/externalServices/qb/js/mock/api/v2/players/self/profile/mockHandler';
import { answer } from 'site/js/mock/MockHandler';

const dashboard = () => ({
  body: { ...currentAccount(), PointsBalance: 300, PFDBalance: 1300, ExpiringPoints: 0, NewMessages: 0 },
});

/** What the app asks under addresses of their own, outside the platform's resource paths. */
export const initialize = () => ({
  getUserInfoId: answer({ verb: 'GET', url: /\/api\/v1\/userinfo\.do$/, reply: personalInfo.read }),
  putUserInfoId: answer({ verb: 'PUT', url: /\/api\/v1\/userinfo\.do$/, reply: personalInfo.update }),
  getUserProfileId: answer({ verb: 'GET', url: /\/api\/v1\/userprofile\.do$/, reply: profile.read }),
  putUserProfileId: answer({ verb: 'PUT', url: /\/api\/v1\/userprofile\.do$/, reply: profile.update }),
  getDashboardId: answer({ verb: 'GET', url: /\/getqvplayerdashboard\.json$/, reply: dashboard }),
  /** Nothing is bought offline, so nobody has recent plays. */
  getWagersId: answer({ verb: 'GET', url: /\/draw-games\/wagers\?/, reply: () => ({ body: { wagers: [] } }) }),
  getRulesId: answer({ verb: 'GET', url: /\/draw-games\/rules$/, reply: () => ({ body: { gameRuleSets } }) }),
});
