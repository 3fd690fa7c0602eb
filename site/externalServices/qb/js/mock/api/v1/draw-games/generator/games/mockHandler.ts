import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const offered = ['pwrb', 'mega', 'c4l', 'csh5', 'pck3'];

/** Cents. A play of a pick game at its lowest stake. */
const priceOf = (gameName: string) => gameRuleSets.find(({ gameId }) => gameId === gameName)?.basePrice ?? 0;

/** Plays that are together worth the amount asked for, and take no more places than there are. */
const generate = (request: InterceptedRequest) => {
  const { price, maxNumberOfWagers } = bodyOf<{ price: number; maxNumberOfWagers: number }>(request);
  const boards = new Map<string, number>();
  let left = price;
  for (let turn = 0; left > 0; turn += 1) {
    const affordable = offered.filter((game) => {
      return priceOf(game) <= left && (boards.has(game) || boards.size < maxNumberOfWagers);
    });
    const game = affordable[turn % affordable.length];
    if (!game) break;
    boards.set(game, (boards.get(game) ?? 0) + 1);
    left -= priceOf(game);
  }
  const wagerTemplates = [...boards].map(([gameName, numberOfBoards]) => ({
    gameName,
    betType: gameName === 'pck3' ? 'Str' : 'Regular',
    ...(gameName === 'pck3' && { drawName: 'EVENING' }),
    multiplier: false,
    numberOfBoards,
    addonWagerTemplates: [],
  }));
  return { body: { price: price - left, wagerTemplates: left ? [] : wagerTemplates } };
};

/** For players who leave the choice to the platform. */
export const initialize = () => answer({ verb: 'POST', path: '/draw-games/generator/games', reply: generate });
