import { playTimes } from 'site/externalServices/qb/js/mock/api/v2/players/self/limits/mockHandler';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { beginOf } from 'site/externalServices/qb/js/mock/periods';
import { playedSince } from 'site/externalServices/qb/js/mock/playedTimes';
import { answer } from 'site/js/mock/MockHandler';
import sessionCheck from './default.json';

/** What is left of the player's limits of play time. */
const timesLeft = () => {
  const { singleSessionLimit, dailyLimit, weeklyLimit, monthlyLimit } = playTimes.of();
  const leftOf = (limit: number, begin = 0) => String(Math.max(0, limit - playedSince(begin)));
  return {
    remainingSessionLimit: leftOf(singleSessionLimit, signedIn().signedInAt),
    remainingDailyLimit: leftOf(dailyLimit, beginOf('day')),
    remainingWeeklyLimit: leftOf(weeklyLimit, beginOf('week')),
    remainingMonthlyLimit: leftOf(monthlyLimit, beginOf('month')),
  };
};

const reply = () => {
  const { profile, access } = signedIn();
  const { userName, registrationLevel } = profile;
  const acl = { ...sessionCheck.acl, ...access };
  return { body: { ...sessionCheck, ...timesLeft(), userName, registrationLevel, acl } };
};

export const initialize = () => answer({ verb: 'GET', path: '/session-check', reply });
