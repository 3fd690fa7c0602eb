/*
 * Runs the popup for changed terms in a browser against a faked server, with a small router whose
 * pages show their own route as the heading. Each test starts on "#wizard" with a player whose
 * accepted terms are one millisecond too old. It then asks for a page, an action or both, and
 * checks what is held back and what goes on after accepting. The heading tells which page was
 * really drawn, not just which address is set.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import { afterSignIn } from 'site/packages/player/utils/afterSignIn';
import { fakeServer } from 'tests/fakeServer';
import { signIn, signInReplies } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';

/**
 * Versions dated accepted + 1 are newer by the smallest possible step, which is enough to ask the
 * player again.
 */
const accepted = 1_700_000_000_000;
const accept = page.getByRole('button', { name: 'Accept' });
const heading = () => document.querySelector('#pageContent h1')?.textContent;

class TestPage extends BaseView {
  override render() {
    return this.renderTemplate(html`<h1>${navutils.getCurrentRoute()}</h1>`);
  }
}

class Pages extends PermissionRouter {
  override routes() {
    const routes = ['', 'wizard', 'cart', 'player/tandc'];
    return Object.fromEntries(routes.map((route) => [route, () => new TestPage().changePage()]));
  }
}

/** A player is signed in on the page "#wizard" whose accepted terms are not the current ones. */
beforeEach(() => {
  popupviewmanager.registerEvents();
  new Pages({ panels: [] });
  // The start is silent and "#wizard" is opened before the sign-in and before tAndC is set, so
  // navigation within a test is the first to meet the newer terms.
  Backbone.history.start({ silent: true });
  navutils.redirect('#wizard');
  signIn({ acceptedTermsAndConditionsDate: accepted });
  mobileapp.tAndC = { lastUpdate: accepted + 1 };
});

const platform = () =>
  fakeServer({
    ...signInReplies,
    'PUT userprofile.do': { body: {} },
    'GET tcdetails.json': { body: { lastUpdatedTime: accepted + 1, content: [{ title: 'Who may play' }] } },
  });

it('asks once for the page that was held back and for what follows the sign-in, and then goes on with both', async () => {
  const server = platform();
  const followUp = vi.fn();
  // The page and the follow-up are both asked for while the terms are outdated, and the single
  // click on "Accept" has to release both.
  navutils.redirect('#cart');
  void afterSignIn(followUp);
  await accept.click();
  await vi.waitFor(() => expect(followUp).toHaveBeenCalledOnce());
  expect(heading()).toBe('#cart');
  expect(mobileapp.currentPopup).toBeUndefined();
  // Two waiting requests must not lead to two readings of the profile.
  expect(server.sent.filter((request) => request === 'GET userprofile.do')).toHaveLength(1);
});

it('leads to the new terms, and goes on once they are accepted', async () => {
  platform();
  const followUp = vi.fn();
  void afterSignIn(followUp);
  await page.getByRole('link', { name: 'Terms and Conditions' }).click();
  await vi.waitFor(() => expect(heading()).toBe('#player/tandc'));
  // The terms page itself must not be held back, or nobody could read the terms before accepting
  // them.
  expect(navutils.getCurrentRoute()).toBe('#player/tandc');

  // Leaving the terms page without accepting brings the popup back, and the follow-up still waits.
  navutils.redirect('#cart');
  expect(followUp).not.toHaveBeenCalled();
  await accept.click();
  await vi.waitFor(() => expect(followUp).toHaveBeenCalledOnce());
  expect(heading()).toBe('#cart');
});

it('shows a changed privacy policy too, before anything counts as accepted', async () => {
  const server = platform();
  const policy = [{ lastUpdatedTime: accepted + 1, content: 'We keep little.' }];
  server.replies = { ...server.replies, 'GET lightPrivacyPolicyContent.json': { body: policy } };
  // Now the policy is newer as well, so the click on "Accept" has to show it instead of saving.
  mobileapp.privacyPolicy = { lastUpdate: accepted + 1 };
  navutils.redirect('#cart');
  await accept.click();
  await expect.element(page.getByText('We keep little.')).toBeVisible();
  expect([server.sent.includes('PUT userprofile.do'), session.haveTermsChanged()]).toEqual([false, true]);
});

it('keeps what was asked for while accepting fails, and does it once however often it was asked for', async () => {
  const server = platform();
  server.replies = { ...server.replies, 'PUT userprofile.do': { status: 500 } };
  const save = vi.fn();
  whenSignedIn(save);
  await accept.click();
  // Confirms the error alert; the failed saving must leave the player signed in.
  await page.getByRole('button', { name: 'OK' }).click();
  expect(session.isAuthenticated()).toBe(true);

  server.replies = { ...server.replies, 'PUT userprofile.do': { body: {} } };
  // The same function is handed over a second time, yet after the successful attempt it must have
  // run only once.
  whenSignedIn(save);
  await accept.click();
  await vi.waitFor(() => expect(mobileapp.currentPopup).toBeUndefined());
  expect(save).toHaveBeenCalledOnce();
  expect(heading()).toBe('#wizard');
});
