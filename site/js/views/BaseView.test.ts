import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import type { TransitionOptions } from 'site/js/native/shell';
import { html } from 'site/js/utils/common/html';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { HeaderView } from 'site/packages/layout/header/views/HeaderView';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { AlertPopupView } from './AlertPopupView';
import type { PopupRequest } from './BasePopupView';
import { BaseView } from './BaseView';
import { on } from './CommonBaseView';

const REFRESH = 'test:refresh';
let steps: string[] = [];

class TestPage extends BaseView {
  constructor(
    readonly name: string,
    readonly markup = html`<button data-feature-name="sms">Send</button>`,
  ) {
    super();
  }
  override events(): Record<string, () => unknown> {
    return { 'click button': () => steps.push('tapped') };
  }
  override messageBusEventHandlers() {
    return [on(REFRESH, this.refresh)];
  }
  refresh() {
    steps.push(`${this.name} refreshed`);
  }
  override render() {
    steps.push(`${this.name} drawn`);
    return this.renderTemplate(this.markup);
  }
  override onViewRemove() {
    super.onViewRemove();
    steps.push(`${this.name} left`);
  }
}

const phone = (platform: string) => {
  document.documentElement.dataset.platform = platform;
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
};

beforeEach(() => {
  steps = [];
});

it('leaves one page before it draws the next, and each hears its topics while it is shown', async () => {
  const [first, second] = [new TestPage('first'), new TestPage('second')];
  await first.changePage();
  await first.changePage();
  messagebus.publish(REFRESH);
  await second.changePage();
  messagebus.publish(REFRESH);
  expect(steps).toEqual([
    'first drawn',
    'first left',
    'first drawn',
    'first refreshed',
    'first left',
    'second drawn',
    'second refreshed',
  ]);
  expect($('#pageContent').children().toArray()).toEqual([second.el]);
  expect(transitionmanager.waitForPageTransition()).toBeUndefined();
});

it('waits for what a page needs first, and never shows it when the player has gone on', async () => {
  const slow = new TestPage('slow');
  let ready: () => void = () => undefined;
  slow.doBeforeContentAnimationForNewView = () =>
    new Promise<void>((resolve) => {
      ready = resolve;
    });
  const late = vi.fn();
  void slow.changePage().then(late);
  expect(steps).toEqual([]);

  const reply = new Promise((resolve) => setTimeout(resolve));
  void slow.during(reply).then(late);
  await new TestPage('quick').changePage();
  ready();
  await reply;
  expect(steps).toEqual(['slow left', 'quick drawn']);

  slow.doBeforeContentAnimationForNewView = () => Promise.reject(new Error('offline'));
  await slow.changePage();
  expect(steps.at(-1)).toBe('slow drawn');
  expect(late).not.toHaveBeenCalled();
});

it('leaves all to the page that another leads on to while it is drawn', async () => {
  const home = new TestPage('home', html`<h1>home</h1>`);
  const offline = new TestPage('offline');
  vi.spyOn(offline, 'render').mockImplementation(() => {
    void home.changePage();
    return offline;
  });
  void offline.changePage();
  await Promise.resolve();
  expect(document.activeElement?.textContent).toBe('home');
});

it('gives its heading the focus, which a new drawing does not lose', async () => {
  const page = new TestPage('cart', html`<p>3 plays</p><h1>Cart</h1>`);
  const focused = () => document.activeElement?.textContent;
  await page.changePage();
  expect(focused()).toBe('Cart');
  page.render();
  expect(focused()).toBe('Cart');
});

it('leaves the focus to the popup that lies over it', async () => {
  phone('iOS');
  const alert = new AlertPopupView({ data: { header: 'Error' } });
  alert.createEl();
  alert.open();
  await new TestPage('home', html`<h1>Home</h1>`).changePage();
  expect(document.activeElement?.textContent).toBe('Error');
});

it('takes the second tap of two for none on the page that the first one opened', async () => {
  const next = new TestPage('next');
  const first = new TestPage('first');
  first.events = () => ({ 'click button': () => next.changePage() });
  await first.changePage();
  await page.getByRole('button', { name: 'Send' }).dblClick();
  expect(steps.at(-1)).toBe('next drawn');
  await page.getByRole('button', { name: 'Send' }).click();
  expect(steps.at(-1)).toBe('tapped');
});

it('lends the body its class', async () => {
  const page = new TestPage('bare');
  page.bodyClass = 'header-no-userbar wide';
  document.body.className = 'keyboard-open';
  await page.changePage();
  expect(document.body.className).toBe('keyboard-open header-no-userbar wide');
  await new TestPage('next').changePage();
  expect(document.body.className).toBe('keyboard-open');
});

it('tells the player when it cannot be drawn, and leads on', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let document: { title: string } | undefined;
  class Terms extends BaseView {
    override render() {
      return this.renderTemplate(html`<h1>${(document as { title: string }).title}</h1>`);
    }
  }
  const page = new Terms({ panels: [new HeaderView().update({ title: 'Cart' })] });
  const fill = vi.fn();
  Backbone.history.handlers = [{ route: /.*/, callback: () => void page.changePage().then(fill) }];
  Backbone.history.start();
  await Promise.resolve();
  expect($('#pageContent').text()).toContain(common.generalError);
  expect($('h1').text()).toBe(common.failureCallbackGenericTitle);
  expect(transitionmanager.waitForPageTransition()).toBeUndefined();
  expect(fill).not.toHaveBeenCalled();

  document = { title: 'Terms' };
  $('#pageContent button').trigger('click');
  expect($('#pageContent').text()).toBe('Terms');
  await vi.waitFor(() => expect(fill).toHaveBeenCalledOnce());
});

it('keeps the player from what this phone cannot do', async () => {
  const popups: PopupRequest[] = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
  messagebus.subscribe(EVENTS.GET_FEATURES, popups, (names) => {
    for (const name of names) messagebus.publish(EVENTS.FEATURE_AVAILABILITY, { name, isAvailable: name !== 'sms' });
  });
  const button = (name: string) => html`<button data-feature-name="${name}"></button>`;
  const page = new TestPage('phone', html`${['sms', 'bluetooth', 'sms'].map(button)}`);
  await page.changePage();
  page.render();
  $('#pageContent button').trigger('click');
  expect(steps).toEqual(['phone drawn', 'phone drawn', 'tapped']);
  expect(popups).toHaveLength(2);
  expect(popups[0]).toMatchObject({ popupClass: 'alert', data: { body: common.thisFeatureIsNotSupported } });
});

it.each([
  ['a stranger', undefined, 'all light'],
  ['a light player', 'light', 'all light'],
  ['a full player', 'full', 'all'],
])('shows %s what is for them', async (_, registrationLevelName, expected) => {
  if (registrationLevelName) signIn({ registrationLevelName });
  const markup = html`<i>all</i><i data-qb-levels="light anonymous"> light</i><i data-qb-apptype="venuo"> venuo</i>`;
  const page = new TestPage('levels', markup);
  await page.changePage();
  expect($('#pageContent').text()).toBe(expected);
  page.render();
  expect($('#pageContent').text()).toBe(expected);
});

it.each([
  ['iOS', 40],
  ['Android', 90],
])('shows the page on %s just before the phone slides, after %i ms', async (platform, delay) => {
  vi.useFakeTimers();
  phone(platform);
  const slides: TransitionOptions[] = [];
  native.pageTransitions = { slide: (options) => slides.push({ ...options }) };
  const header = html`<div data-qb-selector="fixed-transition-part" style="position: absolute; top: 0; height: 200px"></div>`;
  const show = async (page: BaseView) => {
    const shown = page.changePage();
    await vi.advanceTimersByTimeAsync(delay - 1);
    // Its parts can be measured and filled already.
    expect([page.el.isConnected, $(page.el).css('visibility')]).toEqual([true, 'hidden']);
    await vi.advanceTimersByTimeAsync(1);
    expect($(page.el).css('visibility')).toBe('visible');
    expect($('#pageContent').children().toArray()).toEqual([page.el]);
    await shown;
  };
  await show(new TestPage('first', header));
  mobileapp.direction = 'right';
  await show(new TestPage('second', header));
  mobileapp.offset = 0;
  await show(new TestPage('third'));
  expect(slides).toMatchObject([
    { direction: 'left', fixedPixelsTop: 0 },
    { direction: 'right', fixedPixelsTop: 200 },
    { direction: 'left', fixedPixelsTop: 0 },
  ]);
});

it('ends a slide whose end the web view never reports', async () => {
  vi.useFakeTimers();
  mobileconfig.useNativePageTransitions = false;
  const [first, second] = [new TestPage('first'), new TestPage('second')];
  await first.changePage();
  const shown = second.changePage();
  expect($('#pageContent').children()).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(600);
  await shown;
  expect($('#pageContent').children().toArray()).toEqual([second.el]);

  // Back while the next page still comes: the slide that was under way takes nothing of the new one away.
  void first.changePage();
  await vi.advanceTimersByTimeAsync(300);
  void second.changePage();
  await vi.advanceTimersByTimeAsync(600);
  expect($('#pageContent').children().toArray()).toEqual([second.el]);
});
