/*
 * Answers quick picks by drawing as many boards as each spec asks for and sending the spec back
 * with them.
 */
import { generateNumbers } from 'site/externalServices/qb/js/mock/generateNumbers';
import type { QuickPick } from 'site/externalServices/qb/js/models/QuickPickModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const draw = (spec: QuickPick) => {
  const { numberOfSelections, rangeMin, rangeMax, rangeExclusions = [], withReplacement, sortOrder } = spec;
  const drawn: number[] = [];
  while (drawn.length < numberOfSelections) {
    // With replacement only the exclusions are taken, so a drawn number may come again. The count
    // passed on includes the taken ones, hence one more than their length.
    const taken = withReplacement ? rangeExclusions : [...rangeExclusions, ...drawn];
    const next = generateNumbers(taken, taken.length + 1, rangeMin, rangeMax);
    // When no number is left the board stays short; without this the loop would never end.
    if (!next.length) break;
    drawn.push(...next);
  }
  return sortOrder === 'UNSORTED' ? drawn : drawn.sort((one, other) => one - other);
};

const reply = (request: InterceptedRequest) => {
  const { boardSpecs } = bodyOf<{ boardSpecs: QuickPick[] }>(request);
  const boardsOf = (spec: QuickPick) => Array.from({ length: spec.numberOfBoards }, () => draw(spec));
  return { body: { boardSpecs: boardSpecs.map((spec) => ({ ...spec, boards: boardsOf(spec) })) } };
};

export const initialize = () => answer({ verb: 'POST', path: '/random/quickpicks', reply });
