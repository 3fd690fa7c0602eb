import { inject, it } from 'vitest';
import { goRound } from './rounds';

// Beside the other one: each takes its time.
it('has no such page either where it sells wagers', () => goRound(inject('sellingAppUrl')), 900_000);
