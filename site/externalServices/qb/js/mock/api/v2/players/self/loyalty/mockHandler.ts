import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { Loyalty } from 'site/externalServices/qb/js/models/LoyaltyModel';
import { answer } from 'site/js/mock/MockHandler';

const status = (): Loyalty => {
  const { profile, account } = signedIn();
  const points = account.balances.points.balance;
  const isMember = profile.userName !== 'LightUser';
  return {
    status: isMember ? 'ENABLED' : 'NOT_REGISTERED',
    points,
    allTimePoints: profile.userName === 'Demo' ? 284_047_058 : points,
    pointsToChangeLevel: 0,
    idLevel: 66,
    level: 'Diamond',
    idNextLevel: 66,
    nextLevel: 'Diamond',
  };
};

export const initialize = () =>
  answer({ verb: 'GET', path: '/players/self/loyalty', reply: () => ({ body: status() }) });
