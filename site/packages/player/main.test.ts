import Backbone from 'backbone';
import { native } from 'site/js/native/native';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import 'site/js/views/BaseView';
import { fakeServer } from 'tests/fakeServer';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initialize } from './main';

const open = (route: string) => Backbone.history.navigate(route, { trigger: true });

beforeEach(() => {
  popupviewmanager.registerEvents();
  initialize({ panels: [] });
  Backbone.history.start();
});
afterEach(() => {
  delete document.documentElement.dataset.platform;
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
  open('#player/tandc');
  await expect.element(page.getByText(/effective October 31, 2012/)).toBeVisible();
  await expect.element(page.getByRole('heading', { name: 'Fair & square' })).toBeVisible();
  await expect.element(page.getByText('Yours & ours')).toBeVisible();
  expect(document.querySelector('.document b')).not.toBeNull();
  expect(document.querySelector('.document script')).toBeNull();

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
  expect(['one', 'two', 'three'].map(isOpen)).toEqual([true, true, false]);
  await press('one');
  expect(['one', 'two', 'three'].map(isOpen)).toEqual([false, true, false]);
});

it('opens links where the phone can show them', async () => {
  const link = (href: string) => `&lt;a target=&quot;_blank&quot; href=&quot;${href}&quot;&gt;${href}&lt;/a&gt;`;
  const pdf = 'https://lottery.example/rules.pdf';
  const site = 'https://lottery.example/help';
  fakeServer({ 'GET faqContent.json': { body: { content: [{ title: 'Where?', body: link(pdf) + link(site) }] } } });
  document.documentElement.dataset.platform = 'Android';
  const shown = vi.fn();
  native.browserView = { isAvailable: (answer) => answer(true), show: ({ url }) => shown(url), hide: () => undefined };
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  open('#player/faq');
  await page.getByRole('link', { name: pdf }).click();
  await page.getByRole('link', { name: site }).click();
  expect(opened.mock.calls).toEqual([
    [expect.stringContaining(`?url=${encodeURIComponent(pdf)}`), '_blank', 'location=yes'],
  ]);
  expect(shown).toHaveBeenCalledExactlyOnceWith(site);
});
