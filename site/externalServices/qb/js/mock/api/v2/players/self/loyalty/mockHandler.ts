/*
 * Builds the loyalty status afresh for each request from the signed-in player's points balance and
 * ledger, and stores nothing. The level is the same for everyone, while membership and the total
 * of all time depend on the user name.
 */
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import type { Loyalty } from 'site/externalServices/qb/js/models/LoyaltyModel';
import { answer } from 'site/js/mock/MockHandler';

/**
 * Subtracting turns negative bookings into a positive total: -500 and -200 give 700.
 */
const spentPoints = () =>
  ledger
    .of()
    .bookings.filter(({ type }) => type === 'REDEEMED')
    .reduce((sum, { amount }) => sum - amount, 0);

const status = (): Loyalty => {
  const { profile, account } = signedIn();
  const points = account.balances.points.balance;
  const isMember = profile.userName !== 'LightUser';
  return {
    status: isMember ? 'ENABLED' : 'NOT_REGISTERED',
    points,
    allTimePoints: profile.userName === 'Demo' ? 284_047_058 : points + spentPoints(),
    pointsToChangeLevel: 0,
    idLevel: 66,
    level: 'Diamond',
    idNextLevel: 66,
    nextLevel: 'Diamond',
  };
};

export const initialize = () =>
  answer({ verb: 'GET', path: '/players/self/loyalty', reply: () => ({ body: status() }) });
