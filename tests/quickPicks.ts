/*
 * Answers the quick-pick request with predictable boards, so a test knows the numbers beforehand:
 * a spec with numberOfSelections 5 gets one board, 1 to 5.
 */
import type { FakeReplies } from './fakeServer';

/** Draws 1 2 3 ... for every set of numbers. */
export const quickPicks: FakeReplies = {
  'POST /random/quickpicks': ({ body }) => {
    const { boardSpecs } = body as { boardSpecs: { numberOfSelections: number }[] };
    const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
    return {
      body: { boardSpecs: boardSpecs.map((spec) => ({ ...spec, boards: [numbers(spec.numberOfSelections)] })) },
    };
  },
};
