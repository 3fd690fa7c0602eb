/*
 * Runs the account pages in a real browser page, from the route to what the player sees. Each test
 * sets the fake server's replies, opens a route and looks at the result; the router and the popups
 * are set up anew before each. Covered are the documents with their failures and retries, the
 * contact page without a network, and the guest who is kept from vouchers and groups.
 */
import Backbone from 'backbone';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import 'site/js/views/BaseView';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { initialize as startGifts } from './gavrels/main';
import { initialize as startGroups } from './groupPlay/main';
import { initialize } from './main';

/**
 * Without trigger, Backbone would change the address but run no handler.
 */
const open = (route: string) => Backbone.history.navigate(route, { trigger: true });

beforeEach(() => {
  popupviewmanager.registerEvents();
  initialize({ panels: [] });
  // Starting the history also runs the route of the current address, so the router has to be there
  // first.
  Backbone.history.start();
});

it('shows the terms with their date, and the last ones known when they cannot be read', async () => {
  const server = fakeServer({
    'GET tcdetails.json': {
      body: {
        lastUpdatedTime: '2012-10-31T06:23:42Z',
        introduction: '&lt;p&gt;Welcome&lt;/p&gt;',
        content: [
          {
            title: 'Fair & square',
            body: '&lt;p&gt;Play &lt;b&gt;fair&lt;/b&gt;&lt;script&gt;alert()&lt;/script&gt;&lt;/p&gt;',
          },
        ],
        contentPrivacy: [{ title: 'Data', body: 'Yours &amp;amp; ours' }],
      },
    },
  });
  // The reply holds its markup escaped. It must become real tags, with the bold text kept and the
  // script gone. The text &amp;amp; loses one layer on the way and is then shown as a plain &.
  open('#player/tandc');
  await expect.element(page.getByText(/effective October 31, 2012/)).toBeVisible();
  await expect.element(page.getByRole('heading', { name: 'Fair & square' })).toBeVisible();
  await expect.element(page.getByText('Yours & ours')).toBeVisible();
  expect(document.querySelector('.document b')).not.toBeNull();
  expect(document.querySelector('.document script')).toBeNull();

  // With the storage cleared and no reply left, neither can supply the text. The OK button belongs
  // to the message about the failure, and the date must still be the one read before.
  localStorage.clear();
  server.replies = {};
  open('#player/mtandcReg');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect.element(page.getByText(/effective October 31, 2012/)).toBeVisible();
});

it('opens and closes each section of the rules by itself', async () => {
  const content = ['one', 'two', 'three'].map((name) => ({ title: `Title ${name}`, body: `Body ${name}` }));
  fakeServer({ 'GET OfficialContent.json': { body: { content } } });
  open('#player/rules');
  const isOpen = (name: string) =>
    page
      .getByRole('button', { name: `Title ${name}` })
      .element()
      .getAttribute('aria-expanded') === 'true';
  const press = (name: string) => page.getByRole('button', { name: `Title ${name}` }).click();
  await press('two');
  // The first section starts open, and opening the second does not close it.
  expect(['one', 'two', 'three'].map(isOpen)).toEqual([true, true, false]);
  await press('one');
  expect(['one', 'two', 'three'].map(isOpen)).toEqual([false, true, false]);
});

it('is there before its text, says what it could not read, and reads it again', async () => {
  // The server's reply stays pending until the test calls this, which leaves time to see the
  // heading without its text.
  let answer: (reply: FakeReply) => void = () => undefined;
  const server = fakeServer({ 'GET faqContent.json': () => new Promise((resolve) => (answer = resolve)) });
  open('#player/faq');
  await expect.element(page.getByRole('heading', { name: 'FAQ' })).toBeVisible();
  // A reply without content counts as unreadable, although the request itself succeeded.
  answer({ body: { lastUpdatedTime: 1 } });
  await expect.element(page.getByText('Unable to load content')).toBeVisible();
  const content = [{ title: 'Who?', body: 'You' }, { title: 'When?' }];
  server.replies = { 'GET faqContent.json': { body: { content } } };
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByText('You', { exact: true })).toBeVisible();
  // This entry has no body, so the message appears inside its section while the others stay
  // readable.
  await page.getByRole('button', { name: 'When?' }).click();
  await expect.element(page.getByText('Unable to load content')).toBeVisible();
});

// The test is synchronous on purpose: an await would give a fetched view time to arrive and hide
// the difference.
it('has the page with the telephone numbers there before the network goes', () => {
  open('#player/contact');
  // Nothing is waited for, so nothing was fetched.
  expect(document.querySelector('#pageContent')?.textContent).toContain('Contact Us');
});

it.each(['#gavrels/send', '#gavrels/send/2', '#player/group/create'])(
  'keeps a guest from %s, where others would read the code of the voucher',
  async (route) => {
    // Backbone takes new routes after the history has started; they are matched at the next
    // navigation.
    startGifts({ panels: [] });
    startGroups({ panels: [] });
    signIn({ registrationLevelName: 'anonymous' });
    open(route);
    await expect.element(page.getByRole('button', { name: 'Upgrade' })).toBeVisible();
  },
);
