import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/** Of these a play costs the same. */
const games = ['pwrb', 'mega', 'c4l'];
const { basePrice, maxBoards } = rulesOf('pwrb');

const templateOf = (gameName: string, numberOfBoards: number) => ({
  gameName,
  betType: gameName === 'pck3' ? 'Str' : 'Regular',
  ...(gameName === 'pck3' && { drawName: 'EVENING' }),
  multiplier: false,
  numberOfBoards,
  addonWagerTemplates: [],
});

/** Plays of several games that are together worth the amount, in no more wagers than there are places; else none. */
const templatesFor = (price: number, places: number) => {
  const plays = Math.floor(price / basePrice);
  const rest = price % basePrice;
  const cheapGame = rest % rulesOf('csh5').basePrice ? 'pck3' : 'csh5';
  const cheapPlays = rest / rulesOf(cheapGame).basePrice;
  const free = places - Math.sign(rest);
  const wagers = Math.min(plays, free, Math.max(games.length, Math.ceil(plays / maxBoards)));
  if (free < 0 || plays > wagers * maxBoards || !Number.isInteger(cheapPlays)) return [];
  const templates = Array.from({ length: wagers }, (_, index) =>
    templateOf(games[index % games.length] ?? '', Math.floor((plays + index) / wagers)),
  );
  return rest ? [...templates, templateOf(cheapGame, cheapPlays)] : templates;
};

const generate = (request: InterceptedRequest) => {
  const { price, maxNumberOfWagers } = bodyOf<{ price: number; maxNumberOfWagers: number }>(request);
  return { body: { price, wagerTemplates: templatesFor(price, maxNumberOfWagers) } };
};

/** For players who leave the choice to the platform. */
export const initialize = () => answer({ verb: 'POST', path: '/draw-games/generator/games', reply: generate });
