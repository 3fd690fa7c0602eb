/*
 * Checks which consents are offered, which wording counts as latest, accepted or waiting, and what
 * is sent when answers change. `wording`, `consent` and `answer` build whole records of which a
 * test overrides a part. `fakeServer` answers by method and path and keeps the requests in order,
 * so the tests can look at what was sent.
 */
import { type Consent, ConsentModel } from 'site/externalServices/qb/js/models/ConsentModel';
import { ConsentsCollection } from 'site/externalServices/qb/js/models/ConsentsCollection';
import type { PlayerConsent } from 'site/externalServices/qb/js/models/PlayerConsentModel';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, test } from 'vitest';
import { ConsentsServiceManager } from './ConsentsServiceManager';

const wording = (version: string, coolOffDate: number | null = null, language = 'en_US') => ({
  language,
  version,
  body: `Text ${version}`,
  shortDescription: null,
  coolOffDate,
});

/**
 * Both wordings are undated and the only process has the id 7; the tests below count on that.
 */
const consent = (id: string, others: Partial<Consent> = {}): Consent => ({
  id,
  name: `Consent ${id}`,
  enabled: true,
  descriptions: [wording('1'), wording('2')],
  processes: [{ id: '7', description: '' }],
  lastUpdateTime: 0,
  ...others,
});

/**
 * The version is a number here but a text in `wording`, so lookups have to match the two.
 */
const answer = (id: string, others: Partial<PlayerConsent> = {}): PlayerConsent => ({
  id,
  enabled: true,
  version: 1,
  nextVersion: null,
  new: false,
  updateDate: 0,
  ...others,
});

it('offers what is enabled, to light players only what they have a record of', async () => {
  // Consent 2 has an answer but is disabled, and 3 is enabled but has no answer, so each condition
  // is tested by itself.
  fakeServer({
    'GET /players/consents': { body: [consent('1'), consent('2', { enabled: false }), consent('3')] },
    'GET /players/self/consents': { body: [answer('1'), answer('2')] },
  });
  const offered = async (isLight: boolean) =>
    (await ConsentsServiceManager.getPlayerFullConsents(isLight)).models.map(({ attributes }) => [
      attributes.id,
      attributes.playerConsent?.enabled,
      attributes.playerConsent?.version,
    ]);
  // Consent 1 keeps the number from its answer. Consent 3 has none, so it counts as not given and
  // takes the text '1' from its first wording.
  expect(await offered(false)).toEqual([
    ['1', true, 1],
    ['3', false, '1'],
  ]);
  expect(await offered(true)).toEqual([['1', true, 1]]);
});

// The position in the list matters as well as the date: with 200, none and 100 the third is
// expected, although 200 is the highest.
test.each([
  { name: 'the newest date', dates: [100, 200, 150], latest: '2' },
  { name: 'one without a date that comes later', dates: [100, null], latest: '2' },
  { name: 'any that follows one without a date', dates: [200, null, 100], latest: '3' },
])('the latest wording is $name', ({ dates, latest }) => {
  const descriptions = dates.map((date, index) => wording(`${index + 1}`, date));
  // The added wording has the highest date, 900, but another language, so it would win if
  // languages were mixed.
  const model = new ConsentModel(consent('1', { descriptions: [...descriptions, wording('9', 900, 'es_US')] }));
  expect(model.getLatestVersion().version).toBe(latest);
});

it('finds the accepted and the waiting wording, whether versions are texts or numbers', () => {
  const model = new ConsentModel(consent('1', { playerConsent: answer('1', { nextVersion: '2' }) }));
  expect([model.getCurrentVersion()?.body, model.getNextVersion()?.body]).toEqual(['Text 1', 'Text 2']);
});

it('knows a use of data as allowed only with a consent that was given', () => {
  const given = (enabled: boolean) =>
    new ConsentsCollection([consent('1', { playerConsent: answer('1', { enabled }) })]);
  // One matching id is enough: no process is called 3, but 7 belongs to the consent.
  expect(given(true).areConsentsWithProcessesIdsAccepted(['3', '7'])).toBe(true);
  expect(given(true).areConsentsWithProcessesIdsAccepted('8')).toBe(false);
  expect(given(false).areConsentsWithProcessesIdsAccepted('7')).toBe(false);
});

it('accepts the wording that waits, and withdraws all at once', async () => {
  const server = fakeServer({
    'PUT /self/consents/1': { body: { new: false } },
    'GET /self/consents': { body: [answer('1'), answer('4')] },
    'PUT /self/consents': { body: [answer('1', { enabled: false })] },
  });
  const saved = await ConsentsServiceManager.acceptConsent(
    answer('1', { enabled: false, nextVersion: 2, new: true, version: 1 }),
  );
  expect(server.requests[0]?.body).toMatchObject({ enabled: true, version: 2, nextVersion: null, new: null });
  // The reply holds only `new`, so false replaces the null that was sent while version 2 stays.
  expect(saved.attributes).toMatchObject({ version: 2, new: false });

  const left = await ConsentsServiceManager.withdrawAllConsents();
  // Request 0 was the acceptance and request 1 read the answers, so the withdrawal is request 2.
  const sent = server.requests[2]?.body as PlayerConsent[];
  expect(sent.map(({ id, enabled }) => [id, enabled])).toEqual([
    ['1', false],
    ['4', false],
  ]);
  // One time is taken for the whole list, not one for each record.
  expect(sent[0]?.updateDate).toBe(sent[1]?.updateDate);
  // The reply names only consent 1, so 4 has left the collection even though it was sent.
  expect(left.models.map(({ id }) => id)).toEqual(['1']);
});

it('says when a copy of the data is on its way already', async () => {
  fakeServer({ 'POST /export/data': { status: 400, body: { code: 'DATA_EXPORT_TASK_ALREADY_EXECUTED' } } });
  await expect(ConsentsServiceManager.sendUserDataRequests()).rejects.toThrow('You have a request in progress.');
});
