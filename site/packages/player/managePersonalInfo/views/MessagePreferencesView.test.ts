/*
 * Runs the message preferences page in a browser against a fake server and checks what is sent on
 * saving. `open` sets up the server, shows the page and returns a function that lists the bodies
 * of the PUT requests so far. The tests then work the page through its labels and roles, as a
 * player would.
 */
import type { CommunicationPreferences } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { MessagePreferencesView } from './MessagePreferencesView';

const none = { enabled: false, startTime: '00:00', endTime: '00:00' };
const messages = { ALARM: true, PROMOTION: false, MAINTENANCE: true, ALERT: true };
/**
 * The personal SMS time starts at `08:10`, off the half hour, to cover a time that the select has
 * to add to its list.
 */
const preferences: CommunicationPreferences = {
  preferredChannel: 'EMAIL',
  sms: messages,
  email: messages,
  pushClients: messages,
  smsVerified: true,
  emailVerified: true,
  emailFormat: 'TEXT',
  smsPersonalBlackoutTime: { enabled: false, startTime: '08:10', endTime: '09:00' },
  smsGlobalBlackoutTime: none,
  pushClientPersonalBlackoutTime: none,
  pushClientGlobalBlackoutTime: none,
};

const open = async (record: Partial<CommunicationPreferences>) => {
  // The fake server answers a GET with the very object the test passed in, so changing that object
  // later plays the part of another device.
  const server = fakeServer({
    'GET /communication-preferences': { body: record },
    'PUT /communication-preferences': ({ body }) => ({ body }),
  });
  await new MessagePreferencesView().handlePageChange();
  // Returns a function, not a list, so that `expect.poll` can ask again until the request has
  // arrived.
  return () => server.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
};
const save = () => page.getByRole('button', { name: 'Save Changes' }).click();
const quietTime = (end: 'From' | 'To') =>
  page.getByRole('group', { name: 'Personal SMS Blockout Time:' }).getByRole('combobox', { name: end });

beforeEach(() => {
  ValidatorInit.initialize();
  signIn();
});

it('saves what has changed here, and no quiet time past midnight', async () => {
  // A copy, because this test changes the record and the other tests use the same `preferences`.
  const record = { ...preferences };
  const sent = await open(record);
  const popups = askedPopups();
  await save();
  // Saving without a change asks for one and sends nothing.
  await expect.poll(() => popups).toMatchObject([{ data: { body: 'Update Message Preferences before save.' } }]);
  // From `22:00` to the stored `09:00` would run past midnight, so this save must bring a second
  // popup and still no request.
  await quietTime('From').selectOptions('22:00');
  await save();
  await expect.poll(() => popups).toHaveLength(2);
  expect(sent()).toEqual([]);

  // `08:10` is still on offer, although it is not a half hour.
  await quietTime('From').selectOptions('08:10');
  await quietTime('To').selectOptions('10:30');
  await page.getByLabelText('Preferred Channel').selectOptions('SMS');
  // Meanwhile the player has changed others on another device.
  record.email = { ...messages, PROMOTION: true };
  record.pushClientPersonalBlackoutTime = { enabled: true, startTime: '21:00', endTime: '23:30' };
  await save();
  // Stored as not enabled; entering a time is expected to enable it.
  const smsPersonalBlackoutTime = { enabled: true, startTime: '08:10', endTime: '10:30' };
  // The changes from the other device must survive: only the preferred channel and the personal
  // SMS time come from this page.
  await expect.poll(sent).toEqual([{ ...record, preferredChannel: 'SMS', smsPersonalBlackoutTime }]);
});

it('shows and sends nothing of a channel that the player does not have', async () => {
  // The preferred channel is one that the player no longer has.
  const sent = await open({ ...preferences, preferredChannel: 'SMS', sms: null });
  expect(page.getByText('SMS').elements()).toEqual([]);
  await save();
  // Both SMS quiet times are taken out, since the request must not contain them.
  const { smsPersonalBlackoutTime, smsGlobalBlackoutTime, ...others } = preferences;
  // `EMAIL` is the first channel left in the select, so it takes the place of `SMS`, and that
  // counts as a change to save.
  await expect.poll(sent).toEqual([{ ...others, sms: null, preferredChannel: 'EMAIL' }]);
});

// The popup is expected on opening the page, before any attempt to save.
it('says so when the player has no channel at all', async () => {
  const popups = askedPopups();
  await open({ ...preferences, sms: null, email: null, pushClients: null });
  expect(popups).toMatchObject([{ data: { body: 'You have no communication channels defined.' } }]);
});
