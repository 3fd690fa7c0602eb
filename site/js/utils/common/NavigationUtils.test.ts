import Backbone from 'backbone';
import $ from 'jquery';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { BaseView } from 'site/js/views/BaseView';
import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { html } from './html';
import { navutils } from './NavigationUtils';

/** The pages that were drawn. */
let drawn: string[] = [];

class Page extends BaseView {
  constructor(readonly name: string) {
    super();
  }
  override render() {
    drawn.push(this.name);
    return this.renderTemplate(html`<h1>${this.name}</h1><a href="#cart">Cart</a>`);
  }
}

/** The cart can be seen once it is `open`. */
class TestRouter extends PermissionRouter {
  static isOpen = true;

  override routes() {
    const show = (name: string) => {
      const page = new Page(name);
      return () => {
        if (name !== 'cart' || TestRouter.isOpen) void page.changePage();
      };
    };
    return { cart: show('cart'), '*other': show('home') };
  }
}

beforeEach(() => {
  drawn = [];
  TestRouter.isOpen = true;
  new TestRouter({ panels: [] });
  Backbone.history.start({ silent: true });
});

it('leaves a page that is on screen alone, but draws home anew', () => {
  navutils.redirect('#cart');
  navutils.redirect('#cart');
  navutils.redirect('');
  navutils.redirect('#');
  navutils.redirect('#');
  expect(drawn).toEqual(['cart', 'home', 'home']);
});

it.each([
  ['redirect', () => navutils.redirect('#cart')],
  ['link', () => $('#pageContent a')[0]?.click()],
])('opens by a %s the page of the address where another one has stayed on screen', (_, follow) => {
  document.addEventListener('click', navutils.followLink);
  onTestFinished(() => document.removeEventListener('click', navutils.followLink));
  navutils.redirect('#');
  TestRouter.isOpen = false;
  navutils.redirect('#cart');
  TestRouter.isOpen = true;
  follow();
  follow();
  expect(drawn).toEqual(['home', 'cart']);
});

it('takes a broken address for home, and leads there', () => {
  Backbone.history.navigate('game/undefined/wizard');
  expect(navutils.isHomePage()).toBe(true);
  navutils.redirect('#');
  expect([drawn, location.hash]).toEqual([['home'], '']);
});
