/*
 * Holds the error texts against the source code of the service clients, so that an operation
 * cannot be added without a text for its failure.
 */
import { messages } from 'site/nls/messages';
import { expect, test } from 'vitest';

/**
 * Loads the clients as raw source text instead of running them, leaving out their tests.
 */
const services = import.meta.glob<string>(['/site/externalServices/**/*.ts', '!**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

test('every operation that can fail has a text, and every text is filled in', () => {
  // Finds only keys written in single quotes; the quotes themselves are not part of the match.
  const operations = Object.values(services).flatMap((source) => source.match(/(?<=')ERROR\.KTS\.[^']+(?=')/g) ?? []);
  // Guards against a search that finds nothing, with which the check below would pass for no
  // reason.
  expect(operations).toContain('ERROR.KTS.GamingSystem');
  // Some clients name what their operations' keys begin with.
  const isKnown = (key: string) => Object.keys(messages).some((known) => `${known}.`.startsWith(`${key}.`));
  // The added dot makes a key match whole parts only: "ERROR.KTS.INV" would not pass on the
  // strength of "ERROR.KTS.INVITE".
  expect(operations.filter((key) => !isKnown(key))).toEqual([]);
  // A text may hold no tag but `<br>`.
  expect(Object.entries(messages).filter(([, text]) => !text || /\$\{|undefined|<(?!br>)/.test(text))).toEqual([]);
});
