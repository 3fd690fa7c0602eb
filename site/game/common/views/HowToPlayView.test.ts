/*
 * Checks that the game's page appears in a frame only when a request for its address succeeds, and
 * that otherwise the player gets the content record's own failure text. The fake server always
 * delivers that record, so the cases differ only in the status of the second request.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { HowToPlayView } from './HowToPlayView';

const content = { active: true, url: 'about:blank?game=', pageTitle: 'Rules', messageOnFailure: 'No rules today.' };

// The expected address is the record's `url` with the game's code behind it: `about:blank?game=`
// and `C4L`.
it.each([
  ['shows the page of the game', 200, ['about:blank?game=C4L'], []],
  ['tells that there is no such page, and shows no empty frame', 404, [], ['No rules today.']],
])('%s', async (_, status, frames, alerts) => {
  startGames();
  Backbone.history.start({ silent: true });
  const popups = askedPopups();
  fakeServer({ 'GET /howToPlayContent.json': { body: [content] }, 'GET about:blank': { status } });
  await new HowToPlayView(gameconfigmanager.gameNamed('cashforlife'), { panels: [] }).handlePageChange();
  expect(
    $('iframe')
      .toArray()
      .map((frame) => frame.getAttribute('src')),
  ).toEqual(frames);
  expect(popups).toMatchObject(alerts.map((body) => ({ popupClass: 'alert', data: { body } })));
});
