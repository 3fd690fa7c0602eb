/*
 * Sends the rounds over the app at appUrl, within fifteen minutes.
 */
import { inject, it } from 'vitest';
import { goRound } from './rounds';

it(
  'has no page that shuts somebody out and no dead link, and leaves nothing behind on rounds of all pages',
  () => goRound(inject('appUrl')),
  900_000,
);
