/*
 * Answers two fixed addresses: the dashboard is the signed-in player's account with some balances
 * lifted to the top level, and the rules are the same `gameRuleSets` from which the draws are
 * made.
 */
import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer } from 'site/js/mock/MockHandler';

const dashboard = () => {
  const { account } = signedIn();
  const { points, draw_points: drawPoints } = account.balances;
  const PointsBalance = points.balance;
  // The account is spread first, so the fields after it win over any of the same name.
  return { body: { ...account, PointsBalance, PFDBalance: drawPoints.balance, ExpiringPoints: 0, NewMessages: 0 } };
};

/** What the app asks under addresses of their own, outside the platform's resource paths. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/getqvplayerdashboard.json', reply: dashboard });
  answer({ verb: 'GET', path: '/draw-games/rules', reply: () => ({ body: { gameRuleSets } }) });
};
