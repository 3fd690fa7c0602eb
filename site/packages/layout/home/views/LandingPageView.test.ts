/*
 * Runs the home page against content put straight into the store and checks what is left there,
 * which popups were asked for, which section is on the page and where the route leads. Each visit
 * makes a new view, so what is remembered between two visits comes from the store or from
 * `mobileapp`, not from the view. The tests on retired games can look at the store as soon as
 * `visit` resolves; those on widgets have to wait, as the sections are filled on their own.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import type { DynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { signIn } from 'tests/player';
import { savedPlayslip } from 'tests/playslips';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { LandingPageView } from './LandingPageView';

const { landingPageWidgets, appDynamicFlagConfig } = mobileconfig.cms.endPoints;
/**
 * The fields of `item` come last, so a test can override `active`.
 */
const publish = ({ url }: { url: string }, item: object) =>
  store.set(url, { data: [{ active: true, ...item }], cachedDate: Date.now() });

const games = () => (store.get<{ gameName: string }[]>('playslipHolder') ?? []).map(({ gameName }) => gameName);
const saveAll = () => store.set('playslipHolder', [savedPlayslip(1, 'pwrb'), savedPlayslip(2, 'old')]);
/**
 * The promise of `handlePageChange` resolves after the check for retired games, so the playslips
 * can be compared right after it.
 */
const visit = (content: DynamicFlags) => {
  publish(appDynamicFlagConfig, { content: { gameListForDeletion: ['old'], ...content } });
  return new LandingPageView().handlePageChange();
};

let told: PopupRequest[];

beforeEach(() => {
  told = askedPopups();
  // Two of the three names stand for no widget. Plain objects inherit `constructor`, so a bare
  // lookup by name would find something for it.
  publish(landingPageWidgets, { renderOrder: ['UnknownWidget', 'constructor', 'DbgWidget'] });
  // `navigate` does nothing before the history is started; `silent` keeps the start from running a
  // route.
  Backbone.history.start({ silent: true });
});

it('removes the playslips of retired games once for each retirement', async () => {
  saveAll();
  await visit({ homeScreenInfoPopupReset: '2026-01-01T00:00:00Z' });
  expect(games()).toEqual(['pwrb']);
  saveAll();
  await visit({ homeScreenInfoPopupReset: '2026-01-01T00:00:00Z' });
  expect(games()).toEqual(['pwrb', 'old']);
  // While removal is disabled the check returns before it stores the new date. The same date
  // therefore still counts as new on the next visit, and `old` goes then.
  await visit({ homeScreenInfoPopupReset: '2026-02-01T00:00:00Z', disableHomeScreenPlayslipDeletion: true });
  expect(games()).toEqual(['pwrb', 'old']);
  await visit({ homeScreenInfoPopupReset: '2026-02-01T00:00:00Z' });
  expect(games()).toEqual(['pwrb']);
});

it('tells the player first where that is wanted, on each visit until the notice was closed', async () => {
  saveAll();
  // The time may be a number as well as a text, since `new Date` takes both.
  const retired = { homeScreenInfoPopupReset: 1_767_225_600_000, showHomeScreenPopup: true };
  await visit(retired);
  await visit(retired);
  // The second visit finds the same retirement already stored, but the removal is still due, so
  // the notice is asked for again and nothing is removed yet.
  expect([told.length, games()]).toEqual([2, ['pwrb', 'old']]);
  const notice = told[1];
  // The comparison narrows the type of the request to the one that has a `closeCallback`.
  if (notice?.popupClass === 'migration') notice.closeCallback();
  await visit(retired);
  expect([told.length, games()]).toEqual([2, ['pwrb']]);
});

it('keeps what is saved after a retirement that found no playslips', async () => {
  const retired = { homeScreenInfoPopupReset: '2026-01-01T00:00:00Z' };
  // With an empty cart this visit stores the retirement as handled and nothing as due.
  await visit(retired);
  saveAll();
  await visit(retired);
  expect(games()).toEqual(['pwrb', 'old']);
});

it('shows the widgets that there are, and once anew after a sign-in', async () => {
  const widget = () => document.querySelector('#widgetContainer > section');
  await visit({});
  await vi.waitFor(() => expect(widget()).not.toBeNull());
  const forStranger = widget();
  signIn();
  // While no section is there the expression gives `undefined`, not `false`, so this waits for a
  // new section and not just for the old one to go.
  await vi.waitFor(() => expect(widget()?.isSameNode(forStranger)).toBe(false));
  const forPlayer = widget();
  messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
  expect(widget()).toBe(forPlayer);
  // Only the message is sent. It makes the view forget its player, so the next sign-in message
  // draws the page again though the player is the same.
  messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE);
  messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
  await vi.waitFor(() => expect(widget()?.isSameNode(forPlayer)).toBe(false));
});

it('goes on to the game of a link once', async () => {
  mobileapp.redirectAfterLoad = '#game/powerball/wizard/0';
  await visit({});
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#game/powerball/wizard/0'));
  // Without `trigger` this changes the address but runs no route.
  Backbone.history.navigate('');
  await visit({});
  await vi.waitFor(() => expect(document.querySelector('#widgetContainer > section')).not.toBeNull());
  expect(navutils.getCurrentRoute()).toBe('#');
});

it('fills itself also for a player who has tapped on, whom no link leads elsewhere any more', async () => {
  mobileapp.redirectAfterLoad = '#game/powerball/wizard/0';
  // Not awaited, because the waits are to end while the visit is under way. The section still
  // comes, since `#fill` runs on by itself, but the link hangs on `during`.
  void visit({});
  mobileapp.callbacks.prev?.endWaits();
  await vi.waitFor(() => expect(document.querySelector('#widgetContainer > section')).not.toBeNull());
  expect(navutils.getCurrentRoute()).toBe('#');
});
