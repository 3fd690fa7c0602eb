/*
 * Answers the GET for a game's subscription limits from the mock's rule sets and refuses a game
 * that has none with a 404. The longest duration is computed from the offered ones, whereas the
 * default is the first of that list, so the order of the durations matters.
 */
import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

const parameters = ({ parameters: { game } }: InterceptedRequest) => {
  const rules = gameRuleSets.find(({ gameId }) => gameId === game);
  if (!rules) throw new Refusal('GAME_NOT_FOUND', 404);
  const { durations, maxAdvancedDraw } = rules.subscriptionRules;
  return {
    body: {
      gameName: game,
      systemMaxDuration: Math.max(...durations),
      periodicity: 0,
      durations,
      defaultDuration: durations[0],
      durationUnit: 'DRAWS',
      maxAdvancedDraw,
      systemMaxAdvancedDraw: 10,
      autoRenewDaysBeforeEnd: 1,
      extraEnabled: rules.multiplierAvailable,
    },
  };
};

/** How long a game can be subscribed to. */
export const initialize = () => answer({ verb: 'GET', path: '/subscription-parameters/:game', reply: parameters });
