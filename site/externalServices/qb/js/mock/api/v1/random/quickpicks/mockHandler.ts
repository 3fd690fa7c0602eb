import { generateNumbers } from 'site/externalServices/qb/js/mock/generateNumbers';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

interface BoardSpec {
  numberOfSelections: number;
  rangeMin: number;
  rangeMax: number;
  /** What the player has already chosen in this row. */
  rangeExclusions?: number[];
}

const fill = (spec: BoardSpec) => {
  const { numberOfSelections, rangeMin, rangeMax, rangeExclusions: chosen = [] } = spec;
  return { ...spec, boards: [generateNumbers(chosen, numberOfSelections + chosen.length, rangeMin, rangeMax)] };
};

const reply = (request: InterceptedRequest) => {
  const body = bodyOf<{ boardSpecs: BoardSpec[] }>(request);
  return { body: { ...body, boardSpecs: body.boardSpecs.map(fill) } };
};

export const initialize = () => answer({ verb: 'POST', url: /\/v1\/random\/quickpicks(\?_x=\d+)*$/, reply });
