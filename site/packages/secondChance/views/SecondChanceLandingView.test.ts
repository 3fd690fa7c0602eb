/*
 * Opens the landing page against a fake server, once for a visitor and once for a signed-in
 * player. It checks what is requested, what is drawn and how a new entry is awaited. Only the
 * lotto configuration is registered here, which is why its entries have a picture and the others
 * have none.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { config as lotto } from 'site/game/lotto/config';
import { i18n } from 'site/game/lotto/nls/i18n';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { SecondChanceLandingView } from './SecondChanceLandingView';

beforeEach(() => {
  gameconfigmanager.registerLocalGameConfig(lotto, i18n);
  // A short wait between attempts lets several retries fit into a quick test.
  mobileconfig.secondChanceRecentEntriesCallbackTimeout = 10;
});

const entries = (...games: string[]) => ({
  body: { submissions: games.map((gameName, submissionId) => ({ gameName, submissionId })) },
});
const promotions = {
  'GET /SecondChanceContent.json': { body: [{ active: true, games: [{ name: 'Cash', image: '' }] }] },
};

const open = async (replies: FakeReplies) => {
  const server = fakeServer(replies);
  const page = new SecondChanceLandingView();
  await page.handlePageChange();
  return { server, page };
};
const pictures = () => Array.from($('[data-qb="recent-entries"] img'), (picture) => picture.getAttribute('alt'));

// Nothing is set up to answer, so the reading of promotions fails and their row disappears while
// the buttons stay. The one request sent shows that a visitor's entries are not even asked for,
// and a visitor's tap on submitting opens no popup.
it('shows what is there: no entries to visitors, and the buttons without promotions', async () => {
  const { server } = await open({});
  expect(server.sent).toEqual(['GET SecondChanceContent.json']);
  expect($('[data-qb="promotions"], .skeleton')).toHaveLength(0);
  expect($('[data-qb="recent-entries"]').text().trim()).toBe('');
  const popups = askedPopups();
  $('button:contains("Submit a ticket")').trigger('click');
  expect(popups).toEqual([]);
});

it('looks for the new entry after a ticket was submitted, until it is there or the player has left', async () => {
  signIn();
  const { server, page } = await open({ ...promotions, 'GET /submissions': entries('Lotto', 'Fantasy 5') });
  // A game that is not known here has no picture.
  expect(pictures()).toEqual(['Lotto']);

  const popups = askedPopups();
  $('button:contains("Cash"), [data-qb-selector="carouselItem"]').trigger('click');
  const [request] = popups;
  if (request?.popupClass !== 'submitTicket') throw new Error('A promotion without a page opens the submission.');
  request.onShowResultsCallback?.();
  const reads = () => server.sent.filter((sent) => sent === 'GET submissions').length;
  // The number of entries stays at two, so the page has to keep asking; more than three readings
  // show that it does.
  await vi.waitFor(() => expect(reads()).toBeGreaterThan(3), { interval: 1 });
  // Three entries instead of two end the waiting. Two pictures are drawn, as the third entry has
  // none.
  server.replies['GET /submissions'] = entries('Lotto', 'Lotto', 'Fantasy 5');
  await vi.waitFor(() => expect(pictures()).toEqual(['Lotto', 'Lotto']));

  // The page now holds three entries and the server still sends three, so this waiting would go on
  // if the view were not removed.
  request.onShowResultsCallback?.();
  page.onViewRemove();
  const atTheEnd = reads();
  // Several waits of 10 milliseconds fit into 50, so a retry that was still alive would show up as
  // another reading.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(reads()).toBe(atTheEnd);
});
