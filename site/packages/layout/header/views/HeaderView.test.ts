/*
 * Drives the header through its buttons, through messages and through the device's back button,
 * then looks at the route and the markup. Each test gets a new header. The noted back address, the
 * wager and the listeners on the document live outside the view, so they are cleared after each
 * test. Questions are collected, and a test answers one by calling its callback.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { savedPlayslip } from 'tests/playslips';
import { askedPopups } from 'tests/popups';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { HeaderView } from './HeaderView';

/** The header's controls, as a screen reader names them. */
const controls = () =>
  $('#header')
    .find('button, a')
    .toArray()
    .map((control) => (control.getAttribute('aria-label') ?? control.textContent ?? '').replace(/\s+/g, ' ').trim());

let header: HeaderView;
let popups: PopupRequest[];

beforeEach(() => {
  popups = askedPopups();
  // Silent, so starting the history loads no page for the address the test begins with.
  Backbone.history.start({ silent: true });
  header = new HeaderView();
});
afterEach(() => {
  navmanager.reset();
  // A wager left behind could make the next test ask before it leaves a page.
  wagermanager.deleteWagerModel();
  // Without a namespace this removes the handlers of every namespace, the header's own among them.
  $(document).off('backbutton');
  delete document.documentElement.dataset.platform;
  // Takes back the height that the swipe test gives the body.
  document.body.removeAttribute('style');
});

/**
 * Says yes to the latest question. It throws when nothing was asked or the last popup was of
 * another kind, so a missing question cannot pass unnoticed.
 */
const confirm = async () => {
  const question = popups.at(-1);
  if (question?.popupClass !== 'confirm') throw new Error('Nothing was asked.');
  question.onAnswer?.(true);
};

describe('the header', () => {
  it('counts the cart of the platform from the start where there is one, and leads to it', async () => {
    mobileconfig.convenience = false;
    shoppingcartmanager.id = 'c1';
    const items = [{ id: '1' }, { id: '2' }];
    fakeServer({ 'GET /v2/carts/c1': { body: { id: 'c1', items } } });
    // The header from `beforeEach` was built before the cart had its id, so the count at the start
    // needs a new one.
    new HeaderView().update({ title: 'Menu' });
    await vi.waitFor(() => expect($('#cartItemAmount').text()).toBe('2'));
    $('#headerCartButton').trigger('click');
    expect(navutils.getCurrentRoute()).toBe('#cart');
  });

  it('shows what the page and the player need', async () => {
    header.update({ showNav: true, backUrl: '#menu', title: 'Cart' });
    expect(controls()).toEqual(['Back', 'navigation menu', 'Home', 'Login', 'Shopping cart 0 items']);
    expect($('#header h1').text()).toBe('Cart');

    signIn({ firstName: 'ALEX', accountModel: { PointsBalance: 1300, PFDBalance: 'N/A' } });
    const all = ['Back', 'navigation menu', 'Home', 'Alex', 'Shopping cart 0 items', 'Refresh points'];
    // The sign-in alone has to redraw the header, with no further `update`, and that may take a
    // moment.
    await vi.waitFor(() => expect(controls()).toEqual(all));
    expect($('#userHeaderPoints').text()).toBe('1,300');
    // A value that arrives as text is shown as it is.
    expect($('#userHeaderDrawPoints').text()).toBe('N/A');

    header.update({ hideShoppingCartButton: true, showHeaderCancelButton: true, hideUserbar: true });
    // A message that concerns the header must not bring back what the settings above have hidden.
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    expect(controls()).toEqual(['Home', 'Close']);
  });

  it('leads from the balance to the payments where the app sells', () => {
    signIn();
    mobileconfig.allowWagering = true;
    header.update({});
    // The points lie inside the balance button here, so the click bubbles up to it.
    $('#userHeaderPoints').trigger('click');
    expect(navutils.getCurrentRoute()).toBe('#player/managePayments');
  });

  it.each([
    ['the playslips, which a sign-out leaves', true, '2'],
    ['what the platform says of its cart', false, '0'],
  ])('counts %s', (_, convenience, count) => {
    mobileconfig.convenience = convenience;
    store.set('playslipHolder', [savedPlayslip(1), savedPlayslip(2)]);
    // The message says 0 in both cases. In the first the two stored playslips are counted instead,
    // in the second the message decides.
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, 0);
    expect($('#cartItemAmount').text()).toBe(count);
  });

  it('asks for the sign-in before it shows playslips that are on the phone', () => {
    const login = vi.fn();
    messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, login, login);
    store.set('playslipHolder', [savedPlayslip(1)]);
    $('#headerCartButton').trigger('click');
    expect(login.mock.calls).toEqual([[{ loginSuccessfulUrl: '#playslipHolder' }]]);
    // Without stored playslips the same button leads there directly, though still nobody is signed
    // in.
    store.remove('playslipHolder');
    $('#headerCartButton').trigger('click');
    expect(navutils.getCurrentRoute()).toBe('#playslipHolder');
  });
});

describe('going back', () => {
  const back = () => $('#headerBackButton').trigger('click');

  it('leads to the noted place, else to the one the page names, and the page slides the other way', () => {
    navutils.redirect('#a');
    header.update({ backUrl: '#named' });
    navmanager.backButtonUrl = '#noted';
    back();
    expect([navutils.getCurrentRoute(), mobileapp.direction]).toEqual(['#noted', 'right']);
    // The first press has used up the noted address, so the second falls back to the one the page
    // names.
    back();
    expect(navutils.getCurrentRoute()).toBe('#named');
  });

  it('asks only while a wager would be lost', async () => {
    navutils.redirect('#game/keno/wizard/1');
    header.update({ backUrl: '#named', backConfirmMessage: 'Your plays will be lost.' });
    // One row is enough for a wager that could be lost, even with no numbers in it.
    wagermanager.getWagerModel().set('rows', [{ primary: [], secondary: [] }]);
    back();
    expect(navutils.getCurrentRoute()).toBe('#game/keno/wizard/1');
    await confirm();
    // A yes empties the rows as well, so the second visit below goes back without a question and
    // the number of popups stays at 1.
    expect([navutils.getCurrentRoute(), wagermanager.getWagerModel().get('rows')]).toEqual(['#named', []]);

    navutils.redirect('#game/keno/wizard/1');
    back();
    expect([navutils.getCurrentRoute(), popups.length]).toEqual(['#named', 1]);
  });

  it('gives up the wager on the way home from a late step of a wizard, once that is confirmed', async () => {
    navutils.redirect('#game/powerball/wizard/3');
    wagermanager.getWagerModel().set('rows', [{ primary: [], secondary: [] }]);
    $('#header-center-logo').trigger('click');
    expect(navutils.getCurrentRoute()).toBe('#game/powerball/wizard/3');
    await confirm();
    // The wager may end up with an empty list or with no rows; `?? 0` lets either count as given
    // up.
    expect([navutils.getCurrentRoute(), wagermanager.getWagerModel().get('rows')?.length ?? 0]).toEqual(['#', 0]);
  });

  it('leads home at once where the address only resembles a late step', () => {
    // This address contains 'wizard/2' and the name of a game without being a step of that game's
    // wizard, so a loose match would ask here.
    navutils.redirect('#myfavorites/editwizard/2/null/powerball/0');
    wagermanager.getWagerModel().set('rows', [{ primary: [], secondary: [] }]);
    $('#header-center-logo').trigger('click');
    expect(navutils.getCurrentRoute()).toBe('#');
  });

  it("obeys the device's button: home ends the app, but never while something is bought; a swipe does nothing", () => {
    vi.useFakeTimers();
    document.documentElement.dataset.platform = 'Android';
    native.app = { exitApp: vi.fn() };
    const press = () => document.dispatchEvent(new Event('backbutton'));
    header.update({ backUrl: '#named' });
    // While this is set a press does nothing, even on the home route, where it would otherwise end
    // the app.
    mobileapp.disablebackbutton = true;
    press();
    expect(native.app.exitApp).not.toHaveBeenCalled();
    mobileapp.disablebackbutton = false;
    press();
    expect(native.app.exitApp).toHaveBeenCalledOnce();

    navutils.redirect('#a');
    press();
    // The body has to be taller than the window, or there would be nothing to scroll. Scrolling
    // within the 150ms after a press marks it as a swipe, so the route stays; the second press
    // comes without scrolling and goes back.
    document.body.style.height = '3000px';
    window.scrollTo(0, 100);
    vi.advanceTimersByTime(150);
    expect(navutils.getCurrentRoute()).toBe('#a');
    press();
    vi.advanceTimersByTime(150);
    expect(navutils.getCurrentRoute()).toBe('#named');
  });

  // The two routes must give the same result, although on '#' the button would end the app if no
  // alert were open.
  it.each(['#', '#a'])("lets the device's button close an alert as its own does, on %s", (route) => {
    vi.useFakeTimers();
    document.documentElement.dataset.platform = 'Android';
    popupviewmanager.registerEvents();
    navutils.redirect(route);
    header.update({});
    // This alert carries a route and a callback, and closing it from the device has to use both:
    // the route becomes '#cart' and the second alert opens.
    globalmessagenotifier.showAlert('Saved', 'Success', '#cart', () => globalmessagenotifier.showAlert('Next'));
    document.dispatchEvent(new Event('backbutton'));
    vi.advanceTimersByTime(150);
    expect(navutils.getCurrentRoute()).toBe('#cart');
    expect(popupviewmanager.getCurrentPopup()?.el.textContent).toContain('Next');
  });
});
