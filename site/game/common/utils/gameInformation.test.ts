/*
 * Opens the same game's instructions twice, first from a document without content and then from
 * one with a slide, and compares the kinds of popup asked for.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { gameInformation } from './gameInformation';

it('reads a document anew that was empty the last time', async () => {
  const popups = askedPopups();
  const game = { classname: 'lotto', displayName: 'Lotto' } as GameConfig;
  const server = fakeServer({ 'GET lotto.json': { body: [{ active: true }] } });
  await gameInformation.showHowToPlay(game);
  // Same address, new reply: a kept copy of the empty document would bring a second alert.
  server.replies = { 'GET lotto.json': { body: [{ active: true, content: [{ body: 'Choose' }] }] } };
  await gameInformation.showHowToPlay(game);
  expect(popups).toMatchObject([{ popupClass: 'alert' }, { popupClass: 'howToPlay' }]);
});
