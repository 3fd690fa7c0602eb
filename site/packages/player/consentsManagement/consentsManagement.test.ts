/*
 * Drives the consents pages in a real browser against a fake server: reading and switching
 * consents, asking for a copy of the data, withdrawing everything and closing the account. Each
 * test builds its replies with platform(), mostly then goes to a route and works the page by role
 * and text. What reached the server is read back from the fake server, and the sign-in state from
 * session. One test leaves the router out and puts ConsentsComponentView on the page itself, as a
 * registration form would.
 */
import Backbone from 'backbone';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn, signInReplies } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initialize } from './main';
import { ConsentsComponentView } from './views/ConsentsComponentView';

/**
 * Two wordings of the same language, so consent('1', 'Gifts') has the bodies "Gifts 1" and "Gifts
 * 2". Without a shortDescription the switch is labelled with the name, which is how aSwitch finds
 * it.
 */
const consent = (id: string, name: string) => ({
  id,
  name,
  enabled: true,
  descriptions: ['1', '2'].map((version) => ({ language: 'en_US', version, body: `${name} ${version}` })),
  processes: [],
  lastUpdateTime: 0,
});
/**
 * An answer to consent 1 alone: Gifts starts switched on and News off. With new set to true, the
 * row of Gifts also offers the update buttons.
 */
const answer = { id: '1', enabled: true, version: 1, nextVersion: 2, new: true, updateDate: 1_700_000_000_000 };
const request = (status: string) => [{ id: '1', transactionId: 'T-7', status, requestDate: 1_700_000_000_000 }];

/**
 * The replies of a test are spread last and so replace a default with the same key. The PUT sends
 * the body back, so the page ends up with what it has asked for.
 */
const platform = (replies: FakeReplies = {}) =>
  fakeServer({
    ...signInReplies,
    'GET /players/consents': { body: [consent('1', 'Gifts'), consent('2', 'News')] },
    'GET /self/consents': { body: [answer] },
    'PUT /self/consents/1': ({ body }) => ({ body }),
    'GET /export/data': { body: request('3') },
    'POST /oauth/reauthorize': { body: [{ authCode: 'code-2' }] },
    ...replies,
  });

const aSwitch = (name: string) => page.getByRole('switch', { name });

// The routes have to exist before the history starts, and silent keeps that start from running a
// route for the current address. The full level matters too, as a page for any other level has no
// switches.
beforeEach(() => {
  popupviewmanager.registerEvents();
  initialize({ panels: [] });
  Backbone.history.start({ silent: true });
  signIn({ registrationLevelName: 'full' });
});

it('leaves out only the consent that has no name', async () => {
  const odd = { ...consent('1', 'Gifts'), name: null };
  // Without descriptions or processes a consent is still offered, labelled with its name; a
  // missing name is what drops the other one.
  const bare = { ...consent('2', 'News'), descriptions: null, processes: null };
  platform({ 'GET /players/consents': { body: [odd, bare] } });
  navutils.redirect('#player/consentsManagement');
  await expect.element(aSwitch('News')).toBeVisible();
  await expect.element(aSwitch('Gifts')).not.toBeInTheDocument();
});

it('switches a consent back that the platform refuses, and says why', async () => {
  platform({ 'PUT /self/consents/2': { status: 500 } });
  navutils.redirect('#player/consentsManagement');
  await expect.element(aSwitch('Gifts')).toBeChecked();
  // News goes from off to on, the PUT fails, and the row is drawn anew from the unchanged model,
  // which puts the switch back to off.
  await aSwitch('News').click();
  await expect.element(page.getByText('We cannot update the consent.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect.element(aSwitch('News')).not.toBeChecked();
});

it('takes the new wording of a consent, and gets a token that knows it without starting the play time anew', async () => {
  const server = platform();
  // Five milliseconds back, so that a login time written anew during the test would differ from
  // this one.
  const since = String(Date.now() - 5);
  localStorage.setItem('loginTime', since);
  navutils.redirect('#player/consentsManagement');
  await page.getByRole('button', { name: 'Why am I being asked for this?' }).click();
  await expect.element(page.getByText('Gifts 2')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Update consent' }).click();
  // The new token is fetched in the background after the save, so both the request and its result
  // have to be polled for.
  await expect.poll(() => server.sent).toContain('POST reauthorize');
  await expect.poll(() => session.getPlayerData()?.oAuthToken).toBe('access-1');
  expect(localStorage.getItem('loginTime')).toBe(since);
  expect(page.getByRole('button', { name: 'Update consent' }).elements()).toHaveLength(0);
});

it('only collects the choices of who registers, and explains the first', async () => {
  const server = platform();
  const explain = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_TOOL_TIP_POPUP, explain, explain);
  // Without updateConsents a change sends nothing; the choices stay in the switches until
  // serializeConsents reads them.
  const consents = new ConsentsComponentView();
  consents.showConsentTooltip = true;
  await consents.getConsents();
  document.body.append(consents.render().el);
  await aSwitch('News').click();
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  // Twice, so Gifts ends where it began, at off, while News stays on. Three changes in all, yet
  // the explanation may come just once.
  await aSwitch('Gifts').click();
  await aSwitch('Gifts').click();
  expect(explain).toHaveBeenCalledOnce();
  expect(server.sent).toEqual(['GET consents']);
  expect(consents.serializeConsents()).toEqual([
    { id: '1', enabled: false, version: '2', language: 'en_US' },
    { id: '2', enabled: true, version: '2', language: 'en_US' },
  ]);
});

it('asks for a copy of the data once, and tells of it from then on', async () => {
  const server = platform({
    'GET userinfo.do': { body: { emails: { PERSONAL: { address: 'ana@example.com' } } } },
    'POST /export/data': () => {
      // From here on the list of requests cannot be read, so the status shown at the end can come
      // only from the reply to the POST.
      server.replies['GET /export/data'] = { status: 500 };
      return { body: request('0') };
    },
  });
  navutils.redirect('#player/consentsManagement/requestData');
  await expect.element(page.getByText('ana@example.com')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Data Request Status' }).click();
  await expect.element(page.getByText('#T-7')).toBeVisible();
});

it.each([
  { name: 'Request closure', confirm: 'Yes', removeData: false, text: 'your data will stay' },
  {
    name: 'Request Closure and Data Deletion',
    confirm: 'Continue Closure',
    removeData: true,
    text: 'Your data will be removed',
  },
])('closes the account after a question: $name', async ({ name, confirm, removeData, text }) => {
  const server = platform({ 'POST /self/close': { status: 500 } });
  navutils.redirect('#player/consentsManagement/closeAccount');
  const close = async () => {
    // By default a name matches as a part and without regard to case, so "Request closure" would
    // also find "Request Closure and Data Deletion". Hence exact.
    await page.getByRole('button', { name, exact: true }).click();
    await page.getByRole('button', { name: confirm }).click();
  };
  await close();
  await page.getByRole('button', { name: 'OK' }).click();
  // A refused closure must leave the player signed in and on the page, from where the same
  // question can be answered again.
  expect(session.isAuthenticated()).toBe(true);

  server.replies['POST /self/close'] = { body: {} };
  await close();
  await expect.element(page.getByText(text)).toBeVisible();
  expect(session.isAuthenticated()).toBe(false);
  expect(server.requests.find(({ url }) => url.endsWith('close'))?.body).toEqual({ removeData });
});

it('stays on its page when all consents are withdrawn but no new token comes', async () => {
  const server = platform({
    'PUT /self/consents': ({ body }) => ({ body }),
    'POST /oauth/reauthorize': { status: 500 },
  });
  navutils.redirect('#player/consentsManagement/eraseData');
  const request = page.getByRole('button', { name: 'Request Deletion' });
  await request.click();
  // The withdrawal went through but the token did not, so an error shows in place of the summary.
  // The second click runs both steps again, which works because the button has been enabled anew.
  await page.getByRole('button', { name: 'OK' }).click();
  server.replies['POST /oauth/reauthorize'] = { body: [{ authCode: 'code-2' }] };
  await request.click();
  await expect.element(page.getByText('Your consents are withdrawn')).toBeVisible();
  expect(session.isAuthenticated()).toBe(true);
});
