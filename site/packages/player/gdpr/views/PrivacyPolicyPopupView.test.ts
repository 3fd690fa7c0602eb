/*
 * Tests the privacy policy popup in a real browser, from a redirect to the page behind it. A
 * player who accepted an older policy is held at the popup; accepting opens the page, and
 * declining signs the player out. When the policy cannot be read, closing the popup has no such
 * effect. The last test asks for a policy without the router.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { ask } from 'site/js/utils/messages/ask';
import { session } from 'site/js/utils/session/Session';
import popupStyles from 'site/skin/popup.css?inline';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';

const accepted = 1_700_000_000_000;
const accept = page.getByRole('button', { name: 'Accept' });
const closePopup = page.getByRole('button', { name: 'Close popup dialog' });
/**
 * The routes that were really opened, in order. An empty list means that the page is still held
 * back.
 */
let opened: string[] = [];

class Pages extends PermissionRouter {
  override routes() {
    return Object.fromEntries(['', 'cart'].map((route) => [route, () => opened.push(route)]));
  }
}

/**
 * `replies` is spread last, so a test can replace a single reply. More paragraphs make the text
 * long enough to scroll.
 */
const platform = (replies: FakeReplies = {}, paragraphs = 1) => {
  const content = '&lt;p&gt;We keep little.&lt;/p&gt;'.repeat(paragraphs);
  const document = [{ active: false, lastUpdatedTime: '2026-01-15T06:00:00Z', content }];
  return fakeServer({
    'GET fullPrivacyPolicyContent.json': { body: document },
    'GET upgradePrivacyPolicyContent.json': { body: document },
    'GET userprofile.do': { body: { userName: 'alex', termsAndConditionsId: accepted } },
    'PUT userprofile.do': { body: {} },
    ...replies,
  });
};

/** The policy has changed since the player accepted it. */
const signInBefore = (lastUpdate: number) => {
  // The player's date of acceptance is fixed, so a test decides with `lastUpdate` alone whether
  // the policy is newer.
  signIn({ registrationLevelName: 'full', acceptedTermsAndConditionsDate: accepted });
  mobileapp.privacyPolicy = { lastUpdate };
};

/** How far a text has been read depends on the popup's layout. */
const styles = new CSSStyleSheet();
styles.replaceSync(popupStyles);

beforeEach(() => {
  document.adoptedStyleSheets = [styles];
  // Takes the styles off again, as the document is shared by the tests.
  onTestFinished(() => {
    document.adoptedStyleSheets = [];
  });
  opened = [];
  popupviewmanager.registerEvents();
  new Pages({ panels: [] });
  // Silent, so that the address at the start opens no page and `opened` begins empty.
  Backbone.history.start({ silent: true });
});

it('holds a page back until the policy has been read to its end and accepted, once', async () => {
  // A hundred paragraphs do not fit into the popup, so the button must wait for the scrolling.
  const server = platform({}, 100);
  // A minute ahead of the clock. The request has to carry this time: with the present time, the
  // acceptance would be older than the policy.
  const ahead = Date.now() + 60_000;
  signInBefore(ahead);
  navutils.redirect('#cart');
  await expect.element(accept).toBeDisabled();
  expect(opened).toEqual([]);
  const area = document.querySelector('.popup__scroll') as HTMLElement;
  area.scrollTop = area.scrollHeight;
  await accept.click();
  await expect.poll(() => opened).toEqual(['cart']);
  expect(server.requests.at(-1)?.body).toMatchObject({ userName: 'alex', termsAndConditionsId: ahead });
  // The second redirect opens its page at once, which shows that the policy is not asked about
  // again.
  navutils.redirect('#');
  expect(opened).toEqual(['cart', '']);
});

it('says in its place that accepting has failed, and signs nobody out after that', async () => {
  platform({ 'PUT userprofile.do': { status: 500 } });
  // One millisecond later than the acceptance is already a change.
  signInBefore(accepted + 1);
  navutils.redirect('#cart');
  // A single paragraph needs no scrolling, so the button can be clicked straight away.
  await accept.click();
  await expect.element(page.getByRole('alert')).not.toBeEmptyDOMElement();
  await expect.element(accept).toBeEnabled();
  // Closing the popup usually counts as declining. Here the player has tried to accept, so the
  // session must survive.
  await closePopup.click();
  expect(session.isAuthenticated()).toBe(true);
});

// Each row holds a title, the replies that differ and whether the player stays signed in. The
// empty paragraph holds a no-break space, a zero-width space and a line break: it has characters,
// but nothing to read.
it.each([
  ['signs out who declines it', {}, false],
  ['lets stay who cannot read it', { 'GET fullPrivacyPolicyContent.json': { status: 500 } }, true],
  [
    'asks nobody to accept one without a text',
    { 'GET fullPrivacyPolicyContent.json': { body: [{ content: '' }] } },
    true,
  ],
  [
    'asks nobody to accept an empty paragraph',
    { 'GET fullPrivacyPolicyContent.json': { body: [{ content: '&lt;p&gt;&amp;nbsp;\u200b&lt;br&gt;&lt;/p&gt;' }] } },
    true,
  ],
  [
    'asks to accept a picture of it',
    { 'GET fullPrivacyPolicyContent.json': { body: [{ content: '&lt;img src=&quot;policy.svg&quot;&gt;' }] } },
    false,
  ],
])('%s', async (_, replies: FakeReplies, stays) => {
  platform(replies);
  signInBefore(accepted + 1);
  navutils.redirect('#cart');
  await expect.element(page.getByRole('heading', { name: 'Privacy Policy' })).toBeVisible();
  // Where the player may stay, there must be no button to accept; where there is one, closing
  // signs out.
  expect(accept.elements()).toHaveLength(stays ? 0 : 1);
  await closePopup.click();
  expect(session.isAuthenticated()).toBe(stays);
});

it('asks a visitor on behalf of others, and sends nothing', async () => {
  const server = platform();
  const answer = vi.fn();
  const privacyPolicyUrl = mobileconfig.cms.endPoints.upgradePrivacyPolicy;
  void ask('privacyPolicy', { privacyPolicyUrl }).then(answer);
  await accept.click();
  await vi.waitFor(() => expect(answer).toHaveBeenCalledWith(true));
  // The answer goes to the caller alone: the policy is fetched, and no profile is read or changed.
  expect(server.sent).toEqual(['GET upgradePrivacyPolicyContent.json']);
});
