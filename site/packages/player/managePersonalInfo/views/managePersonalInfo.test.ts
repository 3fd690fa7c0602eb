/*
 * Drives the pages for address, contacts, mail, gender and security question in a browser against
 * a fake server, and checks the records that their saves send. Several tests replace the server's
 * reply after the page has been opened, because a save reads the record again and puts the
 * player's edits into that one. `platform` sets up the server, and its `sent` lists the bodies of
 * the PUTs so far, so a test waits for a save by polling it. Popups are collected in an array in
 * the same way, and their number tells whether the player was told something.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { answerChoice, askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { ManageAddressView } from './ManageAddressView';
import { ManageContactsView } from './ManageContactsView';
import { ManageGenderView } from './ManageGenderView';
import { ManageMailView } from './ManageMailView';
import { SecurityInfoView } from './SecurityInfoView';

const home = { address1: '18 Prairie Avenue', city: 'Fairview', state: 'KS', postalCode: '66425', county: 'Brown' };
/**
 * The two addresses are the same but for the spelling of the state, 'KS' and 'Kansas', and the
 * phone number has a country prefix and an extension. The tests below lean on these details.
 */
const person: PersonalInfo = {
  firstName: 'Ana',
  gender: 'FEMALE',
  addresses: { MAILING: { type: 'MAILING', ...home }, BILLING: { type: 'BILLING', ...home, state: 'Kansas' } },
  phones: { HOME: { type: 'HOME', number: '+1 2025550118', extension: '7' } },
  emails: { PERSONAL: { type: 'PERSONAL', address: 'ana@example.com', verified: true } },
  passwordHints: [{ securityQuestion: { question: 'securityQuestion.car' }, securityAnswer: null }],
};

/** The platform has this record, and takes what it is sent. */
const platform = (record: PersonalInfo, replies: FakeReplies = {}) => {
  // A PUT is answered with its own body, as if it had been stored unchanged. The test's replies
  // are spread last and so replace either default.
  const server = fakeServer({
    'GET userinfo.do': { body: record },
    'PUT userinfo.do': ({ body }) => ({ body }),
    ...replies,
  });
  // Filters anew at each call, since the list of requests keeps growing while a test polls.
  const sent = () => server.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body as PersonalInfo);
  return { server, sent };
};

const save = () => page.getByRole('button', { name: 'Save Changes' });

beforeEach(() => {
  ValidatorInit.initialize();
  signIn();
  // With no delays the tests need not sit through the success message or the loader.
  mobileconfig.delayForDisplayingSuccessMessage = 0;
  mobileconfig.delayForHidingLoader = 0;
});

it('keeps both addresses the same where they were, and all the rest of the record', async () => {
  const { sent } = platform(person);
  await new ManageAddressView().handlePageChange();
  // This page is not armed from the start: Save waits for an edit.
  await expect.element(save()).toBeDisabled();
  // The answer is laid ready before the click that asks for it.
  answerChoice('Nebraska');
  await page.getByRole('button', { name: 'State' }).click();
  await page.getByLabelText('Address Line 1').fill(' 4512 Factory Lane ');
  await save().click();
  await expect.poll(sent).toHaveLength(1);
  // The spaces typed around the street are trimmed away. Both addresses get the new values, as
  // they count as the same one despite the two spellings of the state.
  const moved = { ...home, address1: '4512 Factory Lane', state: 'Nebraska' };
  // Outside the addresses one thing differs from what was read: the null answer goes out as an
  // object with a null in it.
  expect(sent()[0]).toEqual({
    ...person,
    addresses: { MAILING: { type: 'MAILING', ...moved }, BILLING: { type: 'BILLING', ...moved } },
    passwordHints: [{ securityQuestion: { question: 'securityQuestion.car' }, securityAnswer: { answer: null } }],
  });
});

it('keeps what was changed elsewhere since the page was opened, and saves nothing without knowing it', async () => {
  const { server, sent } = platform(person);
  const popups = askedPopups();
  await new ManageContactsView().handlePageChange();
  await page.getByLabelText('Phone Number').fill('202-555-0199');
  // The page already has its record, so this failure hits the read that the save makes. Without a
  // current record nothing may be sent.
  server.replies['GET userinfo.do'] = { status: 500 };
  await save().click();
  await expect.poll(() => popups).toHaveLength(1);
  expect(sent()).toEqual([]);

  const emails = { PERSONAL: { type: 'PERSONAL', address: 'ana@rivera.example', verified: false } };
  server.replies['GET userinfo.do'] = { body: { ...person, emails } };
  // The typed number is still in the form. It goes out as bare digits, beside the e-mail address
  // that was changed elsewhere.
  await save().click();
  await expect.poll(sent).toMatchObject([{ emails, phones: { HOME: { number: '2025550199' } } }]);
});

/**
 * Has a second line, 'Unit 5', which the address at home lacks, so any mixing of the two would
 * show.
 */
const elsewhere = { address1: '7 Lake Road', address2: 'Unit 5', city: 'Topeka', state: 'KS', postalCode: '66603' };

// Each row gives the title, the street typed last, and the mailing address expected in the save. A
// new street brings the rest of the shown address with it; the old street typed again is no
// change, so the address from elsewhere stands.
it.each([
  [
    'sends the whole address that is shown, and mixes in nothing of another one',
    '20 Prairie Avenue',
    { type: 'MAILING', ...home, address1: '20 Prairie Avenue' },
  ],
  ['leaves the address as it is now when nothing was changed in the end', home.address1, elsewhere],
])('%s', async (_, address1, MAILING) => {
  // In another city than the mailing address, so it does not count as the same one and must come
  // through untouched.
  const BILLING = { ...home, city: 'Salina' };
  const { server, sent } = platform({ addresses: { MAILING: home, BILLING } });
  await new ManageAddressView().handlePageChange();
  // This edit enables Save. The next one may restore the old street, and the button has to work
  // even then.
  await page.getByLabelText('Address Line 1').fill('1 Typing Error');
  await page.getByLabelText('Address Line 1').fill(address1);
  // Meanwhile the player has moved to another town on another device.
  server.replies['GET userinfo.do'] = { body: { addresses: { MAILING: elsewhere, BILLING } } };
  await save().click();
  await expect.poll(sent).toHaveLength(1);
  expect(sent()[0]?.addresses).toEqual({ MAILING, BILLING });
});

it('saves a phone number with its own extension, not with that of another one', async () => {
  const { server, sent } = platform(person);
  await new ManageContactsView().handlePageChange();
  await page.getByLabelText('Phone Number').fill('202-555-0199');
  const phones = { HOME: { type: 'HOME', number: '+1 3125550100', extension: '44' } };
  server.replies['GET userinfo.do'] = { body: { ...person, phones } };
  await save().click();
  // The extension '7' was shown with the edited number and goes with it; '44' belongs to the
  // number set elsewhere.
  await expect.poll(sent).toMatchObject([{ phones: { HOME: { number: '2025550199', extension: '7' } } }]);
});

it('sends again what was typed when a save has failed', async () => {
  const { server, sent } = platform(person, { 'PUT userinfo.do': { status: 500 } });
  const popups = askedPopups();
  await new ManageMailView().handlePageChange();
  await page.getByLabelText('Enter new email address').fill('ana.rivera@example.com');
  // Differs from the first entry only in capitals. That passes as a confirmation, and the address
  // goes out as typed in the first field.
  await page.getByLabelText('Confirm email address').fill('Ana.Rivera@example.com');
  await save().click();
  await expect.poll(() => popups).toHaveLength(1);
  server.replies['PUT userinfo.do'] = ({ body }) => ({ body });
  await save().click();
  // The failed PUT was recorded as well, so the second attempt is the second entry.
  await expect.poll(sent).toHaveLength(2);
  expect(sent()[1]?.emails?.PERSONAL).toEqual({ type: 'PERSONAL', address: 'ana.rivera@example.com', verified: true });
});

// The second record has no phones at all: the save has to create the entry, with its type, rather
// than alter one.
it.each([
  ['a phone number that was there', person, { type: 'HOME', number: '2025550199', extension: '7' }],
  ['a first phone number', { firstName: 'Ana' }, { type: 'HOME', number: '2025550199' }],
])('saves %s', async (_, record, HOME) => {
  const { sent } = platform(record);
  await new ManageContactsView().handlePageChange();
  await page.getByLabelText('Phone Number').fill('202-555-0199');
  await save().click();
  await expect.poll(sent).toMatchObject([{ phones: { HOME } }]);
});

it('saves no gender twice, in whatever letters it is kept', async () => {
  // The record says 'Female' where the others here say 'FEMALE'. Saving at once must still count
  // as unchanged and bring up the alert.
  const { sent } = platform({ ...person, gender: 'Female' });
  const popups = askedPopups();
  await new ManageGenderView().handlePageChange();
  await save().click();
  await expect.poll(() => popups).toMatchObject([{ data: { body: 'Update Contact Information before save.' } }]);
  await page.getByLabelText('Prefer Not to Share').click();
  await save().click();
  await expect.poll(sent).toMatchObject([{ gender: 'NOTCHOSEN' }]);
});

it('leads back when the record cannot be read, and says nothing to who has left', async () => {
  platform(person, { 'GET userinfo.do': { status: 500 } });
  const popups = askedPopups();
  await new ManageGenderView().handlePageChange();
  expect(popups).toHaveLength(1);
  const left = new ManageGenderView();
  // Not awaited, so that its waits are ended while the read is still under way, as when the player
  // leaves the page.
  void left.handlePageChange();
  left.endWaits();
  await new ManageContactsView().handlePageChange();
  // One popup each from the first and the last page. The page that was left had a failing read too
  // and would have made it three.
  expect(popups).toHaveLength(2);
});

it('takes a new answer only with a question', async () => {
  const { sent } = platform(person);
  const popups = askedPopups();
  await new SecurityInfoView().handlePageChange();
  const answer = page.getByLabelText('Security Answer');
  // No question has been chosen yet, so a click on the answer opens the picker.
  await answer.click();
  const [picker] = popups;
  // Fails with a clear message if another popup came up, and narrows the type so that `onAnswer`
  // takes a question with its answer.
  if (picker?.popupClass !== 'securityQuestion') throw new Error('Nothing asks for the question.');
  picker.onAnswer?.({ question: 'securityQuestion.city', answer: 'Nuuk' });
  await expect.element(answer).toHaveValue('Nuuk');
  await answer.fill(' Oslo ');
  await save().click();
  const hint = { securityQuestion: { question: 'securityQuestion.city' }, securityAnswer: { answer: 'Oslo' } };
  await expect.poll(sent).toMatchObject([{ firstName: 'Ana', passwordHints: [hint] }]);
  // Still only the picker: typing in the answer afterwards did not open it again, and the save
  // raised no alert.
  expect(popups).toHaveLength(1);
});
