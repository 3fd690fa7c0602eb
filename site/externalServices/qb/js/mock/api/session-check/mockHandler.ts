/*
 * Answers the session check by laying the time left, the player's profile and their access rights
 * over fixed defaults. The time left is worked out on each request from the time of sign-in, so
 * nothing has to count down in between.
 */
import { playTimes } from 'site/externalServices/qb/js/mock/api/v2/players/self/limits/mockHandler';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer } from 'site/js/mock/MockHandler';
import sessionCheck from './default.json';

/** What is left of the player's limits of play time, of which nothing was used up before the sign-in. */
const timesLeft = () => {
  const { singleSessionLimit, dailyLimit, weeklyLimit, monthlyLimit } = playTimes.of();
  const { signedInAt = Date.now() } = signedIn();
  // In milliseconds: a limit of 3600000 with a sign-in 600000 ago leaves "3000000". A limit
  // already passed gives "0", not a negative number.
  const leftOf = (limit: number) => String(Math.max(0, limit - (Date.now() - signedInAt)));
  return {
    remainingSessionLimit: leftOf(singleSessionLimit),
    remainingDailyLimit: leftOf(dailyLimit),
    remainingWeeklyLimit: leftOf(weeklyLimit),
    remainingMonthlyLimit: leftOf(monthlyLimit),
  };
};

const reply = () => {
  const { profile, access } = signedIn();
  const { userName, registrationLevel } = profile;
  // Merged key by key: a right that `access` doesn't name keeps its default.
  const acl = { ...sessionCheck.acl, ...access };
  return { body: { ...sessionCheck, ...timesLeft(), userName, registrationLevel, acl } };
};

export const initialize = () => answer({ verb: 'GET', path: '/session-check', reply });
