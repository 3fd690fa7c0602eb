/*
 * Clicks links and breaks pictures in the page to check what `watchDocuments` makes of them.
 * `follow` fakes the platform and the plugins, puts one link into `#pageContent`, clicks it and
 * returns the list of places it led to. The tables compare that list with exactly one entry, so a
 * link that opens twice fails as well.
 */
import { native } from 'site/js/native/native';
import { setHtml } from 'site/js/utils/common/dom';
import { html, markupOf } from 'site/js/utils/common/html';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { watchDocuments } from './documents';

const content = () => document.querySelector('#pageContent') as HTMLElement;
const pdf = 'https://lottery.example/rules.pdf';
const site = 'https://lottery.example/help';

/** Where a tap on the link leads: the app, the browser, the phone. */
const follow = (href: string, platform: string, place = 'document') => {
  document.documentElement.dataset.platform = platform;
  const seen: string[] = [];
  native.browserView = {
    isAvailable: (answer) => answer(true),
    show: ({ url }) => seen.push(`overlay ${url}`),
    hide: () => undefined,
  };
  native.device = { version: '17' } as typeof native.device;
  native.emailComposer = { open: ({ to }) => seen.push(`mail to ${to}`) };
  vi.spyOn(window, 'open').mockImplementation((url) => {
    seen.push(`window ${url}`);
    return null;
  });
  // Sits on the window, which a bubbling click reaches after the document. A click that nobody has
  // prevented by then would be left to the platform; it is noted with the link's target, and
  // stopped so that the test page stays.
  const leave = (event: Event) => {
    const target = (event.target as Element).closest('a')?.getAttribute('target') ?? '';
    if (!event.defaultPrevented) seen.push(`the phone's own${target}`);
    event.preventDefault();
  };
  window.addEventListener('click', leave, { once: true });
  // A text that starts with '<' is whole markup, for links that are not plain anchors.
  const link = href.startsWith('<') ? href : `<a target="_blank" href="${href}"><b>Here</b></a>`;
  setHtml(content(), html`<div class="${place}">${markupOf(link)}</div>`);
  // Hits the element inside the link where there is one, as a tap does.
  content()
    .querySelector('b, area, text')
    ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  return seen;
};

beforeEach(watchDocuments);
afterEach(() => {
  delete document.documentElement.dataset.platform;
});

it.each([
  ['Android', pdf, expect.stringMatching(`^window .*[?]url=${encodeURIComponent(pdf)}$`)],
  ['iOS', pdf, `overlay ${pdf}`],
  ['Android', site, `overlay ${site}`],
  ['web', site, `window ${site}`],
  ['iOS', 'mailto:help@lottery.example?subject=Hi', 'mail to help@lottery.example'],
  ['Android', 'mailto:help@lottery.example', "the phone's own"],
  ['iOS', 'tel:+15550100', "the phone's own"],
  ['iOS', '#player/faq', "the phone's own"],
])('opens on %s the link %s of a document', (platform, href, opened) => {
  expect(follow(href, platform)).toEqual([opened]);
});

// In a banner the target stays '_blank'; in a document the table above expects it to be gone.
it.each([
  [site, `overlay ${site}`],
  [`<map><area href="${site}"></map>`, `overlay ${site}`],
  [`<svg><a xlink:href="${site}"><text>Here</text></a></svg>`, `overlay ${site}`],
  ['#player/faq', "the phone's own_blank"],
  ['tel:+15550100', "the phone's own_blank"],
])('lets no other site take the place of the app, wherever its link stands: %s', (href, opened) => {
  expect(follow(href, 'iOS', 'banner')).toEqual([opened]);
});

it('shows the placeholder of a picture that does not load, once: that may not load either', async () => {
  // Neither address holds a picture, so the placeholder fails as well.
  setHtml(content(), html`<img src="data:image/png," data-placeholder="data:image/gif," alt="">`);
  const picture = content().querySelector('img') as HTMLImageElement;
  await vi.waitFor(() => expect(picture.src).toBe('data:image/gif,'));
  expect('placeholder' in picture.dataset).toBe(false);
});
