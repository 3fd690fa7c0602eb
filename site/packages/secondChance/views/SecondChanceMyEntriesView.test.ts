/*
 * Checks that the list of entries always belongs to the filter chosen last, and that a failed
 * reading ends in an alert that leads back. A fake server answers the view and records its
 * requests; swapping its reply between taps decides what the next reading gets. One reply is held
 * back on purpose, to arrive after a newer one.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { answerChoice, askedPopups } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import { SecondChanceMyEntriesView } from './SecondChanceMyEntriesView';

const entries = (...codes: string[]) => ({
  body: { submissions: codes.map((entryCode, submissionId) => ({ entryCode, submissionId, gameName: 'Fantasy 5' })) },
});
const open = async (reply: FakeReply) => {
  const server = fakeServer({ 'GET /self/submissions': reply });
  await new SecondChanceMyEntriesView().handlePageChange();
  return server;
};
const shown = () =>
  Array.from($('[data-qb="entries"] li'), (entry) => /Ticket code:\s*(\w+)/.exec(entry.textContent)?.[1]);
/**
 * The native click is used because it also activates the control that belongs to a label.
 */
const tap = (text: string) => $('label, button').filter(`:contains("${text}")`)[0]?.click();

it('reads the list anew for another filter, and shows nothing of the one before', async () => {
  const server = await open(entries('A', 'B'));
  expect(shown()).toEqual(['A', 'B']);
  tap('Show me results for');
  expect($('#filterPanel').prop('hidden')).toBe(false);
  let late = (_: FakeReply) => {};
  // This reply stays open until `late` is called, so the reading for last week is overtaken by the
  // next one.
  server.replies['GET /self/submissions'] = () => new Promise((resolve) => (late = resolve));
  tap('Last Week');
  // What it finds lies below.
  expect($('#filterPanel').prop('hidden')).toBe(true);
  await vi.waitFor(() => expect(server.requests).toHaveLength(2));
  // The same choice again must not ask the server: only four requests are counted at the end.
  tap('Last Week');
  server.replies['GET /self/submissions'] = entries('C');
  answerChoice('lotto');
  tap('All Games');
  await vi.waitFor(() => expect(shown()).toEqual(['C']));
  // Answers the overtaken reading. Its entry must not turn up beside or in place of the newer
  // ones.
  late(entries('D'));
  server.replies['GET /self/submissions'] = entries();
  tap('Last Month');
  await vi.waitFor(() => expect($('[data-qb="entries"]').text().trim()).toBe('No results'));

  const asked = server.requests.map(({ url }) => new URL(url).searchParams);
  expect(asked.map((query) => query.get('game-type'))).toEqual(['all', 'all', 'lotto', 'lotto']);
  const days = asked.map((query) => Math.round((Date.now() - Number(query.get('date-from'))) / 86_400_000));
  // The second and third requests were both made for last week: a change of game keeps the period.
  expect(days.slice(1, 3)).toEqual([7, 7]);
});

it('says why the entries cannot be read, and leads back', async () => {
  // Backbone ignores navigation until its history has started, and the hash is checked below.
  Backbone.history.start();
  const popups = askedPopups();
  await open({ status: 500 });
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { header: 'Error' } }]);
  const [alert] = popups;
  if (alert?.popupClass === 'alert') alert.closeCallback?.();
  expect(location.hash).toBe('#secondChance');
});
