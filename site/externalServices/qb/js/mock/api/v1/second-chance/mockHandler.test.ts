/*
 * Runs second chance through the app's services against the offline mock, signed in as Demo before
 * each test. The first test sends codes and moves the clock to see them accepted, the second reads
 * the entries by page and game, and the third reads the draws by period and game. The expected
 * numbers come from the starting entries and the table of draws, so a change to either has to be
 * followed here.
 */
import type { SecondChanceDrawModel } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(async () => {
  startOffline();
  await signInAs('Demo');
});

const numbersOf = ({ models }: { models: SecondChanceDrawModel[] }) => models.map((draw) => draw.get('drawNumber'));

it('takes a ticket once, which joins the entries and a draw two seconds later', async () => {
  // Date alone is faked, so that the timers on which a request may wait still run.
  vi.useFakeTimers({ toFake: ['Date'] });
  const newestEntry = async () => (await services.getSecondChanceSubmissions()).model.models[0]?.get('entryCode');
  const ownEntries = async () => {
    const { model } = await services.getSecondChanceDraws('slp', 'open');
    return model.models.reduce((sum, draw) => sum + Number(draw.get('playerNumEntries')), 0);
  };
  const before = await ownEntries();
  // A new code, one that Demo has entered before, one that is too short, and the first again in
  // other spelling: neither dashes nor case make a code different.
  const codes = ['W#WCH27#QJL74', '1111-22222-3333', 'ABC', 'w#wch-27#qj-l74'].map((code) => ({ code }));
  const { model: submissions } = await services.checkSecondChanceSubmissions(codes);
  const outcomes = submissions.models.map((one) => [one.get('valid'), one.get('duplicate'), one.getStatus()]);
  // Both repeats are valid duplicates, but the earlier entry of the second is long processed while
  // that of the fourth still waits, which shows in the status.
  expect(outcomes).toEqual([
    [true, false, 2],
    [true, true, 1],
    [false, false, 2],
    [true, true, 2],
  ]);
  // The new entry is dated ahead and isn't listed yet, so the old one still leads.
  expect(await newestEntry()).toBe('1111222223333');

  vi.setSystemTime(Date.now() + 2000);
  expect(await newestEntry()).toBe('W#WCH27#QJL74');
  // Four codes add a single entry, since one was no code and two were repeats.
  expect(await ownEntries()).toBe(before + 1);
  const { response } = await services.getSecondChanceSubmissionDraws(submissions.models[0]?.get('submissionId') ?? '');
  expect(response).toMatchObject({ draws: [{ drawGames: [{ gameName: 'Powerball' }] }] });

  // One that the player keeps.
  await services.checkSecondChanceSubmissions([{ code: 'MT&7-02412-Q8X&' }]);
  vi.setSystemTime(Date.now() + 2000);
  expect((await services.getSecondChanceSubmissions()).model.models[0]?.get('gameName')).toBe('Lotto');
});

it('lists entries in pages, and those of a game by the name that the app has for it', async () => {
  const { model: first } = await services.getSecondChanceSubmissions();
  const { model: second } = await services.getSecondChanceSubmissions('all', undefined, first.nextPageUrl);
  // Demo starts with 25 entries, which fill one page of 20 and leave 5 for the last.
  expect([first.length, second.length, second.nextPageUrl]).toEqual([20, 5, null]);
  for (const [type, name] of Object.entries({ slp: 'Powerball', lotto: 'Lotto', fantasy5: 'Fantasy 5' })) {
    const { model } = await services.getSecondChanceSubmissions(type);
    // A set with just this name shows both that entries were found and that none belongs to
    // another game.
    expect(new Set(model.models.map((entry) => entry.get('gameName')))).toEqual(new Set([name]));
  }
});

it('tells the draws of a game or period', async () => {
  const winners = async (period?: 'lastweek' | 'lastmonth') =>
    numbersOf((await services.getSecondChanceWinners('all', period)).model);
  // The winners were posted 3, 20 and 200 days ago, so each longer period adds one draw.
  expect([await winners('lastweek'), await winners('lastmonth'), await winners()]).toEqual([
    [101],
    [101, 102],
    [101, 102, 106],
  ]);
  // The one draw in the table with a game of its own; the others fall back to Powerball.
  expect(numbersOf((await services.getSecondChanceDraws('lotto')).model)).toEqual([121]);
  const { model: open } = await services.getSecondChanceDraws('all', 'open');
  // Needed because an empty list would also pass the check of the deadlines.
  expect(open.length).toBeGreaterThan(0);
  expect(open.models.filter((draw) => Number(draw.get('entryDeadline')) < Date.now())).toEqual([]);
});
