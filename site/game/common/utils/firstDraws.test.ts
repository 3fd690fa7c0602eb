/*
 * Checks the draw line that showFirstDraws writes for each ticket of a receipt, and how few
 * requests it makes for them. A fake server knows one draw, and the elements are tied to their
 * tickets by the wager's cid.
 */
import { type WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it } from 'vitest';
import { showFirstDraws } from './firstDraws';

it('names the draw of each ticket that was bought, and reads it once for all of them', async () => {
  startGames();
  // In UTC this moment is already 25 December, so the expected "Dec 24" also depends on the time
  // zone used.
  const close = Date.parse('2026-12-24T21:20:00-06:00');
  const server = fakeServer({
    'GET /draws/pck3/12': { body: { gameName: 'pck3', id: '12', status: 'OPEN', closeTime: close } },
  });
  // Two tickets share a draw, one runs over two draws, and the last names a draw the server has no
  // answer for.
  const evening: Partial<WagerAttributes>[] = [
    { drawId: '12' },
    { drawId: '12' },
    { drawIds: ['12', '14'], duration: 2 },
    { drawId: '16' },
  ];
  const game = gameconfigmanager.gameNamed('pick3');
  const tickets = evening.map((draws) => ({
    game,
    wager: new WagerModel({ gameName: 'pck3', drawNames: ['EVENING'], ...draws }),
  }));
  const receipt = elementFrom(
    html`<ul>${tickets.map(({ wager }) => html`<li data-first-draw="${wager.cid}"></li>`)}</ul>`,
  );
  await showFirstDraws(receipt, tickets);
  expect([...receipt.children].map(({ textContent }) => textContent)).toEqual([
    'Draw: Thu, Dec 24, EVENING',
    'Draw: Thu, Dec 24, EVENING',
    'First Draw: Thu, Dec 24, EVENING',
    'Draw: EVENING',
  ]);
  // Draw 12 is asked for once for three tickets, and 14 not at all, as only a ticket's first draw
  // is named. The unanswered 16 leaves its ticket with the draw's name alone.
  expect(server.sent).toEqual(['GET 12', 'GET 16']);
});
