/*
 * Tests the flows in a browser, from the address through the real pages to the requests and popups
 * that come out. `platform` answers in place of the server and records what it was sent, `open`
 * puts entries into a flow and goes to one of its pages, and `enter`, `acceptTerms` and `goOn` act
 * as the player. Most tests read the popups from the list that `askedPopups` fills and do not have
 * them drawn. The flow state and the session outlive a page, so the state is reset before each
 * test and several tests sign out at their end.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn, signInReplies, tokens } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { type FlowName, flows } from './js/flows';
import type { RegistrationData } from './js/RegistrationData';
import { RegistrationStateManager } from './js/RegistrationStateManager';
import { initialize } from './main';

/**
 * Passes the rules of the form as it stands. The second email differs in case and has a blank at
 * its end, which `equalToIgnoreCaseTrim` accepts.
 */
const ana: RegistrationData = {
  ssn: '1234',
  firstName: 'Ana',
  lastName: 'Rivera',
  dobMM: '5',
  dobDD: '17',
  dobYYYY: '1990',
  gender: 'FEMALE',
  address1: '4512 Factory Lane',
  city: 'Springfield',
  postalCode: '66425',
  pnumber: '202-555-0123',
  email: 'ana.rivera@example.com',
  confirm_email: 'Ana.Rivera@example.com ',
  password: 'Sunshine7!',
  confirm_password: 'Sunshine7!',
};

/** The platform takes what it is sent. */
const platform = (replies: FakeReplies = {}) => {
  // The replies of a test are spread last and so replace these defaults. By default the connection
  // check answers that no opt-in is needed, and saving consent 3 echoes what it received.
  const server = fakeServer({
    ...signInReplies,
    'POST regplayer.do': { body: { Status: 'Success', Replystatus: 'Please <sign in>.' } },
    'PUT upgrade': { body: {} },
    'POST reauthorize': { body: [{ authCode: 'code-2' }] },
    'GET device-auth': { status: 401, body: { code: 'NO_OPTIN_REQUIRED' } },
    'GET tcdetails.json': { body: { content: [{ title: 'Who may play' }] } },
    'GET consents': { body: [{ id: '3', name: 'News', enabled: true, descriptions: [], processes: [] }] },
    'PUT 3': ({ body }) => ({ body }),
    ...replies,
  });
  // Counts the requests with exactly this method and name, to tell one sending from two.
  const sent = (request: string) => server.sent.filter((one) => one === request).length;
  return { server, sent };
};

/**
 * Gives the state that the pages work with too, so a test can both prepare it and look into it.
 */
const walkOf = (name: FlowName) => RegistrationStateManager.walkThrough(flows[name]);

/** Opens a page of a flow in which that was entered before. */
const open = async (name: FlowName, step: string, entries: RegistrationData = {}) => {
  // Entries and flags have to be set before the redirect, since the page is chosen and filled from
  // them.
  Object.assign(walkOf(name).entries, entries);
  // Takes the policy and the reading of the player as done, so neither holds up the page. Tests
  // about these two set the flags themselves.
  Object.assign(walkOf(name), { hasAcceptedPolicy: true, isPrepared: true });
  // An empty step adds nothing: '' leads to '#player/register', 'account' to
  // '#player/register/account'.
  navutils.redirect(`#player/${name}${step && `/${step}`}`);
  // The page is imported on demand, so its button is awaited before the test goes on.
  await expect.poll(() => document.querySelector('#next_step')).not.toBeNull();
};

const field = (name: string) => document.querySelector<HTMLInputElement>(`form [name="${name}"]`);
const enter = (entries: Record<string, string>) => {
  for (const [name, value] of Object.entries(entries)) {
    const input = field(name);
    if (!input) throw new Error(`There is no field "${name}".`);
    input.value = value;
    // Setting a value by script fires no events, so those that typing and leaving the field would
    // cause are sent by hand. They bubble because listeners may sit on the form.
    for (const event of ['input', 'change', 'focusout']) input.dispatchEvent(new Event(event, { bubbles: true }));
  }
};
/**
 * Labels without text are dropped: they belong to fields whose error has been put right.
 */
const errors = () =>
  [...document.querySelectorAll('.input-error')].map(({ textContent }) => textContent).filter(Boolean);
const goOn = () => page.getByRole('button', { name: /Next|Complete|Confirm My/ }).click();
/**
 * The checkbox is found by the text that also serves as its error message.
 */
const acceptTerms = () => page.getByLabelText(common.registrationTermsReq).click();

/**
 * A date that many years ago, moved on by some days. `birthday(18, 1)` belongs to somebody who is
 * still 17 today and turns 18 tomorrow. `setDate` carries over the end of a month, and the month
 * gets 1 added because `getMonth` counts from 0.
 */
const birthday = (yearsAgo: number, daysLater = 0) => {
  const date = new Date();
  date.setFullYear(date.getFullYear() - yearsAgo);
  date.setDate(date.getDate() + daysLater);
  return { dobMM: `${date.getMonth() + 1}`, dobDD: `${date.getDate()}`, dobYYYY: `${date.getFullYear()}` };
};

// The history starts silently, so an address left over from an earlier test opens no page. The
// rules and the empty state are in place before the router exists.
beforeEach(() => {
  ValidatorInit.initialize();
  RegistrationStateManager.resetAll();
  Backbone.history.start({ silent: true });
  initialize({ panels: [] });
});

// A row holds a description, the input and the messages expected, where an empty list means that
// the input is accepted. The password has 10 + 11 = 21 characters, one more than the limit of 20.
// '0000' has the right length and is refused by `requiredSsn` alone. The wrong dates give one
// message although three fields are involved, because these form a group.
it.each<[string, Record<string, string>, string[]]>([
  ['a day that the month has not', { dobDD: '30', dobYYYY: '1990', dobMM: '2' }, [common.registrationDateInvalid]],
  ['the leap day of a common year', { dobMM: '2', dobDD: '29', dobYYYY: '1990' }, [common.registrationDateInvalid]],
  ['the leap day', { dobMM: '2', dobDD: '29', dobYYYY: '2000' }, []],
  ['somebody who turns 18 tomorrow', birthday(18, 1), [common.dateOfBirthAlert]],
  ['somebody who turns 18 today', birthday(18), []],
  ['a phone number of nowhere', { pnumber: '102-555-0123' }, ['Phone Number is invalid']],
  ['a short phone number', { pnumber: '202-555-012' }, [common.registrationPnumberMaxLength]],
  ['a P.O. box', { address1: 'PO Box 12' }, [common.registrationAddresNopobox]],
  [
    'a password that the sign-in would not take',
    { password: `Sunshine7!${'x'.repeat(11)}` },
    [common.registrationPassLength],
  ],
  ['a password with a blank', { password: 'Sun shine7!' }, [common.registrationPasswordRegex]],
  ['four zeros', { ssn: '0000' }, [common.registrationSSNLength]],
  ['three digits', { ssn: '123' }, [common.registrationSSNminLength]],
])('says at the field what is wrong with %s', async (_, entries, expected) => {
  await open('newRegistration', '');
  // The fields are filled in the order of the row, so in the first one the month that makes day 30
  // impossible comes last.
  enter(entries);
  await expect.poll(errors).toEqual(expected);
});

it('sends a registration once, and again after a refusal, with all that was typed', async () => {
  const { server, sent } = platform({
    'POST regplayer.do': { body: { Status: 'Error', Replystatus: 'Not this time.' } },
  });
  const popups = askedPopups();
  await open('newRegistration', '', ana);
  // The element itself is clicked, twice without a pause between, so the second click comes before
  // the first request can be answered.
  const button = page.getByRole('button', { name: 'Complete Registration' }).element() as HTMLElement;
  button.click();
  button.click();
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'alert', data: { body: 'Not this time.' } }]);
  // The refusal has arrived by now, so a second request from the second click would be counted.
  expect(sent('POST regplayer.do')).toBe(1);

  // The fake server looks up its replies at the time of a request, so this changes the answer for
  // the next try.
  server.replies['POST regplayer.do'] = { body: { Status: 'Success', Replystatus: 'Please <sign in>.' } };
  await goOn();
  await expect.poll(() => popups).toHaveLength(2);
  expect(popups[1]).toMatchObject({
    popupClass: 'fullWelcome',
    createElTemplateParams: { firstName: 'Ana', contentModel: { contentBody: 'Please &lt;sign in&gt;.' } },
  });
  // The form as it was sent: month '5' is padded to '05', the hyphens are gone from the phone
  // number, and a state is there that `ana` does not name.
  const form = new URLSearchParams(String(server.requests.at(-1)?.body));
  expect(Object.fromEntries(form)).toMatchObject({
    MailingState: 'KS',
    DateofBirth: '05/17/1990',
    Phonenumber: '2025550123',
    SSN: '1234',
  });
  // The next person at the phone.
  expect(walkOf('newRegistration').entries.firstName).toBeUndefined();
});

it('says that a registration without an answer may have worked', async () => {
  // Status 0 is a request that got no answer, so nobody can tell whether the account was made.
  platform({ 'POST regplayer.do': { status: 0 } });
  const popups = askedPopups();
  await open('newRegistration', '', ana);
  await goOn();
  await expect.poll(() => popups).toMatchObject([{ data: { body: common.registrationUnconfirmed } }]);
});

// The birthday is cut into 1980, 01 and 31. Without one the three fields stay empty. A sex other
// than 'MALE' or 'FEMALE' is entered as 'UNSPECIFIED', for which no choice is marked in the form,
// so the form data has no gender.
it.each<[string, Partial<DriversLicense>, object]>([
  [
    'fills the form',
    { name: { first: 'ALEX', last: 'SAMPLE', middle: '' }, sex: 'MALE', birthday: '19800131', state: 'NE' },
    { firstName: 'ALEX', dobMM: '01', dobDD: '31', dobYYYY: '1980', gender: 'MALE', state: 'NE' },
  ],
  [
    'leaves open what it does not say',
    { name: { first: 'ALEX', last: 'SAMPLE', middle: '' }, sex: 'MISSING/INVALID' },
    { firstName: 'ALEX', dobMM: '', dobDD: '', dobYYYY: '', gender: undefined },
  ],
])("a driver's licence %s, and stands for the social security number", async (_, license, expected) => {
  const popups = askedPopups();
  await open('newRegistration', '', { ...ana, ssn: undefined });
  await page.getByRole('button', { name: "Scan Driver's License" }).click();
  const [scanner] = popups;
  // The test takes the part of the scanner and answers with the licence; the check of the class
  // also narrows the type.
  if (scanner?.popupClass === 'identityScanner') scanner.onAnswer?.(license);
  await expect.poll(() => popups).toMatchObject([{}, { popupClass: 'scannedIdentity' }]);
  const form = document.querySelector('form') as HTMLFormElement;
  const typed = Object.fromEntries(new FormData(form));
  // Compares just the fields that the row names, as the form holds many more.
  expect(Object.fromEntries(Object.keys(expected).map((name) => [name, typed[name]]))).toEqual(expected);
  // With a licence read, an empty social security number must no longer be complained about.
  enter({ ssn: '' });
  await goOn();
  expect(errors()).not.toContain(common.registrationSSNLength);
});

it("keeps the state that a driver's licence does not say, also where the page does not show it", async () => {
  const popups = askedPopups();
  await open('newRegistration', 'personal');
  await page.getByRole('button', { name: 'Scan Driving License' }).click();
  const [scanner] = popups;
  // An empty state is left out by `entriesOf`, so merging the licence does not overwrite the 'KS'
  // that is there. The address is taken over although this page has no field for it.
  if (scanner?.popupClass === 'identityScanner') scanner.onAnswer?.({ address: '1 Main St', state: '' });
  await expect.poll(() => walkOf('newRegistration').entries).toMatchObject({ address1: '1 Main St', state: 'KS' });
});

it('keeps the entries from page to page, and nothing of them for the next person', async () => {
  platform();
  // Email and password are given beforehand because the login step asks for them; without them the
  // personal page would not open.
  await open('newRegistration', 'personal', { email: ana.email, password: ana.password });
  // The blanks around the name are there to show that the trimmed value is what gets stored.
  enter({ firstName: ' Ana ', lastName: 'Rivera', ...birthday(30) });
  await page.getByLabelText('Female').click();
  await goOn();
  await expect.poll(() => field('address1')).not.toBeNull();

  // The page that sends is not for who has left one out.
  navutils.redirect('#player/newRegistration/settings');
  // The address is still missing, so the request for the last page ends at the page that asks for
  // it.
  await expect.poll(() => location.hash).toBe('#player/newRegistration/address');
  navutils.redirect('#player/newRegistration/personal');
  expect([field('firstName')?.value, field('lastName')?.value]).toEqual(['Ana', 'Rivera']);

  // Signing out forgets the entries. The same address as before now leads to the very first page,
  // whose fields are empty.
  await session.logout();
  navutils.redirect('#player/newRegistration/settings');
  await expect.poll(() => location.hash).toBe('#player/newRegistration');
  expect([field('firstName')?.value, field('password')?.value]).toEqual(['', '']);
});

/** Any page that belongs to no flow. */
class OtherPage extends BaseView {
  /**
   * Draws nothing; the tests need just its `changePage`, which tells the flow that its page has
   * been left.
   */
  override render() {
    return this;
  }
}

// Leaving for the FAQ drops the entries and remembers the FAQ as the place to go back to. The page
// with the terms belongs to registering, so from there the name is still present and no way back
// is noted. Going on from the terms to the FAQ drops the entries after all.
it.each<[FlowName, string, readonly string[], string, string?]>([
  ['newRegistration', '', ['#player/faq'], '', '#player/faq'],
  ['upgrade', 'address', ['#player/faq'], '', '#player/faq'],
  ['register', 'account', ['#player/mtandcRegConf'], 'Rivera'],
  ['register', 'account', ['#player/mtandcRegConf', '#player/faq'], '', '#player/faq'],
])('a %s that is left on its page "%s" for %j comes back with the name "%s"', async (...row) => {
  const [name, step, pages, lastName, backUrl] = row;
  await open(name, step, ana);
  for (const route of pages) {
    navutils.redirect(route);
    // Called after every redirect of the row, so the last row passes through both pages in turn.
    await new OtherPage().changePage();
  }
  navutils.redirect(`#player/${name}/personal`);
  await expect.poll(() => field('lastName')?.value).toBe(lastName);
  expect(walkOf(name).backUrl).toBe(backUrl);
});

it('leads who declines the policy of an upgrade back to where they were, still signed in', async () => {
  signIn({ registrationLevelName: mobileconfig.registrationLevels.LIGHT });
  platform({ 'GET upgradePrivacyPolicyContent.json': { body: [{ content: 'We keep more.' }] } });
  // The popups are drawn here, since the test closes the policy with its own button.
  popupviewmanager.registerEvents();
  // Visits another page first, so that there is somewhere to lead the player back to.
  navutils.redirect('#player/faq');
  await new OtherPage().changePage();
  navutils.redirect('#player/newUpgrade');
  await expect.element(page.getByText('We keep more.')).toBeVisible();
  await page.getByRole('button', { name: 'Close popup dialog' }).click();
  await expect.poll(() => location.hash).toBe('#player/faq');
  expect(session.isAuthenticated()).toBe(true);
});

// Each row sets one of the two flags and leaves the other one open, which shows that neither is
// enough alone.
it.each([
  ['the policy was not shown', { isPrepared: true }],
  ['nobody has read who is upgraded', { hasAcceptedPolicy: true }],
])('sends no upgrade as long as %s', async (_, done) => {
  signIn({ registrationLevelName: mobileconfig.registrationLevels.LIGHT });
  const { server } = platform();
  askedPopups();
  // The entries are complete, so a missing field cannot be what sends the player back to the first
  // page.
  Object.assign(walkOf('newUpgrade').entries, ana);
  Object.assign(walkOf('newUpgrade'), done);
  navutils.redirect('#player/newUpgrade/settings');
  await expect.poll(() => field('firstName')?.value).toBe('Ana');
  expect(location.hash).toBe('#player/newUpgrade');
  expect(server.sent).not.toContain('PUT upgrade');
});

it('signs in who registers in steps, with the consents given', async () => {
  // This refusal does not count as a connection that needs the phone number, so the greeting goes
  // home and not to the page for the mobile phone.
  const { server, sent } = platform({ 'GET device-auth': { status: 403, body: { code: 'GEO_COMPLIANCE_DENIED' } } });
  const popups = askedPopups();
  await open('newRegistration', 'settings', ana);
  await page.getByRole('switch').click();
  await acceptTerms();
  await goOn();
  // 'Alex' comes from the signed-in session and not from the entries, which say 'Ana'.
  await expect
    .poll(() => popups.at(-1))
    .toMatchObject({
      popupClass: 'fullWelcome',
      createElTemplateParams: { firstName: 'Alex', contentModel: { contentButton: { href: '#' } } },
    });
  // The browser reports the address '#' as an empty hash.
  expect(location.hash).toBe('');
  // The consent is saved under its id, so its request is the PUT that ends in '/3'.
  expect(server.requests.find(({ method, url }) => method === 'PUT' && url.endsWith('/3'))?.body).toMatchObject({
    id: '3',
    enabled: true,
  });
  expect(sent('POST regplayer.do')).toBe(1);
  await session.logout(true);
});

it('makes no account while the terms that were accepted cannot be shown', async () => {
  // An answer without content has no terms to show, although it is not an error of the server.
  const { sent } = platform({ 'GET tcdetails.json': { body: {} } });
  const popups = askedPopups();
  await open('newRegistration', 'settings', ana);
  await acceptTerms();
  await goOn();
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'alert', data: { body: common.termsNotShown } }]);
  // The terms are read before anything is sent, so their failure leaves no account behind.
  expect(sent('POST regplayer.do')).toBe(0);
});

it('says that there is an account when only the sign-in fails', async () => {
  // The registration itself succeeds here; just the sign-in after it is refused.
  platform({ 'POST playerlogin.do': { status: 500 } });
  const popups = askedPopups();
  await open('newRegistration', 'settings', ana);
  await acceptTerms();
  await goOn();
  const body = common.messagePlayerRegistrationRegisterSuccessfulLoginError;
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'alert', data: { body } }]);
  // The flow is over although the sign-in failed, so the password is no longer kept.
  expect(walkOf('newRegistration').entries.password).toBeUndefined();
});

it('upgrades a light player once, and goes on from where the first try has failed', async () => {
  signIn({ registrationLevelName: mobileconfig.registrationLevels.LIGHT, oAuthToken: 'light' });
  // Emptied first, so that the check at the end proves that the access list was loaded anew.
  session.ACLConfigurations = undefined;
  // Of somebody who has played on this phone before.
  StoredVouchers.addStoredVoucher({ code: '41', rawcode: 'a-b-123456other' });
  // Differs from the address in `ana`, to show which of the two the upgrade sends.
  const emails = { PERSONAL: { address: 'ana@rivera.example' } };
  const { server, sent } = platform({
    'POST reauthorize': { status: 500 },
    'GET userinfo.do': { body: { firstName: 'Alex', emails } },
  });
  const popups = askedPopups();
  await open('newUpgrade', 'settings', ana);
  await acceptTerms();
  await goOn();
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'alert' }]);

  server.replies['POST reauthorize'] = { body: [{ authCode: 'code-2' }] };
  server.replies['POST token.do'] = { body: tokens('full') };
  // The second try starts at the renewal: the upgrade is already done and must not be sent again.
  await goOn();
  await expect.poll(() => popups.at(-1)).toMatchObject({ popupClass: 'accountUpgraded' });
  expect(sent('PUT upgrade')).toBe(1);
  const upgrade = server.requests.find(({ url }) => url.endsWith('upgrade'));
  // The player is no voucher guest, so the voucher stored on the phone must not lend its key to
  // the request.
  expect(upgrade?.headers).not.toHaveProperty('X-SECRET-KEY');
  expect(upgrade?.body).toMatchObject({ personalInfo: { emails } });
  expect(session.playerData).toMatchObject({ oAuthToken: 'full', registrationLevelName: 'full' });
  expect(session.ACLConfigurations).toBeDefined();
});

it('offers another try when it cannot read who is to be upgraded', async () => {
  signIn();
  const { server } = platform({ 'GET userprofile.do': { status: 500 } });
  // Just the policy is taken as accepted. The reading of the player is left to do, since its
  // failure is what the test is about.
  walkOf('newUpgrade').hasAcceptedPolicy = true;
  navutils.redirect('#player/newUpgrade');
  const again = page.getByRole('button', { name: 'Try again' });
  await expect.element(again).toBeVisible();
  // Puts the working answer back before the button is pressed.
  server.replies['GET userprofile.do'] = signInReplies['GET userprofile.do'];
  await again.click();
  await expect.poll(() => field('firstName')).not.toBeNull();
  expect(walkOf('newUpgrade').entries.username).toBe('alex.miller');
});

// The last two columns are the status of voucher 42 afterwards and whether the session is still a
// guest's. The voucher goes as soon as the upgrade has succeeded, even if the sign-in then fails.
// When the upgrade fails it stays, with the status 'closed' it had.
it.each([
  ['forgets the voucher', {}, undefined, false],
  ['lets the guest play on when the sign-in fails', { 'POST playerlogin.do': { status: 401 } }, undefined, true],
  ['keeps the voucher when the upgrade fails', { 'PUT upgrade': { status: 500 } }, 'closed', true],
])('an upgrade from a voucher %s', async (_, replies, voucher, isGuest) => {
  signIn({ oAuthToken: 'guest' });
  session.voucherLogin();
  StoredVouchers.addStoredVoucher({ code: '41', rawcode: 'a-b-123456other' });
  // The second voucher is the one the guest plays with. Its key is the end of the raw code,
  // 'secret', and the request has to carry that and not 'other'.
  StoredVouchers.addStoredVoucher({ code: '42', rawcode: 'a-b-123456secret' });
  // It may be used up; the one before still has its money.
  StoredVouchers.updateStoredVoucher('42', { dateUsed: Date.now() + 1, status: 'closed' });
  const { server } = platform(replies);
  const popups = askedPopups();
  await open('newVoucherUpgrade', 'settings', { ...ana, username: 'ana.rivera' });
  await acceptTerms();
  await goOn();
  await expect.poll(() => popups).toHaveLength(1);
  const request = server.requests.find(({ url }) => url.endsWith('upgrade'));
  // Holds in all three rows, since the key is needed for the upgrade whether or not that succeeds.
  expect(request?.headers['X-SECRET-KEY']).toBe('secret');
  expect(StoredVouchers.getStoredVoucher('42')?.status).toBe(voucher);
  // The other voucher must survive in each case, because just the guest's own is deleted.
  expect(StoredVouchers.getStoredVoucher('41')?.status).toBe('active');
  expect(session.anonymousVoucherLogin).toBe(isGuest);
  // Takes the guest mark off the session again, as the next test would otherwise inherit it.
  session.registeredLogin();
});

it.each([
  ['a light player', 'light', '#player/newUpgrade'],
  ['a full player', 'full', ''],
])('leads %s away from the upgrade for vouchers', async (_, registrationLevelName, hash) => {
  platform();
  signIn({ registrationLevelName });
  // Keeps the policy popup of the other upgrade out of the way of the light player who is led
  // there.
  walkOf('newUpgrade').hasAcceptedPolicy = true;
  navutils.redirect('#player/newVoucherUpgrade');
  await expect.poll(() => location.hash).toBe(hash);
});

it('ends the older registration at home, with a greeting', async () => {
  platform();
  const popups = askedPopups();
  await open('register', 'account', { ...ana, username: 'ana.rivera' });
  await page.getByRole('button', { name: 'Security Question' }).click();
  const [question] = popups;
  // Answers the popup in the player's place; the answer must then appear in the field of the page.
  if (question?.popupClass === 'securityQuestion')
    question.onAnswer?.({ question: 'securityQuestion.city', answer: 'Nuuk' });
  await expect.element(page.getByLabelText('Security Answer')).toHaveValue('Nuuk');
  await acceptTerms();
  await goOn();
  // The last popup is looked at, because the one with the security question is in the list too.
  await expect.poll(() => popups.at(-1)).toMatchObject({ popupClass: 'fullWelcome' });
  expect(location.hash).toBe('');
  await session.logout(true);
});

it('makes no second account on the page that confirms the mobile phone', async () => {
  // This answer stands for a connection by mobile phone that still needs consent, so the account
  // page leads on to the confirm page instead of greeting.
  const { server, sent } = platform({ 'GET device-auth': { body: { code: 'GEO_COMPLIANCE_OPT_IN_REQUIRED' } } });
  const popups = askedPopups();
  const account = { username: 'ana.rivera', securityPrompt1: 'securityQuestion.city', securityWord1: 'Nuuk' };
  await open('register', 'account', { ...ana, ...account });
  await acceptTerms();
  await goOn();
  await expect.poll(() => location.hash).toBe('#player/register/confirm');

  // The phone is confirmed from now on, so the second check ends the flow with the success
  // message.
  server.replies['GET device-auth'] = { status: 401, body: { code: 'NO_OPTIN_REQUIRED' } };
  await goOn();
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'info', data: { body: 'Registration Successful.' } }]);
  // Both pages have an ending that sends and signs in, yet each request went out once: the confirm
  // page goes on from what the account page has done.
  expect([sent('POST regplayer.do'), sent('POST playerlogin.do')]).toEqual([1, 1]);
  await session.logout(true);
});

it('sends the bills to the mailing address until another one is given', async () => {
  const popups = askedPopups();
  await open('upgrade', 'address', ana);
  // The texts of both state buttons, in the order of the page: mailing address first, billing
  // address second.
  const states = () => [...document.querySelectorAll('#state, #billing_state')].map(({ textContent }) => textContent);
  // Opens the list with the button, answers with a state and waits until one of the two buttons
  // shows it.
  const choose = async (button: string, state: string) => {
    document.querySelector<HTMLElement>(button)?.click();
    const question = popups.at(-1);
    if (question?.popupClass === 'choice') question.onAnswer?.(state);
    await expect.poll(states).toContain(state);
  };
  // The box is ticked by the presets, so this click unticks it and brings up the billing address.
  await page.getByLabelText(common.billingAdrSameasMailingAdr).click();
  await choose('#state', 'Nebraska');
  // The billing state has not been chosen yet and follows the mailing state.
  expect(states()).toEqual(['Nebraska', 'Nebraska']);
  await choose('#billing_state', 'Ohio');
  await choose('#state', 'Iowa');
  // After a choice of its own the billing state stays 'Ohio' when the mailing state changes to
  // 'Iowa'.
  expect(states()).toEqual(['Iowa', 'Ohio']);
  enter({ billing_city: 'Akron' });
  expect(walkOf('upgrade').entries).toMatchObject({ billing_city: 'Akron', billing_state: 'Ohio' });

  // Ticking the box again removes the billing entries, so an address typed in between is not sent.
  await page.getByLabelText(common.billingAdrSameasMailingAdr).click();
  expect(walkOf('upgrade').entries).not.toHaveProperty('billing_city');
});
