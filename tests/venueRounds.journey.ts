import { inject, it } from 'vitest';
import { venuePages } from '../scripts/rounds.mjs';
import { goRound } from './rounds';

it('has no such page either among those for shops alone', () => goRound(inject('venueAppUrl'), venuePages), 900_000);
