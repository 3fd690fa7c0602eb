/*
 * Runs MessagePreferencesTab in a browser against a fake server, uses its controls as a player
 * would and compares the last request with the expected record. open signs a player in at a given
 * level and shows the tab, and confirmTimes fills in the blackout popup. Some tests replace the
 * reply to the GET between opening and saving, which stands for a change made elsewhere: saving
 * reads the record again and must keep that change.
 */
import type { CommunicationPreferences } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { MessagePreferencesTab } from './MessagePreferencesTab';

/**
 * Also what setBlackout stores for two midnights, so it serves as the expected value after
 * clearing.
 */
const none = { enabled: false, startTime: '00:00', endTime: '00:00' };
/**
 * Holds cases that saving must cope with: pushClients is null until a box is ticked, and sms has
 * an ALARM that the tab does not offer and must leave alone.
 */
const preferences: CommunicationPreferences = {
  preferredChannel: 'PUSH_CLIENT',
  sms: { ALERT: true, ALARM: true },
  email: { ALERT: false, PROMOTION: false },
  pushClients: null,
  smsVerified: true,
  emailVerified: false,
  emailFormat: 'HTML',
  smsPersonalBlackoutTime: none,
  smsGlobalBlackoutTime: { enabled: true, startTime: '23:00', endTime: '05:30' },
  pushClientPersonalBlackoutTime: { enabled: true, startTime: '07:05', endTime: '09:00' },
  pushClientGlobalBlackoutTime: none,
};
/**
 * The process ids '7' and '8' passed in below are those that the tab looks up for ALERT and
 * PROMOTION.
 */
const consent = (id: string, process: string) => ({
  id,
  name: id,
  enabled: true,
  descriptions: [],
  processes: [{ id: process, description: '' }],
});

/** The player has consented to alerts, but not to promotions. */
const platform = () =>
  fakeServer({
    'GET /communication-preferences': { body: preferences },
    'PUT /communication-preferences': ({ body }) => ({ body }),
    'GET /players/consents': { body: [consent('1', '7'), consent('2', '8')] },
    'GET /self/consents': { body: [{ id: '1', enabled: true }] },
  });

const open = async (registrationLevelName: string) => {
  signIn({ registrationLevelName });
  const tab = new MessagePreferencesTab();
  document.querySelector('#pageContent')?.append(tab.el);
  await tab.show();
};
const save = page.getByRole('button', { name: 'Save Changes' });
const timeFields = async () => {
  const fields = page.getByRole('dialog').getByRole('textbox');
  // The popup opens some time after the click, so the four fields are awaited before they are
  // collected.
  await expect.poll(() => fields.elements()).toHaveLength(4);
  return fields.all();
};
/**
 * Without arguments it confirms the fields as they stand, as needed after 'Clear all'.
 */
const confirmTimes = async (...times: string[]) => {
  const fields = await timeFields();
  for (const [index, time] of times.entries()) await fields[index]?.fill(time);
  await page.getByRole('button', { name: 'Confirm Time Range' }).click();
};

beforeEach(() => {
  ValidatorInit.initialize();
  popupviewmanager.registerEvents();
});

it('sends the whole record as it is now, with what was changed here', async () => {
  const server = platform();
  await open('full');
  await expect.element(page.getByRole('radio', { name: 'PUSH' })).toBeChecked();
  await expect.element(page.getByRole('switch', { name: 'Promotion Notifications' })).toBeDisabled();
  await expect.element(save).toBeDisabled();
  // Only the alerts card can match here: the boxes for promotions are in a hidden fieldset, and
  // hidden elements are not found by role.
  await page.getByRole('checkbox', { name: 'EMAIL' }).click();
  await page.getByRole('checkbox', { name: 'PUSH' }).click();
  await page.getByText('Configure Blockout Time').click();
  await page.getByRole('button', { name: 'Personal SMS' }).click();
  // The minutes run over into the hour: 5 * 60 + 75 = 375 minutes, which is 06:15.
  await confirmTimes('22', '30', '5', '75');
  await page.getByRole('button', { name: 'Personal Push' }).click();
  const shown = (await timeFields()).map((field) => (field.element() as HTMLInputElement).value);
  // The stored '07:05' and '09:00' are shown as plain numbers without leading zeros.
  expect(shown).toEqual(['7', '5', '9', '0']);
  await page.getByRole('button', { name: 'Clear all' }).click();
  await confirmTimes();
  // Meanwhile the player has chosen another channel on another device.
  server.replies['GET /communication-preferences'] = { body: { ...preferences, preferredChannel: 'SMS' } };
  await save.click();
  await expect.element(save).toBeDisabled();
  expect(server.requests.at(-1)?.url).toMatch(/contact-type-id=4$/);
  // The preferred channel comes from the newer record, as it was not touched here; everything else
  // that differs was changed in the tab.
  expect(server.requests.at(-1)?.body).toEqual({
    ...preferences,
    preferredChannel: 'SMS',
    email: { ALERT: true, PROMOTION: false },
    pushClients: { ALERT: true },
    smsPersonalBlackoutTime: { enabled: true, startTime: '22:30', endTime: '06:15' },
    pushClientPersonalBlackoutTime: none,
  });
});

it('switches a type off with all its channels, and on again as it was', async () => {
  const server = platform();
  await open('full');
  const alerts = page.getByRole('switch', { name: 'Alert Notifications' });
  await alerts.click();
  await save.click();
  // Only the alerts are switched off; ALARM in the same channel stays on.
  await expect.poll(() => server.requests.at(-1)?.body).toMatchObject({ sms: { ALERT: false, ALARM: true } });
  await expect.element(save).toBeDisabled();
  await alerts.click();
  await expect.element(page.getByRole('checkbox', { name: 'SMS' })).toBeChecked();
  await expect.element(save).toBeEnabled();
});

// Meanwhile email has got alerts elsewhere. One tap is replayed on the newer record, finds sms and
// email on and switches both off. With two taps the first replay remembers both channels and the
// second brings them back.
it.each([
  ['switches a type off also for a channel that was ticked elsewhere', 1, { sms: false, email: false }],
  ['leaves the channels as they are now when a type is off and on again', 2, { sms: true, email: true }],
])('%s', async (_, taps, { sms, email }) => {
  const server = platform();
  await open('full');
  for (let tap = 0; tap < taps; tap += 1) await page.getByRole('switch', { name: 'Alert Notifications' }).click();
  const elsewhere = { ...preferences, email: { ALERT: true, PROMOTION: true } };
  server.replies['GET /communication-preferences'] = { body: elsewhere };
  await save.click();
  // The button is disabled again only after the save, so the last request is then the PUT.
  await expect.element(save).toBeDisabled();
  expect(server.requests.at(-1)?.body).toEqual({
    ...elsewhere,
    sms: { ALERT: sms, ALARM: true },
    email: { ALERT: email, PROMOTION: true },
  });
});

it('offers no text messages to light players, and leaves theirs as they are', async () => {
  const server = platform();
  await open('light');
  await expect.element(page.getByRole('link', { name: 'Upgrade Account' })).toBeVisible();
  await page.getByRole('radio', { name: 'EMAIL' }).click();
  await page.getByText('Configure Blockout Time').click();
  // No text may mention SMS: not the radios, the boxes or the blackout rows.
  expect(page.getByText('SMS').elements()).toEqual([]);
  await save.click();
  // The sms settings are not shown, yet they must go back in the record just as they were read.
  await expect.poll(() => server.requests.at(-1)?.body).toEqual({ ...preferences, preferredChannel: 'EMAIL' });
});
